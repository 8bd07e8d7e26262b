import { isBot } from "server/bots";
import { Rooms } from "server/features/party/rooms";
import { Board } from "./board";

/** Bots look around so often. */
const BEAT_MS = 1500;
/** In beats: a bot owner starts when all are ready, plays without people who only watch, and then makes room. */
const [START_AFTER, PLAY_ALONE_AFTER, MAKE_ROOM_AFTER] = [2, 30, 30];

/** A board at which bots take the corners that the room's people leave over, and host the game in their own rooms. */
export class BoardWithBots extends Board {
  private isAwake = false;
  /** For how many beats the same thing has been waited for. */
  private waited = { what: "", beats: 0 };

  override entered(uid: number): void {
    super.entered(uid);
    if (!isBot(uid) && !this.isAwake) this.beat();
  }

  private get bots(): number[] {
    return this.lobby.uids.filter(isBot);
  }

  private get hasPerson(): boolean {
    return this.lobby.uids.length > this.bots.length;
  }

  private beat(): void {
    this.isAwake = this.room.people.length > 0;
    if (!this.isAwake) return void this.hasWaited("nobody", 0);
    this.after(BEAT_MS, () => {
      if (this.room.world.part(Rooms).isLively && this.room.people.length) this.lookAround();
      this.beat();
    });
  }

  private lookAround(): void {
    const { room, lobby, bots, hasPerson } = this;
    const isBotsRoom = isBot(room.owner);
    if (this.table) {
      const isFullOfBots = bots.length === lobby.places.length;
      if (this.hasWaited(isFullOfBots ? "watchers" : "game", MAKE_ROOM_AFTER) && isFullOfBots)
        this.sendBotAway();
      return;
    }
    const wanted = isBotsRoom || hasPerson ? Math.max(0, lobby.places.length - room.people.length) : 0;
    if (bots.length > wanted) return this.sendBotAway();
    if (bots.length < wanted && this.callBot()) return;
    if (!isBotsRoom) return;
    if (lobby.obstacle && hasPerson) return void this.hasWaited("ready", 0);
    if (!this.hasWaited(hasPerson ? "start" : "players", hasPerson ? START_AFTER : PLAY_ALONE_AFTER)) return;
    while (this.callBot());
    if (!lobby.obstacle) this.start(room.owner);
  }

  private hasWaited(what: string, beats: number): boolean {
    this.waited = { what, beats: this.waited.what === what ? this.waited.beats + 1 : 0 };
    return this.waited.beats >= beats;
  }

  /** Those on a microphone first. False where there is no corner or no seat for one. */
  private callBot(): boolean {
    const { room, lobby } = this;
    const idle = [...room.members].filter((uid) => isBot(uid) && !lobby.uids.includes(uid));
    const seated = idle.find((uid) => room.seatOf(uid));
    if (!lobby.places.includes(0) || (!seated && !room.freeSeat())) return false;
    this.join(seated ?? idle[0] ?? room.bringBot(), 0);
    return true;
  }

  private sendBotAway(): void {
    const bot = this.bots.findLast((uid) => uid !== this.room.owner);
    if (bot) this.room.stand(bot);
    else this.leave(this.room.owner);
  }
}
