/*
 * Translates the game state into the client's wire types, cut to what one viewer may see.
 * snapshotOf builds the full picture and passes each card through seenBy, which rules.ts also uses
 * for a single drawn card.
 */
import {
  CardType,
  GameState,
  PlayerState,
  type ZozCard,
  type ZozSnapshot,
} from "client/games/Zoz/Scripts/net/wire";
import { isTeamGame, type CatState, type Phase, type Player } from "./state";

const gameStates: Record<Phase, GameState> = {
  waiting: GameState.NotStart,
  deal: GameState.Started,
  flip: GameState.Started,
  turn: GameState.Play,
  show: GameState.Play,
  exchange: GameState.Exchange,
  over: GameState.Over,
};

/** The whole game as one viewer may know it. */
export function snapshotOf(state: CatState, viewer: number, now: number): ZozSnapshot {
  const { clock, seats } = state;
  // In a pause the clock waits for nobody, and current falls back to 0.
  const current = clock?.on[0] ?? 0;
  return {
    mode: state.matchType,
    bet_level: state.betLevel,
    game_left_time: state.isOver ? 0 : Math.max(0, state.endsAt - now),
    action_direction: state.direction,
    current_gamer: current,
    state_left_time: clock ? Math.max(0, clock.endsAt - now) : 0,
    state_total_time: clock ? clock.endsAt - clock.startsAt : 0,
    gamers: seats.map((player) => ({
      uid: player.uid,
      state: stateOf(player, state),
      is_auto: player.isAuto,
      party_id: player.side + 1,
      coin: player.payout?.coin ?? 0,
      rank: player.rank,
      cards: player.cards.map((card) => seenBy(viewer, card, player, state)),
      need_discard_num: player.uid === current ? state.owed : 0,
    })),
    state: gameStates[state.phase],
    current_score: state.anger,
    is_speed_up: state.isSpeedUp,
    is_new_user: seats.some(({ uid, isNew }) => uid === viewer && isNew),
    show_act_skin: state.skin,
    is_team_mode: isTeamGame(state),
  };
}

/** Partners see each other's cards; all others see backs. */
export function seenBy(viewer: number, card: ZozCard, holder: Player, { seats }: CatState): ZozCard {
  // A watcher's number matches no seat, so it gets backs. A back still carries the card's id, and
  // the copy keeps the snapshot apart from the hand.
  const isOnSide = seats.some(({ uid, side }) => uid === viewer && side === holder.side);
  return isOnSide ? { ...card } : { id: card.id, type: CardType.CardTypeBack, score: 0 };
}

/**
 * The order decides: a deserter who explodes later shows as GameOut, while a player who left only
 * the results shows as Offline, even if out.
 */
function stateOf({ hasLeft, hasFled, isOut }: Player, { isOver }: CatState): PlayerState {
  if (isOver && hasLeft && !hasFled) return PlayerState.Offline;
  if (isOut) return PlayerState.GameOut;
  return hasFled ? PlayerState.Escape : PlayerState.InGame;
}
