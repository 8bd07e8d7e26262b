import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { isBot } from "server/bots";
import { CardRoom } from "./cardRoom";

const { GAMER_COUNT } = RodUroGameConst;
/**
 * Beats that a leading bot waits before it starts: with a person at the table, with others there who might still join,
 * and with bots alone.
 */
const [START_AFTER, START_FOR_ALL_AFTER, PLAY_ALONE_AFTER] = [2, 8, 30];

/**
 * In their own rooms bots fill the table. In a person's room they come by matching, and go when no person plays. A
 * member who wants to play gets a bot's place at any time.
 */
export class CardRoomWithBots extends CardRoom {
  protected override lookAround(): void {
    const { room, players } = this;
    const beats = this.waitFor(`${players} ${this.obstacle} ${!!this.table}`);
    if (this.table || room.startMatchTime) return;
    const [isBotsRoom, people] = [isBot(room.owner), players.filter((uid) => !isBot(uid))];
    if (!isBotsRoom && !people.length) return this.sendBotAway();
    if (isBotsRoom && this.callBot(GAMER_COUNT)) return;
    if (!isBot(players[0] ?? 0) || this.obstacle) return;
    const isForAll = people.length < room.people.length;
    const patience = isForAll ? START_FOR_ALL_AFTER : START_AFTER;
    if (beats >= (people.length ? patience : PLAY_ALONE_AFTER)) this.start(players[0]!);
  }
}
