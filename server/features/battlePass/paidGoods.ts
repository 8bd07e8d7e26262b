/*
 * Puts the pass on sale for money: two ways to unlock it, and bundles of levels. They share
 * forPass, which looks up the price and checks that the pass is open, and differ in when they
 * refuse and what they deliver.
 */
import {
  BattlePassStage,
  isUnlocked,
  LEVEL_POINTS,
  levelOffers,
} from "client/Scripts/BundleScripts/BattlePass/record";
import { GoodsId2Diamond, SpecialGiftGoodsId } from "client/Scripts/Service/Constant";
import type { PaidGoods } from "server/features/orders/paid";
import { MAX_LEVEL } from "./editions";
import { isPassOpen, Passes, type Pass } from "./passes";

function forPass(
  id: SpecialGiftGoodsId,
  refusal: (pass: Pass) => string | undefined,
  deliver: (pass: Pass) => void,
): PaidGoods {
  return {
    id,
    yuan: GoodsId2Diamond[id]! / 10,
    offer({ world, uid }) {
      if (!isPassOpen(world)) return "活动未开启";
      const pass = world.part(Passes).of(uid);
      // A string is a refusal. Otherwise the buyer's pass is bound into a function, and nothing is
      // delivered until that is called.
      return refusal(pass) ?? (() => deliver(pass));
    },
  };
}

const whenUnlocked = (pass: Pass) => (isUnlocked(pass) ? "您已解锁礼包" : undefined);
/**
 * Levels stay on sale after unlocking, up to the last level.
 */
const whenFull = (pass: Pass) => (pass.level === MAX_LEVEL ? "您已达到最高等级" : undefined);

export const paidGoods: PaidGoods[] = [
  forPass(SpecialGiftGoodsId.ActBattlePass_30, whenUnlocked, (pass) => pass.unlock(BattlePassStage.Special)),
  forPass(SpecialGiftGoodsId.ActBattlePass_68, whenUnlocked, (pass) => pass.unlock(BattlePassStage.Plus)),
  ...levelOffers.map(({ goodsId, count }) =>
    forPass(goodsId, whenFull, (pass) => pass.addPoints(count * LEVEL_POINTS)),
  ),
];
