import { finish, type Step } from "server/table/rules";
import { GameOverType, PushEvent, type Push } from "client/games/Zoz/Scripts/net/wire";
import { isTeamGame, sidesAlive, type CatState, type Player } from "./state";

/** The cat has exploded on this player. A side takes its place when its last player is out. */
export function eliminate(state: CatState, player: Player, step: Step<Push>): void {
  const rank = sidesAlive(state).length;
  player.isOut = true;
  const isSideOut = !sidesAlive(state).includes(player.side);
  if (isSideOut) place(state, player.side, rank, step);
  const message = {
    fail_uid: player.uid,
    coin: player.payout?.coin ?? 0,
    rank,
    is_team_fail: isSideOut && isTeamGame(state),
    power_torch_level: player.payout?.torchLevel ?? 0,
  };
  step.tell(() => ({ event: PushEvent.PushEventPlayerFail, message }));
  if (sidesAlive(state).length === 1) end(state, GameOverType.Elimination, step);
}

/** The sides still in the game rank by how many of them are left, and then by the least anger in their hands. */
export function end(state: CatState, type: number, step: Step<Push>): void {
  const standings = sidesAlive(state).map((side) => {
    const alive = state.seats.filter((seat) => seat.side === side && !seat.isOut && !seat.hasFled);
    const anger = alive.flatMap(({ cards }) => cards).reduce((sum, { score }) => sum + score, 0);
    return { side, alive: alive.length, anger };
  });
  standings.sort((one, other) => other.alive - one.alive || one.anger - other.anger);
  for (const [index, { side }] of standings.entries()) place(state, side, index + 1, step);
  state.phase = "over";
  finish(state);
  const rank_infos = state.seats.map(({ uid, rank, hasFled, payout }) => ({
    uid,
    rank,
    theory_coin: payout?.coin ?? 0,
    coin: payout?.coin ?? 0,
    is_leave: hasFled,
    power_torch_level: payout?.torchLevel ?? 0,
  }));
  step.tell(() => ({ event: PushEvent.PushEventGameOver, message: { type, rank_infos } }));
}

function place(state: CatState, side: number, rank: number, step: Step<Push>): void {
  for (const player of state.seats.filter((seat) => seat.side === side)) {
    player.rank = rank;
    player.payout = step.settle({ uid: player.uid, rank, isDeserter: player.hasFled });
  }
}
