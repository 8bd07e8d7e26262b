/*
 * Plays the effect of the grid a player stands on, as the closing part of a move or of a bomb
 * push. triggerGrid picks one branch from the pushed game, and the branch opens its centers
 * through the Presentation. Where the player must answer, awaitAnswer adopts the game and starts
 * the countdown; otherwise the game is adopted once the effect has been shown.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { BASE_MAX_LEVEL } from "../Define/rules";
import { EBCoinBtnState, getRandomEventDesc } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { getCurGamerGridInfo } from "../Global/BCStateMgr";
import { cardsOf, coinChangeOf, type Presentation } from "./Presentation";

const { BCGridEventType, BCGridType: Grid, BCSkillType } = tmproom;

/** Milliseconds on screen: the name of an event, and what it did. */
const [EVENT_NAME_MS, EVENT_MS] = [2000, 2500];

/**
 * Just the fields that the push of a move and the push of a dealt bomb share, so both handlers can
 * pass their push whole.
 */
type Changes = Pick<tmproom.PushBCMove, "coinChange" | "cardChange" | "zadoChange">;

/** What the grid does that the player has come to stand on. Bombs come first; the grid follows with their answer. */
export async function triggerGrid(show: Presentation, changes: Changes): Promise<void> {
  const { uid, gameInfo } = show;
  // The grid is read from the pushed game, because the adopted one still has the player where the
  // move began.
  const grid = getCurGamerGridInfo(gameInfo);
  // Returns before the grid acts. The answer brings a BCDealZado push, whose handler calls
  // triggerGrid again for the grid itself.
  if (gameInfo.skillType === BCSkillType.BCDismantle) {
    show.awaitAnswer(EBCoinBtnState.Hide);
    return await show.center("TriggerZado", { uid, gameInfo });
  }
  if (grid?.gridType === Grid.BCFireZado) {
    show.awaitAnswer(EBCoinBtnState.RandZadoCountPending);
    return await show.center("TriggerFireZado", { uid });
  }
  // An event without a description is not shown as an event and falls through to the tests below.
  // A grid that matches none of them is passed over, and the game is just adopted.
  if (grid?.gridType === Grid.BCGatherCoin && getRandomEventDesc(grid.gridEvent))
    await onTriggerEvent(show, grid.gridEvent, changes);
  else if (grid?.gridType === Grid.BCCard) await onTriggerCard(show, changes);
  else if (grid?.ownerUid === uid) await onTriggerSelfBase(show);
  else if (grid?.ownerUid) await onTriggerOtherBase(show, grid.ownerUid, changes);
  show.adopt();
}

async function onTriggerEvent(show: Presentation, eventType: number, { zadoChange }: Changes): Promise<void> {
  const { uid, gameInfo, steps } = show;
  await show.center("TriggerRandomEvent", { uid, eventType });
  await steps.yieldTime(EVENT_NAME_MS);
  if (eventType === BCGridEventType.BCGE_GatherCoin) {
    await show.center("DealRandomEvent", { uid, eventType, gameInfo });
    return show.awaitAnswer(EBCoinBtnState.GatherCoinPending);
  }
  // The partner's round repeats the same event with the bombs of changeArray_2, and each round
  // gets its own reading time.
  await show.forBoth(zadoChange, async (subject, bombs) => {
    await show.center("DealRandomEvent", { ...subject, eventType, gameInfo, zadoChange: bombs });
    await steps.yieldTime(EVENT_MS);
  });
}

function onTriggerCard(show: Presentation, { cardChange }: Changes): Promise<void> {
  return show.forBoth(cardChange, async (subject, items) => {
    await show.center("TriggerCard", {
      ...subject,
      gameInfo: show.gameInfo,
      cardCount: cardsOf(subject.uid, items).length,
    });
    await show.deal(subject.uid, items);
  });
}

function onTriggerSelfBase(show: Presentation): Promise<void> {
  const { uid, gameInfo } = show;
  // Below BASE_MAX_LEVEL the game waits for an answer, given in the center, so it is adopted
  // before the center opens. At the top level there is nothing to ask.
  if (BCGameMgr.ins.getGamerBaseLevel(uid, gameInfo) < BASE_MAX_LEVEL) show.awaitAnswer(EBCoinBtnState.Hide);
  return show.center("TriggerBase", { uid, gameInfo, kind: "own" });
}

/**
 * Both rounds name the same owner, but each looks up its own uid in its own array; without an
 * entry the coin change is 0.
 */
function onTriggerOtherBase(show: Presentation, owner: number, { coinChange }: Changes): Promise<void> {
  const { gameInfo } = show;
  return show.forBoth(coinChange, ({ uid }, items) =>
    show.center("TriggerBase", { uid, gameInfo, kind: "toll", owner, coinChange: coinChangeOf(uid, items) }),
  );
}
