import type { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import type { OperationHandler } from "client/games/RoomGame/Scripts/PushQueue";
import { Account } from "client/Scripts/Store/Account";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinCustomEvents, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";

/** Somebody has left, has taken a seat over, or is played for. It shows at once, ahead of the pushes that wait. */
export class BCExtraUpdateHandler implements OperationHandler<unknown> {
  private serverGameInfo: GameInfo | null = null;
  /** True where somebody has taken a seat or the user has left, so that the whole view must be rebuilt. */
  private needsRebuild = false;

  async immediatelyHandle(_push: unknown, steps: MicroQueue): Promise<void> {
    this.serverGameInfo = await steps.step(BCGameMgr.ins.asyncGameInfo());
    this.compareLocalAndServerGamer();
  }

  /** Compares again, because the pushes played meanwhile have adopted the older seats. */
  handle(): void {
    this.compareLocalAndServerGamer();
    if (!this.needsRebuild) return;
    this.needsRebuild = false;
    ZozEmitter.emit(EBCoinCustomEvents.StateSynchronization);
  }

  private compareLocalAndServerGamer(): void {
    const game = BCGameMgr.ins;
    const [local, server] = [game.gameInfo, this.serverGameInfo];
    if (!local || !server || game.isPendingState(local) || game.isPendingState(server)) return;
    for (const [index, gamer] of local.gamers.entries()) {
      const { uid, state, isForceQuit } = server.gamers[index] ?? gamer;
      const isJoinGamer = uid !== gamer.uid || (gamer.isForceQuit && !isForceQuit);
      const isSelfLeave = isForceQuit && !gamer.isForceQuit && Account.isSelf(uid);
      this.needsRebuild ||= isJoinGamer || isSelfLeave;
      // The pushes that still wait know a seat by the player who had it.
      if (uid === gamer.uid) Object.assign(gamer, { state, isForceQuit });
    }
    BCLayerMgr.roadLayer.resetOfflineState();
    BCLayerMgr.infoLayer.resetOfflineState();
    ZozEmitter.emit(EBCoinCustomEvents.RefreshAudienceLayer);
  }
}
