/*
 * Keeps the couples' stars and ranks them among a fixed set of bot stars. One partner proposes a
 * name and the other confirms it or proposes another; only a named star gains from spent diamonds
 * and enters the ranking. A star is always looked up through the couple's present nest and ring,
 * so it drops out when either is gone. At the end the ranked places are paid.
 */
import {
  LONGEST_STAR_NAME,
  MUSE_RING,
  rankRewards,
} from "client/activities/ActLoveSky/Scripts/ActLoveSkyConfig";
import { ActLoveSkyStarState as State, LOVE_SKY } from "client/Scripts/Service/ActRecords";
import { MailExtraType } from "client/Scripts/Service/mail";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { BOTS, isBot } from "server/bots";
import { goods } from "server/economy";
import { Refusal } from "server/feature";
import { Nests, type Nest } from "server/features/couples/nests";
import { sendMail } from "server/features/mail/mailboxes";
import { FRAMED_PLACES, payPlace } from "server/features/teamUps/rankPrizes";
import type { World } from "server/world";
import { Star } from "./star";

const BOT_STARS = [
  "织女的梦",
  "小熊座",
  "永恒之光",
  "晚安星",
  "心动坐标",
  "一闪一闪",
  "猫眼星云",
  "北极甜星",
  "银河邮局",
  "许愿星",
];
const BOT_ANSWER_MS = 3000;
const RANKED = 100;

/** The stars of all couples. A star goes with its nest, so a new couple starts from nothing. */
export class Sky {
  private readonly owned = new Map<Nest, Star>();
  private readonly seeded: Star[];

  constructor(private readonly world: World) {
    this.seeded = BOT_STARS.map((name, at) => {
      // Star 0 takes bots 0 and 1, star 9 takes bots 18 and 19, so BOTS needs at least twenty
      // entries.
      const star = new Star(world, [BOTS[at * 2]!, BOTS[at * 2 + 1]!]);
      // Each score is about 0.62 of the one before, in whole hundreds: 88800, 55100, 34100.
      const score = Math.round(888 * 0.62 ** at) * 100;
      // Every third star begins without light: 30, 27, 0, 21 and so on down to 3 for the tenth.
      return Object.assign(star, {
        name,
        score,
        state: State.SET_SUCCESS,
        light: at % 3 === 2 ? 0 : 30 - at * 3,
      });
    });
  }

  /** Only a couple with the ring has one. */
  starOf(uid: number): Star | undefined {
    const nest = this.world.part(Nests).of(uid);
    if (!nest || nest.uid === nest.mate || !nest.rings.has(MUSE_RING)) return undefined;
    // The star is made when somebody first asks for it.
    if (!this.owned.has(nest)) this.owned.set(nest, new Star(this.world, [nest.uid, nest.mate]));
    return this.owned.get(nest);
  }

  /** The named stars, the brightest first. A bot who has a star with a person has no other. */
  ranked(): Star[] {
    // Nothing removes old entries from the map, so a star counts only while it is still the one
    // its first member has.
    const owned = [...this.owned.values()].filter(
      (star) => star.isNamed && this.starOf(star.couple[0]) === star,
    );
    const seeded = this.seeded.filter(({ couple }) => !couple.some((bot) => this.starOf(bot)));
    return [...owned, ...seeded].toSorted((a, b) => b.score - a.score);
  }

  /** `isRenaming` turns down the partner's proposal. */
  propose(uid: number, text: string, isRenaming: boolean): void {
    // `awaiting` throws by itself when there is nothing to turn down, so the check for a missing
    // star below serves first proposals.
    const star = isRenaming ? this.awaiting(uid) : this.starOf(uid);
    const name = text.trim();
    if (!star) throw new Refusal(500, "请先使用缪斯宇宙戒指");
    if (!isRenaming && star.state !== State.CAN_SET) throw new Refusal(500, "星星已经有名字了");
    // Spreading counts code points, so a simple emoji is one character and not two.
    if (!name || [...name].length > LONGEST_STAR_NAME)
      throw new Refusal(500, `名字限1到${LONGEST_STAR_NAME}个字`);
    const partner = star.couple.find((one) => one !== uid)!;
    // The proposer moves to the front, which is how `awaiting` knows that the other one has to
    // answer.
    Object.assign(star, { name, state: State.WAIT_CONFIRM, couple: [uid, partner] });
    sendMail(this.world, partner, {
      title: "星星命名确认",
      content: `你的伴侣想把你们的星星命名为「${name}」，快去确认吧。`,
      extra: { extra_type: MailExtraType.ACT_LOVE_SKY_CONFIRM_STAR_NAME, act_id: LOVE_SKY },
    });
    // A bot sends no request to confirm, so a timer gives its consent three seconds later.
    if (isBot(partner)) this.world.timers.after(BOT_ANSWER_MS, () => (star.state = State.SET_SUCCESS));
  }

  confirm(uid: number): void {
    this.awaiting(uid).state = State.SET_SUCCESS;
  }

  /** Spent diamonds add value and light; a moment later a bot takes some of the new light. */
  feed(uid: number, diamonds: number): void {
    const { timers, chance } = this.world;
    const star = this.starOf(uid);
    if (!star?.isNamed || !star.feed(uid, diamonds)) return;
    timers.after(BOT_ANSWER_MS, () => {
      // The light may have been taken by others during the wait. The couple's own bots are left
      // out because giving light to a member adds no visit and no value.
      if (star.light) star.giveLight(chance.pick(BOTS.filter((bot) => !star.couple.includes(bot))));
    });
  }

  payOut(): void {
    const scored = this.ranked().filter(({ score }) => score > 0);
    for (const [at, { couple }] of scored.slice(0, RANKED).entries()) {
      // The first three places have an entry each, and the fourth entry serves any later framed
      // places.
      const frames = at < FRAMED_PLACES ? trunk(rankRewards, 2)[Math.min(at, 3)]! : [];
      payPlace(this.world, "誓言星空", couple, at + 1, [goods.title(10227, 30), ...frames]);
    }
  }

  /** The star whose name the player's partner has proposed. */
  private awaiting(uid: number): Star {
    const star = this.starOf(uid);
    if (star?.state !== State.WAIT_CONFIRM || star.couple[0] === uid)
      throw new Refusal(500, "没有待确认的名字");
    return star;
  }
}
