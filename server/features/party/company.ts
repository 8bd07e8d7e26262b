import { tmproom } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { catalogue } from "server/features/config/catalogue";
import { sendGift } from "server/features/gifts/sending";
import { giftLine, showFace } from "./lines";
import { RoomPart } from "./parts";
import { Rooms } from "./rooms";
import { answers, greetings, smallTalk } from "./smallTalk";

/** Milliseconds between two things that bots do. */
const PAUSE = [2500, 5500] as const;
const REPLY_MS = 2000;
/** Somebody whose connection stays away for so many pauses, about five minutes, has left. */
const PATIENCE = 75;
/** Bots come while there are fewer members, and go while there are more. */
const CROWD = { least: 5, most: 13 };
/** Bots leave so many seats to people. */
const SPARE_SEATS = 3;
const OWNER_GONE = "房主离开";
const CHEAP_GIFTS = [2001, 2002, 2003];

/** The bots of a room. They talk, come and go while a person is there to see it. */
export class Company extends RoomPart {
  private isAwake = false;
  /** For how many pauses each person has been without a connection. */
  private readonly absences = new Map<number, number>();
  private topics: string[] = [];

  override entered(uid: number): void {
    if (isBot(uid)) return;
    const { nickname } = this.room.world.players.get(uid);
    this.reply(this.room.chance.pick(greetings)(nickname));
    if (!this.isAwake) this.pause();
  }

  override left(uid: number): void {
    this.absences.delete(uid);
  }

  /** A person has written something. */
  heard(): void {
    if (this.room.chance.happens(0.7)) this.reply(this.room.chance.pick(answers));
  }

  private get isLively(): boolean {
    return this.room.world.part(Rooms).isLively;
  }

  private get bots(): number[] {
    return [...this.room.members].filter(isBot);
  }

  private pause(): void {
    this.isAwake = true;
    this.after(this.room.chance.between(...PAUSE), () => {
      const { room } = this;
      this.dropAbsent();
      this.isAwake = false;
      // He has left in the middle of a game.
      const isOrphaned = !room.members.has(room.owner);
      if (isOrphaned && !room.isGaming) return room.world.part(Rooms).close(room, OWNER_GONE);
      if (!room.people.length && !isOrphaned) return;
      this.pause();
      if (this.isLively) this.act();
    });
  }

  private act(): void {
    const { room, bots } = this;
    const { size } = room.members;
    const seated = bots.filter((uid) => room.seatOf(uid));
    const heard = seated.filter((uid) => !room.seatOf(uid)!.isForbidSpeak);
    const standing = bots.filter((uid) => !room.seatOf(uid));
    const isSeatToSpare = room.seats.filter(({ uid }) => !uid).length > SPARE_SEATS;
    const maySit = room.type === tmproom.RoomType.Chat && isSeatToSpare && !!room.freeSeat();
    const anyOf = (uids: number[]) => room.chance.pick(uids);
    const deeds: [weight: number, isPossible: boolean, deed: () => unknown][] = [
      [size < CROWD.least ? 12 : 2, size < CROWD.most, () => room.bringBot()],
      [1, size > CROWD.least && standing.length > 1, () => room.leave(anyOf(standing))],
      [5, maySit && standing.length > 0, () => room.sit(anyOf(standing), room.freeSeat()!.seatNum)],
      [6, bots.length > 0, () => this.write(anyOf(bots), this.nextTopic())],
      [6, heard.length > 0, () => this.speak(anyOf(heard))],
      [
        3,
        seated.length > 0,
        () => showFace(room, anyOf(seated), room.chance.pick(Object.values(catalogue.emoji)).id),
      ],
      [1, seated.length > 0 && standing.length > 0, () => this.give(anyOf(standing), anyOf(seated))],
    ];
    const possible = deeds.filter(([, isPossible]) => isPossible);
    if (possible.length) room.chance.weighted(possible, ([weight]) => weight)[2]();
  }

  private reply(text: string): void {
    this.after(REPLY_MS, () => {
      if (this.isLively && this.bots.length) this.write(this.room.chance.pick(this.bots), text);
    });
  }

  /** No topic repeats until all have been used. */
  private nextTopic(): string {
    if (!this.topics.length) this.topics = this.room.chance.shuffled(smallTalk);
    return this.topics.pop()!;
  }

  private write(sendUid: number, msgContent: string): void {
    this.room.say({ msgType: tmproom.RoomMsgType.Text, sendUid, msgContent });
  }

  private speak(speakerUid: number): void {
    this.room.push("tmproom.PushSpeakerChange", { rid: this.room.rid, speakerUid });
  }

  private give(from: number, to: number): void {
    const { id: giftId, charm = 0 } = catalogue.gift[this.room.chance.pick(CHEAP_GIFTS)]!;
    sendGift(this.room.world, from, { to, giftId, num: 1 });
    giftLine(this.room, from, { to, giftId, num: 1, charm });
  }

  /** A stand-in finishes a running game for them first, so that they are no deserters. */
  private dropAbsent(): void {
    const { world } = this.room;
    const online = new Set(world.online());
    for (const uid of this.room.people) {
      const absence = online.has(uid) ? 0 : (this.absences.get(uid) ?? 0) + 1;
      this.absences.set(uid, absence);
      const isInGame = this.room.isGaming && this.room.seatOf(uid)?.isJoinGame;
      if (absence > PATIENCE && !isInGame) world.part(Rooms).leave(uid);
    }
  }
}
