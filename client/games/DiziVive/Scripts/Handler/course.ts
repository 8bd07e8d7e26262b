/*
 * Shows the pushes that frame a game: changes in the lobby, the start, each next turn and the end.
 * The lobby handler ignores its push and fetches the game, while the start and the next turn take
 * it from the push and finish by offering the move. Layers are set up without being handed a game,
 * so setting the game has to come before initLayer.
 */
import { showPopup } from "client/games/RoomGame/Scripts/popups";
import type { OperationHandler } from "client/games/RoomGame/Scripts/PushQueue";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { UI } from "client/Scripts/UI2/UIOptions";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinRoundEvent, levelAfter } from "../Define/rules";
import { EBCoinCustomEvents as Events } from "../Define/VEzevEnum";
import { BCGameMgr, getSpecialRoundToast, isSpecialRound } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { presenting } from "./Presentation";

// From the lobby through the rounds to the end of a game.

/** The lobby has changed. */
export const BCRoomStateChangeHandler: OperationHandler<unknown> = {
  async handle(_push, steps) {
    const game = BCGameMgr.ins;
    const info = await steps.step(game.asyncGameInfo());
    // The game is fetched anew, so by the time it arrives it may be missing or past the lobby.
    // Then nothing is touched, and a running game is not overwritten.
    if (!info || !game.isPendingState(info)) return;
    game.setGameInfo(info);
    const { pendingLayer, roadLayer, infoLayer } = BCLayerMgr;
    for (const layer of [pendingLayer, roadLayer, infoLayer]) layer.initLayer();
    ZozEmitter.emit(Events.WinConditionChange);
    ZozEmitter.emit(Events.RefreshAudienceLayer);
  },
};

/**
 * Unlike the other presentations here, this one adopts at once, because the board is built from
 * the new game before anything is shown.
 */
export const BCGameStartHandler = presenting<tmproom.PushBCGameStart>(async (show) => {
  const { gameInfo, steps } = show;
  show.adopt();
  ZozEmitter.emit(Events.ForceClosePopup);
  const { pendingLayer, roadLayer, infoLayer, cardLayer, gridLayer } = BCLayerMgr;
  for (const layer of [pendingLayer, roadLayer, infoLayer]) layer.initLayer();
  // No piece gets the cursor before the draw has told who begins.
  roadLayer.onCurGamerChange(0);
  // Neither this question nor getPlayGamers below is given a game, so both rely on the adopt
  // above.
  cardLayer.showLayer(BCGameMgr.ins.isGamer());
  gridLayer.initBaseSpine();
  ZozEmitter.emit(Events.GameRoundChange, gameInfo);
  ZozEmitter.emit(Events.AdaptAudienceLayerAndMsgList);
  await showPopup(steps, UI.VEzevGameStartPopup, { gameInfo });
  // All hands go into one center and fly together. The count event then names no uid, as it
  // concerns everybody.
  const hands = BCGameMgr.ins.getPlayGamers().map(({ uid, cards }) => ({ uid, cardInfo: cards }));
  await show.center("DealCard", { hands });
  ZozEmitter.emit(Events.CardCountChange, gameInfo);
  show.switchToMovePending();
});

export const BCNextGamerHandler = presenting<tmproom.PushBCNextGamer>(
  async (show, { cardChange, baseChange }) => {
    const { gameInfo } = show;
    ZozEmitter.emit(Events.GameRoundChange, gameInfo);
    // Gets the pushed game as an argument, since the model is adopted only at the end, in
    // switchToMovePending.
    BCLayerMgr.roadLayer.removeBindAnim(gameInfo);
    // A round has one of three courses: cards for the players, a change of the bases, or, with
    // Undefined, straight on to the move. A push without changes gives an empty list, and the
    // center with its toast still opens.
    const event = isSpecialRound(gameInfo);
    if (event === EBCoinRoundEvent.DrawCard) {
      await show.center("DealCard", {
        hands: cardChange?.changeArray_1 ?? [],
        labToast: getSpecialRoundToast(event, gameInfo),
      });
      ZozEmitter.emit(Events.CardCountChange, gameInfo);
    } else if (event !== EBCoinRoundEvent.Undefined) {
      await show.center("SpecialBase", {
        toLevel: levelAfter(event, gameInfo.baseLevel),
        gamerList: baseChange?.changeArray_1 ?? [],
        labToast: getSpecialRoundToast(event, gameInfo),
      });
    }
    show.switchToMovePending();
  },
);

/**
 * Only passes the news on; the game itself is neither read nor adopted here.
 */
export const BCGameOverHandler: OperationHandler<unknown> = {
  handle: () => ZozEmitter.emit(Events.GameOver),
};
