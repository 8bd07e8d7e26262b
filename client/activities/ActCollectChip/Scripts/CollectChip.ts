/*
 * Shows the chip activity and lets the player combine the cats. draw spreads one record over the
 * cats, the task list and the wheel. onCombine takes the whole record from the server's answer and
 * sends it through the same drawing path, so the counts are not worked out here. The success popup
 * is queued only after the wait for the animation.
 */
import { component, type Node } from "engine";
import { ActRedDotEvent } from "client/activities/Activity/Scripts/events";
import { showTasks } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import { whileSeen } from "client/activities/Activity/Scripts/whileSeen";
import { ActivityTaskList } from "client/activities/Activity/Scripts/Templates/ActivityTaskList";
import { Settings } from "client/FirstScene/scripts/Settings";
import { createAlphaVideoNode } from "client/Scripts/Component/AlphaVideo";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { ChipItem } from "./ChipItem";
import type { ChipLottery } from "./ChipLottery";
import type { ChipRecord } from "./records";

/** Nine lucky cats come from tasks and friends, and together make one chance at the wheel. */
@component("CollectChip")
export class CollectChip extends ActivityTaskList<ChipRecord> {
  chipItems: ChipItem[] = [];
  chipTaskList!: Node;
  chipLottery!: ChipLottery;

  protected override draw(record: ChipRecord): void {
    super.draw(record);
    const { chip_array = [], task_array = [] } = record.combine_cat_act ?? {};
    // Cats are matched to their places by position, and a chip beyond the wired places is skipped.
    for (const [index, chip] of chip_array.entries()) this.chipItems[index]?.render(chip, record.act_id);
    showTasks(this.chipTaskList, task_array, record);
    this.chipLottery.render(record);
  }

  @noRepeat()
  async onCombine(): Promise<void> {
    const answer = await this.send(ApiAct.combineChip(this.actData.act_id));
    // Without an answer the page stays as it was, with no animation or popup.
    if (!answer) return;
    const record = answer.act_info as ChipRecord;
    // Drawn before the animation, so that the page already shows the new counts when the video
    // goes.
    this.render(record);
    ActRedDotEvent.dispatchEvent(this.node, record.act_id, record.red_dot_num);
    await whileSeen(this, this.playCombineAnimation());
    uiManager.openInQueue(UI.ActChipCombineSuccess);
  }

  showInviteList(): void {
    uiManager.open(UI.ActInviteList, { actId: this.actData.act_id });
  }

  /** Resolves when the video is removed, at its end or because the page closes. */
  private playCombineAnimation(): Promise<void> {
    // The callback reads video only when it runs, so it must not be called before
    // createAlphaVideoNode has returned.
    const video = createAlphaVideoNode(Settings.chipVideos.combine, () => video.destroy());
    AudioUtil.playAudio(AudioName.ActCombineSuccess);
    return new Promise((resolve) => {
      // Registered before the node is attached, so that no removal can come too early to be
      // noticed.
      video.whenGone(resolve);
      this.node.append(video);
    });
  }
}
