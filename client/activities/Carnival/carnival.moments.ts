/*
 * Shows each carnival's page, rules and reward popup with the track's second row reached, and adds
 * the summer tasks and the end of a track. The reward popup comes from really claiming the first
 * free cell.
 */
import { pageMoment, type Member } from "client/activities/Activity/testing";
import { moments } from "testing/moments";
import { carnivals, reachRowTwo, summerPass } from "./testing";

const after = (member: Member, ...taps: string[]) =>
  pageMoment(member, (game) => reachRowTwo(member, game), ...taps);

export default moments({
  ...Object.fromEntries(
    carnivals.flatMap((member) => [
      [`ActPage ${member.bundle}`, after(member)],
      [`${member.bundle}RulePopup`, after(member, "rule")],
      [`${member.bundle}RewardPopup`, after(member, "itemLeft")],
    ]),
  ),
  "ActPage summer tasks": { ...after(summerPass, "夏日任务"), toEnd: true },
  "ActPage track's end": { ...after(carnivals[1]!), toEnd: true },
});
