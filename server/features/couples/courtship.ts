/*
 * Leads couples from proposal to nest and, if they wish, apart again. A proposal takes a ring from
 * the asker and waits in a map until it is answered, overtaken by another engagement or lapsed; a
 * request to part waits likewise, but costs nothing. Nests holds who lives with whom, Bonds the
 * closeness a proposal requires, and mail tells both sides. Lapsed entries are cleared on the
 * day's end and before open ones are looked up, so no timer is needed for them.
 */
import { DivorceProposalState, MarryProposalState } from "client/Scripts/Service/Enums";
import { MailExtraType } from "client/Scripts/Service/mail";
import type { DivorceRecord, ProposalRecord } from "client/Scripts/Service/routes/lover";
import { leastCare } from "client/social/Lover/Scripts/leastCare";
import { isBot } from "server/bots";
import { goods, grant, pay } from "server/economy";
import { Refusal } from "server/feature";
import { Programme } from "server/features/activities/programme";
import { Friends } from "server/features/friends/friends";
import { sendMail } from "server/features/mail/mailboxes";
import { rings, type RingDesign } from "server/features/rings/designs";
import type { World } from "server/world";
import { Bonds } from "./bonds";
import { Nests } from "./nests";

/**
 * In seconds, like the calendar it is added to: 72 × 3600 = 259,200. The bots' delay below is in
 * milliseconds, as the timers take it.
 */
const ANSWER_SECONDS = 72 * 3600;
const BOT_ANSWER_MS = 6000;
const FORCE_PRICE = goods.diamonds(100);

declare module "server/progress" {
  interface Deeds {
    /** For whoever gave it, by a proposal that was accepted or in the nest. `diamonds` is its price, if any. */
    usedRing: { diamonds: number };
  }
}

/** `record` is the very object in the receiver's mail, so the mail follows its state. */
interface Open<Record> {
  to: number;
  record: Record;
}

/** Proposals and requests to part, from the asking to the answer. A player has one of each out at most. */
export class Courtship {
  /**
   * Both maps are keyed by the asker's uid. Finding what somebody has been asked therefore means
   * searching the values or going through the partner.
   */
  private readonly proposals = new Map<number, Open<ProposalRecord>>();
  private readonly partings = new Map<number, Open<DivorceRecord>>();
  /**
   * Shared by proposals and partings, so no id occurs in both.
   */
  private nextId = 1;
  private readonly nests: Nests;

  constructor(private readonly world: World) {
    this.nests = world.part(Nests);
  }

  proposalOf(sender: number): Open<ProposalRecord> | undefined {
    this.expire();
    return this.proposals.get(sender);
  }

  /** Whichever of the couple has asked. */
  partingOf(uid: number): Open<DivorceRecord> | undefined {
    this.expire();
    // For somebody without a partner the second lookup uses 0, under which nothing is stored.
    return this.partings.get(uid) ?? this.partings.get(this.nests.partnerOf(uid));
  }

  /** The friends whom the player is close enough to, the closest first. */
  candidates(uid: number): { uid: number; care_value: number }[] {
    const { world } = this;
    const { isRunning, activities } = world.part(Programme);
    // The threshold depends on the activities running now, so a friend can qualify during one and
    // not after it. The filter below is strict: a value equal to the threshold is not enough.
    const least = leastCare(isRunning ? activities.map(({ id }) => id) : []);
    return [...world.part(Friends).of(uid).friends]
      .map((friend) => ({ uid: friend, care_value: world.part(Bonds).between(uid, friend) }))
      .filter(({ care_value }) => care_value > least)
      .toSorted((a, b) => b.care_value - a.care_value);
  }

  /** Between a person and a bot the person's friends count, since the bots' lists lack the regulars. */
  isClose(a: number, b: number): boolean {
    // If a is a bot, the two change places, so that a person's friend list is the one searched.
    const [asker, other] = isBot(a) ? [b, a] : [a, b];
    return this.candidates(asker).some(({ uid }) => uid === other);
  }

  /** The ring is held until the answer, and comes back with a no. */
  propose(uid: number, to: number, ringId: number, msg: string): void {
    const ring = ringOf(ringId);
    if (ring.isSingle) throw new Refusal(500, "请使用婚戒求婚");
    if (this.proposalOf(uid)) throw new Refusal(500, "您正在求婚中，请通过后再试");
    this.checkFree(uid, to);
    if (!this.isClose(uid, to)) throw new Refusal(500, "守护值未达到要求");
    // The ring is taken only after all the checks above, so a proposal they refuse costs nothing.
    pay(this.world, uid, goods.ring(ringId));
    const record: ProposalRecord = {
      ...this.asking(uid, MailExtraType.MARRIAGE_PROPOSE),
      propose_id: this.nextId++,
      state: MarryProposalState.Waiting,
      ring_id: ringId,
      msg,
    };
    this.proposals.set(uid, { to, record });
    this.tell(to, "求婚邀请", `${this.nameOf(uid)}用「${ring.name}」向你求婚了，快去看看吧`, record);
    // In the meantime the proposal may have been settled and another one made. Comparing the
    // record itself, not just the sender, keeps a late timer from answering the wrong one.
    this.letBotAnswer(to, () => {
      if (this.proposalOf(uid)?.record === record) this.answerProposal(to, record.propose_id, true);
    });
  }

