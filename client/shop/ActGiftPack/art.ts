/*
 * Draws the shop's pictures and exports them as a map from texture path to art. `shelf` runs once
 * for each kind of pack, with its own folder and heading, and the pictures that exist once are
 * listed after it. The two folders are the `textures` values in `kinds`, so the paths must change
 * together.
 */
import { crestedTitle, type Heading } from "tools/art/crestedTitle";
import * as kit from "tools/art/kit";
import { airs } from "tools/art/kit/posterScenes";
import { box, shaded } from "tools/art/kit/shapes";

const { at, room, stack, words } = kit;

const week: Heading = {
  title: "每周礼包",
  slogan: "奖励随心选 每周一刷新",
  color: "blue",
  hero: "wrapped-gift",
  ornaments: ["gem-stone", "money-bag"],
};

const limit: Heading = {
  title: "限定礼包",
  slogan: "节日限时 奖励随心选",
  color: "pink",
  hero: "shopping-bags",
  ornaments: ["crown", "party-popper"],
};

/** The weekly packs' pictures lie in "Texture/", those of the limited ones in "Texture/limit/". */
function shelf(folder: string, look: Heading): kit.Art {
  // Makes pairs of path and picture for `Object.fromEntries`: in "Texture", 150 gives
  // "Texture/value_150" with the words "150%超值".
  const badges = [150, 200, 250].map((percent) => [
    `${folder}/value_${percent}`,
    stack(room(250, 68), kit.ribbon("red", 250, 68), at(0, -7, words(`${percent}%超值`, 28))),
  ]);
  return {
    ...Object.fromEntries(badges),
    [`${folder}/headline`]: crestedTitle(look),
    [`${folder}/card`]: kit.framed(look.color),
    [`${folder}/ribbon`]: kit.ribbon(look.color),
  };
}

/**
 * The folder is part of each key, so spreading the second shelf doesn't overwrite the first.
 */
export default {
  ...shelf("Texture", week),
  ...shelf("Texture/limit", limit),
  "Texture/background": kit.picture(
    750,
    1624,
    shaded(["#1d1a5e", "#5a48c8", "#33288c"], (fill) => box(0, 0, 750, 1624, 0, fill)) +
      `<g transform="translate(0 120)">${airs.stars()}</g>`,
  ),
  "Texture/tabs": kit.picture(80, 76, box(0, 0, 80, 76, 38, "#14114a"), [39, 37, 39, 37]),
  "Texture/indicator": kit.picture(260, 68, box(0, 0, 260, 68, 34, "#6a5cf0")),
  "Texture/empty": stack(kit.well("cream", 108, 108), kit.signButton("plus", "green", 60)),
  "Texture/change": kit.signButton("refresh", "blue", 44),
  "Texture/sold": kit.shadePlate(0.4, 100, 100, 44),
  "Texture/chosen": stack(
    room(152, 152),
    kit.picture(144, 144, box(4, 4, 136, 136, 26, "none", `stroke="#4aa623" stroke-width="8"`)),
    at(54, -54, kit.signButton("check", "green", 44)),
  ),
};
