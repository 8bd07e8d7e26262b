/*
 * Adapts the shared flip grid to the mid-autumn activity. The grid reads its words, days, tasks
 * and finale from the config, and calls back here for two things: turning a flip into rewards to
 * show, and asking before the finale.
 */
import { component, markup } from "engine";
import { jumps } from "client/activities/Activity/Scripts/Task/gameJumps";
import { GridView, type GridConfig } from "client/activities/FlipGrid/Scripts/GridView";
import type { Flip } from "client/activities/FlipGrid/Scripts/record";
import { Settings } from "client/FirstScene/scripts/Settings";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** By chip id, from 1. */
export const MOONCAKE_NAMES = [
  "莲蓉月饼",
  "豆沙月饼",
  "酥皮月饼",
  "五仁月饼",
  "火腿月饼",
  "鲜肉月饼",
  "鲜花月饼",
  "冰皮月饼",
  "流心月饼",
];

/** Nine mooncakes, to be eaten under the full moon. */
@component("ActMidAutumn")
export class ActMidAutumn extends GridView {
  /**
   * The days are day numbers of a month and cross its end, so they must stay in this order and not
   * be sorted.
   */
  protected readonly config: GridConfig = {
    words: { chances: "翻牌机会: ", owned: "已有月饼: ", countdown: "赏月倒计时: " },
    days: [28, 29, 30, 1, 2, 3, 4, 5, 6],
    tasks: [
      { task_id: 2, ...jumps.classic },
      { task_id: 3, ...jumps.diziVive },
      { task_id: 4, ...jumps.rodUro },
      { task_id: 9, ...jumps.recharge },
    ],
    previewer: UI.ActMidAutumnRewardPreview,
    video: Settings.finaleVideos.midAutumn,
    tap: { screen_name: "中秋团圆夜", btn_name: "点击赏月" },
  };

  /**
   * Adds the mooncake to the rewards of the flip in a new array, leaving the answer as it was.
   * Chip ids start at 1, so chip 1 takes the first name and the icon numbered 1; an id above 9
   * would have neither.
   */
  protected outcomeOf({ chip_id, reward_info }: Flip) {
    const img = `ActMidAutumn|Texture/MoonCake/Icon/${chip_id}`;
    const mooncake = { img, num: 1, id: 1, name: MOONCAKE_NAMES[chip_id - 1]! };
    return { chipId: chip_id, rewards: [...reward_info, mooncake] };
  }

  /**
   * The finale can be had only once, so a player who still lacks mooncakes is warned before
   * agreeing. The result of the dialog is handed back to the caller.
   */
  protected confirmFinale(hasAll: boolean) {
    const standing = hasAll ? "恭喜您已集齐9种月饼" : "您还未集齐9种月饼，确认\n赏月后不可再次赏月";
    const desc = markup`<color=#B55C04>${standing}</c>\n<color=#FF4D7C>现在是否确认赏月？</color>`;
    return uiManager.confirm({ desc }, UI.ActMidAutumnConfirm);
  }
}
