import { BetLevel, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type * as Wire from "client/Scripts/Service/classicWire";
import { GamerState, type PushEvent } from "client/Scripts/Service/Enums";
import { RECORDER, secondsLeft } from "server/table/rules";
import { isBomb, matesOf, playerOf, type Game, type Player, type Step } from "./game";

/** The player whose hand a viewer has on the screen: their own, or after their death a living mate's. */
export function handHolder(game: Game, viewer: number): Player | undefined {
  const player = game.seats.find(({ uid }) => uid === viewer);
  return !player || player.isAlive ? player : matesOf(game, player).find(({ isAlive }) => isAlive);
}

/** Whether the viewer may see the cards that enter and leave these players' hands. */
export function seesHandOf(game: Game, viewer: number, ...players: Player[]): boolean {
  const holder = handHolder(game, viewer);
  return viewer === RECORDER || (!!holder && players.includes(holder));
}

/** One push with the game's fields as they are now. `write` answers nothing for those who must not hear of it. */
export function announce<E extends PushEvent>(
  game: Game,
  step: Step,
  event: E,
  write: (viewer: number) => Wire.PushFields[E] | false,
): void {
  step.tell((viewer) => {
    const own = write(viewer);
    return own && ({ event, message: { ...fieldsOf(game, viewer, step.now), ...own } } as Wire.Push);
  });
}

/** What only the player's mates hear. */
export function tellMates<E extends PushEvent>(
  game: Game,
  step: Step,
  player: Player,
  event: E,
  fields: Wire.PushFields[E],
): void {
  const mates = matesOf(game, player).map(({ uid }) => uid);
  announce(game, step, event, (viewer) => (viewer === RECORDER || mates.includes(viewer)) && fields);
}

/** The whole game as the viewer may see it. */
export function snapshotOf(game: Game, viewer: number, now: number): Wire.Snapshot {
  const { seats, matchType, betLevel } = game;
  const player = seats.find(({ uid }) => uid === viewer);
  return {
    ...fieldsOf(game, viewer, now),
    my_cards: [...(handHolder(game, viewer)?.hand ?? [])],
    // Single games at the highest stake hide names, so that friends cannot gang up.
    is_anonymous_mode: matchType === MatchType.Single && betLevel === BetLevel.Level4,
    start_time: game.startTime,
    mode: matchType,
    game_type: GamePlayType.Diru,
    bet_level: betLevel,
    last_card: game.lastCard,
    last_cards_num: player?.hasCounter ? unplayed(game) : null,
    auto_take_card_user: seats.filter(({ isAuto }) => isAuto).map(({ uid }) => uid),
    ...(player && memoryOf(game, player)),
  };
}

/** What the player has been told, and may have missed or lost since. */
function memoryOf(game: Game, { uid, knows, peek, isAlive, hasReplaced }: Player): Partial<Wire.Snapshot> {
  return {
    zado_positions: game.pile.flatMap((card, index) => (isBomb(card) && knows.has(card.id) ? index + 1 : [])),
    peek,
    own_result: isAlive ? null : resultOf(game, uid),
    has_replaced: hasReplaced,
    is_awaited: !!game.clock?.on.includes(uid),
  };
}

export function askedOf({ asked }: Game): Wire.AskedPlayer[] {
  return asked.map((entry) => ({ ...entry }));
}

/** The rank is 0 while the player's side plays on. */
export function resultOf({ results }: Game, uid: number): Wire.OwnResult {
  const result = results.find((one) => one.uid === uid);
  return {
    rank: result?.rank ?? 0,
    get_coin: result?.coin ?? 0,
    get_xp: result?.xp ?? 0,
    power_torch_level: result?.torchLevel ?? 0,
  };
}

export function gameOverOf(game: Game, viewer: number): Wire.GameOverRecord {
  return {
    items: game.results.map(({ uid, coin, xp, torchLevel }) => ({
      uid,
      win_coin: coin,
      xp,
      is_leave: playerOf(game, uid).isDeserter,
      power_torch_level: torchLevel,
    })),
    total_reward: game.results.find(({ uid }) => uid === viewer)?.totalReward ?? 0,
  };
}

function fieldsOf(game: Game, viewer: number, now: number): Wire.GameFields {
  const { clock } = game;
  return {
    gamers: game.seats.map((seat) => ({
      ...gamerOf(game, seat),
      ...(viewer === RECORDER && { cards: [...seat.hand] }),
    })),
    current_gamer: game.current,
    state: game.phase,
    // The pause for animations is a grace: the countdown never shows more than a full turn.
    last_time: Math.min(secondsLeft(clock, now), Math.ceil(clock?.seconds ?? 0)),
    action_count: game.owed,
    action_direction: game.direction === 1 ? 1 : 2,
    total_cards_num: game.pile.length,
  };
}

function gamerOf(game: Game, player: Player): Wire.Gamer {
  const whileAlive = player.hasLeft ? GamerState.Leave : GamerState.Gaming;
  return {
    uid: player.uid,
    state: player.isAlive ? whileAlive : GamerState.Dead,
    cards_number: player.hand.length,
    party_id: matesOf(game, player).length ? player.side : -1,
    super_card_type: player.superCard,
    in_super_transfer: player.isBound,
  };
}

function unplayed({ pile, seats }: Game): Wire.CardCounts {
  const counts: Wire.CardCounts = {};
  for (const { type } of [...pile, ...seats.flatMap(({ hand }) => hand)])
    counts[type] = (counts[type] ?? 0) + 1;
  return counts;
}
