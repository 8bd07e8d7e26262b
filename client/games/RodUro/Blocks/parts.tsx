import type { Content, Label, Node, Wire } from "engine";
import { TextButton, type TextButtonProps } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RodUroButtonAudio } from "../Scripts/Component/RodUroButtonAudio";

/** The card pictures by card type; 0 is the back. */
export const cardFrames = [
  "RodUro|Texture/Card/card_back",
  "RodUro|Texture/Card/card_1",
  "RodUro|Texture/Card/card_2",
  "RodUro|Texture/Card/card_3",
  "RodUro|Texture/Card/card_4",
];

/** The size of a card on the table. */
export const CARD = [132, 184] as const;
/** The middle of the table, below the view's upper edge. The centers have their origin there. */
export const CENTER_Y = -450;
/** The y of a center's headline, below the players on the sides. */
export const BANNER_Y = -192;
export const WHITE = 0xffffff;
export const PALE = 0xd9ccff;

export function GameButton({ children, ...button }: TextButtonProps): Content {
  return (
    <TextButton {...button}>
      <RodUroButtonAudio />
      {children}
    </TextButton>
  );
}

/** A center's one line of news. */
export function Banner({ label, ref }: { label: Wire<Label>; ref?: Wire<Node> }): Content {
  return (
    <Picture
      {...(ref && { ref })}
      name="banner"
      frame="RodUro|Texture/banner"
      sliced
      size={[540, 68]}
      y={BANNER_Y}
    >
      <Text name="title" bold fontSize={32} color={WHITE} size={[504, 50]} label={label} />
    </Picture>
  );
}