  answerProposal(uid: number, id: number, accept: boolean): void {
    this.expire();
    // The receiver must match as well as the id, so nobody can answer a proposal made to someone
    // else.
    const open = [...this.proposals.values()].find(
      ({ to, record }) => to === uid && record.propose_id === id,
    );
    if (!open) throw new Refusal(500, "求婚已失效");
    if (!accept) return this.decline(open, "拒绝了你的求婚");
    const { send_uid: sender, ring_id: ringId } = open.record;
    open.record.state = MarryProposalState.Agree;
    // The accepted proposal has to leave the map before the loop below, which would otherwise
    // decline it and return its ring. Say 1 asked 2, 2 asked 1 and 3 asked 2: when 2 accepts 1,
    // the ring of 2 is given back and 3 is declined.
    this.proposals.delete(sender);
    // Either may still have a nest of his own, since checkFree only looks for partners; opening
    // the new one closes it.
    this.nests.open(sender, uid, ringId);
    this.wear(sender, uid, ringOf(ringId));
    const toNest = { extra_type: MailExtraType.MARRIAGE_USE_RING };
    this.tell(sender, "求婚成功", `${this.nameOf(uid)}答应了你的求婚，你们的小窝开启啦`, toNest);
    // Neither of the two is free any more.
    for (const [from, other] of this.proposals)
      if ([from, other.to].some((one) => one === uid || one === sender))
        if (from === uid && other.to === sender) this.giveBack(other);
        else this.decline(other, "无法接受你的求婚");
  }

  /** Each had asked the other, and one ring was enough. */
  private giveBack({ record }: Open<ProposalRecord>): void {
    record.state = MarryProposalState.Agree;
    // The caller is still looping over this map. A Map allows that: removing the current entry
    // does not disturb the rest.
    this.proposals.delete(record.send_uid);
    grant(this.world, record.send_uid, goods.ring(record.ring_id));
    this.tell(record.send_uid, "戒指已退回", "你们已经是情侣了，你求婚用的戒指已退回背包");
  }

  /** A first single ring opens a nest; any other ring goes into the box of the nest that is there. */
  useRing(uid: number, ringId: number): void {
    // The partner is 0 both without a nest and in a single one, so a wedding ring needs a real
    // couple, while more single rings can join a single nest.
    const [ring, partner] = [ringOf(ringId), this.nests.partnerOf(uid)];
    if (ring.isSingle && partner) throw new Refusal(500, "非单身状态无法使用单身戒");
    if (!ring.isSingle && !partner) throw new Refusal(500, "非情侣状态无法使用婚戒");
    if (this.proposalOf(uid)) throw new Refusal(500, "您正在求婚中，请通过后再试");
    pay(this.world, uid, goods.ring(ringId));
    // A new nest already contains its first ring, and adding it again to the Set changes nothing.
    (this.nests.of(uid) ?? this.nests.open(uid, uid, ringId)).rings.add(ringId);
    // Alone, the player is giver and wearer at once, and wear then leaves Bonds untouched.
    this.wear(uid, partner || uid, ring);
    const toNest = { extra_type: MailExtraType.MARRIAGE_USE_RING };
    if (partner)
      this.tell(partner, "小窝添了新戒指", `${this.nameOf(uid)}为你戴上了「${ring.name}」`, toNest);
  }

  /** Whoever lives alone needs nobody's consent. */
  part(uid: number, byForce: boolean): void {
    if (!this.nests.of(uid)) throw new Refusal(500, "你还没有小窝");
    // Both are read before anything is closed, because a request made by the partner is found
    // through the nest.
    const [partner, asked] = [this.nests.partnerOf(uid), this.partingOf(uid)];
    if (!partner) return this.nests.close(uid);
    if (byForce) {
      pay(this.world, uid, FORCE_PRICE);
      // A waiting request is marked as agreed, so that its mail does not stay open after the nest
      // is gone.
      if (asked) this.settle(asked, true);
      this.nests.close(uid);
      return this.tell(partner, "关系已解除", `${this.nameOf(uid)}强制解除了你们的情侣关系`);
    }
    // One request is enough for the couple, whoever made it; the message depends on which side has
    // to answer.
    if (asked)
      throw new Refusal(
        500,
        asked.to === uid ? "对方已申请解除，请在系统消息中回复" : "已申请解除，请等待对方回复",
      );
    const record: DivorceRecord = {
      ...this.asking(uid, MailExtraType.MARRIAGE_BREAK),
      divorce_id: this.nextId++,
      state: DivorceProposalState.Waiting,
    };
    this.partings.set(uid, { to: partner, record });
    this.tell(partner, "解除关系申请", `${this.nameOf(uid)}申请解除你们的情侣关系`, record);
    this.letBotAnswer(partner, () => {
      if (this.partingOf(uid)?.record === record) this.answerParting(partner, record.divorce_id, true);
    });
  }

