/*
 * Builds the banners that announce card effects, turns and phases, as three skeletons whose
 * movements all come from `pop`. A limb is one finished picture, and its movement shows it in the
 * first pose. The key of a limb and the name given to `pop` therefore have to agree.
 */
import * as kit from "tools/art/kit";
import type { Movement, Skeletons } from "tools/skeleton/recipe";
import { hidden } from "./hiddenLimbs";

const { at, icon, resized, room, stack, tones, words } = kit;

/** Pops up, stands, and fades, unless it `stays`. */
function pop(limb: string, seconds: number, stays = false): Movement {
  // The limb has its full size at 0.28, so `seconds` must be at least 0.48 to keep the poses in
  // order. With 1.3 it stands until 1.1 and is gone at 1.3; with `stays` the alpha holds at 1.
  return {
    seconds,
    poses: [
      [0, { [limb]: { picture: limb, scale: [0.3, 0.3], alpha: 0 } }],
      [0.16, { [limb]: { scale: [1.15, 1.15], alpha: 1 } }],
      [0.28, { [limb]: { scale: [1, 1] } }],
      [seconds - 0.2, { [limb]: { alpha: 1 } }],
      [seconds, { [limb]: { alpha: stays ? 1 : 0 } }],
    ],
  };
}

function banner(color: kit.Color, text: string, size = 56): kit.Picture {
  // The ribbon is drawn narrower and then enlarged 1.4 times, its details included. Four
  // characters of size 56 need 414, so it is drawn about 296 wide.
  const width = (text.length * size + 190) / 1.4;
  return stack(resized(width * 1.4, kit.ribbon(color, width)), at(0, -11, words(text, size)));
}

/**
 * The room is as wide as the title, so `resized` on the result sets the title's width too.
 */
const crowned = (mark: string, title: kit.Picture) =>
  stack(room(title.width, 300), at(0, -56, icon(mark, 180)), at(0, 84, title));

const emblem = (color: kit.Color, mark: kit.Picture, text: string) =>
  stack(room(480, 400), at(0, -40, stack(kit.disc(color, 290), mark)), at(0, 130, banner(color, text)));

export default {
  "Spine/cardKinds": {
    limbs: hidden({
      reverse: emblem("purple", kit.glyph("refresh", 200), "改变方向"),
      exchange: emblem("pink", icon("handshake", 200), "交换手牌"),
      two: emblem("blue", icon("victory-hand", 200), "下家出两张"),
    }),
    movements: {
      Anim_Zhanxiang: pop("reverse", 1.3),
      Anim_Exchange: pop("exchange", 1.3),
      Anim_TwoCard: pop("two", 1.3),
    },
  },
  "Spine/banners": {
    limbs: hidden({
      toYou: banner("orange", "轮到你了"),
      speed: banner("red", "加速阶段来啦"),
      lessen: stack(kit.shadePlate(0.55, 280, 52), words("出牌时间缩短", 34, tones.yellow.body, 0)),
      timeOut: resized(640, crowned("alarm-clock", banner("red", "时间到"))),
    }),
    movements: {
      Anim_ToYou: pop("toYou", 1.2),
      Anim_SpeedTips: pop("speed", 2.4),
      Anim_TimeLessen: pop("lessen", 0.6, true),
      Anim_TimeOut: pop("timeOut", 1.8),
    },
  },
  "Spine/titles": {
    limbs: hidden({
      out: resized(380, crowned("crying-cat", banner("purple", "你出局了"))),
      over: resized(380, crowned("grinning-cat-with-smiling-eyes", banner("red", "游戏结束"))),
    }),
    movements: { Anim_Chuju: pop("out", 0.6, true), Anim_GameOver: pop("over", 0.6, true) },
  },
} satisfies Skeletons;
