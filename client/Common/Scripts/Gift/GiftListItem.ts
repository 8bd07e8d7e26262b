/*
 * Fills one cell with a gift's picture, name, price or card count, and its badges. `setup` keeps
 * the gift, which `updateSelectedState` compares with the selected id and `onSelected` sends along
 * with the event, so the panel holds the selection and the cell only shows it.
 */
import {
  component,
  Component,
  type Label,
  type Node,
  type NodeEvent,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { PropAccess } from "client/Scripts/Service/Constant";
import type { GiftConfig, GiftEntry } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

/** A gift on sale, or with `num` one that the player has cards of. */
export type ShownGift = GiftConfig &
  Partial<Pick<GiftEntry, "vip_level" | "locked" | "isWeeklyGift">> & { num?: number };

/** A cell of the gift panel. */
@component("GiftListItem")
export class GiftListItem extends Component {
  picture!: Sprite;
  title!: Label;
  price!: Label;
  currency!: Sprite;
  coinFrame!: SpriteFrame;
  diamondFrame!: SpriteFrame;
  tag!: Label;
  vipBadge!: Label;
  lockedMask!: Node;
  selectedMark!: Node;
  private gift: ShownGift | null = null;

  setup(gift: ShownGift, selectedId = 0): void {
    const { pic, name, name_zh, tag, num, price, access, locked = false, vip_level = 0 } = gift;
    // Must come before `updateSelectedState`, which reads the id from here.
    this.gift = gift;
    AssetUtil.setRemoteSpriteFrame(this.picture, pic);
    this.title.text = name_zh || name;
    // Only a missing `num` means a gift on sale: 0 still reads "x0", without a currency icon.
    this.price.text = num === undefined ? String(price) : `x${num}`;
    this.currency.node.active = num === undefined;
    this.currency.frame = access === PropAccess.Coin ? this.coinFrame : this.diamondFrame;
    this.lockedMask.active = locked;
    showOnPlate(this.tag, tag ?? "");
    showOnPlate(this.vipBadge, vip_level > 0 ? `V${vip_level}` : "");
    this.updateSelectedState(selectedId);
  }

  updateSelectedState(id: number): void {
    this.selectedMark.active = id === this.gift?.id;
  }

  onSelected(): void {
    if (this.gift) this.node.dispatch("gift-selected", this.gift);
  }
}

function showOnPlate(label: Label, text: string): void {
  label.text = text;
  // The plate is the label's parent and goes with an empty text, so no bare plate remains.
  label.node.parent!.active = !!text;
}

declare module "engine" {
  interface NodeEvents {
    "gift-selected": [NodeEvent<ShownGift>];
  }
}
