/*
 * Builds the dialog in which a player picks one of three others to share effects with. The items
 * all register in the popup's items, and each carries its own VEzevBindItem, which holds the
 * avatar, nickname and selection mark. The confirm answer goes to the popup's handler, and cancel
 * closes it.
 */
import { Layout, prefab, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { Answers } from "../../Blocks/controls";
import { VEzevBindPopup, VEzevBindItem } from "../../Scripts/Popup/questions";

const $ = wire(VEzevBindPopup);

/**
 * Wires the parts of an item to the VEzevBindItem placed in that item, not to the popup.
 */
const $item = wire(VEzevBindItem);

/**
 * Three items are built here whatever the number of players. They take 3 * 184 + 2 * 14 = 580 of
 * the popup's 680 units, so a fourth would not fit at this size. The selection frame starts
 * hidden.
 */
export default prefab(
  VEzevBindPopup,
  {},
  <Popup name="VEzevBindPopup" title="祸福同享" size={[680, 620]}>
    <Text
      name="text"
      text="选择一个玩家，接下来的1个回合内，你们双方将会重复彼此在下一个地格生效的所有内容。"
      fontSize={27}
      lineHeight={40}
      size={[570, 124]}
      y={180}
    />
    <node name="layout" size={[0, 220]} y={-10}>
      <Layout gapX={14} fitContent />
      {[1, 2, 3].map(() => (
        <Picture name="item" frame="Common|Texture/row" sliced size={[184, 220]}>
          <VEzevBindItem ref={$.items} />
          <Picture
            ref={$item.sprSelect}
            name="spr_select"
            frame="DiziVive|Texture/Game/frame1"
            sliced
            size={[190, 226]}
            active={false}
          >
            <Picture frame="Common|Texture/checkbox_on" x={70} y={88} />
          </Picture>
          <Picture
            ref={$item.avatarEdge}
            name="edge"
            frame="DiziVive|Texture/Game/disc"
            size={[130, 130]}
            y={26}
          />
          <Avatar size={110} y={26} avatar={$item.avatar} click={null} />
          <Text name="lab_nickname" bold size={[164, 40]} y={-70} label={$item.labNickname} />
        </Picture>
      ))}
    </node>
    <Answers y={-214} confirm={$.onTouchConfirm} cancel={$.close} />
  </Popup>,
);
