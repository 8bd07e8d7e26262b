/*
 * Lists the pictures to take of each rebate's page and popups, after a recharge that puts it in
 * the wanted state.
 */
import { pageMoment, type Member } from "client/activities/Activity/testing";
import { recharge } from "server/features/activities/testing";
import { moments } from "testing/moments";
import { claimButton, rebates } from "./testing";

/**
 * The recharge is made in the world's preparation, before the taps.
 */
const after = (member: Member, yuan: number, ...taps: string[]) =>
  pageMoment(member, ({ world, uid }) => recharge(world, uid, yuan), ...taps);

/**
 * 3280 yuan reaches the fifth tier, whose button is then tapped.
 */
export default moments({
  ...Object.fromEntries([
    ...rebates.map((member, at) => [`ActPage ${member.bundle}`, { ...after(member, 648), toEnd: at < 4 }]),
    ...rebates.map((member) => [`${member.bundle}RewardPopup`, after(member, 3280, claimButton(member, 5))]),
    ...rebates.slice(1).map((member) => [`${member.bundle}RulePopup`, after(member, 0, "rule")]),
  ]),
  "ActPage summer draw": after(rebates[1]!, 30, "立即抽奖"),
});
