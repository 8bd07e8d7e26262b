import { tmproom, type Messages, type Partly } from "client/Scripts/Service/protobuf";
import { RewardType } from "client/Scripts/Service/ActReward";
import { GUESTS, isBot } from "server/bots";
import { Chance } from "server/chance";
import { Wardrobes } from "server/economy";
import { Refusal } from "server/feature";
import { NO_ROOM, type Push, type World } from "server/world";
import { RoomGame, roomWidgets, rulesOf, type RoomPart } from "./parts";

export type RoomLook = Pick<tmproom.RoomInfo, "roomName" | "roomType" | "roomBg">;
type Seat = tmproom.SeatInfo;

/** One party room: who is in it, who sits where, and what all of them are told. */
export class Room {
  /** In the order in which they came. */
  readonly members = new Set<number>();
  /** By their numbers; 0 is the owner's. */
  seats: Seat[] = [];
  isGaming = false;
  isMusicWidgetOpen = false;
  /** Seconds; 0 while the room does not search for players. */
  startMatchTime = 0;
  /** Each room has its own, so that its events do not depend on other rooms. */
  readonly chance: Chance;
  private main: RoomPart | null = null;
  private readonly widgets: RoomPart[];

  constructor(
    readonly world: World,
    readonly rid: number,
    readonly owner: number,
    public look: RoomLook,
  ) {
    this.chance = new Chance(world.chance.seed + rid);
    this.members.add(owner);
    this.furnish();
    this.widgets = roomWidgets.map((Widget) => new Widget(this));
  }

  get type(): number {
    return this.look.roomType;
  }

  get info(): tmproom.RoomInfo {
    const { rid, owner, isGaming, isMusicWidgetOpen, startMatchTime } = this;
    const state = { isGaming, isMusicWidgetOpen, startMatchTime };
    return { rid, owner, ...this.look, ...state, userCount: this.members.size, seatList: this.seats };
  }

  /** A game runs here, or the room searches for its players, or waits for them. */
  get isBusy(): boolean {
    return this.isGaming || this.startMatchTime > 0 || !!this.main?.isDue?.();
  }

  /** The members who are no bots. */
  get people(): number[] {
    return [...this.members].filter((uid) => !isBot(uid));
  }

  /** Its game or one of its widgets. Refuses where it has no such thing. */
  part<Part extends RoomPart>(type: abstract new (room: Room) => Part): Part {
    const part = this.parts.find((one): one is Part => one instanceof type);
    if (!part) throw new Refusal(500, "当前玩法不支持该操作");
    return part;
  }

  get game(): RoomGame {
    return this.part(RoomGame);
  }

  private get parts(): RoomPart[] {
    return this.main ? [this.main, ...this.widgets] : this.widgets;
  }

  push<A extends Push>(action: A, message: Partly<Messages[A]>, except = 0): void {
    for (const uid of this.people) if (uid !== except) this.world.push(uid, action, message);
  }

  /** For the player's other devices, which do not know that he has come or gone. */
  private tell<A extends Push>(uid: number, action: A, message: Partly<Messages[A]>): void {
    if (!isBot(uid)) this.world.push(uid, action, message);
  }

  /** A line for everybody: a system line, unless `msgType` says otherwise. */
  say(line: Partial<tmproom.PushRoomMsg>): Partial<tmproom.PushRoomMsg> {
    const sendNick = line.sendUid ? this.nameOf(line.sendUid) : "";
    const head = { rid: this.rid, msgTimeMs: this.world.calendar.now, msgType: tmproom.RoomMsgType.System };
    const message = { ...head, sendNick, ...line };
    this.push("tmproom.PushRoomMsg", message);
    return message;
  }

  enter(uid: number): void {
    if (this.members.has(uid)) return;
    this.members.add(uid);
    if (uid === this.owner) this.seats[0]!.uid = uid;
    const [enterAnim = 0] = this.world.part(Wardrobes).of(uid).worn(RewardType.PartyAnim);
    const { nickname: userNick } = this.world.players.get(uid);
    const entrance = { ...this.headCount(uid), userNick, enterAnim, enterTimeMs: this.world.calendar.now };
    this.push("tmproom.PushEnterRoom", entrance, uid);
    this.tell(uid, "tmproom.PushSeatUpdate", { rid: this.rid, seatList: this.seats });
    this.welcome(uid);
  }

  /** Tells the parts of a member who is new to them. */
  welcome(uid: number): void {
    this.noteWhereabouts();
    for (const part of this.parts) part.entered?.(uid);
  }

  /** A bot comes in, by preference one that is in no other room. */
  bringBot(): number {
    const others = GUESTS.filter((bot) => !this.members.has(bot));
    const idle = others.filter((bot) => !this.world.whereabouts(bot).party_info.rid);
    const uid = this.chance.pick(idle.length ? idle : others);
    this.enter(uid);
    return uid;
  }

  leave(uid: number, how: "tmproom.PushExitRoom" | "tmproom.PushKickUser" = "tmproom.PushExitRoom"): void {
    if (!this.members.has(uid)) return;
    this.stand(uid);
    this.members.delete(uid);
    this.push(how, this.headCount(uid));
    this.tell(uid, how, this.headCount(uid));
    this.world.whereabouts(uid).party_info = NO_ROOM;
    for (const part of this.parts) part.left?.(uid);
  }

  /** Whether the room's game runs and still needs this member. */
  isPlaying(uid: number): boolean {
    return !!this.seatOf(uid)?.isJoinGame && this.game.isPlaying(uid);
  }

