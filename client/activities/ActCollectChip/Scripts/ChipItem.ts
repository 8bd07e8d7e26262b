/*
 * Shows one cat with its count, greyed and locked while the player has none, and opens the
 * ask-or-give popup on a tap. A full record sets everything, and between records an event adjusts
 * the count alone.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { Chip } from "./records";

/** One of the nine cats on the board. */
@component("ChipItem")
export class ChipItem extends Component {
  picture!: Sprite;
  chipName!: Label;
  lockNode!: Node;
  /** Its parent is the badge. */
  chipCount!: Label;

  private held = { actId: 0, chipId: 0, count: 0 };

  /**
   * The event carries a difference, not a total: with 2 held, a change of -1 shows x1.
   */
  override onLoad(): void {
    this.listen(ZozEmitter, "ActEvent.Chip.ChipCountChanged", ({ chipId, changeCount }) => {
      if (chipId === this.held.chipId) this.showCount(this.held.count + changeCount);
    });
  }

  render({ id, name, img, count = 0 }: Chip, actId: number): void {
    // Compared before `held` is replaced, so the picture is loaded only when the cat is a
    // different one.
    if (id !== this.held.chipId) AssetUtil.setRemoteSpriteFrame(this.picture, img);
    this.held = { actId, chipId: id, count };
    this.chipName.text = name;
    this.showCount(count);
  }

  onChipTap(): void {
    // A copy, because `held.count` is changed in place later.
    uiManager.open(UI.ActChipAskOrGive, { ...this.held });
  }

  private showCount(count: number): void {
    this.held.count = count;
    this.chipCount.text = `x${count}`;
    this.chipCount.node.parent!.active = count > 0;
    this.lockNode.active = !count;
    GrayUtil.changeGrayEffect(this.picture.node, !count);
  }
}
