import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { isBot } from "server/bots";
import { Rooms } from "server/features/party/rooms";
import { CardRoom } from "./cardRoom";

/** Bots look around so often. */
const BEAT_MS = 1500;
/** In beats: a bot that leads starts when all are ready, and at last plays without people who only watch. */
const [START_AFTER, PLAY_ALONE_AFTER] = [2, 30];

/**
 * In their own rooms bots take the places that the people there leave over. In a person's room they come by
 * matching, and make way for members who want to play.
 */
export class CardRoomWithBots extends CardRoom {
  private isAwake = false;
  /** For how many beats the same players have waited for the same thing. */
  private waited = { what: "", beats: 0 };

  override entered(uid: number): void {
    super.entered(uid);
    if (!isBot(uid) && !this.isAwake) this.beat();
  }

  private beat(): void {
    this.isAwake = this.room.people.length > 0;
    if (!this.isAwake) return;
    this.after(BEAT_MS, () => {
      const what = `${this.players} ${this.obstacle} ${this.room.people.length} ${!!this.table}`;
      this.waited = { what, beats: this.waited.what === what ? this.waited.beats + 1 : 0 };
      const { world, people, startMatchTime } = this.room;
      if (world.part(Rooms).isLively && people.length && !this.table && !startMatchTime) this.lookAround();
      this.beat();
    });
  }

  private lookAround(): void {
    const { room, players } = this;
    const bots = players.filter(isBot).length;
    const places = Math.max(0, RodUroGameConst.GAMER_COUNT - room.people.length);
    const isBotsRoom = isBot(room.owner);
    if (bots > places) return this.sendBotAway();
    if (isBotsRoom && bots < places && this.callBot()) return;
    const hasPerson = players.length > bots;
    if (!isBot(players[0] ?? 0) || (!hasPerson && !isBotsRoom)) return;
    if (this.waited.beats < (hasPerson ? START_AFTER : PLAY_ALONE_AFTER)) return;
    if (this.waited.beats >= PLAY_ALONE_AFTER) while (this.callBot());
    if (!this.obstacle) this.start(players[0]!);
  }
}
