import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { PartyBackground } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

/** One background that an owner can give the room. */
@component("PartyBgItem")
export class PartyBgItem extends Component {
  bg!: Sprite;
  bgName!: Label;
  highlight!: Node;
  /** The address of the whole picture. */
  img = "";

  init({ name, thumbnail, img }: PartyBackground): void {
    this.bgName.text = name;
    this.img = img;
    AssetUtil.setRemoteSpriteFrame(this.bg, thumbnail);
  }

  toggleHighlight(on = !this.highlight.active): void {
    this.highlight.active = on;
  }
}
