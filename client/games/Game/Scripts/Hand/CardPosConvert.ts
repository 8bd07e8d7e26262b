import { stage } from "engine";

export const CARD_SIZE = [168, 235] as const;

/** A wider window does not spread the hand any further. */
const TABLE_WIDTH = 750;

export interface CardPanelParam {
  xPos: number;
  /** Of the whole row. */
  scale: number;
}

/** Where card `index` of `count` lies. Up to nine cards are centred; more begin at the left edge. */
export function getInitCardPanelParam(index: number, width: number, count: number): CardPanelParam {
  const fromMiddle = index - (count - 1) / 2;
  if (count <= 6) return { xPos: (fromMiddle * width) / 2, scale: 1 };
  const room = 0.9 * Math.min(stage.size.width, TABLE_WIDTH);
  if (count <= 9) return { xPos: fromMiddle * (room / count - 1), scale: 1 };
  if (count <= 12) return { xPos: (index * width) / 3 - 280, scale: 1 };
  return { xPos: (index * width) / 3 - 350, scale: 0.8 };
}

/** The same, with the neighbours of the raised card moved aside by `gap`. */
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
