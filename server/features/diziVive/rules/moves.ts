/*
 * Carries out the moves of the player whose turn it is. `act` checks the player and the phase,
 * then passes the move to one function, which changes the game, enters the next phase and
 * announces the result. Walking leads through `land` either to the end of the turn or to a phase
 * that waits for one more move. Cards come before the walk and lead back to "move", a turret card
 * by way of "count" and "position". Refusals are thrown before anything has changed, so a refused
 * move leaves no trace.
 */
import {
  BASE_MAX_LEVEL,
  getDiziVive,
  getNewGridId,
  getUpgradeBaseCost,
} from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Refusal } from "server/feature";
import { draw, fire, gain, shared, strengthen, transfer } from "./effects";
import { bombsOf, bombsUnder, gridAt, isWon, partnerOf, playerOf, roll } from "./game";
import type { Game, GameStep, Move, Phase, Player } from "./game";
import { forBoth, land } from "./landing";
import { pace } from "./pace";
import { announce, enter } from "./view";

const { BCSkillType: Skill } = tmproom;

const COINS_PER_PIP = 1500;
const CARDS_PER_UPGRADE = 1;
/** The least that a big-number throw shows. */
const BIG_NUMBER = 4;

export function act(game: Game, uid: number, move: Move, step: GameStep): void {
  // Both kinds of card belong to the phase "move"; the other moves have the name of their phase.
  // As "move" does not come back after the walk, no card can be played from then on except against
  // bombs.
  const phase: Phase = move.do === "play" || move.do === "bind" ? "move" : move.do;
  if (uid !== game.turn.uid) throw new Refusal(500, "还没有轮到你");
  if (phase !== game.phase) throw new Refusal(500, "当前不能进行该操作");
  switch (move.do) {
    case "move":
      return walk(game, step);
    case "play":
      return play(game, move.cardId, step);
    case "bind":
      return bind(game, move.cardId, move.targetUid, step);
    case "bombs":
      return dealWithBombs(game, move.cardId, step);
    case "count":
      return throwCount(game, step);
    case "position":
      return throwPositions(game, step);
    case "gather":
      return gather(game, step);
    case "upgrade":
      return upgrade(game, move.isUpgrade, step);
  }
}

function walk(game: Game, step: GameStep): void {
  const player = game.turn;
  const randValue = roll(game, step);
  // Must come before the player is moved, because the way is counted from the old grid, and before
  // `land`, which looks for a win.
  const rampageTriggerInfo = rampage(game, randValue);
  player.gridId = getNewGridId(player.gridId, randValue);
  player.lastMoveTime = Math.floor(step.now / 1000);
  // A turret grid relies on this: `throwPositions` reads it to tell the grid's turret from a
  // card's.
  game.hasMoved = true;
  const { phase, seconds, changes } = land(game, step);
  // A throw of 3 takes 2.1 + 0.2 + 3 * 0.42 = 3.56 seconds, before any rampage and what the grid
  // adds.
  enter(
    game,
    phase,
    pace.dice + pace.walk(randValue) + (rampageTriggerInfo ? pace.rampage : 0) + seconds,
    step,
  );
  const way = { uid: player.uid, randValue, targetGridId: player.gridId, rampageTriggerInfo };
  announce(game, step, "tmproom.PushBCMove", { ...way, ...changes });
}

/** A carried bomb goes off at the first player on the way. */
function rampage(game: Game, steps: number): tmproom.RampageTriggerInfo | null {
  const { turn: carrier } = game;
  // The grids from the next one up to and including the target: a throw of 3 looks at three grids.
  // The nearest player is hit, and on a shared grid the one earlier in the seat order.
  const way = Array.from({ length: steps }, (_, index) => getNewGridId(carrier.gridId, index + 1));
  const [victim] = way.flatMap((gridId) => game.seats.filter((player) => player.gridId === gridId));
  // With nobody on the way the bomb stays with its carrier for a later walk.
  if (!carrier.zado || !victim) return null;
  const coinChange = getDiziVive(carrier.zado.zadoLevel, carrier.zado.doubleDamage);
  transfer(victim, carrier, coinChange);
  carrier.zado = null;
  return { addCoinUid: carrier.uid, loseCoinUid: victim.uid, coinChange };
}

