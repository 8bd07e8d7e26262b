/*
 * Shows a ring with its price and whether the player has it, and lets them buy or preview it.
 * `setData` may give the item another ring at any time, so the handlers work from the `ring` it
 * stored last.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore, type RingConfig } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { strClamp } from "client/Scripts/Utils/util/text";
import { buyRing } from "./buying";

const NAME_LENGTH = 5;

@component("RingItem")
export class RingItem extends Component {
  title!: Label;
  picture!: Sprite;
  price!: Price;
  purchased!: Node;
  private ring: RingConfig | undefined;

  setData(ringId: number): void {
    // Stored before the check, so an unknown id also clears the former ring, and buying and
    // previewing then do nothing.
    const ring = (this.ring = ConfigStore.getRingConfig(ringId));
    if (!ring) return;
    this.title.text = strClamp(ring.name, NAME_LENGTH);
    AssetUtil.setRemoteSpriteFrame(this.picture, ring.pic, { objectFit: "fit-width" });
    this.price.show(ring);
    this.purchased.active = !!Account.findUserTargetRing(ringId);
  }

  @noRepeat()
  async onPurchase(): Promise<void> {
    // Holds on to the ring being bought, to compare with `this.ring` once the purchase is over.
    const { ring } = this;
    if (!ring || !(await buyRing(ring))) return;
    // Not awaited: the mark below appears without waiting for the backpack.
    Account.refreshBackpack();
    // The list may have given the row another ring meanwhile.
    if (this.valid && this.ring === ring) this.purchased.active = true;
  }

  onPreview(): void {
    if (this.ring) uiManager.open(UI.RingItemPreview, { ringId: this.ring.id });
  }
}
