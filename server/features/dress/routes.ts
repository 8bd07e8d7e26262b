/*
 * Answers requests to buy dress and rings, to put dress on or take it off, and to see what a
 * player wears. Two routes lead to the same purchase, which does its own checks before it takes
 * the price and hands over the goods. What is worn is kept in the player's wardrobe, which the
 * handlers reach through the world.
 */
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { DressGainType, DressType, PropAccess } from "client/Scripts/Service/Constant";
import { dressKind, FOR_GOOD, goods, grant, pay, Wardrobes } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { catalogue } from "server/features/config/catalogue";
import type { World } from "server/world";
import { dressOrRing } from "./lookUp";

/** The kinds that others ask for; frames and titles are in the player's record. */
const shownToOthers = [
  [RewardType.Bubble, DressType.ChatBubble],
  [RewardType.PartyAnim, DressType.EnterEffect],
  [RewardType.TimerAnim, DressType.CountDown],
  [RewardType.GameCard, DressType.GameCard],
] as const;

export const routes: Routes = {
  "/prop_api/buy_prop": ({ world, uid, fields }) => buy(world, uid, fields.whole("prop_id")),

  /** To exchange is to buy, under another name. */
  "/prop/gain_dress": ({ world, uid, fields }) => {
    // A numeric enum has its values as keys too, so `in` accepts just the known numbers. The
    // purchase itself does not depend on which one it is.
    if (!(fields.whole("gain_type") in DressGainType)) throw new Refusal(400, "参数错误: gain_type");
    return buy(world, uid, fields.whole("dress_id"));
  },

  "/prop_api/put_on_dress": ({ world, uid, fields }) => {
    world.part(Wardrobes).of(uid).putOn(fields.whole("prop_id"));
    return {};
  },

  "/prop_api/take_off_dress": ({ world, uid, fields }) => {
    world.part(Wardrobes).of(uid).takeOff(fields.whole("prop_id"));
    return {};
  },

  "/prop_api/get_in_use_dress": ({ world, fields }) => {
    // This is the wardrobe of the player asked about, not of the one who asks. A kind of which
    // nothing is worn adds nothing to the list.
    const wardrobe = world.part(Wardrobes).of(fields.whole("target_uid"));
    return {
      dress_array: shownToOthers.flatMap(([kind, prop_type]) =>
        wardrobe.worn(kind).map((prop_id) => ({ prop_type, prop_id })),
      ),
    };
  },
};

function buy(world: World, uid: number, id: number) {
  // An unknown id leaves both undefined and so ends in the same refusal as an item that is not on
  // sale. A price of 0 is refused too.
  const { access, price } = dressOrRing(id) ?? {};
  if (!price || (access !== PropAccess.Coin && access !== PropAccess.Diamond))
    throw new Refusal(500, "该商品暂不出售");
  // A ring has no dress kind, so the check for ownership is skipped and the same ring can be
  // bought again.
  const type = id in catalogue.ring ? undefined : dressKind(id);
  // A piece held only for a time does not stop the purchase, which then makes it permanent.
  if (type && world.part(Wardrobes).of(uid).find(id)?.expire_time === FOR_GOOD)
    throw new Refusal(500, "已永久拥有该装扮");
  const bought: ActReward = type ? { type, id, days: FOR_GOOD } : goods.ring(id);
  // Payment comes after the checks and before the grant, so a refusal costs nothing, and if `pay`
  // throws, nothing is handed over.
  pay(world, uid, access === PropAccess.Coin ? goods.coins(price) : goods.diamonds(price));
  grant(world, uid, bought);
  return { remain_diamond: world.players.get(uid).diamond };
}
