import type { FrameDesign, TitleDesign, BubbleDesign, Design } from "server/features/dress/designs";
import type { GiftDesign } from "server/features/gifts/designs";
import type { Color } from "tools/art/kit";

/** What a feature's `prizes.ts` exports as `prizes`: goods that can only be won. Features may share an id. */
export interface Prizes {
  gifts?: GiftDesign[];
  titles?: TitleDesign[];
  frames?: FrameDesign[];
  bubbles?: BubbleDesign[];
  entrances?: Design[];
}

const offer = { earned: "参与限时活动获得" };

/** `mark` and `trim` name flat emoji. */
function dress(id: number, name: string, color: Color, mark: string, trim = "sparkles"): Design {
  return { id, name, offer, color, mark, trim };
}

type Dress = Parameters<typeof dress>;

export const prize = {
  gift: (id: number, name: string, mark: string, charm = 100): GiftDesign => ({
    id,
    name,
    mark,
    offer,
    charm,
  }),
  title: (...row: Dress): TitleDesign => ({
    ...dress(...row),
    cut: (["pill", "banner", "crest"] as const)[row[0] % 3]!,
  }),
  frame: (...row: Dress): FrameDesign => ({ ...dress(...row), cut: row[0] % 2 ? "wings" : "wreath" }),
  bubble: (...row: Dress): BubbleDesign => ({ ...dress(...row), letters: "#5a3622" }),
  entrance: dress,
};
