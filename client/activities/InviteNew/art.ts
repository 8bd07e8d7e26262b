/*
 * Draws the pictures of an invitation page: a banner, bags and chests in two sizes, round signs,
 * and the plates that tell a reward's state. The default export maps each texture path to a
 * drawing made of nested kit calls, and `state` and `bag` keep the repeated ones alike.
 */
import * as kit from "tools/art/kit";

const { at, icon, stack, turned, words } = kit;

/**
 * The letters follow the height: 60 gives a size of 27, and the small plates' 48 gives 21.6. A
 * longer text does not widen the plate, so `width` has to leave room for it.
 */
const state = (color: kit.Color, text: string, width = 148, height = 60) =>
  stack(kit.button(color, width, height), at(0, -2, words(text, height * 0.45)));

/**
 * Both bags hold the same five coins and the same word; the colour alone tells small from big.
 */
const bag = (color: kit.Color) => kit.sack(color, kit.heap(kit.coin, 5), words("福", 56, "#ffe45c"));

export default {
  "Texture/banner": stack(
    kit.modePlate("pink", 702, 220, kit.beams(540, 110, 760, 0.16)),
    at(-130, -28, words("邀好友 开宝箱", 60)),
    at(-130, 44, words("金币钻石头像框 等你来拿", 28, "#fff6c8")),
    at(150, 20, turned(-10, icon("rabbit-face", 130))),
    at(262, 6, turned(10, icon("fox", 140))),
    at(204, -62, turned(-6, icon("love-letter", 64))),
  ),
  "Texture/bag_small": bag("orange"),
  "Texture/bag_big": bag("red"),
  "Texture/box_small": kit.chest("blue"),
  "Texture/box_big": kit.chest("purple", "yellow", kit.heap(kit.diamond, 5)),
  "Texture/refresh": kit.signButton("refresh", "blue", 48),
  "Texture/marker": kit.disc("orange", 56),
  "Texture/tick": kit.signButton("check", "green", 52),
  "Texture/Img/locked": state("grey", "未达成"),
  "Texture/Img/unlocked": state("green", "可开启"),
  "Texture/Img/claimed": state("grey", "已领取"),
  "Texture/Img/locked_sm": state("grey", "未达成", 116, 48),
  "Texture/Img/receive": state("orange", "领取", 116, 48),
  "Texture/Img/received": state("grey", "已领取", 116, 48),
  "Texture/Img/reward_bg": kit.panel("white", 72, 72, 22),
  "Texture/Img/reward_active_bg": kit.panel("yellow", 72, 72, 22),
} satisfies kit.Art;
