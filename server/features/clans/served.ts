/*
 * Draws the two pages of clan rules as pictures, once, when the module loads. `sheet` stacks
 * headings, sentences and table rows at equal steps. The level table takes its numbers from the
 * clan's own functions, but the reward page has them written out, so a change to the power rules
 * must be repeated there.
 */
import type { ServedPictures } from "server/content/drawings";
import * as kit from "tools/art/kit";
import { box } from "tools/art/kit/shapes";
import { seatsAt, xpToLeave } from "./clan";

const [WIDTH, STEP] = [560, 54];

/** A line is a heading, a sentence, or the cells of a table's row. */
type Line = { heading: string } | string | (string | number)[];

function sheet(lines: Line[]): kit.Picture {
  // The words enter the SVG as they are, so they must not contain markup characters such as < or
  // &.
  const text = (words: string | number, x: number, y: number, more: string) =>
    `<text x="${x}" y="${y + 36}" ${more}>${words}</text>`;
  const drawn = lines.map((line, index) => {
    const y = index * STEP;
    if (typeof line === "string") return text(line, 8, y, `font-size="30" fill="#5a3622"`);
    if (!Array.isArray(line)) return text(line.heading, 8, y, `font-size="32" fill="#e8731a"`);
    const style = `font-size="30" fill="#5a3622" text-anchor="middle"`;
    // Centres each cell in its column: three columns put the text at about 93, 280 and 467.
    const cells = line.map((cell, column) => text(cell, ((column + 0.5) * WIDTH) / line.length, y, style));
    // The box comes before the cells because SVG paints later elements on top. Stripes follow the
    // index among all lines, headings included.
    return box(0, y + 2, WIDTH, STEP - 4, 14, index % 2 ? "#ffe6b8" : "#fff") + cells.join("");
  });
  return kit.picture(WIDTH, lines.length * STEP, drawn.join(""));
}

/**
 * The last level shows a word for "full" instead of a cost, since no level follows it.
 */
const levels = Array.from({ length: 20 }, (_, index) => index + 1);

export const pictures: ServedPictures = {
  "clan/level_rules.png": sheet([
    { heading: "战队等级" },
    "队员每获得1战力，战队增加1经验。",
    "等级越高，战队能容纳的队员越多。",
    ["等级", "升级经验", "人数上限"],
    ...levels.map((level) => [
      `Lv.${level}`,
      level < levels.length ? xpToLeave(level) : "满级",
      seatsAt(level),
    ]),
  ]),
  "clan/reward_rules.png": sheet([
    { heading: "每周奖励" },
    "每周一0点结算上周的战力。",
    "每5点周战力可以获得1枚战队币。",
    "战队币可以在商城开启战队宝箱。",
    "退出战队会清空自己的全部战力。",
    { heading: "如何获得战力" },
    ["方式", "战力", "上限"],
    ["个人/组队赛", "每40金币+1", "每周400"],
    ["挑战赛", "每胜+10", "每天2次"],
    ["战队礼物", "每钻石+1", "不限"],
  ]),
};