  /** Refuses to take a player out of the running game, who would lose his stake: at the owner's wish or by a late tap. */
  checkSpare(uids: readonly number[], asker: number): void {
    const player = uids.find((uid) => this.isPlaying(uid));
    if (!player) return;
    throw new Refusal(500, player === asker ? "游戏已经开始" : `${this.nameOf(player)}还在游戏中`);
  }

  /** Refuses a player's wish to leave that was meant for the lobby. Later the client asks him first. */
  checkAware(uid: number): void {
    if (this.isPlaying(uid) && this.game.hasJustBegun?.()) throw new Refusal(500, "游戏已经开始");
  }

  nameOf(uid: number): string {
    return this.world.players.get(uid).nickname;
  }

  /** The member stays in the room, and in the seat. */
  leaveGame(uid: number): void {
    if (this.seatOf(uid)?.isJoinGame) this.game.leave(uid);
  }

  seatOf(uid: number): Seat | undefined {
    return uid ? this.seats.find((seat) => seat.uid === uid) : undefined;
  }

  /** The first one that is empty and open. */
  freeSeat(from = rulesOf(this.type).firstTalkSeat): Seat | undefined {
    return this.seats.slice(from).find((seat) => !seat.uid && !seat.isForbidSit);
  }

  /** A person's request for a seat, which the room or its game may refuse. */
  askToSit(uid: number, seatNum: number): void {
    const seat = this.seats[seatNum];
    if (!seat) throw new Refusal(400, "座位不存在");
    if (uid === this.owner) throw new Refusal(500, "房主不能更换座位");
    if (seat.isForbidSit) throw new Refusal(500, "座位已被封禁");
    if (seat.uid) throw new Refusal(500, "座位上已经有人了");
    for (const part of this.parts) part.checkSit?.(uid, seatNum);
    this.sit(uid, seatNum);
  }

  /** Swaps two seated guests, if the room's game allows both moves. */
  swapSeats(one: number, other: number): void {
    const [here, there] = [this.seatOf(one), this.seatOf(other)];
    if (!here || !there) throw new Refusal(500, "座位上没有人");
    if (one === this.owner || other === this.owner) throw new Refusal(500, "房主不能更换座位");
    if (here.isJoinGame || there.isJoinGame) throw new Refusal(500, "游戏中的玩家不能换座位");
    for (const part of this.parts) {
      part.checkSit?.(one, there.seatNum);
      part.checkSit?.(other, here.seatNum);
    }
    this.stand(other);
    this.sit(one, there.seatNum);
    this.sit(other, here.seatNum);
  }

  /** A member who has another seat leaves it first. */
  sit(uid: number, seatNum: number): void {
    const before = this.vacate(uid);
    this.changeSeat(seatNum, { uid });
    if (before) for (const part of this.parts) part.stoodUp?.(uid, before.seatNum);
    for (const part of this.parts) part.sat?.(uid, seatNum);
  }

  stand(uid: number): void {
    const seat = this.vacate(uid);
    if (!seat) return;
    this.tellSeats();
    for (const part of this.parts) part.stoodUp?.(uid, seat.seatNum);
  }

  /** A game marks its players so: `changeSeat(n, { isJoinGame: true })`. */
  changeSeat(seatNum: number, changes: Partial<Seat>): void {
    Object.assign(this.seats[seatNum]!, changes);
    this.tellSeats();
  }

  setGaming(isGaming: boolean): void {
    if (this.isGaming === isGaming) return;
    this.isGaming = isGaming;
    this.push("tmproom.PushRoomUpdate", { rid: this.rid });
  }

  toggleMusicWidget(isOpen: boolean): void {
    this.isMusicWidgetOpen = isOpen;
    this.push("tmproom.PushOpenMusicWidget", { rid: this.rid, isOpen });
    for (const part of this.parts) part.musicWidgetToggled?.(isOpen);
  }

  /** Another type ends the game and sends everybody but the owner off the seats. */
  change(look: RoomLook): void {
    const isSameType = look.roomType === this.type;
    this.look = look;
    if (!isSameType) {
      this.furnish();
      this.noteWhereabouts();
      for (const uid of this.members) this.main?.entered?.(uid);
    }
    this.push("tmproom.PushRoomUpdate", { rid: this.rid });
  }

  /** Only `Rooms` calls this, when it removes the room. */
  close(source: string): void {
    this.push("tmproom.PushRoomDismiss", { rid: this.rid, owner: this.owner, source });
    for (const uid of this.members) this.world.whereabouts(uid).party_info = NO_ROOM;
    this.members.clear();
    for (const part of this.parts) part.end();
  }

  private furnish(): void {
    const { seats, part } = rulesOf(this.type);
    this.main?.end();
    this.isGaming = false;
    this.seats = Array.from({ length: seats }, (_, seatNum) => emptySeat(seatNum));
    this.seats[0]!.uid = this.owner;
    this.main = part ? new part(this) : null;
  }

  /** The owner's bans stay with the seat. */
  private vacate(uid: number): Seat | undefined {
    const seat = this.seatOf(uid);
    return seat && Object.assign(seat, { uid: 0, isJoinGame: false, isReady: false });
  }

  private tellSeats(): void {
    this.noteWhereabouts();
    this.push("tmproom.PushSeatUpdate", { rid: this.rid, seatList: this.seats });
  }

  private noteWhereabouts(): void {
    for (const uid of this.members) {
      const in_game = !!this.seatOf(uid)?.isJoinGame;
      this.world.whereabouts(uid).party_info = { rid: this.rid, room_type: this.type, in_game };
    }
  }

  private headCount(uid: number) {
    return { rid: this.rid, uid, userCount: this.members.size };
  }
}

function emptySeat(seatNum: number): Seat {
  return { seatNum, uid: 0, isForbidSit: false, isForbidSpeak: false, isJoinGame: false, isReady: false };
}
