import { stage } from "engine";

export const CARD_SIZE = [168, 235] as const;

/** A wider window does not spread the hand any further. */
const TABLE_WIDTH = 750;
/** Between the outermost card and the edge of the screen. */
const MARGIN = 8;
/** From the first card to the last. A longer row closes up, so that no card leaves the screen. */
const WIDEST_ROW = 768;

export interface CardPanelParam {
  xPos: number;
  /** Of the whole row. */
  scale: number;
}

/** Where card `index` of `count` lies. Up to nine cards are centred; more begin at a fixed place. */
export function getInitCardPanelParam(index: number, width: number, count: number): CardPanelParam {
  const fromMiddle = index - (count - 1) / 2;
  if (count <= 6) return { xPos: (fromMiddle * width) / 2, scale: 1 };
  const room = 0.9 * Math.min(stage.size.width, TABLE_WIDTH);
  if (count <= 9) return { xPos: fromMiddle * (room / count - 1), scale: 1 };
  if (count <= 12) return { xPos: (index * width) / 3 - 280, scale: 1 };
  return { xPos: index * Math.min(width / 3, WIDEST_ROW / (count - 1)) - 350, scale: 0.8 };
}

/**
 * How a row lies on the table: the place of its middle, and the scale at which its outermost cards stay on the table, also
 * when they move aside by `gap`.
 */
export function fitRow(width: number, count: number, gap: number): { middle: number; scale: number } {
  const [first, last] = [
    getInitCardPanelParam(0, width, count),
    getInitCardPanelParam(count - 1, width, count),
  ];
  const reach = (last.xPos - first.xPos + width) / 2 + gap;
  const scale = Math.min(first.scale, (TABLE_WIDTH / 2 - MARGIN) / reach);
  return { middle: (first.xPos + last.xPos) / 2, scale };
}

/** As `getInitCardPanelParam`, with the neighbours of the raised card moved aside by `gap`. */
export function getSelectedCardPanelParam(
  index: number,
  width: number,
  count: number,
  selected: number,
  gap: number,
): CardPanelParam {
  const { xPos, scale } = getInitCardPanelParam(index, width, count);
  return { xPos: xPos + Math.sign(index - selected) * gap, scale };
}
