/*
 * Lays out the three cells that the page repeats: a task row, an invitation milestone and a card
 * for shop goods. Each function wires its layout to a script that sits on the cell's root. The
 * script writes the labels and switches the nodes on and off, and the click handlers lead back
 * into it. The page places each cell once, and showRows fills a row for each record from it.
 */
import { Button, wire, type Content } from "engine";
import { themed } from "client/activities/Activity/Blocks/poster";
import { WIDTH } from "client/activities/TeamUp/Blocks/section";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { ActPlayPairsGoods, ActPlayPairsMilestone, ActPlayPairsTaskRow } from "../Scripts/cells";

const theme = "ActPlayPairs";
const STAR = "ActPlayPairs|Texture/icon_integral";

export function TaskCell(): Content {
  const $ = wire(ActPlayPairsTaskRow);
  // Both buttons share size, place and handler, and the received text sits at the same spot. They
  // don't overlap only because show() turns on the one that fits the task's state.
  const action = { size: [156, 66], x: 228, y: 2, click: $.onTouchBtn } as const;
  return (
    <Picture name="task" frame="Common|Texture/row" sliced size={[WIDTH, 108]}>
      <ActPlayPairsTaskRow />
      <Picture frame={themed(theme, "pill")} sliced size={[56, 56]} x={-274} y={2}>
        <Text name="lab_id" label={$.labId} title fontSize={30} />
      </Picture>
      <Text
        name="lab_desc"
        label={$.labDesc}
        bold
        fontSize={27}
        align="left"
        size={[370, 38]}
        x={-45}
        y={20}
      />
      <Picture frame={STAR} size={[34, 34]} x={-214} y={-18} />
      <Text label={$.labPoints} bold fontSize={24} color={ACCENT} anchor={[0, 0.5]} x={-192} y={-19} />
      <TextButton ref={$.btnReceive} name="btn_receive" text="领积分" {...action} />
      <TextButton
        ref={$.btnToFinish}
        name="btn_toFinish"
        text=""
        label={$.labToFinish}
        color="blue"
        {...action}
      />
      <Text ref={$.labReceived} name="lab_received" text="已领取" bold color={0x3d8f1c} x={228} y={2} />
    </Picture>
  );
}

export function MilestoneCell(): Content {
  const $ = wire(ActPlayPairsMilestone);
  // Shared by the cell and its mask, so that the veil covers the whole cell.
  const size = [120, 196] as const;
  // The Button must stay on the root beside the script, because show() finds it with
  // node.need(Button). The mask comes after the contents it dims and before the lock, tick and
  // dot, which keeps those three above the veil.
  return (
    <Picture name="milestone" frame="Common|Texture/row" sliced size={size}>
      <ActPlayPairsMilestone />
      <Button click={$.onTouchBtn} />
      <RewardCell name="item_top" cell={$.reward} size={100} y={38} />
      <Picture frame={STAR} size={[34, 34]} x={-26} y={-34} />
      <Text name="lab_day" label={$.labPoints} bold fontSize={23} anchor={[0, 0.5]} x={-6} y={-35} />
      <Text name="lab_invite" label={$.labInvite} bold fontSize={21} size={[108, 30]} y={-70} />
      <Picture ref={$.mask} name="mask" frame="TeamUp|Texture/veil" sliced size={size} opacity={110} />
      <Picture ref={$.iconLock} name="icon_lock" frame="Common|Texture/lock" size={[40, 40]} x={42} y={80} />
      <Picture ref={$.iconClaimed} name="icon_claimed" frame="Activity|Texture/tick" y={40} />
      <Picture ref={$.iconDue} name="dot" frame="Common|Texture/dot" x={48} y={86} />
    </Picture>
  );
}

export function ShopCell(): Content {
  const $ = wire(ActPlayPairsGoods);
  // The ref to badges is given twice on purpose: the field is an array, so the limit pill and the
  // exchange count are both collected and are shown or hidden together. The price is the button's
  // own label, which is why its text starts empty.
  return (
    <Picture name="goods" frame="Common|Texture/row" sliced size={[315, 280]}>
      <ActPlayPairsGoods />
      <RewardCell name="reward_render" cell={$.reward} size={116} named y={62} />
      <Picture
        ref={$.badges}
        name="icon_limit"
        frame={themed(theme, "pill")}
        sliced
        size={[124, 42]}
        x={-92}
        y={116}
      >
        <Text name="lab_limit" label={$.labLimit} title fontSize={23} />
      </Picture>
      <node ref={$.badges} name="icon_exchange" x={110} y={44}>
        <Text name="lab_exchange" label={$.labExchange} fontSize={20} lineHeight={26} color={FAINT} />
      </node>
      <TextButton name="btn_buy" text="" label={$.labPrice} size={[250, 68]} y={-90} click={$.onTouchBuy} />
    </Picture>
  );
}
