/*
 * Keeps the song queue of a party room and works out from the calendar how far the current song
 * has come. A new head of the queue is started through playFrom, which sets the mark and renews
 * the timers. One timer calls next when the song is over, the other lets bots add songs. Changes
 * are pushed to the room, so the clients can follow.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { RoomPart } from "server/features/party/parts";
import { Rooms } from "server/features/party/rooms";
import type { Cancel } from "server/timers";
import { songOf, songs } from "./songs";

const { PM_InOrder, PM_Rand, PM_Single } = tmproom.MusicPlayMode;
const MODES: readonly number[] = [PM_InOrder, PM_Rand, PM_Single];
/** Seated bots order a song so often, while the queue is shorter than this. */
const BOTS_ORDER = { everyMs: 15_000, upTo: 3 };

/** The music of a room. The head of the queue plays, and goes to the end when it is over. */
export class Jukebox extends RoomPart {
  private queue: tmproom.SongInfo[] = [];
  private playMode: number = PM_InOrder;
  private volume = 50;
  private isPause = false;
  /** The song had played for `playedMs` when the calendar showed `at`. */
  private mark = { playedMs: 0, at: 0 };
  private cancelEnding: Cancel | undefined;
  private cancelOrdering: Cancel | undefined;

  get info() {
    const { queue, playMode, volume, isPause, playedMs: playDurationMs } = this;
    // With an empty queue this is undefined, and spreading it adds neither curSong nor
    // playDurationMs.
    const playing = queue[0] && { curSong: queue[0], playDurationMs };
    return { rid: this.room.rid, songArray: queue, playMode, volume, isPause, ...playing };
  }

  choose(uid: number, songId: string): void {
    if (!this.room.isMusicWidgetOpen) throw new Refusal(500, "房主还没有开启音乐");
    if (!this.room.seatOf(uid)) throw new Refusal(403, "仅麦上用户可点歌");
    if (this.has(songId)) throw new Refusal(500, "这首歌已经点过了");
    // A copy that carries who ordered it; remove compares this uid later.
    const songInfo = { ...songOf(songId), uid };
    // A length of 1 means the queue was empty, so the song starts at once.
    if (this.queue.push(songInfo) === 1) this.playFrom(0);
    this.room.push("tmproom.PushChooseSong", { uid, songInfo });
  }

  /** The remover gets only the answer and no push, so that the row can slide out on that screen. */
  remove(uid: number, songId: string): void {
    const index = this.indexOf(songId);
    const mayRemove = uid === this.room.owner || uid === this.queue[index]!.uid;
    if (!mayRemove) throw new Refusal(403, "非房主仅可删除自己点的歌");
    this.queue.splice(index, 1);
    // Only removing the head starts another song from zero; the others leave the playing time
    // alone.
    if (index === 0) this.playFrom(0);
    this.room.push("tmproom.PushRemoveSong", { uid, songId, musicWidget: this.info }, uid);
  }

  /** Puts the song right behind the one that plays. */
  moveToTop(songId: string): void {
    const index = this.indexOf(songId);
    // The inner splice runs first: from A, B, C, D with index 3, D is taken out and put back at 1,
    // giving A, D, B, C. Index 0 already plays and stays.
    if (index) this.queue.splice(1, 0, ...this.queue.splice(index, 1));
    this.room.push("tmproom.PushMoveToTop", { uid: this.room.owner, songId, musicWidget: this.info });
  }

  /** Without a uid the song has ended by itself. */
  next(uid = 0): void {
    const { queue, playMode } = this;
    // In single mode a song that ends by itself stays at the head and repeats, while a player's
    // skip still moves on.
    if (uid || playMode !== PM_Single) queue.push(...queue.splice(0, 1));
    // The song just played now sits at the end, and the bound of length - 2 keeps it out of the
    // draw. With two songs the other one is already at the head.
    if (playMode === PM_Rand && queue.length > 2)
      queue.unshift(...queue.splice(this.room.chance.between(0, queue.length - 2), 1));
    this.playFrom(0);
    this.room.push("tmproom.PushNextSong", { uid, musicWidget: this.info });
  }

