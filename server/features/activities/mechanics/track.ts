import type { TrackPack } from "client/activities/Carnival/Scripts/packs";
import type { ActReward } from "client/Scripts/Service/ActReward";
import type { Buyer } from "server/features/orders/paid";
import type { Entrant } from "../entrant";
import { Programme } from "../programme";
import { Thresholds } from "./tasks";

export type TrackRow = readonly [free: ActReward | null, paid: ActReward];

/** Row n has the task ids n and n + this. */
const PAID_IDS = 100;

const tracks = new WeakMap<Entrant, Track>();

/** Days or levels, each with a free reward and one for those who have bought the pack. */
export class Track {
  readonly free: Thresholds;
  readonly paid: Thresholds;
  isUnlocked = false;

  constructor(
    entrant: Entrant,
    reached: () => number,
    rows: readonly TrackRow[],
    /** Unlocks the paid side. */
    readonly pack: TrackPack,
  ) {
    const side = (column: 0 | 1) =>
      rows.flatMap((row, at) => {
        const reward = row[column];
        return reward ? [{ id: at + 1 + column * PAID_IDS, goal: at + 1, rewards: [reward] }] : [];
      });
    this.free = new Thresholds(entrant, reached, side(0));
    this.paid = new Thresholds(entrant, reached, side(1), () =>
      this.isUnlocked ? undefined : "请先购买礼包",
    );
    tracks.set(entrant, this);
  }
}

/** The player's track whose pack has that goods id, while it runs. */
export function runningTrack({ world, uid }: Buyer, goodsId: number): Track | undefined {
  const programme = world.part(Programme);
  const running = programme.isRunning ? programme.of(uid) : [];
  return running.map((entrant) => tracks.get(entrant)).find((track) => track?.pack.goodsId === goodsId);
}
