import { request } from "client/Scripts/Service/http";
import type { Pair, PaymentError, PaymentRequest } from "../hostTypes";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    /** No route of the game's servers: the local one plays the preview's host too. */
    "/preview/pay": { fields: { quantity: number }; answer: object };
  }
}

/** There is no money in the preview, so every payment succeeds. */
export async function payInPreview({ buyQuantity = 0 }: PaymentRequest): Promise<Pair<object, PaymentError>> {
  const [error] = await request("/preview/pay", { quantity: buyQuantity });
  return [error ? error.getMessage() : "", null];
}
