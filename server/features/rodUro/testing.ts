import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import type { World } from "server/world";
import { CardRoom } from "./cardRoom";
import { playerOf, type Move } from "./game";
import { announce, rules } from "./rules";

/** A room of `owner` without small talk, whose lobby these people have joined, and after them bots up to `count` players. */
export function stageRodUro(
  world: World,
  owner: number,
  people: number[],
  count = RodUroGameConst.GAMER_COUNT,
) {
  const room = stageRoom(world, owner, { roomType: tmproom.RoomType.RodUro });
  const cardRoom = room.part(CardRoom);
  cardRoom.isAlwaysLively = true;
  for (const uid of people) {
    world.part(Rooms).enter(uid, room);
    cardRoom.join(uid);
    cardRoom.ready(uid, true);
  }
  while (cardRoom.players.length < count) cardRoom.join(room.bringBot());
  return { room, cardRoom };
}

export interface Rigging {
  /** The kinds of the cards, by seat. */
  hands?: number[][];
  subject?: number;
  /** The seat that opens. */
  first?: number;
}

/** Starts a game in which nobody moves by themselves, and every red wire is live. */
export function startRigged(cardRoom: CardRoom, { hands = [], subject = 1, first = 0 }: Rigging = {}): void {
  const usual = cardRoom.rules;
  cardRoom.rules = {
    ...usual,
    start(state, step) {
      rules.start(state, { ...step, tell() {} });
      Object.assign(state, { subject, current: state.seats[first]!.uid });
      for (const [index, seat] of state.seats.entries()) {
        Object.assign(seat, { isBot: false, liveWire: 1, skinId: index + 1 });
        for (const [place, cardType] of (hands[index] ?? []).entries()) seat.hand[place]!.cardType = cardType;
      }
      announce("tmproom.PushLCGameStart", state, step);
    },
  };
  cardRoom.start(cardRoom.players[0]!);
  cardRoom.rules = usual;
}

export function puppetsOf({ table }: CardRoom) {
  const { state } = table!;
  return {
    state,
    /** The current player moves; a number plays so many cards from the left. */
    move(move: Move | number): void {
      const { uid, hand } = playerOf(state, state.current);
      const made =
        typeof move === "number" ? { play: hand.slice(0, move).map(({ cardId }) => cardId) } : move;
      table!.step((step) => rules.act(state, uid, made, step));
    },
  };
}
