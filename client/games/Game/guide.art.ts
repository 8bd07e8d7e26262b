/*
 * Draws the pictures for the guide: a pointing hand, a ripple, a teacher and four speech bubbles.
 * The exported record maps texture paths to pictures, and `hint` builds the bubbles from a width,
 * a tail position and lines of text.
 */
import * as kit from "tools/art/kit";
import { box, circle, outlined, path } from "tools/art/kit/shapes";

const { at, icon, ink, picture, resized, stack, tones, words } = kit;

const [BODY, TAIL] = [104, 24];

/** Two lines in a bubble, whose tail is at that part of its width. */
function hint(width: number, tailAt: number, tail: "up" | "down", ...lines: string[]): kit.Picture {
  const height = BODY + TAIL + 8;
  // Heights are 136 in both cases. With the tail up, the body runs from 28 to 132 and the tip is
  // at 4; with it down, the body runs from 4 to 108 and the tip is at 132. The base lies 4 inside
  // the body, so the two shapes overlap without a gap.
  const [top, base, tip] = tail === "up" ? [TAIL + 4, TAIL + 8, 4] : [4, BODY, height - 4];
  const x = width * tailAt;
  const fill = tones.yellow.light;
  const shape =
    box(4, top, width - 8, BODY, 26, fill) + path(`M${x - 20} ${base}L${x} ${tip}L${x + 20} ${base}Z`, fill);
  // The body's middle as an offset from the picture's middle: 12 with the tail up, -12 with it
  // down. Two lines then stand 20 above and below it; a third would be off centre.
  const middle = top + BODY / 2 - height / 2;
  return stack(
    picture(width, height, outlined(shape, 4)),
    ...lines.map((line, index) => at(0, middle + (index - 0.5) * 40, words(line, 29, ink, 0.3))),
  );
}

export default {
  "Texture/Guide/hand": icon("backhand-index-pointing-up", 140),
  "Texture/Guide/ripple": picture(110, 110, circle(55, 55, 48, "none", `stroke="#fff" stroke-width="10"`)),
  "Texture/Guide/teacher": resized(160, kit.foxHead(["open", "laugh"])),
  "Texture/UI/GuideTips/zado_position": hint(400, 0.37, "up", "从牌堆顶往下数", "这一张就是最近的炸弹"),
  "Texture/UI/GuideTips/zado_probability": hint(400, 0.17, "down", "这是摸到炸弹的概率", "太高就出牌躲一躲"),
  "Texture/UI/GuideTips/action_count": hint(320, 0.26, "down", "身上还背着锅", "还要再行动哦"),
  "Texture/UI/GuideTips/round_not_change": hint(360, 0.23, "down", "这张牌不会结束回合", "继续出牌或摸牌吧"),
} satisfies kit.Art;
