/*
 * Carries out played cards and the choices and gifts that follow from them. `play` discards the
 * card, applies its effect and sets the next phase and clock. A card that needs a target waits
 * there until `choose` finds it again in `lastCard`; a demand then goes on to `ask`, and `give`
 * returns the turn to the asker once everybody asked has paid. The state changes before the push
 * that tells of it, so the order of these steps matters.
 */
import { CardType } from "client/Scripts/Service/Constant";
import type { Peek } from "client/Scripts/Service/classicWire";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { Refusal } from "server/feature";
import { clockOn, RECORDER } from "server/table/rules";
import { currentOf, isBomb, living, opponentsOf, playerOf } from "./game";
import type { Card, Game, Player, Step } from "./game";
import { awaitMove, discard, draw, endDraw, passTurn, SECONDS, SHOWING } from "./turns";
import { announce, askedOf, seesHandOf, tellMates } from "./views";

const XRAY_DEPTH = 3;

/** The cards whose target is named after they are played, and the state that waits for it. */
export const CHOICES: Partial<Record<CardType, GameState>> = {
  [CardType.Demand]: GameState.AskFor,
  [CardType.Exchange]: GameState.Switch,
  [CardType.Transfer]: GameState.Transfer,
  [CardType.TransferDouble]: GameState.Transfer,
  [CardType.SuperExchange]: GameState.SelectSuperSwitchTarget,
  [CardType.SuperTransfer]: GameState.SelectSuperTransferTarget,
};

/**
 * These would dodge the owed draws, hand them on or reorder the pile. Other cards stay playable
 * under a super transfer.
 */
const BARRED_WHEN_BOUND = new Set([
  CardType.Reverse,
  CardType.Skip,
  CardType.Shuffle,
  CardType.Transfer,
  CardType.TransferDouble,
  CardType.SuperTransfer,
]);

/**
 * Bots ask this too, so that they never pick a card which `play` would refuse for this reason.
 */
export function isBarred(player: Player, type: CardType): boolean {
  return player.isBound && BARRED_WHEN_BOUND.has(type);
}

/** The current player plays a card. Answers what it shows them of the pile. */
export function play(game: Game, step: Step, card: Card): Peek {
  const player = currentOf(game);
  const { type } = card;
  if (type === CardType.DefZado) throw new Refusal(500, "摸到炸弹时才能使用拆除");
  if (isBarred(player, type)) throw new Refusal(500, "超级甩锅下无法使用转向、跳过、洗牌、甩锅");
  // Discarding comes first because it sets `lastCard`, from which `candidates` tells who can be a
  // target.
  discard(game, player, card);
  const peek = look(game, player, type);

  if (type === CardType.Reverse) game.direction = game.direction === 1 ? -1 : 1;
  if (type === CardType.Shuffle) {
    // The ids stay the same but their places change, so whatever a seat knew or was shown of the
    // pile no longer holds.
    game.pile = step.chance.shuffled(game.pile);
    for (const seat of game.seats) {
      seat.knows.clear();
      seat.peek = null;
    }
  }
  // Without anyone to take from, a demand or super demand is spent for nothing and the player
  // simply moves again.
  const holders = opponentsOf(game, player).filter(({ hand }) => hand.length);
  if (type === CardType.Skip || type === CardType.Reverse) endDraw(game, step, SHOWING.card);
  else if (type === CardType.SuperDemand && holders.length)
    ask(game, step, holders, GameState.SelectSuperAskCard);
  else if (CHOICES[type] && candidates(game).length) awaitChoice(game, step, CHOICES[type]);
  else awaitMove(game, step, SHOWING.card);

  // The push shows the peek to the recorder alone; the player gets it as the return value, and the
  // mates by the pushes below.
  announce(game, step, PushEvent.GiveCard, (viewer) => ({
    play_card_uid: player.uid,
    card,
    ask_for_array: askedOf(game),
    ...(viewer === RECORDER && peek),
  }));
  const { xray_cards, zado_position } = peek;
  if (xray_cards) tellMates(game, step, player, PushEvent.MateXRay, { xray_cards });
  if (zado_position) tellMates(game, step, player, PushEvent.MatePrediction, { zado_position });
  // Drawing last lets the clients hear of the card before they hear of the draw. It also replaces
  // the clock that was just set.
  if (type === CardType.BottomCard) draw(game, step, "bottom");
  return peek;
}

/** What the player sees, the whole side knows. */
function look({ pile, seats }: Game, player: Player, type: CardType): Peek {
  if (type !== CardType.Perspect && type !== CardType.Prediction) return {};
  // With the first bomb at index 4, a prediction covers five cards and reports position 5. The
  // cards above it are thereby known to be harmless, and their ids are remembered as well.
  const seen = pile.slice(0, type === CardType.Perspect ? XRAY_DEPTH : pile.findIndex(isBomb) + 1);
  const peek = type === CardType.Perspect ? { xray_cards: seen } : { zado_position: seen.length };
  for (const seat of seats.filter(({ side }) => side === player.side)) {
    for (const { id } of seen) seat.knows.add(id);
    seat.peek = peek;
  }
  return peek;
}

