import type { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import type { OperationHandler } from "client/games/RoomGame/Scripts/PushQueue";
import { tmproom } from "client/Scripts/Service/protobuf";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinBtnState, EBCoinCustomEvents, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { BCStateMgr } from "../Global/BCStateMgr";
import type { EBCoinCenterView } from "../Layer/sharedLayers";

/** What a grid did to the player who acts, and what it did to the bound partner. */
interface Changes<Item> {
  changeArray_1: Item[];
  changeArray_2: Item[];
}

/** Who an effect is shown for; `bindEffect` marks the partner. */
export interface Subject {
  uid: number;
  bindEffect?: boolean;
}

/** The showing of one push. Until it adopts the pushed game, the model is the game from before. */
export class Presentation {
  constructor(
    readonly steps: MicroQueue,
    readonly gameInfo: GameInfo,
    /** Who has acted. */
    readonly uid: number,
  ) {}

  /** Somebody has the coins that win, so that nothing more happens. */
  get isWon(): boolean {
    const { state, maxCoin } = this.gameInfo;
    const gamers = BCGameMgr.ins.getPlayGamers(this.gameInfo);
    return state === tmproom.DiziViveState.BCGameOver && gamers.some(({ curCoin }) => curCoin >= maxCoin);
  }

  center<Name extends keyof EBCoinCenterView>(
    name: Name,
    param: EBCoinCenterView[Name]["param"],
  ): Promise<void> {
    return this.steps.step(BCLayerMgr.centerLayer.open(name, param));
  }

  dice(diceValue: number[], toast = ""): Promise<void> {
    return this.center("DealDice", { uid: this.uid, diceValue, seed: this.gameInfo.stateEndTimeMs, toast });
  }

  /** Flies the cards that one player has gained, if there are any. */
  async deal(uid: number, items: tmproom.CardItem[]): Promise<void> {
    const cardInfo = cardsOf(uid, items);
    if (!cardInfo.length) return;
    await this.center("DealCard", { hands: [{ uid, cardInfo }] });
    ZozEmitter.emit(EBCoinCustomEvents.CardCountChange, this.gameInfo, uid);
  }

  /** Runs `part` for the player who acts, and then for the partner unless the game was won before. */
  async forBoth<Item>(
    changes: Changes<Item> | null,
    part: (subject: Subject, items: Item[]) => Promise<void>,
  ): Promise<void> {
    await part({ uid: this.uid }, changes?.changeArray_1 ?? []);
    const partner = BCGameMgr.ins.getBindUid(this.uid, this.gameInfo);
    const repeated = changes?.changeArray_2 ?? [];
    if (partner < 0 || (this.isWon && !repeated.length)) return;
    await this.steps.step(BCLayerMgr.roadLayer.playBindTriggerAnim(partner));
    await part({ uid: partner, bindEffect: true }, repeated);
  }

  adopt(): void {
    BCGameMgr.ins.setGameInfo(this.gameInfo);
  }

  /** The game waits for the player whose turn it is. With `Hide`, the answer is given in a center. */
  awaitAnswer(buttons: EBCoinBtnState): void {
    this.adopt();
    BCLayerMgr.infoLayer.startCountDown(this.gameInfo);
    BCStateMgr.ins.setBtnState(buttons);
  }

  switchToMovePending(): void {
    const uid = this.gameInfo.curGamer?.uid ?? 0;
    this.awaitAnswer(EBCoinBtnState.MovePending);
    this.center("GamerPending", { uid });
    ZozEmitter.emit(EBCoinCustomEvents.CurGamerChange, uid);
  }
}

/** The handler of a push that carries the game. Nothing can be pressed and no time runs while it is shown. */
export function presenting<Push extends { gameInfo: GameInfo | null; uid?: number }>(
  present: (show: Presentation, push: Push) => Promise<void>,
): OperationHandler<Push> {
  return {
    async handle(push, steps) {
      if (!push.gameInfo) return;
      BCStateMgr.ins.setBtnState(EBCoinBtnState.Hide);
      BCLayerMgr.infoLayer.stopAllCountDown();
      await present(new Presentation(steps, push.gameInfo, push.uid ?? 0), push);
    },
  };
}

export function cardsOf(uid: number, items: tmproom.CardItem[]): tmproom.BCCardInfo[] {
  return items.find((item) => item.uid === uid)?.cardInfo ?? [];
}

export function coinChangeOf(uid: number, items: tmproom.CoinItem[]): number {
  return items.find((item) => item.uid === uid)?.change ?? 0;
}
