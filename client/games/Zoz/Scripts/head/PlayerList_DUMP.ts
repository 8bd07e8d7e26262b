/*
 * Assigns players to places and answers where a given player sits. `seats` works out order, place
 * and tag colour from the game data at each call, and `initPlayers` puts the result on the `Head`
 * components. The static lookups then search those heads through the one loaded instance, so they
 * reflect the last `initPlayers`, not later changes in the data.
 */
import { component, Component, type Node, type Point } from "engine";
import { UserCache } from "client/Scripts/Store/UserCache";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import type { LocalPlayer } from "../data/LocalPlayer";
import type { Head } from "./Head";
import { partyColors, seatOrder, seatPlace } from "./seating";

/**
 * Made anew by each call of `seats`; changing one does not move anybody at the table.
 */
export interface Seat {
  player: LocalPlayer;
  place: Point;
  /** Of the player's team tag; none in a single game, and for the viewer. */
  tagColor: number | undefined;
}

/** Who sits where, the viewer's side first. */
export function seats(): Seat[] {
  const { localPlayers, viewer, isTeamMode } = app.gameData;
  const players = seatOrder(localPlayers, viewer, isTeamMode);
  const colors = partyColors(players, app.gameData.getSelfPartyID());
  return players.map((player, index) => ({
    player,
    place: seatPlace(index, players.length, isTeamMode),
    tagColor: isTeamMode && player.uid !== viewer ? colors.get(player.partyID) : undefined,
  }));
}

/** The six seats of the table. Effects ask it where a player is; its points are the world's. */
@component("PlayerList_DUMP")
export class PlayerList extends Component {
  private static instance: PlayerList | null = null;

  players: Head[] = [];

  static get playerHeadPosArray(): Point[] {
    return this.taken.map(({ node }) => node.worldPosition);
  }

  static getHeadPositionByUID(uid: number): Point | undefined {
    return this.seatOf(uid)?.worldPosition;
  }

  static seatOf(uid: number): Node | undefined {
    // Undefined for a uid that has no seat. Callers use that by passing 0 when there is no
    // partner.
    return this.taken.find((head) => head.uid === uid)?.node;
  }

  /** Where the turn marker hangs. */
  static getCatHeadRootByUID(uid: number): Node | undefined {
    return this.taken.find((head) => head.uid === uid)?.catHead;
  }

  private static get taken(): Head[] {
    // Hidden heads are left out because they may still hold a player from an earlier seating.
    // Before the component has loaded the list is empty, so lookups find nothing instead of
    // failing.
    return this.instance?.players.filter(({ node }) => node.active) ?? [];
  }

  override onLoad(): void {
    PlayerList.instance = this;
  }

  override onDestroy(): void {
    PlayerList.instance = null;
  }

  initPlayers(): void {
    const { isTeamMode, viewer } = app.gameData;
    const all = seats();
    UserCache.renew(all.map(({ player }) => player.uid));
    for (const [index, head] of this.players.entries()) {
      const seat = all[index];
      // Heads beyond the number of players are switched off: with four players those at index 4
      // and 5 disappear.
      head.node.active = !!seat;
      if (!seat) continue;
      head.node.place(seat.place.x, seat.place.y);
      head.setPlayer(seat.player, seat.tagColor);
      // In a team game the viewer can have either of the two lower seats, so the listeners are
      // told which.
      if (isTeamMode && seat.player.uid === viewer) ZozEmitter.emit("updateTeamPos", index);
    }
  }
}
