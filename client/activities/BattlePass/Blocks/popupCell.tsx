/*
 * Draws one reward cell for the battle pass popups. The cell's own script and the shared reward
 * item sit in the same tree: the item fills in icon, count and name through its wires, while the
 * popup reaches the cell through the wire it passes in.
 */
import { wire, type Content, type NodeProps, type Wire } from "engine";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { BattlePassPopupRewardItem } from "../Scripts/Popups/BattlePassPopupRewardItem";
import { Skinned, Styled } from "./skinned";

const $ = wire(ActRewardItem);

interface PopupCellProps extends NodeProps {
  cell?: Wire<BattlePassPopupRewardItem>;
  /** Points are in no catalogue, so their cell brings picture and name along. */
  forPoints?: boolean;
}

/** It begins hidden. */
export function PopupCell({ cell, forPoints = false, ...node }: PopupCellProps): Content {
  // For points the name is a fixed text and the label stays unwired, so the reward item has no
  // label to write a name into.
  const name = forPoints ? { text: "积分" } : { label: $.rewardName };
  // The caller's props come last and win over the defaults, so a popup may place the cell or make
  // it active from the start.
  return (
    <node name="cell" size={[138, 172]} active={false} {...node}>
      <BattlePassPopupRewardItem ref={cell} />
      <Skinned as="item_small_bg" y={28}>
        <ActRewardItem ref={wire(BattlePassPopupRewardItem).rewardItem} />
        <node ref={$.rewardShower} name="icon" size={[88, 88]} y={4} />
        {forPoints && <Skinned as="icon_levelup_10" />}
        <Skinned as="item_small_cover" />
        <Styled as="lab_count" label={$.rewardNum} title fontSize={23} anchor={[1, 0.5]} x={48} y={-35} />
        <Skinned as="icon_permanent" ref={$.iconPermanent} x={22} y={-38} />
        <Styled as="lab_name" {...name} bold fontSize={21} lineHeight={25} anchor={[0.5, 1]} y={-58} />
      </Skinned>
    </node>
  );
}