  answerParting(uid: number, id: number, accept: boolean): void {
    const open = this.partingOf(uid);
    // partingOf also finds the player's own request. Checking the receiver stops him from
    // consenting to it himself, and the id rules out an earlier mail.
    if (open?.to !== uid || open.record.divorce_id !== id) throw new Refusal(500, "申请已失效");
    this.settle(open, accept);
    if (accept) this.nests.close(uid);
    const content = `${this.nameOf(uid)}${accept ? "同意" : "拒绝"}了解除关系的申请`;
    this.tell(open.record.send_uid, accept ? "关系已解除" : "申请被拒绝", content);
  }

  /** What has not been answered in time counts as refused. */
  expire(): void {
    // The last second is already too late: an entry with expire_time 1000 lapses when the calendar
    // reads 1000.
    const isOver = ({ record }: Open<{ expire_time: number }>) =>
      record.expire_time <= this.world.calendar.seconds;
    // Spreading the values into an array first means the removals below work on a fixed list. A
    // lapsed proposal returns its ring; a lapsed parting leaves the nest as it is.
    for (const open of [...this.proposals.values()].filter(isOver)) this.decline(open, "没有回复你的求婚");
    for (const open of [...this.partings.values()].filter(isOver)) this.settle(open, false);
  }

  /**
   * Only couples count as taken; a player with a single nest may ask and be asked.
   */
  private checkFree(uid: number, to: number): void {
    if (this.nests.partnerOf(uid)) throw new Refusal(500, "你已经有情侣了");
    if (this.nests.partnerOf(to)) throw new Refusal(500, "对方是情侣状态不能求婚");
  }

  /**
   * Serves a refusal, a lapse and an engagement to someone else alike; why completes the sentence
   * that starts with the receiver's name.
   */
  private decline({ to, record }: Open<ProposalRecord>, why: string): void {
    record.state = MarryProposalState.Reject;
    this.proposals.delete(record.send_uid);
    grant(this.world, record.send_uid, goods.ring(record.ring_id));
    this.tell(record.send_uid, "求婚未成功", `${this.nameOf(to)}${why}，戒指已退回背包`);
  }

  /**
   * Ends only the request. Closing the nest is up to the caller, who does so when the answer is
   * yes.
   */
  private settle({ record }: Open<DivorceRecord>, accept: boolean): void {
    record.state = accept ? DivorceProposalState.Agree : DivorceProposalState.Reject;
    this.partings.delete(record.send_uid);
  }

  /**
   * The wearer gains the ring's charm and, between two players, the bond grows by the same amount.
   * A ring whose offer has no diamond price is reported with 0.
   */
  private wear(giver: number, wearer: number, { charm, offer }: RingDesign): void {
    if (giver !== wearer) this.world.part(Bonds).add(giver, wearer, charm);
    this.world.players.get(wearer).charm += charm;
    this.world.report(giver, "usedRing", { diamonds: "diamonds" in offer ? offer.diamonds : 0 });
  }

  private asking(uid: number, extra_type: MailExtraType) {
    return { extra_type, send_uid: uid, expire_time: this.world.calendar.seconds + ANSWER_SECONDS };
  }

  private letBotAnswer(uid: number, answer: () => void): void {
    if (isBot(uid)) this.world.timers.after(BOT_ANSWER_MS, answer);
  }

  /**
   * The extra is passed on as the same object, which lets a later change of a record's state show
   * in its mail. Without one the key is left out altogether.
   */
  private tell(uid: number, title: string, content: string, extra?: { extra_type?: string }): void {
    sendMail(this.world, uid, {
      title,
      content,
      pic: "/files/icon/love-letter.png",
      ...(extra && { extra }),
    });
  }

  private nameOf(uid: number): string {
    return this.world.players.get(uid).nickname;
  }
}

/**
 * An unknown id is refused here, before any caller has taken a ring or changed a nest.
 */
function ringOf(id: number): RingDesign {
  const ring = rings.find((one) => one.id === id);
  if (!ring) throw new Refusal(500, "戒指不存在");
  return ring;
}
