import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { GameType } from "client/Scripts/Service/Constant";
import { CARD_RECORDERS } from "client/Scripts/Service/GameConfig";
import { Account } from "../Account";
import { TeamHelper } from "../TeamHelper";
import { RoomSeats } from "./RoomSeats";

/** How many times the lowest stake each one is. A rate's index is its bet level less one. */
const GAME_RATE = [1, 2, 8, 20];

const lastRateKey = (gameType: GameType) => `game_type_${gameType}`;

/** The stake of the room or group. */
export class RoomRates extends RoomSeats {
  private gameRateIdx = 0;

  getGameRateIdx(): number {
    return this.gameRateIdx;
  }

  setGameRateIdx(index: number): void {
    this.gameRateIdx = index;
  }

  getGameRate(index = this.gameRateIdx): number | undefined {
    return GAME_RATE[index];
  }

  /** The index of that rate, or -1. */
  getGameRateIdxByRate(rate?: number | string): number {
    return GAME_RATE.indexOf(Number(rate));
  }

  getGameRateTitle(index = this.gameRateIdx): string | undefined {
    return TeamHelper.getRateName(index + 1);
  }

  getGameRateTitleByRate(rate = 1): string | undefined {
    return this.getGameRateTitle(this.getGameRateIdxByRate(rate));
  }

  /** The last chosen stake is stored for each size of team. */
  getLastGameRateIdx(gameType: GameType): number {
    return StorageUtil.getItem<number>(lastRateKey(gameType)) ?? 0;
  }

  setLastGameRateIdx(gameType: GameType, index: number): void {
    StorageUtil.setItem(lastRateKey(gameType), index);
  }

  isHaveCardRecordProp(): boolean {
    return Account.getUserPropsList().some(({ id }) => id === this.cardRecorder);
  }

  /** The prop id of the card recorder, at the stakes that have one. */
  protected get cardRecorder(): number | undefined {
    return CARD_RECORDERS[this.gameRateIdx + 1];
  }
}
