/*
 * Carries out purchases for the shop. `buyRing` asks the player first and then relies on
 * `buyGoods`, which sends the request and reports success with a toast and a sound. Both answer
 * with a boolean, so callers know whether to go on.
 */
import { Api } from "client/Scripts/Service/Api";
import { DressGainType, PropAccess } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { Goods, RingConfig } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { carriedOut, hasPaidFor } from "client/Scripts/Utils/carriedOut";

const currencyNames: { [access in PropAccess]?: string } = {
  [PropAccess.Coin]: "金币",
  [PropAccess.Diamond]: "钻石",
  [PropAccess.TEAMCOIN]: "战队币",
};

/** Buys dress or a ring, and tells the player how it went. */
export async function buyGoods(goods: Goods, way = DressGainType.Buy): Promise<boolean> {
  if (!(await carriedOut(Api.buyPropV2(goods.id), { isDone: hasPaidFor(goods) }))) return false;
  // Not awaited, so the toast need not wait for the new balances.
  void Account.refreshBalances();
  // `way` changes only these words; the request is the same for both.
  uiManager.toast(way === DressGainType.Buy ? "购买成功" : "兑换成功");
  AudioUtil.playAudio(AudioName.ActGetReward);
  return true;
}

export async function buyRing(ring: RingConfig): Promise<boolean> {
  const { name, price, access } = ring;
  const desc = `确定花费${price}${currencyNames[access]}购买${name}吗？`;
  const isSure = await uiManager.confirm({ title: "提示", desc, confirmTxt: "确认", cancelTxt: "取消" });
  // Cancelling gives false, just like a purchase that failed.
  return !!isSure && (await buyGoods(ring));
}
