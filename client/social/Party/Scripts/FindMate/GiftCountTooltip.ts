import { component, Component, type Label, type Sprite } from "engine";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

/** The bubble with a chooser's bid. It shows only when there is one. */
@component("GiftCountTooltip")
export class GiftCountTooltip extends Component {
  label!: Label;
  giftImg!: Sprite;

  setCount(giftId: number, count = 0): void {
    this.node.active = count > 0;
    if (!count) return;
    this.label.text = `x${count}`;
    const pic = ConfigStore.getGiftInfo(giftId)?.pic;
    if (pic) AssetUtil.setRemoteSpriteFrame(this.giftImg, pic);
  }
}
