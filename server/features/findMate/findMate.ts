/*
 * Runs a find-mate round as steps kept in `info.state`: no round, filling in the condition,
 * joining and bidding, and the guest's pick. `sat` starts a round, and `finish` ends it after a
 * pick, when the guest gives up or when the guest stands up. Each move a player can ask for checks
 * the step with `expect` and then its own conditions before it changes `info`. Clients learn of
 * changes from pushes that carry `info`, and of the end from one that carries the result.
 */
import { GiftSource, PropAccess } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { canPay, goods } from "server/economy";
import { Refusal } from "server/feature";
import { catalogue } from "server/features/config/catalogue";
import { sendGift } from "server/features/gifts/sending";
import { giftLine } from "server/features/party/lines";
import { RoomPart } from "server/features/party/parts";

const { FMS_Undefined, FillCondition, WatcherSelect, GuestSelect } = tmproom.FindMateState;

/** By number: the owner, the guest, four choosers, then the audience. */
export const SEATS = { guest: 1, firstChooser: 2, firstAudience: 6, count: 11 };
const LONGEST_CONDITION = 14;
const HIGHEST_BID = 9999;
/** Each round counts its bids in one of these gifts. */
const GIFTS = [2001, 2002, 2004];

/**
 * The rules of a find-mate room. A round begins when somebody takes the guest's seat: the guest says who is wanted,
 * choosers bid gifts, and the guest picks one of them. Only that one pays.
 */
export class FindMate extends RoomPart {
  /**
   * The initialiser reads `room`, so it relies on the base class having set that first.
   */
  info = this.noRound();
  /** When the present step began, by the calendar. */
  protected stepBegan = 0;

  fillCondition(uid: number, text: string): void {
    this.expect(FillCondition);
    if (uid !== this.info.guestUid) throw new Refusal(403, "只有嘉宾可以填写要求");
    const condition = text.trim();
    if (!condition) throw new Refusal(400, "要求不能为空");
    // Measured after trimming and in UTF-16 units, so 14 Chinese characters fit, but many emoji
    // count as two or more.
    if (condition.length > LONGEST_CONDITION) throw new Refusal(400, "要求不能超过14个字");
    this.info.condition = condition;
    this.room.push("tmproom.PushFmStateChange", { gameInfo: this.info });
  }

  /**
   * Takes no uid, so the caller has to decide who may move the round on.
   */
  nextStep(): void {
    this.expect(FillCondition, WatcherSelect);
    const { state, condition, chooseList } = this.info;
    if (!condition) throw new Refusal(500, "嘉宾还没有填写要求");
    // Without this the guest could reach the picking step with nobody to pick.
    if (state === WatcherSelect && !chooseList.length) throw new Refusal(500, "互选区还没有人");
    this.moveTo(state === FillCondition ? WatcherSelect : GuestSelect);
    this.room.push("tmproom.PushFmStateChange", { gameInfo: this.info });
  }

  join(uid: number): void {
    this.expect(WatcherSelect);
    if (!this.isAudience(uid)) throw new Refusal(500, "你已经在本轮互选中了");
    // Takes the lowest free place among seats 2 to 5; `seat` is undefined when all are taken or
    // forbidden.
    const [seat] = this.freeChooserSeats;
    if (!seat) throw new Refusal(500, "互选区已满");
    // Seating comes before listing, so if it throws, no chooser is left in the list without a
    // seat.
    this.room.sit(uid, seat.seatNum);
    this.info.chooseList.push({ uid, giftNum: 0 });
    this.room.push("tmproom.PushFmWatcherSelect", { gameInfo: this.info });
  }

  /** `giftNum` is the new total. */
  bid(uid: number, giftNum: number): void {
    this.expect(WatcherSelect, GuestSelect);
    const chooser = this.chooser(uid);
    if (!chooser) throw new Refusal(403, "加入互选区后才能出价");
    // Repeating the current total is allowed. As a chooser starts at 0, this also refuses negative
    // bids.
    if (giftNum < chooser.giftNum) throw new Refusal(500, "出价不能低于当前出价");
    if (giftNum > HIGHEST_BID) throw new Refusal(500, "出价已达上限");
    // Tests the whole total, not the increase: going from 5 to 8 needs the price of 8 gifts.
    // Nothing is paid yet.
    if (!this.canAfford({ uid, giftNum })) throw new Refusal(500, this.isInCoins ? "金币不足" : "钻石不足");
    chooser.giftNum = giftNum;
    this.room.push("tmproom.PushFmBidSuccess", { gameInfo: this.info, bidUid: uid });
  }

  /** Without a mate the guest gives up. */
  select(uid: number, mate: number | null): void {
    this.expect(GuestSelect);
    if (uid !== this.info.guestUid) throw new Refusal(403, "只有嘉宾可以选择");
    if (mate === null) return this.finish({ guestUid: uid });
    const chooser = this.chooser(mate);
    if (!chooser) throw new Refusal(500, "对方已离开互选区");
    // The balance was last checked at the time of the bid and may have been spent since, so it is
    // checked again before the gift is sent.
    const obstacle = this.obstacleTo(chooser);
    if (obstacle) throw new Refusal(500, obstacle);
    // Must come before `celebrate`, which ends the round and so wipes the guest and the gift that
    // `handOver` reads from `info`.
    this.handOver(chooser);
    this.celebrate(uid, mate);
  }

  /**
   * Choosers' seats are entered through `join`, which also adds the player to `chooseList`;
   * sitting down directly would leave a chooser who cannot bid or be picked.
   */
  override checkSit(_uid: number, seatNum: number): void {
    if (seatNum >= SEATS.firstChooser && seatNum < SEATS.firstAudience)
      throw new Refusal(500, "请点击参与互选上麦");
  }

