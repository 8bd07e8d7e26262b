/*
 * Draws a small bubble holding a gift picture and a count, both handed to the `GiftCountTooltip`
 * on the same node, which also goes to the caller through `tooltip`.
 */
import { wire, type Content, type NodeProps, type Ref } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Tooltip } from "client/Scripts/Component/Tooltip";
import { GiftCountTooltip } from "../Scripts/FindMate/GiftCountTooltip";

const $ = wire(GiftCountTooltip);

/** The bubble with a chooser's bid; its tip points down. */
export function Bid({ tooltip, ...node }: NodeProps & { tooltip: Ref<GiftCountTooltip> }): Content {
  // The bubble starts inactive, so it stays hidden until it is activated. Props spread last, so a
  // caller's `active` or `size` wins.
  return (
    <node name="tooltip" size={[64, 36]} active={false} {...node}>
      <GiftCountTooltip ref={tooltip} />
      <Tooltip fillColor={0xffe98a} />
      <Picture name="gift" size={[24, 24]} x={-27} sprite={$.giftImg} />
      <Text name="count" bold fontSize={24} size={[56, 32]} x={15} label={$.label} />
    </node>
  );
}
