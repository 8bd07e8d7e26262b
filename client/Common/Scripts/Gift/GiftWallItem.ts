/*
 * Draws one row of the gift wall, giving each cell a gift with its count.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { GiftConfig } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import type { WallEntry } from "./giftLists";

/**
 * The ranking cuts its entries into rows by this number, so a row needs as many cells; with fewer,
 * entries would not be shown.
 */
export const WALL_COLUMNS = 4;

/** A gift on the wall, with how many of it have come. */
@component("GiftWallSingleItem")
export class GiftWallSingleItem extends Component {
  picture!: Sprite;
  nameLabel!: Label;
  countLabel!: Label;
  countBg!: Node;

  setup(gift: GiftConfig, count = 0): void {
    AssetUtil.setRemoteSpriteFrame(this.picture, gift.pic);
    this.nameLabel.text = gift.name;
    this.countLabel.text = String(count);
    const { height } = this.countBg;
    // The plate grows with the number but never gets narrower than it is high. At a height of 24 a
    // label of 30 gives 44, and one of 6 gives 24.
    this.countBg.width = Math.max(this.countLabel.node.width + 14, height);
    this.countLabel.node.x = -this.countBg.width / 2;
  }
}

/** A row of the wall. */
@component("GiftWallItem")
export class GiftWallItem extends Component {
  setup(entries: readonly WallEntry[]): void {
    for (const [index, cell] of this.node.all(GiftWallSingleItem).entries()) {
      const entry = entries[index];
      // The last row may have fewer entries than cells; the cells left over are hidden.
      cell.node.active = !!entry;
      if (entry) cell.setup(entry.gift, entry.count);
    }
  }
}
