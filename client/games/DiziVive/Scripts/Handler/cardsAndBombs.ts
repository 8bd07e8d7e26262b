/*
 * Shows the pushes for played cards, chosen partners, bombs and turrets. Each showing ends by
 * waiting for the next answer, by offering the move, or by adopting the game and leaving the turn
 * to a later push. A turret takes two pushes: the first shows how many bombs there are and waits
 * for the positions, the second fires them. After bombs are dealt with, control goes on to
 * triggerGrid unless the game is won.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinBtnState, EBCoinCustomEvents as Events, getCardDes } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";
import { presenting, type Presentation, type Subject } from "./Presentation";
import { triggerGrid } from "./VEzevTriggerGrid";

const { BCSkillType: Skill, DiziViveState } = tmproom;

/** Milliseconds to read what a card has done. */
const READING_MS = { turret: 500, bigNumber: 2000, usual: 2500 };

export const BCPlayCardHandler = presenting<tmproom.PushBCPlayCard>(async (show, { uid, cardInfo }) => {
  if (!cardInfo || !getCardDes(cardInfo.skillType)) return;
  await showCard(show, cardInfo);
  // This card is not finished yet: its count and its positions still have to be rolled, so it
  // leaves before the switch to the move.
  if (cardInfo.skillType === Skill.BCRandZado) {
    await show.steps.yieldTime(READING_MS.turret);
    return show.awaitAnswer(EBCoinBtnState.RandZadoCountPending);
  }
  const isBigNumber = cardInfo.skillType === Skill.BCBigNumber;
  // BCRandZadoCountHandler turns this mark off again after it has shown its die.
  if (isBigNumber) BCLayerMgr.infoLayer.changeBigState(uid, true);
  if (cardInfo.skillType === Skill.BCUpgradeZado) upgradeAllZado(show);
  await show.steps.yieldTime(isBigNumber ? READING_MS.bigNumber : READING_MS.usual);
  show.switchToMovePending();
});

export const BCChooseBindUserHandler = presenting<tmproom.PushBCChooseBindUser>(async (show, push) => {
  // The binding may come without a card; then only its animation plays.
  if (push.cardInfo) await showCard(show, push.cardInfo, push.targetUid);
  await show.steps.step(BCLayerMgr.roadLayer.playBindAnim(push.uid, push.targetUid));
  await show.steps.yieldTime(READING_MS.usual);
  show.switchToMovePending();
});

/**
 * A bindUid of 0 stands for a card that binds nobody. The event carries the pushed game, since the
 * model is still the old one here.
 */
async function showCard(show: Presentation, cardInfo: tmproom.BCCardInfo, bindUid = 0): Promise<void> {
  await show.center("PlayCard", { uid: show.uid, cardInfo, bindUid });
  ZozEmitter.emit(Events.CardCountChange, show.gameInfo);
}

/**
 * Raises the player's bombs grid by grid but plays the sound once: with bombs on two grids there
 * are two calls of addZadoLevel and one sound, and with none there is silence.
 */
function upgradeAllZado({ uid, gameInfo }: Presentation): void {
  const grids = gameInfo.grids.filter(({ bombs }) => bombs.some((bomb) => bomb.uid === uid));
  for (const { gridId } of grids) BCLayerMgr.gridLayer.getGrid(gridId)?.addZadoLevel(uid);
  if (grids.length) playSound("upgrade_zado");
}

/** The bombs under a player are dug out or go off; then the grid does what it always does. */
export const BCDealZadoHandler = presenting<tmproom.PushBCDealZado>(async (show, push) => {
  const { uid, gridInfo } = push;
  const { gameInfo } = show;
  if (push.isDismantle) {
    BCLayerMgr.cardLayer.removeCard(uid, push.cardInfo);
    ZozEmitter.emit(Events.CardCountChange, gameInfo);
    await show.center("Dismantle", { uid, gridInfo });
    await show.steps.yieldTime(READING_MS.usual);
  } else {
    // The callback ignores the coins, yet they must be passed: when the game is already won,
    // forBoth goes on to the partner only if changeArray_2 has entries.
    await show.forBoth(push.coinChange, (subject) =>
      show.center("Undismantle", { ...subject, gameInfo, gridInfo }),
    );
  }
  // Once somebody has won, the grid no longer acts, so the game is adopted directly.
  if (show.isWon) show.adopt();
  else await triggerGrid(show, push);
});

export const BCRandZadoCountHandler = presenting<tmproom.PushBCRandZadoCount>(
  async (show, { uid, randValue }) => {
    await show.dice([randValue], `点数为${randValue}，将发射${randValue}颗炸弹`);
    BCLayerMgr.infoLayer.changeBigState(uid, false);
    show.awaitAnswer(EBCoinBtnState.RandZadoPosPending);
  },
);

/** A grid's turret ends the turn, and a partner fires too. After a card's turret the turn goes on. */
export const BCRandZadoPosHandler = presenting<tmproom.PushBCRandZadoPosition>(
  async (show, { uid, randValues }) => {
    const { gameInfo } = show;
    // The grid is looked up for each subject, so a partner fires from their own grid, with the
    // same rolled values.
    const fire = (subject: Subject) => {
      const gridId = BCGameMgr.ins.getGamerGridId(subject.uid, gameInfo);
      return show.center("FireZado", { ...subject, gridId, diceValue: randValues });
    };
    await show.dice(randValues);
    // The pushed state tells the two turrets apart: BCGridSkill means that a grid has fired.
    if (gameInfo.state === DiziViveState.BCGridSkill) {
      await show.forBoth(null, fire);
      show.adopt();
    } else {
      await fire({ uid });
      show.awaitAnswer(EBCoinBtnState.MovePending);
    }
    // Both branches have adopted the game by now, so the bombs are refreshed only after the shots
    // and with the model up to date.
    ZozEmitter.emit(Events.RefreshAllZadoInfo, gameInfo);
  },
);
