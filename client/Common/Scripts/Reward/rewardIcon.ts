/*
 * Turns a reward into what a cell shows of it: a name at once, and an icon as a promise, since
 * animations and titles are awaited. Names come from the catalogues by type and id, except that a
 * reward without a type brings its own. Apart from the large scene preview, icons are sized to the
 * given width, and the caller has to put them in place.
 */
import type { Node } from "engine";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { createSprite, createSvga, goodsOf, PropUtil } from "client/Scripts/Utils/PropUtil";

export enum Mode {
  /** Small and mostly still, for rows and lists. */
  BRIEF = "Brief",
  DETAIL = "Detail",
}

/**
 * The previewer resizes a scene's cell to this same size, so picture and cell stay matched.
 */
export const SCENE_PREVIEW = { width: 482, height: 868 };
/** The widths that icons and titles are made for. */
const ICON_WIDTH = 160;
const TITLE_WIDTH = 188;

const nameEndings: { [type in RewardType]?: string } = {
  [RewardType.GiftCard]: "礼物卡",
  [RewardType.AvatarBox]: "头像框",
  [RewardType.Scenes]: "场景",
  [RewardType.Title]: "称号",
  [RewardType.Bubble]: "聊天气泡",
  [RewardType.PartyAnim]: "进场特效",
  [RewardType.GameCard]: "卡牌",
};

/** Empty for what has no entry in a catalogue. */
export function rewardName(reward: ShownReward): string {
  if (reward.type === undefined) return reward.name;
  const goods = goodsOf(reward.type, reward.id);
  if (!goods) return PropUtil.getName(reward.type, reward.id);
  // A gift card with 礼盒 in its name gets no ending, while 玫瑰 becomes 玫瑰礼物卡.
  const isGiftBox = reward.type === RewardType.GiftCard && goods.name.includes("礼盒");
  return goods.name + (isGiftBox ? "" : (nameEndings[reward.type] ?? ""));
}

/** A reward's picture or animation for an area of that width; nothing where it has none. */
export async function rewardIcon(reward: ShownReward, mode: Mode, width: number): Promise<Node | undefined> {
  const picture = PropUtil.getPic(reward);
  const svga = reward.type && goodsOf(reward.type, reward.id)?.svga;
  if (!picture && !svga) return undefined;
  // `side` is measured in an area 160 wide: at a width of 80, still(128) is scaled by 0.5 and
  // covers 64.
  const still = (side: number) => scaled(createSprite(picture, square(side)), width / ICON_WIDTH);
  const isDetail = mode === Mode.DETAIL;
  switch (reward.type) {
    case RewardType.AvatarBox:
      return svga ? await createSvga(svga, square(width * 0.9)) : createSprite(picture, square(width * 0.9));
    case RewardType.Scenes:
      return isDetail
        ? createSprite(ConfigStore.getSceneInfo(reward.id)?.preview_pic, SCENE_PREVIEW)
        : still(128);
    case RewardType.Title:
      return scaled(await PropUtil.renderTitle(reward.id), width / TITLE_WIDTH);
    case RewardType.Ring: {
      const ring = await createSvga(svga, square(600));
      // `scaled` overwrites a node's scale, so the ring's own is multiplied in: 0.5 at a width of
      // 80 gives 0.25.
      return svga ? scaled(ring, ((ring?.scale ?? 1) * width) / ICON_WIDTH) : still(140);
    }
    case RewardType.PartyAnim:
      if (!isDetail) return still(ICON_WIDTH);
      return scaled(await createSvga(svga, square(100)), width / ICON_WIDTH);
    default:
      return still(ICON_WIDTH);
  }
}

const square = (side: number) => ({ width: side, height: side });

function scaled(node: Node | undefined, scale: number): Node | undefined {
  if (node) node.scale = scale;
  return node;
}
