import { decode, encode, type MessageName, type Messages } from "client/Scripts/Service/protobuf";
import { requests } from "server/features";
import type { World } from "server/world";

export type Request = Extract<MessageName, `${"kmatch" | "tmproom" | "cgame"}.${string}Req`>;

const services = { kmatch: "match", tmproom: "tmproom", cgame: "quarrow" };

/** Handles a player's request as if it had come over the socket. `rid` is the party room that the client says it is in. */
export function ask<R extends Request>(
  world: World,
  uid: number,
  name: R,
  fields: Partial<Messages[R]> = {},
  { rid = 0, service = services[name.split(".")[0] as keyof typeof services] } = {},
): unknown {
  const message = decode(name, encode(name, fields as never));
  const handler = requests.get(`${service} ${name.replace(/Req$/, "Rsp")}`)!;
  return handler({ world, uid, rid, message, connection: null as never });
}
