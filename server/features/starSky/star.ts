import { LEVEL_SCORES } from "client/activities/ActLoveSky/Scripts/ActLoveSkyConfig";
import type { StarRecord } from "client/activities/ActLoveSky/Scripts/records";
import { ActLoveSkyStarState, type ActScoreLog } from "client/Scripts/Service/ActRecords";
import type { World } from "server/world";

/** Every so many diamonds give as much star value, and some light. */
const STEP = { diamonds: 100, light: 10 };

/** One couple's star. */
export class Star {
  state = ActLoveSkyStarState.CAN_SET;
  name = "";
  score = 0;
  light = 0;
  /** How often others have taken of its light. */
  visits = 0;
  /** The newest first. */
  readonly log: ActScoreLog[] = [];
  private unspent = 0;

  constructor(
    private readonly world: World,
    /** The one who proposed the name comes first. */
    public couple: [number, number],
  ) {}

  get isNamed(): boolean {
    return this.state === ActLoveSkyStarState.SET_SUCCESS;
  }

  /** Answers whether that made new light. What is left of a step counts towards the next. */
  feed(uid: number, diamonds: number): boolean {
    const steps = Math.floor((this.unspent += diamonds) / STEP.diamonds);
    this.unspent -= steps * STEP.diamonds;
    this.light += steps * STEP.light;
    if (steps) this.gain(steps * STEP.diamonds, uid, `消耗钻石，生成${steps * STEP.light}点星光`);
    return steps > 0;
  }

  giveLight(uid: number): void {
    this.light--;
    if (this.couple.includes(uid)) return;
    this.visits++;
    this.gain(1, uid, "仰望了你的星光");
  }

  record(rank: number): StarRecord {
    const { name, score, light, couple } = this;
    const level = 1 + LEVEL_SCORES.filter((least) => score >= least).length;
    return {
      rank,
      uid: couple[0],
      cp_uid: couple[1],
      name,
      level,
      total_score: score,
      remain_diamond: light,
    };
  }

  private gain(points: number, by: number, deed: string): void {
    const { players, calendar } = this.world;
    const desc = `${players.get(by).nickname}${deed}，星辰值+${points}`;
    this.score += points;
    this.log.unshift({ id: this.log.length + 1, desc, change_number: points, update_time: calendar.seconds });
  }
}
