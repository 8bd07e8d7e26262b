import { isBot } from "server/bots";
import { Board } from "./board";

/** Beats that a bot owner waits: to start with a person, to start with bots alone, and to free a seat for watchers. */
const [START_AFTER, PLAY_ALONE_AFTER, MAKE_ROOM_AFTER] = [2, 30, 30];

/**
 * A board at which bots take the corners, and host the game in their own rooms. As long as somebody might still join, one
 * corner stays free.
 */
export class BoardWithBots extends Board {
  protected override lookAround(): void {
    const { room, lobby, bots } = this;
    const places = lobby.places.length;
    const [isBotsRoom, hasPerson] = [isBot(room.owner), this.players.length > bots.length];
    if (this.table) {
      const isFullOfBots = bots.length === places;
      const beats = this.waitFor(isFullOfBots ? "watchers" : "game");
      if (isFullOfBots && beats >= MAKE_ROOM_AFTER) this.sendBotAway();
      return;
    }
    const people = this.players.length - bots.length;
    const spare = people < room.people.length ? 1 : 0;
    const wanted = isBotsRoom || hasPerson ? Math.max(0, places - people - spare) : 0;
    if (bots.length > wanted) return this.sendBotAway();
    if (bots.length < wanted && this.callBot(places)) return;
    if (!isBotsRoom) return;
    if (lobby.obstacle && hasPerson) return void this.waitFor("ready");
    if (this.waitFor(hasPerson ? "start" : "players") < (hasPerson ? START_AFTER : PLAY_ALONE_AFTER)) return;
    while (this.callBot(places));
    if (!lobby.obstacle) this.start(room.owner);
  }

  private get bots(): number[] {
    return this.players.filter(isBot);
  }
}
