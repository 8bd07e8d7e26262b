/*
 * Fills one row of the preview with a possible reward and its chance.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { TreasureChance } from "client/Scripts/Store/ConfigStore";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";

const FRAGMENT_OPACITY = 180;

@component("TreasurePreviewItem")
export class TreasurePreviewItem extends Component {
  picture!: Sprite;
  fragmentMark!: Node;
  /** Its parent is the flag behind it. */
  tag!: Label;
  title!: Label;
  chance!: Label;

  setWorldItemMessage({ name, image, is_fragment, tag = "", probability }: TreasureChance): void {
    ImageUtil.loadAvatar(this.picture, image);
    // Fragments are dimmed; whole rewards are set back to full opacity explicitly.
    this.picture.node.opacity = is_fragment ? FRAGMENT_OPACITY : 255;
    this.fragmentMark.active = !!is_fragment;
    this.tag.node.parent!.active = !!tag;
    this.tag.text = tag;
    this.title.text = name;
    // Rounds to two decimals, and `Number` drops trailing zeros: 0.125 gives "12.50" and then
    // 12.5%. A chance of 0.00004 is shown as 0%.
    this.chance.text = `${Number((probability * 100).toFixed(2))}%`;
  }
}
