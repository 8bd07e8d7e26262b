import { TeamApplyType, TeamRoleType } from "client/Scripts/Service/Constant";
import { BOTS, isBot } from "server/bots";
import { Refusal } from "server/feature";
import { sendMail } from "server/features/mail/mailboxes";
import type { World } from "server/world";
import { Clan, type Charter } from "./clan";
import { seededClans } from "./seed";

declare module "server/progress" {
  interface Deeds {
    /** Founding one counts too. */
    joinedClan: { tid: number };
  }
}

const BOT_ANSWER_MS = 3000;
const WAIT_AFTER_EXIT_MS = 24 * 3_600_000;

/** All clans, and who belongs to which: `world.part(Clans).of(uid)`. */
export class Clans {
  private readonly clans = new Map(seededClans().map((clan) => [clan.tid, clan]));
  private readonly exitTimes = new Map<number, number>();
  private nextTid: number;

  constructor(private readonly world: World) {
    // Clients keep a chat file for each clan, so a restart must not give the same ids again.
    this.nextTid = 100_000 + (world.calendar.realSeconds % 800_000);
  }

  all(): Clan[] {
    return [...this.clans.values()];
  }

  of(uid: number): Clan | undefined {
    return this.all().find(({ members }) => members.has(uid));
  }

  get(tid: number): Clan {
    const clan = this.clans.get(tid);
    if (!clan) throw new Refusal(500, "战队不存在");
    return clan;
  }

  /** The player's clan, for what takes at least that role. */
  ledBy(uid: number, role = TeamRoleType.Normal): Clan {
    const clan = this.of(uid);
    if (!clan) throw new Refusal(500, "你还没有加入战队");
    if (clan.members.get(uid)!.role > role) throw new Refusal(403, "你没有权限进行此操作");
    return clan;
  }

  checkFree(uid: number): void {
    if (this.of(uid)) throw new Refusal(500, "你已经加入了战队");
    if (this.world.calendar.now < (this.exitTimes.get(uid) ?? -Infinity) + WAIT_AFTER_EXIT_MS)
      throw new Refusal(500, "退出战队24小时内不能加入新战队");
  }

  found(uid: number, charter: Charter): Clan {
    const clan = new Clan(this.nextTid++, charter);
    this.clans.set(clan.tid, clan);
    this.admit(clan, uid, TeamRoleType.Captain);
    return clan;
  }

  /** Joins at once, or waits for an answer. A bot who leads the clan says yes. */
  apply(uid: number, clan: Clan): void {
    this.checkFree(uid);
    if (clan.isFull) throw new Refusal(500, "战队人数已满");
    if (clan.charter.applyType === TeamApplyType.Uncheck) return this.admit(clan, uid);
    if (clan.applicants.has(uid)) throw new Refusal(500, "已经申请过了，请等待审核");
    clan.applicants.add(uid);
    if (!isBot(clan.captain)) return;
    this.world.timers.after(BOT_ANSWER_MS, () => {
      if (clan.applicants.has(uid) && !clan.isFull) this.answer(clan, uid, true);
    });
  }

  /** Lets a bot without a clan apply to a new one. */
  attractBot(clan: Clan): void {
    const bot = BOTS.find((uid) => !this.of(uid));
    if (bot && !clan.isFull && this.clans.has(clan.tid)) this.apply(bot, clan);
  }

  answer(clan: Clan, uid: number, agree: boolean): void {
    if (!clan.applicants.has(uid)) throw new Refusal(500, "申请已失效");
    if (agree && clan.isFull) throw new Refusal(500, "战队人数已满");
    clan.applicants.delete(uid);
    const verdict = agree ? "通过" : "拒绝";
    sendMail(this.world, uid, {
      title: `战队申请已${verdict}`,
      content: `【${clan.charter.name}】${verdict}了你的入队申请。`,
    });
    if (agree) this.admit(clan, uid);
  }

  /** Seats the player without any check. Their applications to other clans lapse. */
  admit(clan: Clan, uid: number, role?: TeamRoleType): void {
    for (const other of this.all()) other.applicants.delete(uid);
    clan.seat(uid, role);
    this.world.report(uid, "joinedClan", { tid: clan.tid });
  }

  exit(uid: number): void {
    const clan = this.ledBy(uid);
    if (clan.captain === uid) throw new Refusal(500, "队长不能退出战队，请先移交或解散");
    clan.members.delete(uid);
    this.exitTimes.set(uid, this.world.calendar.now);
  }

  kick(clan: Clan, uid: number): void {
    clan.members.delete(uid);
    sendMail(this.world, uid, { title: "你已离开战队", content: `你被移出了【${clan.charter.name}】。` });
  }

  dismiss(clan: Clan): void {
    this.clans.delete(clan.tid);
    for (const { uid } of clan.ranked.slice(1)) {
      this.world.push(uid, "group.PushDismissGroup", { gid: clan.tid });
      sendMail(this.world, uid, { title: "战队已解散", content: `队长解散了【${clan.charter.name}】。` });
    }
  }
}
