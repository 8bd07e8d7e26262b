import { component, Component, type Label, type Sprite, type Stop } from "engine";
import type { TreasureBox } from "client/Scripts/Service/routes/treasure";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { formatTime } from "client/Scripts/Utils/util/time";

@component("TreasureItem")
export class TreasureItem extends Component {
  picture!: Sprite;
  title!: Label;
  description!: Label;
  cost!: Label;
  /** Its parent is the strip behind it. */
  time!: Label;
  private box: TreasureBox | null = null;
  private stopCountdown: Stop | null = null;

  setWorldItemMessage(box: TreasureBox): void {
    this.unuse();
    this.box = box;
    ImageUtil.loadAvatar(this.picture, box.image);
    this.title.text = box.name;
    this.description.text = box.desc ?? "";
    this.cost.text = String(box.box_key_num);
    const end = (box.end_time ?? 0) * 1000;
    this.time.node.parent!.active = end > 0;
    if (end <= 0) return;
    this.stopCountdown = this.interval(1000, () => this.showTime(end));
    this.showTime(end);
  }

  private showTime(end: number): void {
    const isOver = end <= Date.now();
    this.time.text = isOver ? "已结束" : `剩余${formatTime(Date.now(), end, true)}`;
    if (isOver) this.stopCountdown?.();
  }

  unuse(): void {
    this.stopCountdown?.();
    this.picture.frame = null;
  }

  onTreasureClick(): void {
    if (this.box) uiManager.open(UI.TreasurePreview, this.box);
  }
}
