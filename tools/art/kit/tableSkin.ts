/*
 * Assembles the pictures of a game table from the kit's controls, icons and backgrounds, keyed by
 * the names a skin needs. A style picks three colours that run through the whole set, and the two
 * glyph tables fix where each character of the letter sheets must land. The helpers below draw
 * what is particular to a table: the direction arrows, the marked places, the crossed-out button
 * and the letter sheets.
 */
import { at, faded, picture, stack, type Art, type Picture } from "../picture";
import { cardBack } from "./cards";
import { button, disc, pill, signButton } from "./controls";
import { icon } from "./icon";
import { ink, tones, type Color } from "./palette";
import { table } from "./scenery";
import { box } from "./shapes";
import { avatarGround } from "./treasures";
import { words } from "./words";

export interface TableStyle {
  cloth: Parameters<typeof table>[0];
  /**
   * Also colours the back sign and, in its light tone, the arrows for the direction of play. The
   * draw button stays green whatever is chosen.
   */
  buttons: Color;
  cards: Color;
}

/** Where each character stands on a sheet of letters: x, y, width, height. */
export interface GlyphTable {
  fontSize: number;
  /**
   * Keyed by the character itself. Each list needs all four numbers, which the type doesn't
   * demand: a missing one would turn the sheet's size into NaN.
   */
  glyphs: Record<string, number[]>;
}

/** All pictures of a game table, under the names that table skins use. */
export function tableSkin(
  style: TableStyle,
  fonts: Record<"font_left_card" | "font_player_card", GlyphTable>,
): Art {
  const { cloth, buttons, cards } = style;
  const push = (text: string, color: Color) => stack(button(color, 200, 92), at(0, -3, words(text, 42)));
  const round = (color: Color, mark: string) => stack(disc(color, 80), icon(mark, 50));
  // The keys are what a skin looks up, so renaming one loses its picture. The microphone has one
  // icon for both states and is crossed out when off, while the speaker switches to another icon.
  return {
    bg: table(cloth),
    direction: direction(tones[buttons].light),
    back: signButton("back", buttons, 80),
    back_rid: pill("dark", 230, 56),
    avatar_bg: avatarGround(140),
    nickname: pill("dark", 160, 40),
    card_num: disc(cards, 56),
    play_area: place(340, 300),
    card_back: cardBack(cards),
    draw_area: place(220, 300),
    play_btn: push("出牌", buttons),
    draw_btn: push("摸牌", "green"),
    mic_area: pill("dark", 188, 88),
    mic_btn_on: round("green", "studio-microphone"),
    mic_btn_off: crossed(round("grey", "studio-microphone")),
    speaker_btn_on: round("green", "speaker-high-volume"),
    speaker_btn_off: round("grey", "muted-speaker"),
    gift_btn: round(buttons, "wrapped-gift"),
    msg_btn: round(buttons, "speech-balloon"),
    font_left_card: letters(fonts.font_left_card),
    font_player_card: letters(fonts.font_player_card),
  };
}

/** Which way round the table the turns go. */
function direction(color: string, size = 360): Picture {
  const middle = size / 2;
  const radius = middle - 30;
  // One arrow runs clockwise from the left over the top. Its arc ends on the circle, as 0.82 and
  // 0.57 are very nearly a cosine and sine of one angle, and stops short of the head so that the
  // round cap doesn't blunt the tip.
  const arrow =
    `<path d="M${middle - radius} ${middle}A${radius} ${radius} 0 0 1 ${middle + radius * 0.82} ${middle - radius * 0.57}" fill="none" stroke-width="12"/>` +
    `<path d="M${middle + radius * 0.97} ${middle - radius * 0.32}l-42 -16l34 -28Z" stroke-width="6"/>`;
  // The same arrow after half a turn fills the lower side, so both point the same way round.
  const both = `${arrow}<g transform="rotate(180 ${middle} ${middle})">${arrow}</g>`;
  const svg = `<g fill="${color}" stroke="${color}" stroke-linecap="round" stroke-linejoin="round">${both}</g>`;
  return faded(0.75, picture(size, size, svg));
}

