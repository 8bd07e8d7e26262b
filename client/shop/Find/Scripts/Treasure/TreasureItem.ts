/*
 * Fills one row of the treasure list with a box and keeps its remaining time up to date. The row
 * remembers its box, so that a tap can hand it to the preview.
 */
import { component, Component, type Label, type Sprite } from "engine";
import type { TreasureBox } from "client/Scripts/Service/routes/treasure";
import { serverNow } from "client/Scripts/Service/serverTime";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { tellTime } from "client/Scripts/Utils/tellTime";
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

  setWorldItemMessage(box: TreasureBox): void {
    // Rows are reused, so the old picture goes first and is not seen under the new box's name.
    this.unuse();
    this.box = box;
    ImageUtil.loadAvatar(this.picture, box.image);
    this.title.text = box.name;
    this.description.text = box.desc ?? "";
    this.cost.text = String(box.box_key_num);
    // Seconds become milliseconds: 1,700 gives 1,700,000. A box without an end gives 0, which
    // hides the strip.
    const end = (box.end_time ?? 0) * 1000;
    this.time.node.parent!.active = end > 0;
    tellTime(this.time, () => {
      const left = formatTime(serverNow(), end, true);
      // An empty text means that no time is left.
      return left ? `剩余${left}` : "已结束";
    });
  }

  unuse(): void {
    this.picture.frame = null;
  }

  onTreasureClick(): void {
    if (this.box) uiManager.open(UI.TreasurePreview, this.box);
  }
}
