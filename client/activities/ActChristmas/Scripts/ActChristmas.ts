/*
 * Fits the shared grid view to Christmas. The base class does the common work with the words, days
 * and tasks from `config`; the methods here add the end date and the banner to each drawing, say
 * what a flipped box held, and word the question before the finale.
 */
import { component, markup, type Label } from "engine";
import { untilText } from "client/activities/Activity/Scripts/ActView";
import { jumps } from "client/activities/Activity/Scripts/Task/gameJumps";
import { GridView, type GridConfig } from "client/activities/FlipGrid/Scripts/GridView";
import type { Flip, GridItem } from "client/activities/FlipGrid/Scripts/record";
import { Settings } from "client/FirstScene/scripts/Settings";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** Nine gift boxes with a piece of a puzzle in each, to be unwrapped at Christmas. */
@component("ActChristmas")
export class ActChristmas extends GridView {
  labelActTime!: Label;

  /**
   * The spread `jumps` entries add to a task where its button leads; the last task has both such a
   * jump and a reward value.
   */
  protected readonly config: GridConfig = {
    words: { chances: "拆盒机会: ", owned: "已有拼图: ", countdown: "圣诞倒计时: " },
    days: [17, 18, 19, 20, 21, 22, 23, 24, 25],
    tasks: [
      { task_id: 1, reward_value: 2 },
      { task_id: 2, ...jumps.classic },
      { task_id: 3, ...jumps.diziVive },
      { task_id: 4, ...jumps.rodUro },
      { task_id: 9, reward_value: 3, ...jumps.recharge },
    ],
    previewer: UI.ActChristmasRewardPreview,
    video: Settings.finaleVideos.christmas,
    tap: { screen_name: "圣诞工厂", btn_name: "点击拆盒" },
  };

  protected override draw(record: GridItem): void {
    super.draw(record);
    this.labelActTime.text = untilText(record, "YYYY年MM月DD日");
    // The flag serves as an index: false or 0 picks the wrapped scene, true or 1 the opened one.
    this.banner.frame = this.banners[Number(this.grid.have_enjoy_moon)]!;
  }

  protected outcomeOf({ grid_id, chip_id, reward_info }: Flip) {
    const cell = this.grid.grid_array.find((one) => one.grid_id === grid_id);
    // The cell in the record has precedence; the flip's own chip id steps in when the cell is not
    // found or has no chip yet.
    return { chipId: cell?.chip_id ?? chip_id, rewards: reward_info };
  }

  protected confirmFinale(hasAll: boolean) {
    // A player who lacks pieces is warned that no box can be unwrapped after the finale.
    const standing = hasAll
      ? `恭喜您已拆开${this.grid.chip_num}个礼物盒`
      : "您还未拆开9个礼物盒，\n确认拆盒后不可再次拆盒";
    const desc = markup`<color=#32865B>${standing}</c>\n<color=#FF4D7C>现在是否确认「点击拆盒」？</color>`;
    return uiManager.confirm({ desc, closeOnModalTap: true }, UI.ActChristmasConfirm);
  }
}