  pause(isPause: boolean): void {
    // The position is read before playFrom replaces the mark, so a song paused after 40 seconds
    // resumes at 40000 ms, and pausing twice loses nothing.
    this.playFrom(this.playedMs, isPause);
    this.room.push("tmproom.PushPauseSong", { uid: this.room.owner, isPause });
  }

  setMode(playMode: number): void {
    if (!MODES.includes(playMode)) throw new Refusal(400, "参数错误: play_mode");
    this.playMode = playMode;
    this.room.push("tmproom.PushChangeMode", { playMode });
  }

  setVolume(volume: number): void {
    if (volume < 0 || volume > 100) throw new Refusal(400, "参数错误: volume");
    this.volume = volume;
    this.room.push("tmproom.PushChangeVolume", { uid: this.room.owner, volume });
  }

  /**
   * The room must have set isMusicWidgetOpen before this call, since choose refuses while it is
   * closed. Closing drops the queue; opening in a bot's room orders up to three songs at once.
   */
  override musicWidgetToggled(isOpen: boolean): void {
    if (!isOpen) this.queue = [];
    else if (isBot(this.room.owner)) for (let song = 0; song < BOTS_ORDER.upTo; song++) this.letBotOrder();
    this.setTimers();
  }

  /**
   * If the song ran out while nobody was there, playedMs has stopped at its length, so the ending
   * timer gets 0 ms and next follows.
   */
  override entered(): void {
    this.setTimers();
  }

  override left(): void {
    this.setTimers();
  }

  private get playedMs(): number {
    const since = this.isPause ? 0 : this.room.world.calendar.now - this.mark.at;
    // A paused song gains no time. Marked at 30000 ms and read 5 seconds later, a playing one
    // stands at 35000, but never beyond its own length; an empty queue gives 0.
    return Math.min(this.mark.playedMs + since, this.queue[0]?.durationMs ?? 0);
  }

  private playFrom(playedMs: number, isPause = false): void {
    this.mark = { playedMs, at: this.room.world.calendar.now };
    this.isPause = isPause;
    this.setTimers();
  }

  /** The timers run only while a person is in the room. */
  private setTimers(): void {
    // Both are cancelled before anything else, so repeated calls never leave two timers of a kind
    // running, and an empty room keeps none.
    this.cancelEnding?.();
    this.cancelOrdering?.();
    if (!this.room.isMusicWidgetOpen || !this.room.people.length) return;
    const [song] = this.queue;
    if (song && !this.isPause)
      this.cancelEnding = this.after(song.durationMs - this.playedMs, () => this.next());
    // Each call of setTimers starts this wait afresh, so bots order only after 15 seconds without
    // such a change. It renews itself even when no song was added.
    this.cancelOrdering = this.after(BOTS_ORDER.everyMs, () => {
      if (this.room.world.part(Rooms).isLively) this.letBotOrder();
      this.setTimers();
    });
  }

  private letBotOrder(): void {
    const { seats, chance } = this.room;
    const bots = seats.map(({ uid }) => uid).filter(isBot);
    if (!bots.length || this.queue.length >= BOTS_ORDER.upTo) return;
    // Songs already queued are left out because choose would refuse them.
    this.choose(chance.pick(bots), chance.pick(songs.filter(({ songId }) => !this.has(songId))).songId);
  }

  private has(id: string): boolean {
    return this.queue.some(({ songId }) => songId === id);
  }

  private indexOf(id: string): number {
    // Callers use the index unchecked, so a missing song has to throw here instead of giving -1.
    if (!this.has(id)) throw new Refusal(500, "这首歌已不在列表中");
    return this.queue.findIndex(({ songId }) => songId === id);
  }
}
