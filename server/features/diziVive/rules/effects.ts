import { CARD_MAX, getNewGridId, MAX_ZADO_LEVEL } from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom } from "client/Scripts/Service/protobuf";
import { bombsOf, gridAt, isWon, partnerOf, type Game, type GameStep, type Player } from "./game";

// What can happen to one player. Each answers the records that tell the screens of it.

const { BCSkillType: Skill } = tmproom;

/** How often each card is drawn. */
const DECK = [
  [Skill.BCDismantle, 3],
  [Skill.BCRandZado, 3],
  [Skill.BCUpgradeZado, 2],
  [Skill.BCBigNumber, 2],
  [Skill.BCBindUser, 1],
] as const;

/** Applies an effect to the player whose turn it is, and then to the partner unless the game is won by then. */
export function shared<Item>(game: Game, effect: (player: Player) => Item[]) {
  const changeArray_1 = effect(game.turn);
  const partner = partnerOf(game);
  return { changeArray_1, changeArray_2: partner && !isWon(game) ? effect(partner) : [] };
}

export function gain(player: Player, change: number): tmproom.CoinItem[] {
  player.curCoin += change;
  return [{ uid: player.uid, change }];
}

/** The payer always pays in full, and can get into debt by it. */
export function transfer(payer: Player, receiver: Player, coins: number): tmproom.CoinItem[] {
  return payer === receiver ? [] : [...gain(payer, -coins), ...gain(receiver, coins)];
}

/** Draws as many of `count` cards as the hand has room for. */
export function draw(game: Game, player: Player, count: number, { chance }: GameStep): tmproom.CardItem[] {
  const cardInfo = Array.from({ length: Math.min(count, CARD_MAX - player.cards.length) }, () => ({
    cardId: ++game.lastId,
    skillType: chance.weighted(DECK, ([, weight]) => weight)[0],
  }));
  player.cards.push(...cardInfo);
  return [{ uid: player.uid, cardInfo }];
}

export function strengthen(bomb: tmproom.BCZadoInfo): void {
  bomb.zadoLevel = Math.min(bomb.zadoLevel + 1, MAX_ZADO_LEVEL);
}

/** One bomb for each die. A player has one bomb on a grid at most: a further one makes it stronger. */
export function fire(game: Game, { uid, gridId, baseLevel }: Player, dice: readonly number[]): void {
  for (const pips of dice) {
    const { bombs } = gridAt(game, getNewGridId(gridId, pips, true));
    const own = bombs.find((bomb) => bomb.uid === uid);
    if (own) strengthen(own);
    else bombs.push({ uid, zadoLevel: baseLevel, doubleDamage: false, zadoId: ++game.lastId });
  }
}

export function enchant(game: Game, player: Player): tmproom.BCZadoInfo[] {
  const plain = bombsOf(game, player).filter(({ doubleDamage }) => !doubleDamage);
  for (const bomb of plain) bomb.doubleDamage = true;
  return plain;
}

/** The player's highest bomb leaves the board and is carried along. */
export function pickUp(game: Game, player: Player): tmproom.BCZadoInfo[] {
  const [highest] = bombsOf(game, player).toSorted((a, b) => b.zadoLevel - a.zadoLevel);
  if (!highest || player.zado) return [];
  for (const grid of game.grids) grid.bombs = grid.bombs.filter((bomb) => bomb !== highest);
  player.zado = highest;
  return [highest];
}
