import { component, Component, stage, type Node, type Sprite } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

/** The power torch that counted in a game, explained once on each device. */
@component("TeamPowerBuff")
export class TeamPowerBuff extends Component {
  /** The buffs that have asked in this frame to show their tip. */
  private static readonly showBuffDescActions: TeamPowerBuff[] = [];

  powerBuffSprite!: Sprite;
  /** What it did after a win, and after a loss. */
  powerBuffDesc: Node[] = [];
  powerLevel = 0;
  win = false;

  setPower(level: number | undefined, win: boolean): void {
    this.node.active = !!level;
    if (!level) return;
    this.powerLevel = level;
    this.win = win;
    AssetUtil.setSpriteFrame(this.powerBuffSprite, `Texture/TeamPowerLevel/level_${level}`, "Common");
    if (!StorageUtil.getItem(this.tipKey)) this.askToExplain();
  }

  toggleBuffDesc(): void {
    const desc = this.powerBuffDesc[this.win ? 0 : 1];
    if (!desc) return;
    desc.active = !desc.active;
    if (desc.active) StorageUtil.setItem(this.tipKey, true);
  }

  private get tipKey(): string {
    return this.win ? StorageType.ClanPowerBuffTip0Showed : StorageType.ClanPowerBuffTip1Showed;
  }

  /** Of all rows that ask in one frame, only the first shows its tip. */
  private async askToExplain(): Promise<void> {
    const asking = TeamPowerBuff.showBuffDescActions;
    asking.push(this);
    if (asking.length > 1) return;
    await stage.nextFrameEnd();
    asking
      .splice(0)
      .find((buff) => buff.valid)
      ?.toggleBuffDesc();
  }
}
