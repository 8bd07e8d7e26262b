/*
 * Runs the star activity for one player: diamonds they spend feed the couple's star, and light
 * taken from a ranked star brings them a diamond. The stars live in the world's shared Sky, so
 * both partners work on the same one, while each entrant keeps only their own times of taking
 * light. When the activity ends, the Sky pays the places.
 */
import type { SkyStanding } from "client/activities/ActLoveSky/Scripts/records";
import { ActLoveSkyStarState, LOVE_SKY } from "client/Scripts/Service/ActRecords";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import { Entrant, type Activity, type Entry } from "server/features/activities/mechanics";
import { Nests } from "server/features/couples/nests";
import { Sky } from "./sky";

/** A player takes so many diamonds at most within so many seconds. */
const LIMIT = { diamonds: 3, seconds: 7200 };

export class StarGazer extends Entrant {
  readonly sky = this.world.part(Sky);
  /** When the player took light, in seconds. */
  private taken: number[] = [];

  constructor(entry: Entry) {
    super(entry);
    // The Sky ignores diamonds spent while the player has no named star.
    this.on("spentDiamonds", ({ amount }) => this.sky.feed(this.uid, amount));
  }

  /** One dot while the partner's proposed name waits for the player's answer. */
  override get dots(): number {
    const star = this.sky.starOf(this.uid);
    // The first of the couple is the one who proposed, so only the other gets the dot.
    return Number(star?.state === ActLoveSkyStarState.WAIT_CONFIRM && star.couple[0] !== this.uid);
  }

  /** Answers the light that is left on the couple's star. */
  takeLight(couple: [number, number]): number {
    const { seconds } = this.world.calendar;
    // The pair may come in either order. Only ranked stars are searched, so an unnamed one is
    // refused like a star without light.
    const star = this.sky.ranked().find((one) => one.couple.every((uid) => couple.includes(uid)));
    if (!star?.light) throw new Refusal(500, "该星星暂无星光");
    // Light taken at second 1000 stops counting at second 8200, when 1000 is no longer greater
    // than 8200 - 7200.
    this.taken = this.taken.filter((time) => time > seconds - LIMIT.seconds);
    if (this.taken.length >= LIMIT.diamonds) throw new Refusal(500, "2小时内最多领取3颗钻石");
    this.taken.push(seconds);
    star.giveLight(this.uid);
    grant(this.world, this.uid, goods.diamonds(1));
    return star.light;
  }

  override getActScoreLog() {
    const { log = [], visits = 0 } = this.sky.starOf(this.uid) ?? {};
    return { log_list: log, extra_info: { click_star_num: visits, click_star_score: visits } };
  }

  record() {
    const { uid, sky } = this;
    const [own, ranked, cp_uid] = [sky.starOf(uid), sky.ranked(), this.world.part(Nests).partnerOf(uid)];
    const none = { rank: 0, uid, cp_uid, name: "", level: 0, total_score: 0, remain_diamond: 0 };
    // An own star that is not ranked has index -1 and so gets rank 0, the same as `none`.
    const special_act: SkyStanding = {
      uid,
      cp_uid,
      star_state: own?.state ?? ActLoveSkyStarState.DEFAULT,
      self_star: own?.record(ranked.indexOf(own) + 1) ?? none,
      star_array: ranked.map((star, at) => star.record(at + 1)),
    };
    return { special_act };
  }
}

export const activities: Activity[] = [
  {
    id: LOVE_SKY,
    name: "誓言星空",
    season: "qixi",
    join: (entry) => new StarGazer(entry),
    end: (world) => world.part(Sky).payOut(),
  },
];
