import type { ActReward } from "client/Scripts/Service/ActReward";
import type { BlessRecord } from "client/Scripts/Service/routes/lover";
import { BOTS } from "server/bots";
import type { World } from "server/world";
import { Bonds } from "./bonds";

/** The home of a couple, or of one player who is his own mate. */
export interface Nest {
  readonly uid: number;
  readonly mate: number;
  /** The day on which it was opened. */
  readonly since: number;
  readonly rings: Set<number>;
  mainRing: number;
  background: string;
  blessCount: number;
  /** The newest first. */
  blessings: BlessRecord[];
}

declare module "server/progress" {
  interface Deeds {
    /** For each of the two; not for a single nest. */
    married: { mate: number };
    parted: { mate: number };
    blessed: { nest: Nest };
  }
}

/** An event that rewards a blessing adds itself here; it answers what it has granted. */
export const blessingRewards: ((world: World, uid: number, nest: Nest) => ActReward[])[] = [];

/** Two people who are a couple from the start. */
export const SEEDED_COUPLE = [10_000_005, 10_000_006] as const;

const seeds: [uid: number, mate: number, days: number, rings: number[]][] = [
  [...SEEDED_COUPLE, 99, [3, 1, 5]],
  [BOTS[0]!, BOTS[1]!, 520, [6, 3, 2, 4, 7]],
  [BOTS[6]!, BOTS[7]!, 131, [2, 1]],
  [BOTS[15]!, BOTS[19]!, 36, [4]],
  [BOTS[4]!, BOTS[4]!, 214, [102, 101]],
];
const SEEDED_BLESSINGS = 9;
const SEEDED_CARE_A_DAY = 77;

/** Who lives with whom. */
export class Nests {
  private readonly nests = new Map<number, Nest>();

  constructor(private readonly world: World) {
    for (const [uid, mate, days, rings] of seeds) {
      const nest = this.build(uid, mate, rings, days);
      world.part(Bonds).add(uid, mate, days * SEEDED_CARE_A_DAY);
      nest.blessCount = days * 13 + 27;
      nest.blessings = BOTS.slice(2, 2 + SEEDED_BLESSINGS).map((bot, index) => ({
        uid: bot,
        bless_time: world.calendar.seconds - 1234 - index * 17_777,
      }));
    }
  }

  of(uid: number): Nest | undefined {
    return this.nests.get(uid);
  }

  /** 0 for whoever is not one of a couple, with or without a single ring. */
  partnerOf(uid: number): number {
    const nest = this.of(uid);
    if (!nest || nest.uid === nest.mate) return 0;
    return nest.uid === uid ? nest.mate : nest.uid;
  }

  /** Each couple once. */
  couples(): Nest[] {
    return [...new Set(this.nests.values())].filter(({ uid, mate }) => uid !== mate);
  }

  /** Whatever nest either of them had before is given up. */
  open(uid: number, mate: number, ring = 1): Nest {
    this.close(uid);
    this.close(mate);
    const nest = this.build(uid, mate, [ring], 0);
    this.report("married", nest);
    return nest;
  }

  close(uid: number): void {
    const nest = this.of(uid);
    if (!nest) return;
    this.nests.delete(nest.uid);
    this.nests.delete(nest.mate);
    this.report("parted", nest);
  }

  private build(uid: number, mate: number, rings: number[], age: number): Nest {
    const since = this.world.calendar.today - age;
    const furniture = { rings: new Set(rings), mainRing: rings[0]!, background: "" };
    const nest: Nest = { uid, mate, since, ...furniture, blessCount: 0, blessings: [] };
    this.nests.set(uid, nest).set(mate, nest);
    return nest;
  }

  private report(deed: "married" | "parted", { uid, mate }: Nest): void {
    if (uid === mate) return;
    this.world.report(uid, deed, { mate });
    this.world.report(mate, deed, { mate: uid });
  }
}
