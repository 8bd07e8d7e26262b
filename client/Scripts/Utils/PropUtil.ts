import { clamp, Node, readColor, Sprite, type Size } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ConfigStore, type Goods } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "./AssetUtil";

/** A node that shows a web address or "Bundle|path" once loaded. Without a size it takes the picture's. */
export function createSprite(reference: string | undefined, size?: Size): Node {
  const node = sized(new Node("picture"), size);
  if (!reference) return node;
  const sprite = node.add(Sprite);
  sprite.sizeMode = size ? "fixed" : "raw";
  AssetUtil.setSpriteFrameByUrl(sprite, reference);
  return node;
}

/** A node that plays a vector animation, or nothing when that does not load. */
export function createSvga(url: string | undefined, size?: Size): Promise<Node | undefined> {
  return renderSvga(url, sized(new Node("animation"), size));
}

/** Plays it on a node that is there. Nothing when it does not load, or the node has gone meanwhile. */
export async function renderSvga(url: string | undefined, node: Node): Promise<Node | undefined> {
  if (!url) return undefined;
  const [, animation] = await SVGAUtil.preload(url);
  if (!animation || !node.valid) return undefined;
  (node.get(SVGARender) ?? node.add(SVGARender)).init(animation);
  return node;
}

/** The width of the ring itself within its animation, in design units. */
const RING_SIDE = 160;

/** Replaces the stand's children with the ring's animation, scaled to the stand. */
export function renderRing(ringId: number | undefined, stand: Node): void {
  stand.destroyChildren();
  if (!ringId) return;
  const animation = new Node("animation");
  animation.scale = stand.width / RING_SIDE;
  stand.append(animation);
  renderSvga(ConfigStore.getRingConfig(ringId)?.svga, animation);
}

const DEFAULT_LINING = 0x93cbff;

/** The colour of the box that a ring is shown in. */
export function liningOf(ringId: number): number {
  return readColor(ConfigStore.getRingConfig(ringId)?.ring_box_color) ?? DEFAULT_LINING;
}

/** The catalogue's entry for a reward, where its kind has a catalogue. */
export function goodsOf(type: RewardType, id: number): Goods | undefined {
  if (type === RewardType.Prop) return ConfigStore.getPropInfo(id);
  if (type === RewardType.GiftCard) return ConfigStore.getGiftInfo(id);
  if (type === RewardType.Ring) return ConfigStore.getRingConfig(id);
  return dressKinds.has(type) ? (ConfigStore.getDressConfig(id) ?? undefined) : undefined;
}

const dressKinds = new Set([
  ...[RewardType.AvatarBox, RewardType.Scenes, RewardType.Title],
  ...[RewardType.Bubble, RewardType.PartyAnim, RewardType.GameCard],
]);

const nameEndings: { [type in RewardType]?: string } = {
  [RewardType.Prop]: "",
  [RewardType.GiftCard]: "礼物",
  [RewardType.AvatarBox]: "头像框",
  [RewardType.Title]: "称号",
  [RewardType.Scenes]: "场景",
};

/** An id that the catalogue lacks gives an empty name and no picture. */
export const PropUtil = {
  /** On the given node, or on a new one of the given size. */
  renderTitle(id: number, target?: Node | Size): Promise<Node | undefined> {
    const node = target instanceof Node ? target : sized(new Node("Title"), target);
    return renderSvga(ConfigStore.getTitleInfo(id)?.svga, node);
  },

  getName(type: RewardType, id: number): string {
    if (type === RewardType.Coin) return "金币";
    if (type === RewardType.Diamond) return "钻石";
    const [goods, ending] = [goodsOf(type, id), nameEndings[type]];
    return goods && ending !== undefined ? goods.name + ending : "";
  },

  /** A web address or "Bundle|path". The heap of coins grows with their number. */
  getPic({ type, id = 0, num = 0, img }: { type?: RewardType; id?: number; num?: number; img?: string }) {
    if (type === RewardType.Coin) return `Common|Texture/Coin/coin_${clamp(num - (num % 100), 200, 600)}`;
    if (type === RewardType.Diamond) return Settings.diamondPicture;
    const goods = type && goodsOf(type, id);
    if (!goods) return img;
    return type === RewardType.AvatarBox || type === RewardType.Scenes ? goods.store_pic : goods.pic;
  },
};

function sized(node: Node, size: Size | undefined): Node {
  if (size) node.resize(size.width, size.height);
  return node;
}
