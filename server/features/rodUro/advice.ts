import { RodUroGameConst } from "client/games/RodUro/Scripts/Define/RodUroEnum";
import type { Chance } from "server/chance";
import { isHonest, mustChallenge, playerOf, type Game, type Move } from "./game";

/** How often a stand-in doubts a play of one, two and three cards. */
const DOUBT = [0.08, 0.24, 0.5];
/** Added for each honest card in the stand-in's hand, which the other player cannot have had. */
const DOUBT_PER_HELD_CARD = 0.04;
/** Added where the stand-in would have to lie itself, or the other player has just emptied their hand. */
const DOUBT_WHEN_CORNERED = 0.22;
/** How often it lies although it need not, to keep its honest cards for later. */
const BLUFF = 0.25;

/** A stand-in's move. It looks only at its own hand and at what everybody has seen. */
export function advise(game: Game, uid: number, chance: Chance): Move {
  const { hand, wireIds } = playerOf(game, uid);
  if (game.phase === "punish") return { cut: chance.pick(wireIds) };
  const honest = hand.filter((card) => isHonest(game, card));
  const lies = hand.filter((card) => !isHonest(game, card));
  if (mustChallenge(game, uid) || chance.happens(doubt(game, honest.length))) return "challenge";
  const cards = !honest.length || (lies.length && chance.happens(BLUFF)) ? lies : honest;
  const most = Math.min(cards.length, RodUroGameConst.MAX_SELECT_CARD_COUNT);
  const count = Math.min(chance.between(1, most), chance.between(1, most + 1));
  return { play: cards.slice(0, count).map(({ cardId }) => cardId) };
}

function doubt(game: Game, honestHeld: number): number {
  if (!game.lastPlay) return 0;
  const { uid, cards } = game.lastPlay;
  const isCornered = !honestHeld || !playerOf(game, uid).hand.length;
  return DOUBT[cards.length - 1]! + honestHeld * DOUBT_PER_HELD_CARD + (isCornered ? DOUBT_WHEN_CORNERED : 0);
}