  override sat(guestUid: number, seatNum: number): void {
    if (seatNum !== SEATS.guest) return;
    // A new object replaces the old round here, so `moveTo` has to follow, or the new state would
    // be set on the discarded one.
    this.info = { ...this.noRound(), guestUid, giftId: this.room.chance.pick(GIFTS) };
    this.moveTo(FillCondition);
    this.room.setGaming(true);
    this.room.push("tmproom.PushFmGameStart", { gameInfo: this.info });
  }

  override stoodUp(uid: number): void {
    const { info } = this;
    // The guest's leaving ends the round at any step, and the choosers lose their seats too.
    if (uid === info.guestUid) return this.finish({ guestUid: uid });
    if (!this.chooser(uid)) return;
    info.chooseList = info.chooseList.filter((chooser) => chooser.uid !== uid);
    // With nobody left to pick, the audience is asked again.
    if (!info.chooseList.length) this.moveTo(WatcherSelect);
    this.room.push("tmproom.PushFmStateChange", { gameInfo: info });
  }

  protected get freeChooserSeats(): tmproom.SeatInfo[] {
    // The end of `slice` is exclusive: this covers seats 2, 3, 4 and 5.
    const seats = this.room.seats.slice(SEATS.firstChooser, SEATS.firstAudience);
    return seats.filter(({ uid, isForbidSit }) => !uid && !isForbidSit);
  }

  /**
   * Goes by role and not by seat: anybody but the owner, the guest and the present choosers
   * counts, even without a seat.
   */
  protected isAudience(uid: number): boolean {
    return uid !== this.room.owner && uid !== this.info.guestUid && !this.chooser(uid);
  }

  /** Why the guest cannot pick this chooser now: nobody pays his bid without seeing it. */
  protected obstacleTo(chooser: tmproom.FmChooseInfo): string | null {
    if (!this.canAfford(chooser)) return "对方余额不足，送不出礼物了";
    return this.room.world.isCutOff(chooser.uid) ? "对方掉线了，请稍后再选" : null;
  }

  /** A bot's gifts cost it nothing. */
  private canAfford({ uid, giftNum }: tmproom.FmChooseInfo): boolean {
    const price = (this.isInCoins ? goods.coins : goods.diamonds)(this.gift.price * giftNum);
    return isBot(uid) || canPay(this.room.world, uid, price);
  }

  private get gift() {
    return catalogue.gift[this.info.giftId]!;
  }

  private get isInCoins(): boolean {
    return this.gift.access === PropAccess.Coin;
  }

  private chooser(uid: number): tmproom.FmChooseInfo | undefined {
    return this.info.chooseList.find((chooser) => chooser.uid === uid);
  }

  private expect(...states: number[]): void {
    if (!states.includes(this.info.state)) throw new Refusal(500, "当前阶段不能这样操作");
  }

  /**
   * Each change of step should go through here, since `stepBegan` is what the bots measure a
   * step's age by. Moving to the same state restarts that clock.
   */
  private moveTo(state: number): void {
    this.info.state = state;
    this.stepBegan = this.room.world.calendar.now;
  }

  /** Sends the bid gifts to the guest. Only a bot's gift needs its line written here. */
  private handOver({ uid, giftNum: num }: tmproom.FmChooseInfo): void {
    // A chooser who never bid can still be picked: no gift is sent, but the match goes ahead.
    if (!num) return;
    const order = { to: this.info.guestUid, giftId: this.gift.id, num, scene: "找队友" };
    sendGift(this.room.world, uid, isBot(uid) ? order : { ...order, source: GiftSource.Buy });
    if (isBot(uid)) giftLine(this.room, uid, { ...order, charm: (this.gift.charm ?? 0) * num });
  }

  private celebrate(guestUid: number, selectUid: number): void {
    const { players } = this.room.world;
    const { nickname: guestNick, avatar: guestAvatar } = players.get(guestUid);
    const { nickname: selectNick, avatar: selectAvatar } = players.get(selectUid);
    this.room.say({
      msgType: tmproom.RoomMsgType.FMSuccess,
      msgContent: `恭喜 ${guestNick} 和 ${selectNick} 互选成功，成为队友！`,
      extra: JSON.stringify({ uid_1: guestUid, nick_1: guestNick, uid_2: selectUid, nick_2: selectNick }),
    });
    // The names and avatars travel in the result, because `info` is blank by the time the push
    // goes out.
    this.finish({ isSuccess: true, guestUid, guestNick, guestAvatar, selectUid, selectNick, selectAvatar });
  }

  /** Ends the round and frees the seats of the guest and the choosers. */
  private finish(result: Partial<tmproom.PushFmGameOver>): void {
    // Blanked before anybody is stood up, so that `stoodUp` for the former guest no longer matches
    // `guestUid` and cannot end the round twice.
    this.info = this.noRound();
    this.moveTo(FMS_Undefined);
    this.room.push("tmproom.PushFmGameOver", result);
    // Seats 1 to 5 are freed; the owner in seat 0 and the audience from seat 6 stay where they
    // are.
    for (const { uid } of this.room.seats.slice(SEATS.guest, SEATS.firstAudience)) this.room.stand(uid);
    this.room.setGaming(false);
  }

  /**
   * Builds a new `chooseList` each time. Joining pushes into that array, so a shared one would
   * carry choosers over into the next round.
   */
  private noRound(): tmproom.FindMateInfo {
    const nobody = { guestUid: 0, guestSelectUid: 0, chooseList: [] };
    return { rid: this.room.rid, state: FMS_Undefined, condition: "", giftId: 0, ...nobody };
  }
}
