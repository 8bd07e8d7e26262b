/*
 * Draws one reward tile from a type, an amount and, for gifts and avatar frames, an id that is
 * looked up in `ConfigStore`. `init` settles the size and picks picture and text by type, then
 * `show` puts both on the nodes.
 */
import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import { RewardType } from "client/Scripts/Service/Enums";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

interface Tile {
  type: RewardType;
  id?: number;
  /** The count. For an avatar frame it is days, and -1 is permanent. */
  num: number;
  /** The picture's size, in design units. */
  width?: number;
  height?: number;
}

const GOODS_SIDE = 80;

/** A reward of a level: its picture, and below it how many. */
@component("RewardItem")
export class RewardItem extends Component {
  picture!: Sprite;
  label!: Label;
  coin!: SpriteFrame;
  diamond!: SpriteFrame;
  key!: SpriteFrame;

  init({ type, id, num, width, height }: Tile): void {
    const { node } = this.picture;
    const isGoods = type === RewardType.Head || type === RewardType.Gift;
    // A given size wins, each side on its own. Without one, gifts and avatar frames get 80 and the
    // rest keep the size the node has now.
    node.resize(width ?? (isGoods ? GOODS_SIDE : node.width), height ?? (isGoods ? GOODS_SIDE : node.height));
    // Gift is taken before the last branch, so `isGoods` there means an avatar frame: 7 reads "7天"
    // and -1 reads "永久". A type that matches no branch leaves picture and text untouched.
    if (type === RewardType.Coin) this.show(this.coin, String(num));
    else if (type === RewardType.Diamond) this.show(this.diamond, String(num));
    else if (type === RewardType.Key) this.show(this.key, String(num));
    else if (type === RewardType.Gift) this.show(ConfigStore.getGiftInfo(id)?.pic, `x${num}`);
    else if (isGoods) this.show(ConfigStore.findAvatarBox(id)?.store_pic, num === -1 ? "永久" : `${num}天`);
  }

  /**
   * Bundled frames go on at once. A string is fetched, so the sprite is emptied first and doesn't
   * show the former reward meanwhile; with `undefined` it stays empty.
   */
  private show(picture: SpriteFrame | string | undefined, text: string): void {
    this.label.text = text;
    AssetUtil.dropPicture(this.picture);
    this.picture.frame = typeof picture === "object" ? picture : null;
    if (typeof picture === "string") AssetUtil.setRemoteSpriteFrame(this.picture, picture);
  }
}