/** Whom the card that was just played can be aimed at. */
export function candidates(game: Game): Player[] {
  const others = living(game).filter(({ uid }) => uid !== game.current);
  if (game.lastCard?.type === CardType.Demand) return others.filter(({ hand }) => hand.length);
  // Transfers and the super exchange may also name the player who plays them.
  return game.lastCard?.type === CardType.Exchange ? others : living(game);
}

function awaitChoice(game: Game, step: Step, phase: GameState): void {
  // With two players alive, a demand or an exchange has no more than one possible target. A clock
  // that waits for nobody runs out after the animation, and `timeUp` then chooses in the player's
  // name.
  const isDuel = living(game).length <= 2 && (phase === GameState.AskFor || phase === GameState.Switch);
  const onlyLeaversHold = phase === GameState.AskFor && candidates(game).every(({ hasLeft }) => hasLeft);
  game.phase = phase;
  // In these two cases the client offers no choice, and the clock makes it.
  game.clock =
    isDuel || onlyLeaversHold
      ? clockOn([], SHOWING.card, step)
      : clockOn([game.current], SECONDS.choice, step);
}

export function choose(game: Game, step: Step, uids: number[]): void {
  const player = currentOf(game);
  const card = game.lastCard!;
  const allowed = candidates(game);
  // Repeated uids count once and those not allowed drop out, while the order stays. So [7, 7] is
  // one target, too few for a super exchange.
  const targets = [...new Set(uids)].flatMap((uid) => allowed.filter((other) => other.uid === uid));
  if (targets.length !== (card.type === CardType.SuperExchange ? 2 : 1))
    throw new Refusal(500, "不能选择这名玩家");
  const target = targets[0]!;

  if (card.type === CardType.Demand) {
    ask(game, step, [target], GameState.BeAsk);
    announce(game, step, PushEvent.GiveCard, () => ({ play_card_uid: player.uid, card, target: target.uid }));
  } else if (card.type === CardType.Exchange) swap(game, step, player, target, PushEvent.SwitchCard);
  else if (card.type === CardType.SuperExchange)
    swap(game, step, target, targets[1]!, PushEvent.SuperSwitchCard);
  else {
    // Draws add up: a transfer in an ordinary turn makes 1, and a double one played on top of that
    // makes 3.
    passTurn(game, target, game.owed + (card.type === CardType.TransferDouble ? 2 : 1));
    // This must follow `passTurn`, which frees the player who passes; with oneself as the target,
    // the binding would be lost otherwise.
    target.isBound = card.type === CardType.SuperTransfer;
    awaitMove(game, step, SHOWING.trick);
    const transfer = { transfer_uid: player.uid, be_transfer_uid: target.uid, action_count: game.owed };
    announce(game, step, target.isBound ? PushEvent.SuperTransfer : PushEvent.Transfer, () => transfer);
  }
}

type Swap = PushEvent.SwitchCard | PushEvent.SuperSwitchCard;

function swap(game: Game, step: Step, one: Player, other: Player, event: Swap): void {
  [one.hand, other.hand] = [other.hand, one.hand];
  awaitMove(game, step, SHOWING.trick);
  announce(game, step, event, () => ({ switch_uid: one.uid, be_switch_uid: other.uid }));
}

function ask(game: Game, step: Step, players: Player[], phase: GameState): void {
  const uids = players.map(({ uid }) => uid);
  game.phase = phase;
  // Everybody asked is on the clock at once and can give in any order; the flags show the clients
  // who has done so.
  game.asked = uids.map((uid) => ({ uid, have_give_card: false }));
  game.clock = clockOn(uids, SECONDS.choice, step, SHOWING.card);
}

/** An asked player hands a card to the current one. */
export function give(game: Game, step: Step, giver: Player, card: Card): void {
  const [asker, clock] = [playerOf(game, game.current), game.clock!];
  // Read now, because the last gift calls `awaitMove`, which resets the phase. `ask_for_array` is
  // taken early for the same reason: the list is emptied there.
  const isSuper = game.phase === GameState.SelectSuperAskCard;
  // `held` builds a super card anew, so it is never found in the hand by identity.
  if (!giver.hand.includes(card)) throw new Refusal(500, "超级牌不能被索要");
  giver.hand.splice(giver.hand.indexOf(card), 1);
  asker.hand.push(card);
  game.asked.find(({ uid }) => uid === giver.uid)!.have_give_card = true;
  const ask_for_array = askedOf(game);
  clock.on = clock.on.filter((uid) => uid !== giver.uid);
  if (!clock.on.length) awaitMove(game, step, SHOWING.card);

  const gift = (viewer: number) => ({
    be_ask_uid: giver.uid,
    target: asker.uid,
    card: seesHandOf(game, viewer, giver, asker) ? card : null,
  });
  if (isSuper) announce(game, step, PushEvent.SuperAskCard, (viewer) => ({ ...gift(viewer), ask_for_array }));
  else announce(game, step, PushEvent.BeAskCard, gift);
}