function play(game: Game, cardId: number, step: GameStep): void {
  const player = game.turn;
  // The bind card is not allowed here, since it needs a target and has its own move.
  const cardInfo = discard(player, cardId, [Skill.BCRandZado, Skill.BCUpgradeZado, Skill.BCBigNumber]);
  if (cardInfo.skillType === Skill.BCUpgradeZado) bombsOf(game, player).forEach(strengthen);
  if (cardInfo.skillType === Skill.BCBigNumber) player.isBigNumberState = true;
  // The long effect is left out, as the throws follow: 2 * 0.5 = 1 second instead of 0.5 + 2.5 =
  // 3.
  if (cardInfo.skillType === Skill.BCRandZado) enter(game, "count", 2 * pace.card, step);
  else enter(game, "move", pace.card + pace.cardEffect, step);
  announce(game, step, "tmproom.PushBCPlayCard", { uid: player.uid, cardInfo });
}

function bind(game: Game, cardId: number, targetUid: number, step: GameStep): void {
  const [player, target] = [game.turn, playerOf(game, targetUid)];
  if (!target || target === player) throw new Refusal(400, "请选择其他玩家");
  // A bond joins exactly two players, each holding the other's uid, so both must be free. A third
  // would leave one side pointing to a player who does not point back.
  if (player.bindUid) throw new Refusal(500, "自己已有祸福同享的对象");
  if (target.bindUid) throw new Refusal(500, "对方已有祸福同享的对象");
  const cardInfo = discard(player, cardId, [Skill.BCBindUser]);
  [player.bindUid, target.bindUid, player.hasBound] = [target.uid, player.uid, true];
  enter(game, "move", pace.card + pace.cardEffect, step);
  announce(game, step, "tmproom.PushBCChooseBindUser", { uid: player.uid, targetUid, cardInfo });
}

/** Either way the bombs are gone, and then the grid does what it always does. */
function dealWithBombs(game: Game, cardId: number | undefined, step: GameStep): void {
  const player = game.turn;
  // Comes first because it may refuse, and the bombs must then still lie there.
  const cardInfo = cardId === undefined ? null : discard(player, cardId, [Skill.BCDismantle]);
  const grid = gridAt(game, player.gridId);
  // Both are taken before the bombs go: the push shows the grid as it was, and `pay` still needs
  // the list.
  const [gridInfo, bombs] = [{ ...grid }, bombsUnder(game, player)];
  // The player's own bombs stay on the grid.
  grid.bombs = grid.bombs.filter((bomb) => !bombs.includes(bomb));
  const pay = (payer: Player) =>
    bombs.flatMap(({ uid, zadoLevel, doubleDamage }) =>
      transfer(payer, playerOf(game, uid)!, getDiziVive(zadoLevel, doubleDamage)),
    );
  const coinChange = cardInfo ? null : shared(game, pay);
  // Only now, with the bombs gone, does `land` get past them to the grid; before, it would answer
  // "bombs" again. The payments also have to be made by then, as they may have won the game.
  const { phase, seconds, changes } = land(game, step);
  enter(game, phase, (cardInfo ? pace.dismantle : forBoth(game, pace.explosion)) + seconds, step);
  const answer = { uid: player.uid, isDismantle: !!cardInfo, cardInfo, gridInfo, coinChange };
  // A `coinChange` in `changes` would replace the one for the bombs, but only a base brings one,
  // and bombs do not lie on bases.
  announce(game, step, "tmproom.PushBCDealZado", { ...answer, ...changes });
}

