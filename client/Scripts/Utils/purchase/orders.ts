import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { GoodsId2Desc, PayPlatform } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";

/** One purchase. It is kept on the device until the server has delivered it, or it is certain that nobody has paid. */
export interface Order {
  /** The server delivers an id once, however often it is asked. */
  readonly id: string;
  readonly uid: number;
  readonly goodsId: number;
  /** What the bill calls the goods. */
  readonly name: string;
  /** When it began, in ms of the server's clock. */
  readonly since: number;
  /**
   * "asked": the host has not answered yet, and the app may have ended while the player was paying. "failed": the host says
   * so, but now and then the money comes all the same, and lies there.
   */
  readonly payment: "none" | "asked" | "failed" | "done";
}

/**
 * Milliseconds for which a page waits for the host alone. Who can tap a second time after that has no payment before him,
 * and some hosts never say how one has ended.
 */
export const HOST_MS = 30_000;

/** Orders whose purchase is still running on a page. */
const running = new Set<string>();

const isOwn = ({ uid }: Order) => uid === Account.getUid();
const read = () => StorageUtil.getItem<Order[]>(StorageType.PaidOrders) ?? [];
const without = ({ id }: Order) => read().filter((order) => order.id !== id);

export function newOrder(goodsId: number, name = GoodsId2Desc[goodsId] ?? "礼包"): Order {
  const [uid, since] = [Account.getUid(), serverNow()];
  const id = [uid, since, Math.floor(Math.random() * 1e9)].map((part) => part.toString(36)).join("-");
  return { id, uid, goodsId, name, since, payment: "none" };
}

/** Nothing is lost with the answer: the same order may be sent again. */
export function sendOrder({ id, goodsId, uid, payment }: Order): Promise<Result> {
  return Api.createMiPay({
    order_id: id,
    is_charged: payment === "asked" || payment === "done",
    goods_id: goodsId,
    client_platform: platform.isIOSSystem ? PayPlatform.IOS : PayPlatform.Android,
    uid,
  });
}

/** For a purchase that is still running: it sends the order itself. */
export function keepOrder(order: Order): void {
  running.add(order.id);
  StorageUtil.setItem(StorageType.PaidOrders, [...without(order), order]);
}

/** False when the order was not kept any more. */
export function forgetOrder(order: Order): boolean {
  const [before, after] = [read(), without(order)];
  endRun(order);
  if (after.length) StorageUtil.setItem(StorageType.PaidOrders, after);
  else StorageUtil.removeItem(StorageType.PaidOrders);
  return after.length < before.length;
}

export const isRunning = ({ id }: Order) => running.has(id);
/** The server is about to fix what these goods hold. */
export const isBeingOrdered = (goodsId: number) =>
  read().some((order) => order.goodsId === goodsId && order.payment === "none" && isRunning(order));
export const endRun = ({ id }: Order) => void running.delete(id);

/** The signed-in player's orders that no running purchase sends. */
export function leftOrders(): Order[] {
  return read().filter((order) => isOwn(order) && !isRunning(order));
}

/** Those that come before a new purchase: also what a running one has paid, or waits for in vain. */
export function earlierOrders(): Order[] {
  const isDue = ({ payment, since }: Order) => payment === "done" || serverNow() - since >= HOST_MS;
  return read().filter((order) => isOwn(order) && (!isRunning(order) || isDue(order)));
}
