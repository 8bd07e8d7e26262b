/*
 * Builds a table from texture paths to pictures for the group ranking. Part of it is generated: a
 * verdict's index and a medal's tier become the number at the end of the path. The rest is listed
 * by hand.
 */
import { tierMedal } from "client/Common/levels.art";
import * as kit from "tools/art/kit";
import { circle, path, starPath } from "tools/art/kit/shapes";

/**
 * The order is part of the result: the index becomes the status in the path. 恭喜升段 stands at index
 * 1 and so gives `title_1` and `bottom_1`, both red. A row put in front would renumber those after
 * it.
 */
const verdicts: [text: string, color: kit.Color][] = [
  ["成功保段", "blue"],
  ["恭喜升段", "red"],
  ["遗憾掉段", "grey"],
];

/**
 * `flatMap` gives two entries for a verdict, a ribbon and a pill, so three verdicts make six
 * textures.
 */
export default {
  ...Object.fromEntries(
    verdicts.flatMap(([text, color], status) => [
      [
        `Texture/GroupRank/title_${status}`,
        kit.stack(kit.ribbon(color, 460, 104), kit.at(0, -9, kit.words(text, 54))),
      ],
      [`Texture/GroupRank/bottom_${status}`, kit.pill(color, 420, 76)],
    ]),
  ),
  // The common medals would blur at this size.
  ...Object.fromEntries(
    [0, 1, 2, 3, 4, 5, 6].map((tier) => [
      `Texture/GroupRank/medal_${tier}`,
      kit.resized(300, tierMedal(tier)),
    ]),
  ),
  "Texture/GroupRank/head": kit.framed("purple"),
  "Texture/GroupRank/clock": kit.icon("alarm-clock", 44),
  "Texture/GroupRank/chat": kit.stack(kit.disc("blue", 104), kit.at(0, -3, kit.icon("speech-balloon", 64))),
  "Texture/GroupRank/tip": kit.pill("orange", 80, 60),
  // The gleam is cut to these; both lie within the medals' shield.
  "Texture/GroupRank/circle": kit.picture(128, 128, circle(64, 61, 34, "#fff")),
  "Texture/GroupRank/hexagon": kit.picture(128, 128, path(starPath(64, 61, 37, 37, 3), "#fff")),
  "Texture/GroupRank/gleam": kit.picture(60, 200, path("M30 0H60L30 200H0Z", "#fff", `fill-opacity="0.55"`)),
  "Texture/GroupRank/spark": kit.twinkle(48),
} satisfies kit.Art;
