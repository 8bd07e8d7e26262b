/*
 * Builds the plain reward objects that `grant`, `pay` and the other bookkeeping functions take.
 * Three small factories fix the type and differ in what they carry: an amount, an id with a count,
 * or an id with days.
 */
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";

/**
 * Serves both as a number of days and as an expiry time in the wardrobe.
 */
export const FOR_GOOD = -1;

/**
 * The constant id 0 lets several parts of one currency add up, since prices are summed by type and
 * id.
 */
const amount = (type: RewardType) => (num: number) => ({ type, id: 0, num }) satisfies ActReward;
const counted =
  (type: RewardType) =>
  (id: number, num = 1): ActReward => ({ type, id, num });
const worn =
  (type: RewardType) =>
  (id: number, days = FOR_GOOD): ActReward => ({ type, id, days });

/** Rewards and prices as tables write them: `[goods.coins(500), goods.avatarBox(3001, 7)]`. */
export const goods = {
  coins: amount(RewardType.Coin),
  diamonds: amount(RewardType.Diamond),
  keys: amount(RewardType.TreasureBoxKey),
  strength: amount(RewardType.Strength),
  propCard: counted(RewardType.Prop),
  giftCard: counted(RewardType.GiftCard),
  ring: counted(RewardType.Ring),
  /** A feature's own currency; it hears of it by the `granted` report. */
  token: counted(RewardType.UNDEFINED),
  avatarBox: worn(RewardType.AvatarBox),
  scene: worn(RewardType.Scenes),
  title: worn(RewardType.Title),
  bubble: worn(RewardType.Bubble),
  partyAnim: worn(RewardType.PartyAnim),
  timerAnim: worn(RewardType.TimerAnim),
  gameCard: worn(RewardType.GameCard),
};
