/*
 * Shows one owned thing: its picture, its name, the time or number left, and a mark while it is in
 * use. `init` keeps the kind and the entry, and the tap handler reads both later to choose a
 * dialog, so `init` has to come first. The picture starts transparent and fades in once it has
 * loaded.
 */
import { Button, component, Component, tween, type Label, type Node, type Sprite } from "engine";
import { DressType } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { PropUtil } from "client/Scripts/Utils/PropUtil";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { strClamp } from "client/Scripts/Utils/util/text";
import { calculateRemainingTime } from "client/Scripts/Utils/util/time";
import type { Owned } from "./shelves";

@component("BackpackItem")
export class BackpackItem extends Component {
  picture!: Sprite;
  /** Null for a title, whose picture shows its name. */
  nameLabel: Label | null = null;
  desc!: Label;
  inUse!: Node;

  private type = DressType.GiftCard;
  private owned!: Owned;

  async init(type: DressType, owned: Owned): Promise<void> {
    const { goods, count, expire, in_use } = owned;
    const [name, { node }] = [goods.name_zh || goods.name, this.picture];
    [this.type, this.owned] = [type, owned];
    if (this.nameLabel) this.nameLabel.text = type === DressType.Ring ? strClamp(name, 5) : name;
    // Permanent dress has -1 here, which is truthy, so it goes through `termOf` as well. Cards and
    // rings have no expiry and show their number, such as x5.
    tellTime(this.desc, () => (expire ? termOf(expire) : `x${count}`));
    this.inUse.active = !!in_use;
    // A gift has no dialog.
    this.node.need(Button).interactable = type !== DressType.GiftCard;
    node.opacity = 0;
    if (type === DressType.Title) {
      const title = await PropUtil.renderTitle(goods.id, { width: node.width, height: node.height });
      // The item can be gone by the time the title is rendered. The title then has no parent to go
      // down with, so it is destroyed by hand.
      if (title && node.valid) node.append(title);
      else title?.destroy();
    } else await AssetUtil.setRemoteSpriteFrame(this.picture, (expire && goods.store_pic) || goods.pic);
    if (node.valid) tween(node).to(0.2, { opacity: 255 }).start();
  }

  onShowDressDialog(): void {
    const { goods, expire, in_use = false } = this.owned;
    // An expiry marks dress of any kind, so it is tested before the kind.
    if (expire) uiManager.open(UI.DressDialog, { id: goods.id, expire, in_use });
    else if (this.type === DressType.Ring)
      uiManager.open(UI.RingItemPreview, { ringId: goods.id, operation: "use" });
    else if (this.type === DressType.PropCard)
      uiManager.open(UI.PropDialog, { propId: goods.id, isShowButton: false });
  }
}

/**
 * Takes seconds and passes on milliseconds. The -1 for permanent dress has to be caught first, or
 * it would count as a moment before the epoch.
 */
function termOf(expire: number): string {
  return expire === -1 ? "永久" : calculateRemainingTime(expire * 1000);
}
