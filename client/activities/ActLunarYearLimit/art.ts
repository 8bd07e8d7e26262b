/*
 * Draws the poster, the two cell grounds, the "x2" badge and a greeting picture for each limited
 * day.
 */
import * as kit from "tools/art/kit";

const { at, icon, stack, words } = kit;

/**
 * The dates must be those of `LIMIT_DAYS`, because the page asks for `Texture/` plus the date. A
 * day added there needs a greeting here.
 */
const greetings = [
  ["0214", "heart-with-arrow", "情人节快乐"],
  ["0215", "steaming-bowl", "蒸馍贴花花"],
  ["0216", "dumpling", "除夕团圆夜"],
  ["0217", "red-envelope", "初一拜大年"],
  ["0218", "tangerine", "初二回娘家"],
  ["0219", "firecracker", "初三纳福气"],
] as const;

export default {
  ...kit.poster({
    title: "新春限定企划",
    slogan: "六天六份礼 魅力值翻倍",
    sky: ["#ff6f91", "#ffe2b0"],
    ground: "#b52a55",
    color: "pink",
    horizon: "clouds",
    air: "petals",
    hero: "horse-face",
    ornaments: ["cherry-blossom", "dumpling"],
  }),
  "Texture/date_bg": kit.row("white"),
  "Texture/date_bg_active": kit.panel("yellow", 80, 80, 22),
  "Texture/double": stack(kit.disc("red", 56), at(0, -2, words("x2", 27))),
  ...Object.fromEntries(
    greetings.map(([date, mark, greeting]) => [
      `Texture/${date}`,
      stack(kit.room(350, 120), at(-118, 0, icon(mark, 104)), at(56, 0, words(greeting, 42, "#ffe45c"))),
    ]),
  ),
} satisfies kit.Art;
