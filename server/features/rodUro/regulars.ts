import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { isBot } from "server/bots";
import { CardRoom } from "./cardRoom";

const { GAMER_COUNT } = RodUroGameConst;
/** Beats that a leading bot waits before it starts: with a person at the table, and with bots alone. */
const [START_AFTER, PLAY_ALONE_AFTER] = [2, 30];

/**
 * In their own rooms bots take the places that the people there leave over. In a person's room they come by
 * matching, and make way for members who want to play.
 */
export class CardRoomWithBots extends CardRoom {
  protected override lookAround(): void {
    const { room, players } = this;
    const beats = this.waitFor(`${players} ${this.obstacle} ${room.people.length} ${!!this.table}`);
    if (this.table || room.startMatchTime) return;
    const bots = players.filter(isBot).length;
    const places = Math.max(0, GAMER_COUNT - room.people.length);
    const isBotsRoom = isBot(room.owner);
    if (bots > places) return this.sendBotAway();
    if (isBotsRoom && bots < places && this.callBot(GAMER_COUNT)) return;
    const hasPerson = players.length > bots;
    if (!isBot(players[0] ?? 0) || (!hasPerson && !isBotsRoom)) return;
    if (beats < (hasPerson ? START_AFTER : PLAY_ALONE_AFTER)) return;
    if (beats >= PLAY_ALONE_AFTER) while (this.callBot(GAMER_COUNT));
    if (!this.obstacle) this.start(players[0]!);
  }
}
