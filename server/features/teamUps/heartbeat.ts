/*
 * Runs the ladder on which a couple gains points by shared games, rings, gifts and heart rewards.
 * The base class supplies the partner, the total and the ranking; this one supplies the sources of
 * points and the ring rewards at 1314 and 9999, and reshapes the ranking for the page.
 */
import { ActHeartbeatRewardConfig } from "client/activities/ActHeartbeat/Scripts/ActHeartbeatRewardConfig";
import type { HeartbeatRecord } from "client/activities/ActHeartbeat/Scripts/ActHeartbeatView";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { RewardType } from "client/Scripts/Service/ActReward";
import { Thresholds, type Entry, type Source } from "server/features/activities/mechanics";
import { gamesTogether, Pair } from "./pair";

const ringRewards = [
  { id: 1, goal: 1314, rewards: ActHeartbeatRewardConfig.Reward_1 },
  { id: 2, goal: 9999, rewards: ActHeartbeatRewardConfig.Reward_2 },
].map((row) => ({ ...row, desc: `心动值达到${row.goal}` }));

/** The points for a ring that costs no diamonds. */
const PLAIN_RING = 52;

/**
 * The partner is read at each event, so a change of partner takes effect at once. Without one a
 * used ring counts 0; with one, a ring of 0 diamonds counts 52. A gift to anybody else counts as
 * false.
 */
const sources = (pair: Pair): Source[] => [
  gamesTogether(pair, 100, 1000),
  { desc: "赠送戒指", counts: { usedRing: ({ diamonds }) => pair.partner && (diamonds || PLAIN_RING) } },
  { desc: "赠送礼物", counts: { sentGift: ({ to, charm }) => to === pair.partner && charm } },
  {
    desc: "领取奖励",
    counts: { granted: ({ reward }) => reward.type === RewardType.SpecialHeart && (reward.num ?? 0) },
  },
];

/**
 * Renames `value` to `love_value` and leaves the other fields as they are.
 */
const rowOf = ({ value, ...couple }: ActRankData) => ({ ...couple, love_value: value });

export class Heartbeat extends Pair {
  private readonly rings = new Thresholds(this, () => this.total, ringRewards);

  constructor(entry: Entry) {
    super(entry, { name: "心动值", bond: "lovers", best: 131_400, sources });
  }

  record(): { special_act: HeartbeatRecord } {
    const { rank_array, self_rank } = this.getActRank();
    const rank = { rank_array: rank_array.map(rowOf), self_rank: rowOf(self_rank) };
    return {
      special_act: { uid: this.uid, cp_uid: this.partner, ...rank, task_array: this.rings.records() },
    };
  }
}
