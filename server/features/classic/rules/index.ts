/*
 * Joins the moves, the bots and the clock of the classic game into the `Rules` that a table runs.
 * `start` opens a short time for replacing hands, and when it ends the first turn begins. From
 * then on `act` checks that the player and the kind of move are due before passing the move on,
 * while `timeUp` moves for those who let their time pass.
 */
import { BombPlace, CardType, SUPER_CARD_ID } from "client/Scripts/Service/Constant";
import type { Peek, Push } from "client/Scripts/Service/classicWire";
import { GameState, PushEvent } from "client/Scripts/Service/Enums";
import { Refusal } from "server/feature";
import { clockOn, type Rules } from "server/table/rules";
import { advise } from "./bots";
import { CHOICES, choose, give, play } from "./cards";
import { cardOf, currentOf, isBomb, playerOf } from "./game";
import type { Card, Game, Move, Player, Step } from "./game";
import { awaitMove, defuse, draw, explode, SECONDS, SHOWING, sidesLeft } from "./turns";
import { announce, seesHandOf, snapshotOf } from "./views";

/** The states in which each kind of move is due. */
const DUE: Record<Exclude<Move["kind"], "replace">, GameState[]> = {
  draw: [GameState.Play],
  play: [GameState.Play],
  choose: Object.values(CHOICES),
  give: [GameState.BeAsk, GameState.SelectSuperAskCard],
  defuse: [GameState.Diru],
};

/** Draw in turn and dodge the bombs; the last side alive wins. */
export const rules: Rules<Game, Move, Push, Peek> = {
  missesUntilAuto: 2,
  advise,
  thinking: ({ phase }) => (phase === GameState.Diru ? [1.5, 3.2] : [0.7, 2]),

  start(game, step) {
    game.startTime = Math.floor(step.now / 1000);
    game.phase = GameState.ReplaceHandCard;
    // Nobody is on this clock, since replacing is voluntary; the offer lasts its full 5 seconds
    // even if all have replaced their cards.
    game.clock = clockOn([], SECONDS.offer, step, SHOWING.deal);
    announce(game, step, PushEvent.Start, (viewer) => snapshotOf(game, viewer, step.now));
  },

  act(game, uid, move, step) {
    const player = playerOf(game, uid);
    // This has to precede the check of the clock, which names nobody during the offer.
    // `checkReplace` guards the move instead.
    if (move.kind === "replace") {
      replaceHand(game, step, player);
      return {};
    }
    if (!game.clock?.on.includes(uid)) throw new Refusal(500, "还没有轮到你");
    if (!DUE[move.kind].includes(game.phase)) throw new Refusal(500, "现在不能这样操作");
    if (move.kind === "play") return play(game, step, held(player, move.cardId));
    if (move.kind === "draw") draw(game, step, "top");
    else if (move.kind === "choose") choose(game, step, move.targets);
    else if (move.kind === "give") give(game, step, player, held(player, move.cardId));
    else defuse(game, step, player, held(player, move.cardId), move.order);
    return {};
  },

  timeUp(game, step) {
    const player = currentOf(game);
    switch (game.phase) {
      case GameState.ReplaceHandCard:
        awaitMove(game, step, 0);
        return announce(game, step, PushEvent.StartPlay, () => ({}));
      case GameState.Play:
        return draw(game, step, "top");
      case GameState.Diru: {
        // Nobody dies holding a defuse; a mate's is only spent at their word.
        const card = cardOf(player, CardType.DefZado);
        return card ? defuse(game, step, player, card, BombPlace.Anywhere) : explode(game, step);
      }
      default:
        // An empty clock means that the client offered no choice. The current player is put on it,
        // or `act` would refuse the move made for them.
        if (!game.clock!.on.length) game.clock!.on = [player.uid];
        // `give` assigns a new list instead of shortening this one, so the loop still reaches
        // everyone who was asked.
        for (const uid of game.clock!.on) rules.act(game, uid, advise(game, uid, step.chance), step);
    }
  },

  leave(game, uid, step) {
    const player = playerOf(game, uid);
    // Leaving after death is no desertion. A deserter's seat stays alive in the game; with four
    // sides left they are settled at rank 4.
    player.isDeserter = player.isAlive;
    // A deserter pays at once, before they can stake the coins elsewhere or play a contest's next round.
    if (player.isDeserter) step.settle({ uid, rank: sidesLeft(game) });
    announce(game, step, PushEvent.Leave, () => ({ leave_uid: uid }));
  },

  isOut: (game, uid) => !playerOf(game, uid).isAlive,
};

/**
 * The super card is not in the hand, so a card is made for it on request. Once it is played,
 * `superCard` is 0 and its id is refused.
 */
function held({ hand, superCard }: Player, id: number): Card {
  const card =
    id === SUPER_CARD_ID && superCard ? { id, type: superCard, skin: 0 } : hand.find((own) => own.id === id);
  if (!card) throw new Refusal(500, "你没有这张牌");
  return card;
}

export function checkReplace(game: Game, player: Player): void {
  if (game.phase !== GameState.ReplaceHandCard) throw new Refusal(500, "换牌时间已过");
  if (player.hasReplaced) throw new Refusal(500, "每局只能换一次牌");
}

/** The player keeps one defuse; the other cards change places with some from the pile. */
function replaceHand(game: Game, step: Step, player: Player): void {
  checkReplace(game, player);
  const kept = cardOf(player, CardType.DefZado);
  const returned = player.hand.filter((card) => card !== kept);
  // Bombs are passed over, so nobody is dealt one. The new cards are picked before the old ones go
  // back, so that none returns to the player at once.
  const fresh = game.pile.filter((card) => !isBomb(card)).slice(0, returned.length);
  player.hand = kept ? [kept, ...fresh] : fresh;
  player.hasReplaced = true;
  // Nobody knows anything of the pile yet, so shuffling it needs no clearing of `knows`.
  game.pile = step.chance.shuffled([...game.pile.filter((card) => !fresh.includes(card)), ...returned]);
  announce(game, step, PushEvent.ReplaceHandCard, (viewer) => ({
    replace_uid: player.uid,
    ...(seesHandOf(game, viewer, player) && { replace_cards: [...player.hand] }),
  }));
}
