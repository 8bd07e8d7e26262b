/*
 * Keeps the chosen kind of lantern and opens the send popup for it. The page calls `init` with
 * each record it draws, taps call `onChoose`, and both end in `refresh`. `init` must come first,
 * since the counts are read from its argument.
 */
import { component, Component, Label, type Node, type TouchEvent } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { markChosen } from "./choice";
import { KINDS, type LanternKind, type PrayerStanding } from "./records";

/** Which kind of lantern is to be sent. */
@component("ActLunarYearPrayerToggleGroup")
export class ActLunarYearPrayerToggleGroup extends Component {
  /** By kind. */
  cells: Node[] = [];
  btnPrayer!: Node;

  private params!: PrayerStanding;
  /**
   * Null until the first tap. `init` leaves it alone, so a new record doesn't undo the choice.
   */
  private curToggle: LanternKind | null = null;

  init(standing: PrayerStanding): void {
    this.params = standing;
    this.refresh();
  }

  onChoose(_touch: TouchEvent, kind: string): void {
    this.curToggle = Number(kind) as LanternKind;
    this.refresh();
  }

  /**
   * Kinds start at 1, so only null counts as no choice. `count` goes along so that the popup can
   * later tell whether a lantern was spent.
   */
  onTouchPrayer(): void {
    const { curToggle: toggle, params } = this;
    if (!toggle) return uiManager.toast("请先选择花灯~");
    const count = params[`lantern_count_0${toggle}`];
    if (count <= 0) return uiManager.toast("花灯数量不足~");
    const lantern_rewards = params[`lantern_rewards_0${toggle}`];
    uiManager.open(UI.ActLunarYearPrayerSendLanternPopup, { toggle, lantern_rewards, count });
  }

  /**
   * Kind 2 uses `cells[1]` and `lantern_count_02`.
   */
  private refresh(): void {
    for (const kind of KINDS) {
      const cell = this.cells[kind - 1]!;
      cell.find("lab_count")!.need(Label).text = String(this.params[`lantern_count_0${kind}`]);
      markChosen(cell, kind === this.curToggle);
    }
    GrayUtil.changeGrayEffect(this.btnPrayer, !this.curToggle);
  }
}
