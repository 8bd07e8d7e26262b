import { DAILY_GAME_POINTS } from "client/activities/TeamUp/Scripts/rules";
import type { ScoredPair } from "client/activities/TeamUp/Scripts/PairView";
import {
  Entrant,
  Partners,
  Programme,
  rankOf,
  Score,
  type Entry,
  type Source,
} from "server/features/activities/mechanics";
import { Nests } from "server/features/couples/nests";

export interface PairRules {
  /** What the points are called. Among rewards they are the `goods.token` with the activity's id. */
  name: string;
  /** Lovers share a nest; friends team up for the season. */
  bond: "lovers" | "friends";
  /** The player keeps the points after parting. */
  outlastsParting?: boolean;
  /** What the best pair of bots has. */
  best?: number;
  /** The first one is the day's figure in the record. By default games together and diamonds count. */
  sources?(pair: Pair): Source[];
}

/** Points for each game at one table with the partner. */
export function gamesTogether(pair: Pair, points: number, dailyCap: number): Source {
  return {
    desc: "与搭档完成一局游戏",
    dailyCap,
    counts: {
      played: ({ mates, opponents, companions }) =>
        [...mates, ...opponents, ...companions].includes(pair.partner) && points,
    },
  };
}

function usualSources(pair: Pair): Source[] {
  return [
    gamesTogether(pair, 30, DAILY_GAME_POINTS),
    { desc: "消耗钻石", counts: { spentDiamonds: ({ amount }) => pair.partner && amount } },
  ];
}

/** One half of a pair. Each earns points of their own; the pair has the sum, and usually loses it by parting. */
export abstract class Pair extends Entrant {
  readonly score: Score;

  constructor(
    entry: Entry,
    private readonly rules: PairRules,
  ) {
    super(entry);
    const { name, bond, sources = usualSources } = rules;
    this.score = new Score(this, { name, sources: sources(this), token: this.activity.id });
    if (!rules.outlastsParting)
      this.on(bond === "lovers" ? "parted" : "leftPartner", () => this.score.clear("解除关系"));
  }

  /** 0 for none. */
  get partner(): number {
    const { world, uid } = this;
    return this.rules.bond === "lovers" ? world.part(Nests).partnerOf(uid) : world.part(Partners).of(uid);
  }

  get total(): number {
    return this.score.total + (this.otherHalf?.score.total ?? 0);
  }

  override get dots(): number {
    return super.dots + this.inviters.length;
  }

  override getActRank() {
    return rankOf<Pair>(this, this.rules.best ?? 0, (one) => ({ cp_uid: one.partner, value: one.total }));
  }

  /** The entries of both partners, the newest first. */
  override getActScoreLog() {
    const other = this.otherHalf?.score;
    const theirs = (other?.log ?? []).filter((entry) => entry.change_number > 0);
    const entries = [...this.score.log, ...theirs.map((entry) => ({ ...entry, desc: `对方${entry.desc}` }))];
    return {
      log_list: entries.toSorted((a, b) => b.update_time - a.update_time),
      extra_info: { self_score: this.score.total, cp_score: other?.total ?? 0 },
    };
  }

  /** The friends who wait for the player's answer. */
  protected get inviters(): number[] {
    return this.rules.bond === "friends" ? this.world.part(Partners).invitersOf(this.uid) : [];
  }

  protected standing(): ScoredPair {
    const today_game_score = this.score.today[0]?.value ?? 0;
    return { uid: this.uid, cp_uid: this.partner, score: this.total, today_game_score };
  }

  private get otherHalf(): Pair | undefined {
    if (!this.partner) return undefined;
    const entrants = this.world.part(Programme).of(this.partner);
    return entrants.find((one): one is Pair => one.activity === this.activity);
  }
}