/** A marked place on the cloth, where cards lie. */
function place(width: number, height: number): Picture {
  const line = `stroke="#fff" stroke-opacity="0.55" stroke-width="5" stroke-dasharray="20 14" stroke-linecap="round"`;
  return picture(width, height, box(4, 4, width - 8, height - 8, 36, ink, `fill-opacity="0.14" ${line}`));
}

function crossed(layer: Picture): Picture {
  const { width, height } = layer;
  // Drawn twice along the same diagonal: the dark stroke of 13 shows 3 on each side of the red one
  // of 7.
  const stroke = (color: string, thick: number) =>
    `<path d="M${width * 0.24} ${height * 0.24}L${width * 0.76} ${height * 0.76}" stroke="${color}" stroke-width="${thick}" stroke-linecap="round"/>`;
  return stack(layer, picture(width, height, stroke(ink, 13) + stroke(tones.red.body, 7)));
}

/** Pen strokes in a box of 14 by 24. A sheet has one typeface, and the digits of the Chinese one are hard to read. */
const DIGITS = [
  "M7 0C1 0 0 6 0 12S1 24 7 24S14 18 14 12S13 0 7 0Z",
  "M3 5L8 0V24",
  "M1 6C1 -2 14 -2 13 7C12 13 3 17 1 24H14",
  "M1 3C6 -3 14 1 12 7Q11 11 6 11C16 11 16 24 6 24Q2 24 0 21",
  "M11 24V0L0 17H14",
  "M12 0H3L2 11C16 6 17 24 6 24Q2 24 0 21",
  "M11 0C3 2 0 9 0 16C0 27 14 27 14 17C14 8 2 8 0 16",
  "M0 0H14L5 24",
  "M7 11C-1 9 0 0 7 0S15 9 7 11C-3 13 -1 24 7 24S17 13 7 11",
  "M3 24C11 22 14 15 14 8C14 -3 0 -3 0 7C0 16 12 16 14 8",
];

/**
 * Takes a whole number from 0 to 9, the index into the strokes. The margin of 5 around their box
 * of 14 by 24 gives the 24 by 34 and holds half of the dark stroke, 4.5.
 */
function digit(value: number): Picture {
  const pen = (color: string, thick: number) =>
    `<path d="${DIGITS[value]}" transform="translate(5 5)" fill="none" stroke="${color}" stroke-width="${thick}" stroke-linecap="round" stroke-linejoin="round"/>`;
  return picture(24, 34, pen(ink, 9) + pen("#fff", 5.5));
}

/**
 * The sheet is as large as the furthest right and lower edges of its cells, so the table needs at
 * least one character: the largest of nothing is -Infinity.
 */
function letters({ fontSize, glyphs }: GlyphTable): Picture {
  const cells = Object.values(glyphs) as [number, number, number, number][];
  const width = Math.max(...cells.map(([x, , w]) => x + w));
  const height = Math.max(...cells.map(([, y, , h]) => y + h));
  // True as soon as one character lies outside printable ASCII, as Chinese ones do. Only then are
  // digits drawn with the pen; a sheet of plain ASCII sets them as words too.
  const isMixed = /[^ -~]/.test(Object.keys(glyphs).join(""));
  const svg = Object.keys(glyphs).map((character, index) => {
    // Keys and values of one object come in the same order, so the index finds the character's own
    // cell.
    const [x, y, w, h] = cells[index]!;
    const letter =
      isMixed && /\d/.test(character) ? digit(Number(character)) : words(character, fontSize, "#fff", 3);
    // Centres the letter without scaling it: a pen digit in a cell of 40 by 50 at 100, 0 moves to
    // 108, 8. One larger than its cell spills over evenly on both sides, and pen digits ignore
    // `fontSize`.
    return `<g transform="translate(${x + (w - letter.width) / 2} ${y + (h - letter.height) / 2})">${letter.svg}</g>`;
  });
  return picture(width, height, svg.join(""));
}
