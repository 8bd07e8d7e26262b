import { MatchType } from "client/Scripts/Service/Constant";
import {
  contestWindows,
  ROUND_COINS,
  ROUND_POINTS,
  ROUNDS,
  SIGN_UP_COINS,
} from "client/Scripts/Service/contestRules";
import { kmatch } from "client/Scripts/Service/protobuf";
import type { ChallengePeakInfo, ChallengeRoundReward } from "client/Scripts/Service/routes/challenge";
import { BOTS } from "server/bots";
import { goods, grant, pay } from "server/economy";
import { Refusal } from "server/feature";
import { earnChallengePower } from "server/features/clans/powerRoutes";
import { Teams } from "server/features/match/teams";
import { News } from "server/features/news/news";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";

const { SingleChallenge, Team3v3Challenge, Clan3v3 } = MatchType;
export const KINDS = [SingleChallenge, Team3v3Challenge, Clan3v3];

/** What the pools hold at the start, and the part of one that a cleared run gets. */
const [SEEDED_POOL, POOL_SHARE] = [42_000, 0.05];
const PEAKS_KEPT = 10;

/** One player's way through the rounds. */
export class Run {
  readonly rounds: ChallengeRoundReward[] = [];
  isDefeat = false;
  poolShare = 0;
  hasQuit = false;
  /** Set once it has been paid out: its result is told until the player has seen it. */
  newsId: number | undefined;

  constructor(
    readonly kind: MatchType,
    readonly day: number,
    /** The sign-up's price, which the player gets back with the winnings. */
    readonly stake: number,
  ) {}

  get roundSum(): number {
    return this.rounds.reduce((sum, { reward }) => sum + reward, 0);
  }

  /** Coins or points. A defeat costs all coins, but no points. */
  get total(): number {
    return this.isDefeat && this.kind !== Clan3v3 ? 0 : this.stake + this.roundSum + this.poolShare;
  }

  get isCleared(): boolean {
    return this.rounds.length === ROUNDS;
  }

  /** Answers what the round has brought. Of five players the first two go on, of two teams the winner. */
  play(rank: number, isDeserter: boolean): number {
    this.isDefeat = isDeserter || rank > (this.kind === SingleChallenge ? 2 : 1);
    if (this.isDefeat) return 0;
    const reward = (this.kind === Clan3v3 ? ROUND_POINTS : ROUND_COINS)[this.rounds.length]! / rank;
    this.rounds.push({ rank: rank - 1, reward });
    return reward;
  }
}

/** Each player's last run, by the kind of contest. */
class Runs extends PerPlayer<Map<MatchType, Run>> {
  protected create = () => new Map();
}

class FreeEntries extends PerPlayer<{ isUsed: boolean }> {
  protected override readonly lasts = "today";
  protected create = () => ({ isUsed: false });
}

export class Contests {
  /** Opens the contests at every hour; a run then lasts until midnight. */
  isAlwaysOpen = false;
  /** The latest first. */
  readonly peaks: ChallengePeakInfo[] = [
    { match_type: SingleChallenge, uid_array: BOTS.slice(0, 1), coin_array: [6200] },
    { match_type: Team3v3Challenge, uid_array: BOTS.slice(1, 4), coin_array: [6500] },
  ];
  private readonly pools = new Map<MatchType, number>();

  constructor(private readonly world: World) {}

  isOpen(kind: MatchType): boolean {
    const { isContestTime, isClanTime } = contestWindows(new Date(this.world.calendar.now));
    return this.isAlwaysOpen || (kind === Clan3v3 ? isClanTime : isContestTime);
  }

  poolOf(kind: MatchType): number {
    return this.pools.get(kind) ?? SEEDED_POOL;
  }

  /** The most that a run can still end with; without one, a paid run. */
  bestOf(kind: MatchType, run = new Run(kind, 0, SIGN_UP_COINS)): number {
    const ahead = ROUND_COINS.slice(run.rounds.length).reduce((sum, coins) => sum + coins, 0);
    return run.stake + run.roundSum + ahead + this.shareOf(kind);
  }

  /** The day's first entry is free. */
  priceFor(uid: number): number {
    return this.world.part(FreeEntries).of(uid).isUsed ? SIGN_UP_COINS : 0;
  }

  runOf(uid: number, kind: MatchType): Run | undefined {
    return this.world.part(Runs).of(uid).get(kind);
  }

  isTimedOut(uid: number, run: Run): boolean {
    const isOpen = run.day === this.world.calendar.today && this.isOpen(run.kind);
    return !run.isDefeat && !run.isCleared && (run.hasQuit || !(isOpen || this.isUnderWay(uid)));
  }

  isOver(uid: number, run: Run): boolean {
    return run.isDefeat || run.isCleared || this.isTimedOut(uid, run);
  }

  /** A round belongs to the run if it was looked for in time, also when it ends after the contest. */
  private isUnderWay(uid: number): boolean {
    const isSearching = this.world.part(Teams).of(uid)?.teamState === kmatch.TeamState.Matching;
    return isSearching || !!this.world.whereabouts(uid).game_info.rid;
  }

  signUp(uid: number, kind: MatchType): Run {
    const { world } = this;
    const last = this.runOf(uid, kind);
    if (!this.isOpen(kind)) throw new Refusal(500, "赛事未开放");
    if (last && !this.isOver(uid, last)) throw new Refusal(500, "你已经报名了");
    const run = new Run(kind, world.calendar.today, kind === Clan3v3 ? 0 : this.priceFor(uid));
    if (kind !== Clan3v3) {
      if (last) this.payOut(uid, last);
      world.part(News).drop(uid, last?.newsId);
      pay(world, uid, goods.coins(run.stake));
      world.part(FreeEntries).of(uid).isUsed = true;
    }
    world.part(Runs).of(uid).set(kind, run);
    return run;
  }

  /** The coins of a lost run go into the pool, and a cleared one takes its share. */
  play(uid: number, run: Run, rank: number, isDeserter: boolean): number {
    const { kind, total } = run;
    const reward = run.play(rank, isDeserter);
    if (kind === Clan3v3) return reward;
    if (run.isCleared) run.poolShare = this.shareOf(kind);
    this.pools.set(kind, this.poolOf(kind) + (run.isDefeat ? total : -run.poolShare));
    return reward + run.poolShare;
  }

  /** Remembers who of a team has just cleared the contest, for everybody to read. */
  praise(kind: MatchType, team: readonly number[]): void {
    const winners = team.filter((uid) => this.runOf(uid, kind)?.isCleared);
    if (!winners.length) return;
    const coin_array = winners.map((uid) => this.runOf(uid, kind)!.total);
    this.peaks.unshift({ match_type: kind, uid_array: winners, coin_array });
    this.peaks.splice(PEAKS_KEPT);
  }

  /** Pays out the coins of a run that is over, once. The run stays until the player has seen its result. */
  payOut(uid: number, run: Run): void {
    if (run.newsId) return;
    const runs = this.world.part(Runs).of(uid);
    run.newsId = this.world
      .part(News)
      .keep(uid, { settled: () => runs.get(run.kind) === run && runs.delete(run.kind) });
    if (run.total) grant(this.world, uid, goods.coins(run.total));
    if (run.rounds.length && !run.isDefeat) earnChallengePower(this.world, uid);
  }

  private shareOf(kind: MatchType): number {
    return Math.floor(this.poolOf(kind) * POOL_SHARE);
  }
}
