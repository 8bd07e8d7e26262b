/*
 * Shows what a clan's power is worth and how the player earns it. The torch picks its picture by
 * `powerTier` and passes the same power on to its explanation when tapped. The player's progress
 * is requested through a `Need`, drawn by `show`, and requested again when `UpdateTeamTaskInfo`
 * fires. The rules themselves are pictures loaded from remote addresses in `Settings`.
 */
import { component, Component, Sprite, type Label } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { Api } from "client/Scripts/Service/Api";
import { POWER_RULES, powerTier } from "client/Scripts/Service/clanRules";
import { SendGiftType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

/** The torch that a clan has earned by last week's power; a tap explains it. */
@component("TeamPowerLevel")
export class TeamPowerLevel extends Component {
  /**
   * Kept for the tap; until `setLevelByPower` is called the explanation speaks of 0.
   */
  private power = 0;

  setLevelByPower(power: number): void {
    this.power = power;
    AssetUtil.setSpriteFrame(
      this.node.get(Sprite),
      `Texture/TeamPowerLevel/level_${powerTier(power)}`,
      "Common",
    );
  }

  onShowLevelDesc(): void {
    uiManager.open(UI.TeamPowerLevelDesc, this.power);
  }
}

@component("TeamPowerLevelDesc")
export class TeamPowerLevelDesc extends UIView<number | undefined> {
  power!: Label;

  override init(power = 0): void {
    this.power.text = `上周战力:${power}`;
  }
}

/** How far the player is with each way to earn power. */
@component("TeamUserPowerAlert")
export class TeamUserPowerAlert extends UIView {
  power!: Label;
  reward!: Label;
  matches!: Label;
  challenges!: Label;

  private readonly tasks = new Need(this, () => Api.getPowerTaskInfo(), this.show, {
    tells: true,
    ends: true,
  });

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.UpdateTeamTaskInfo, () => this.tasks.ask());
  }

  showGiftPanel(): void {
    UIUtil.getInstance().showGiftPanel(null, null, SendGiftType.Team);
  }

  onShowTips(_event: unknown, type: string): void {
    uiManager.open(UI.TeamDescAlert, { type });
  }

  private show(answer: AnswerOf<"/team/get_power_task">): void {
    // Told apart by position alone: matches come first, challenges second. A missing list or item
    // counts as 0.
    const [matches = 0, challenges = 0] = answer.task_items?.map(({ task_process }) => task_process) ?? [];
    const { matchCap, pointsPerWin, winsPerDay } = POWER_RULES;
    this.power.text = String(answer.my_week_power);
    this.reward.text = String(answer.estimate_reward);
    this.matches.text = `本周${matches}/${matchCap}`;
    // Progress comes in points but is shown in wins. If a win gave 50 points, 100 points would
    // read as 2.
    this.challenges.text = `今日${challenges / pointsPerWin}/${winsPerDay}`;
  }
}

/** The rules of rewards or of levels, as a long picture. */
@component("TeamDescAlert")
export class TeamDescAlert extends UIView<{ type: string }> {
  picture!: Sprite;

  override async init({ type }: { type: string }): Promise<void> {
    const { reward, level } = Settings.clanRulePictures;
    await AssetUtil.setRemoteSpriteFrame(this.picture, type === "reward" ? reward : level, {
      bindObject: this.node,
    });
    // The page may have closed during the download, or no picture may have come; then there is
    // nothing to size.
    if (!this.valid || !this.picture.frame) return;
    const [{ node }, { width, height }] = [this.picture, this.picture.frame.size];
    // Keeps the width and fits the height to the picture's proportions: a node 600 wide with a
    // picture of 1200 by 3000 becomes 1500 high.
    node.height = (node.width * height) / width;
  }
}