function throwCount(game: Game, step: GameStep): void {
  // Read before it is cleared below: the state serves for one count, which then shows 4 to 6.
  const { uid, isBigNumberState: useBigNumber } = game.turn;
  const randValue = roll(game, step, useBigNumber ? BIG_NUMBER : 1);
  game.turn.isBigNumberState = false;
  enter(game, "position", pace.dice, step);
  announce(game, step, "tmproom.PushBCRandZadoCount", { uid, randValue, useBigNumber });
}

/** A partner repeats only what a grid does, so not the turret of a card. */
function throwPositions(game: Game, step: GameStep): void {
  // The length is read once, before the first `roll` overwrites `randValue`. A count of 3 gives
  // three throws.
  const randValues = Array.from({ length: game.randValue }, () => roll(game, step));
  const [partner, seconds] = [partnerOf(game), pace.fire(randValues.length)];
  fire(game, game.turn, randValues);
  // The partner fires with the same throws, not with new ones.
  if (game.hasMoved && partner) fire(game, partner, randValues);
  // After a card the player has yet to walk, so the turn goes back to "move".
  if (game.hasMoved) enter(game, "turn over", pace.dice + forBoth(game, seconds), step);
  else enter(game, "move", pace.dice + seconds, step);
  announce(game, step, "tmproom.PushBCRandZadoPosition", { uid: game.turn.uid, randValues });
}

function gather(game: Game, step: GameStep): void {
  const randValue = roll(game, step);
  // A throw of 4 brings 6000 coins.
  const coinChange = shared(game, (player) => gain(player, randValue * COINS_PER_PIP));
  enter(game, isWon(game) ? "won" : "turn over", pace.dice + forBoth(game, pace.coins), step);
  announce(game, step, "tmproom.PushBCGatherCoin", { uid: game.turn.uid, randValue, coinChange });
}

/** A player may choose to run into debt for it; a partner, who is not asked, only follows with the coins at hand. */
function upgrade(game: Game, isUpgrade: boolean, step: GameStep): void {
  const partner = partnerOf(game);
  // Settled before any coins or levels change. The draw below must go to those who built, and
  // asking again after payment could give another answer.
  const isBindUserUpgrade = isUpgrade && !!partner && canAffordUpgrade(partner);
  const builds = (player: Player) => (player === partner ? isBindUserUpgrade : isUpgrade);
  // The level goes up first, so the price is that of the new level: going from 2 to 3 costs what
  // level 3 costs.
  const coinChange = shared(game, (player) =>
    builds(player) ? gain(player, -getUpgradeBaseCost(++player.baseLevel)) : [],
  );
  const cardChange = shared(game, (player) =>
    builds(player) ? draw(game, player, CARDS_PER_UPGRADE, step) : [],
  );
  enter(game, "turn over", isUpgrade ? forBoth(game, pace.upgrade + pace.deal()) : pace.upgrade, step);
  announce(game, step, "tmproom.PushBCUpgradeBase", {
    uid: game.turn.uid,
    isUpgrade,
    isBindUserUpgrade,
    coinChange,
    cardChange,
  });
}

export function canAffordUpgrade({ baseLevel, curCoin }: Player): boolean {
  // The limit is checked first, so no price is looked up for a level beyond the last.
  return baseLevel < BASE_MAX_LEVEL && curCoin >= getUpgradeBaseCost(baseLevel + 1);
}

/**
 * Takes a card out of the hand and returns it for the push. Both refusals come before the hand
 * changes.
 */
function discard(player: Player, cardId: number, kinds: readonly number[]): tmproom.BCCardInfo {
  const card = player.cards.find((one) => one.cardId === cardId);
  if (!card) throw new Refusal(500, "你没有这张卡牌");
  if (!kinds.includes(card.skillType)) throw new Refusal(500, "现在不能使用这张卡牌");
  player.cards = player.cards.filter((one) => one !== card);
  return card;
}
