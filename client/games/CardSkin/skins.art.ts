/*
 * Draws the pictures of one skin's bundle from its design. The keys are the paths by which the
 * loader and the effects ask for them.
 */
import { CardTitle, CardType, CardTypeName } from "client/Scripts/Service/Constant/cards";
import * as kit from "tools/art/kit";
import { box, outlined } from "tools/art/kit/shapes";
import { designIn } from "./Scripts/designs";

/**
 * The borders of 36 keep their shape, and the 8 left in the middle of the 80 stretch.
 */
const stretchable = (svg: string) => kit.picture(80, 80, svg, [36, 36, 36, 36]);

export default (bundle: string): kit.Art => {
  const design = designIn(bundle);
  const { type, tone, emblem, trim } = design;
  // The last argument is true only for the double transfer, whose face is drawn from the
  // transfer's design.
  const face = (of: CardType) => ({
    [`cardTexture/${CardTypeName[of - 1]}`]: kit.skinnedCard(CardTitle[of]!, design, of !== type),
  });
  const band = outlined(box(4, 4, 72, 72, 30, tone.body), 4) + box(18, 16, 12, 48, 6, tone.light);
  const plate =
    outlined(box(4, 4, 72, 72, 30, kit.tones.yellow.body), 4) + box(10, 10, 60, 60, 24, tone.body);
  // For other types the condition is false, and spreading false adds nothing.
  return {
    ...face(type),
    ...(type === CardType.Transfer && face(CardType.TransferDouble)),
    "effect/emblem": kit.icon(emblem, 240),
    "effect/trim": kit.icon(trim, 72),
    "effect/badge": kit.skinBadge(tone),
    "effect/band": stretchable(band),
    "effect/plate": stretchable(plate),
  };
};
