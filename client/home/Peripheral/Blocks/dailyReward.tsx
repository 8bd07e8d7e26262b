/*
 * Builds one reward slot of the daily tasks: its component, an optional ground, the icon and the
 * caller's children, drawn in this order.
 */
import { wire, type Content, type NodeProps, type Wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { DailyRewardSlot } from "../Scripts/DailyTask/DailyRewardSlot";

/**
 * Exported because the slot has no label of its own: the caller binds one of its children to it.
 */
export const $slot = wire(DailyRewardSlot);

interface SlotProps extends NodeProps {
  slot: Wire<DailyRewardSlot[]>;
  /** The picture's side in design units. */
  side: number;
  iconX?: number;
  /** Lies behind the picture. */
  ground?: Content;
  /** One of the children must give its label to `$slot.label`. */
  children: Content;
}

/**
 * A side above 100 takes the larger pictures of coins and diamonds, so 100 itself still gets the
 * small ones. The key and the point have one picture for both.
 */
export function Slot({ slot, side, iconX = 0, ground, children, ...node }: SlotProps): Content {
  return (
    <node name="slot" {...node}>
      <DailyRewardSlot
        ref={slot}
        pictures={[
          side > 100 ? "Common|Texture/Coin/coin_500" : "Common|Texture/coin",
          "Common|Texture/Store/key",
          side > 100 ? "Home|Texture/Reward/diamond" : "Common|Texture/diamond",
          "Peripheral|Texture/DailyTask/point",
        ]}
      />
      {ground}
      <Picture name="icon" size={[side, side]} x={iconX} sprite={$slot.icon} />
      {children}
    </node>
  );
}
