import { tmproom } from "client/Scripts/Service/protobuf";
import { Singleton } from "client/Scripts/Utils/Singleton";

const { LCBeforeStart, LCUserAction, LCPunish, LCGameOver } = tmproom.RodUroState;

/** In which phase a game is: the one on the table, unless another is given. */
export class RodUroStateMgr extends Singleton<RodUroStateMgr>() {
  private gameInfo: tmproom.RodUroInfo | null = null;

  setGameState(info: tmproom.RodUroInfo | null): void {
    this.gameInfo = info;
  }

  isBeforeStart(info = this.gameInfo): boolean {
    return info?.state === LCBeforeStart;
  }

  isPendingPlayCard(info = this.gameInfo): boolean {
    return info?.state === LCUserAction;
  }

  isPendingCutLeads(info = this.gameInfo): boolean {
    return info?.state === LCPunish;
  }

  /** Nobody has played in this round, so there is nothing to challenge. */
  isFirstPending(info = this.gameInfo): boolean {
    return info?.curPlayCardCount === 0;
  }

  isGameOver(info = this.gameInfo): boolean {
    return info?.state === LCGameOver;
  }

  clear(): void {
    this.gameInfo = null;
  }
}
