import type { GroupRankUp } from "client/Common/Scripts/Ranking/GroupRankUp";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import type { GameOverRecord } from "client/Scripts/Service/classicWire";
import type { GroupRise } from "client/Scripts/Service/routes/group";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { GameRecorderManager } from "client/Scripts/Utils/GameRecorderManager";
import { COUNTDOWN_SECONDS } from "../Ending/GameOver";
import { appendToScene } from "../Manager/overlays";
import type { Table } from "./Table";

/** How long the placing waits for the player's new level. */
const RECORD_SECONDS = 2;

/** The way to the game-over screen. A rise in the weekly ranking is celebrated first. */
export class GameEnd {
  /** The results are shown, or about to be, or the game has been called off. */
  isOver = false;
  /** Settles when the popup of a rise is closed; null while there is none. */
  rankUp: Promise<void> | null = null;

  constructor(private readonly table: Table) {}

  setGroupRankInfo(rise: GroupRise): void {
    this.rankUp ??= this.showGroupRankUp(rise).finally(() => (this.rankUp = null));
  }

  async onGameOver({ items, total_reward }: GameOverRecord, seconds = COUNTDOWN_SECONDS): Promise<void> {
    const { table } = this;
    const { builds } = table;
    this.isOver = true;
    table.ui.closeQuestions();
    table.playerList.hideChooseTargetView();
    table.updateRound();
    // The last explosion takes a second.
    if (!this.rankUp) await table.wait(1);
    AudioUtil.stopAudio();
    if (this.rankUp && !GameStore.isRoomMode()) {
      const stop = table.interval(1000, () => --seconds <= 0 && table.quit());
      await this.rankUp.finally(stop);
    }
    const progressBefore = Account.getLevelProgress();
    await Promise.race([this.updateRecord(), table.wait(RECORD_SECONDS)]);
    const isSoughtBack = GameStore.isRecording && table.builds !== builds;
    if (!table.isOpen || isSoughtBack) return;
    table.ui.showGameOver(items, seconds, total_reward, Account.getLevelProgress() !== progressBefore);
    GameRecorderManager.ins.stop();
  }

  /** The purse and the level with what the game has brought. */
  private async updateRecord(): Promise<void> {
    for (let pause = 0.5; (await Account.updateUserInfo())[0]; pause *= 2) await this.table.wait(pause);
  }

  private async showGroupRankUp(rise: GroupRise): Promise<void> {
    const prefab = await AssetsHandler.loadPrefab("Common", "Prefab/GroupRank/GroupRankUp", this.table.node);
    if (!prefab || !this.table.isOpen) return;
    const popup = appendToScene(prefab).get<GroupRankUp>("GroupRankUp")!;
    popup.init({ ...rise, fromUI: "Game" });
    await popup.getDonePromise();
  }
}
