/*
 * Fills the head of a clan's page with its identity, experience and weekly strength. `show` writes
 * all values, hides the plates that concern only members, and then has `spreadPlates` share the
 * width among those left. It can be called again whenever the clan data or the membership changes.
 */
import { component, Component, type Label, type Node, type ProgressBar } from "engine";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import type { ClanInfo } from "client/Scripts/Service/routes/clan";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { TeamPowerLevel } from "./power";

const GAP = 12;

/** The head of a clan's page: who it is, and how strong. */
@component("TeamCard")
export class TeamCard extends Component {
  emblem!: TeamAvatarComp;
  nameLabel!: Label;
  idLabel!: Label;
  xpLabel!: Label;
  xpBar!: ProgressBar;
  torch!: TeamPowerLevel;
  weekPower!: Label;
  myWeekPower!: Label;
  reward!: Label;
  /** The plates of those three numbers, in that order. */
  plates: Node[] = [];
  /** The width of all plates together, in design units. */
  platesWidth = 0;

  show(info: ClanInfo, isMyTeam: boolean): void {
    const { level, xp, next_level_xp } = info.level_info;
    this.emblem.init({ icon: info.icon, level });
    this.nameLabel.text = info.name;
    this.idLabel.text = `ID：${info.team_id}`;
    this.xpLabel.text = `${xp}/${next_level_xp}`;
    // A fraction of the way to the next level: 30 of 120 gives 0.25.
    this.xpBar.progress = xp / next_level_xp;
    this.torch.setLevelByPower(info.last_week_power);
    this.weekPower.text = String(info.week_power);
    this.myWeekPower.text = String(info.my_week_power);
    this.reward.text = String(info.estimate_reward);
    // Must come before `spreadPlates`, which counts the active plates. A stranger is left with the
    // clan's weekly power alone.
    for (const { node } of [this.myWeekPower, this.reward]) node.parent!.active = isMyTeam;
    this.spreadPlates();
  }

  onShowTaskAlert(): void {
    uiManager.open(UI.TeamUserPowerAlert);
  }

  onShowTips(_event: unknown, type: string): void {
    uiManager.open(UI.TeamDescAlert, { type });
  }

  private spreadPlates(): void {
    const shown = this.plates.filter(({ active }) => active);
    // One gap is added because n plates have only n - 1 gaps between them. With a `platesWidth` of
    // 588 and three plates, the step is 600 / 3 = 200 and each plate is 188 wide.
    const step = (this.platesWidth + GAP) / shown.length;
    for (const [index, plate] of shown.entries()) {
      plate.width = step - GAP;
      // Centres the row on x 0: three plates with a step of 200 stand at -200, 0 and 200, and a
      // single plate stands at 0 with the full width.
      plate.x = step * (index - (shown.length - 1) / 2);
    }
  }
}
