import { CardType } from "client/Scripts/Service/Constant";
import { GameState } from "client/Scripts/Service/Enums";
import { explode } from "server/features/classic/rules/turns";
import type { ClassicTable } from "server/features/classic/table";
import { moveFor, stageClassic, type Staging } from "server/features/classic/testing";
import type { Game } from "testing";

/** A table of puppets at its first turn, where every draw is a bomb and nobody has a defuse. */
export async function doomedTable(
  game: Game,
  staging: Staging = {},
  people = [game.uid],
): Promise<ClassicTable> {
  const hands = Array.from({ length: 6 }, () => [CardType.Skip, CardType.Perspect]);
  const pile = Array.from({ length: 6 }, () => CardType.Diru);
  const table = stageClassic(game.world, people, { hands, pile, puppets: true, first: 1, ...staging });
  for (const uid of people) if (uid !== game.uid) table.enter(uid);
  await game.until(() => table.state.phase === GameState.Play);
  await game.settle();
  return table;
}

/** These seats explode one after the other, whoever's turn it is. */
export async function blowUp(game: Game, table: ClassicTable, ...seats: number[]): Promise<void> {
  const { state } = table;
  for (const seat of seats) {
    state.current = state.seats[seat]!.uid;
    state.clock!.on = [state.current];
    moveFor(table, seat, "draw");
    await game.settle();
    table.step((step) => explode(state, step));
    await game.settle();
  }
}
