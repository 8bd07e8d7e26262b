/*
 * Shows one piece of dress in a grid or list, and opens its dialog on a tap. `init` may be called
 * again on the same item with another row, so it rewrites the texts and marks each time but
 * reloads the picture only when the id changes. The row it keeps is what the tap hands on.
 */
import { component, Component, Node, type Label, type ProgressBar, type Sprite } from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { ConfigStore, type Goods } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { renderSvga } from "client/Scripts/Utils/PropUtil";

const FOR_GOOD = -1;

export interface DressRow {
  id: number;
  /** The expiry in seconds; -1 is permanent. Absent when the player does not own the piece. */
  expire?: number;
  in_use?: boolean;
  owned_fragment?: number;
}

/**
 * Any non-zero expiry counts as owned, -1 included. Rows with expiries -1, 1700000000 and none
 * give "已拥有2/3".
 */
export function ownedShare(rows: readonly DressRow[]): string {
  return `已拥有${rows.filter(({ expire }) => expire).length}/${rows.length}`;
}

@component("DressItem")
export class DressItem extends Component {
  title!: Label;
  picture!: Sprite;
  ownedMark!: Node;
  price!: Price;
  fragments!: ProgressBar;
  fragmentLabel!: Label;
  private row: DressRow | null = null;

  init(row: DressRow): void {
    const dress = ConfigStore.getDressConfig(row.id);
    if (!dress) return;
    // Compared before `this.row` is replaced, so a refresh of the same piece doesn't load its
    // picture again.
    if (row.id !== this.row?.id) this.showPicture(dress);
    this.row = row;
    this.title.text = dress.name_zh || dress.name;
    this.ownedMark.active = !!row.expire;
    this.price.show(dress);
    // Has to follow `show`, so that the word replaces the price. Dress held for a limited time
    // keeps its price, as it can still be bought.
    if (row.expire === FOR_GOOD) this.price.write(row.in_use ? "使用中" : "使用");
    const [held, needed] = [row.owned_fragment ?? 0, dress.fragment ?? 0];
    this.fragments.node.active = held > 0 && needed > 0;
    // With `needed` at 0 the progress is 0 and nothing is divided by it. Holding 3 of 10 gives
    // 0.3, and 12 of 10 is capped at 1.
    this.fragments.progress = needed && Math.min(held / needed, 1);
    this.fragmentLabel.text = `${held}/${needed}`;
  }

  /**
   * Clears both kinds of picture first, since the item may have shown an animation before and a
   * still now, or the reverse. `store_pic` is preferred to `pic`, and the animation plays only
   * when neither is set.
   */
  private showPicture({ store_pic, pic, svga }: Goods): void {
    const { node } = this.picture;
    node.destroyChildren();
    AssetUtil.dropPicture(node);
    this.picture.frame = null;
    if (store_pic || pic) return void AssetUtil.setRemoteSpriteFrame(node, store_pic || pic);
    const animation = new Node("animation");
    animation.resize(node.width, node.height);
    node.append(animation);
    renderSvga(svga, animation);
  }

  onShowDressDialog(): void {
    if (!this.row) return;
    const { id, in_use, expire } = this.row;
    // What the player has for a while can be bought for good.
    uiManager.open(UI.DressDialog, { id, in_use, expire: expire === FOR_GOOD ? expire : undefined });
  }
}
