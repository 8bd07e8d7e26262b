import type { WinCondition } from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom } from "client/Scripts/Service/protobuf";
import type { Room } from "server/features/party/room";
import { stageRoom } from "server/features/party/testing";
import type { World } from "server/world";
import { Board } from "./board";
import { rules } from "./rules";
import { gridAt, type Game, type Move } from "./rules/game";

interface Staging extends Partial<WinCondition> {
  /** How many bots take the corners after the owner's. With 0 none comes by itself either. */
  bots?: number;
}

/** For tests and moments: the lobby of a new room, with its owner on the first corner. */
export function stageLobby(world: World, owner: number, { bots = 3, ...condition }: Staging = {}): Room {
  const room = stageRoom(world, owner, { roomType: tmproom.RoomType.DiziVive });
  const board = room.part(Board);
  Object.assign(board.lobby.condition, condition);
  board.isAlwaysLively = bots > 0;
  board.join(owner, 0);
  for (let bot = 0; bot < bots; bot++) board.join(room.bringBot(), 0);
  return room;
}

/** A running game in which the first seat is to move, and nothing happens but what the test does. */
export class StagedGame {
  readonly room: Room;
  readonly state: Game;

  constructor(world: World, owner: number, staging?: Staging) {
    this.room = stageLobby(world, owner, staging);
    this.room.part(Board).start(owner);
    this.state = this.table.state;
    this.state.turn = this.state.first = this.seat(1);
    for (const player of this.state.seats) Object.assign(player, { isBot: false, cards: [] });
    this.table.step(
      ({ now }) => (this.state.clock = { on: [owner], seconds: 15, startsAt: now, endsAt: now + 15_000 }),
    );
  }

  get table() {
    return this.room.part(Board).table!;
  }

  seat(seatNum: number) {
    return this.state.seats[seatNum - 1]!;
  }

  give(seatNum: number, ...skillTypes: number[]): void {
    this.seat(seatNum).cards.push(
      ...skillTypes.map((skillType) => ({ cardId: ++this.state.lastId, skillType })),
    );
  }

  mine(gridId: number, seatNum: number, zadoLevel: number, doubleDamage = false): void {
    gridAt(this.state, gridId).bombs.push({
      uid: this.seat(seatNum).uid,
      zadoLevel,
      doubleDamage,
      zadoId: ++this.state.lastId,
    });
  }

  /** Fixes the next throws. */
  load(...dice: number[]): void {
    this.state.loadedDice.push(...dice);
  }

  /** Moves for the player whose turn it is. */
  act(move: Move, ...dice: number[]): void {
    this.load(...dice);
    this.table.step((step) => rules.act(this.state, this.state.turn.uid, move, step));
  }
}
