import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { Api } from "client/Scripts/Service/Api";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import {
  DiamondGoodsId,
  GoodsId2Diamond,
  MonthlyCardGoodsId,
  SpecialGiftGoodsId as Gift,
} from "client/Scripts/Service/Constant";
import { GIFT_PACK_ID, packsOf } from "client/Scripts/Service/giftPacks";
import type { Result } from "client/Scripts/Service/http";
import { Account } from "client/Scripts/Store/Account";

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** Whether the goods have come since; undefined where nobody can tell, as when something else has changed their count. */
export function haveCome(goodsId: number, before: number | null, now: number): boolean | undefined {
  const gain = now - (before ?? NaN);
  const least = goodsId in DiamondGoodsId ? GoodsId2Diamond[goodsId]! : 1;
  return gain === 0 ? false : gain >= least || undefined;
}

/** A number that grows when these goods come, by what the server tells; NaN where it does not answer. */
export async function countOf(goodsId: number): Promise<number> {
  if (goodsId in DiamondGoodsId) {
    // Without an answer the last balance will do: after a lost order the purse has come anew before anybody counts.
    await Account.refreshBalances();
    return Account.getDiamond()!;
  }
  if (goodsId in MonthlyCardGoodsId)
    return told(
      Api.getUserChargeState(),
      ({ normal_time = 0, supreme_time = 0 }) => normal_time + supreme_time,
    );
  if (goodsId >= Gift.ActBattlePass_30 && goodsId <= Gift.ActBPLevel_10)
    return told(ApiBattlePass.getBattleInfo(), ({ score, stage }) => score + stage);
  if (goodsId in Gift)
    return told(ApiAct.getActUserInfo(), ({ act_array }) => sum(act_array.map(packsBought)));
  if (goodsId === GIFT_PACK_ID) return told(Api.getFirstChargePackStatus(), ({ fwg_state }) => fwg_state);
  return told(ApiAct.getGiftPackInfo(), (info) => {
    const pack = packsOf(info).find(({ pack_config }) => pack_config.goods_id === goodsId);
    return pack ? -pack.remain_count : NaN;
  });
}

async function told<T>(asked: Promise<Result<T>>, count: (answer: T) => number): Promise<number> {
  const [error, answer] = await asked;
  return error ? NaN : count(answer);
}

/** Most tracks say that their pack was bought; the summer's has a stage that rises with it. */
function packsBought({ login_act, special_act }: ActivityItem): number {
  const { unlock_pack = false } = { ...(login_act as { unlock_pack?: boolean } | undefined) };
  const { stage = 0 } = { ...(special_act as { stage?: number } | undefined) };
  return Number(unlock_pack) + stage;
}
