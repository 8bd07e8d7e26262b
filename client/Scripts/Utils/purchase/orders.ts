import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { GoodsId2Desc, PayPlatform } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";

/** One purchase. From the host's payment on it is kept on the device until the server has delivered it. */
export interface Order {
  /** The server delivers an id once, however often it is asked. */
  readonly id: string;
  readonly uid: number;
  readonly goodsId: number;
  /** What the bill calls the goods. */
  readonly name: string;
  /** When it began, in ms of the server's clock. */
  readonly since: number;
  /** True once the host has said so. Until then the app may have ended while the player was paying. */
  readonly isPaid: boolean;
}

/** Orders whose purchase is still running on a page. */
const running = new Set<string>();

const read = () => StorageUtil.getItem<Order[]>(StorageType.PaidOrders) ?? [];
const without = ({ id }: Order) => read().filter((order) => order.id !== id);

export function newOrder(goodsId: number, name = GoodsId2Desc[goodsId] ?? "礼包"): Order {
  const [uid, since] = [Account.getUid(), serverNow()];
  const id = [uid, since, Math.floor(Math.random() * 1e9)].map((part) => part.toString(36)).join("-");
  return { id, uid, goodsId, name, since, isPaid: false };
}

export function sendOrder({ id, goodsId, uid }: Order): Promise<Result> {
  return Api.createMiPay(id, goodsId, platform.isIOSSystem ? PayPlatform.IOS : PayPlatform.Android, uid);
}

/** For a purchase that is still running: it sends the order itself. */
export function keepOrder(order: Order): void {
  running.add(order.id);
  StorageUtil.setItem(StorageType.PaidOrders, [...without(order), order]);
}

/** The purchase has given up, and the order is left to `repeatOrders`. */
export function leaveOrder({ id }: Order): void {
  running.delete(id);
}

/** False when the order was not kept any more. */
export function forgetOrder(order: Order): boolean {
  const [before, after] = [read(), without(order)];
  running.delete(order.id);
  if (after.length) StorageUtil.setItem(StorageType.PaidOrders, after);
  else StorageUtil.removeItem(StorageType.PaidOrders);
  return after.length < before.length;
}

/** The signed-in player's orders that no running purchase sends. */
export function leftOrders(): Order[] {
  return read().filter(({ id, uid }) => uid === Account.getUid() && !running.has(id));
}
