/*
 * Lays out the sheet of room members, with buttons for managing and kicking them. ListBox pairs
 * the row prefab with onRenderMember, and the row's parts are bound to PartyMemberItem. The radio
 * in each row and the three corner buttons start inactive, so the plain list is what the layout
 * shows at first.
 */
import { prefab, Toggle, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { OwnerTag } from "../Blocks/sender";
import { Sheet } from "../Blocks/sheet";
import { PartyMemberItem } from "../Scripts/Members/PartyMemberItem";
import { PartyMemberList } from "../Scripts/Members/PartyMemberList";

const [$, $row] = [wire(PartyMemberList), wire(PartyMemberItem)];

/**
 * The toggle's mark is the "on" picture, drawn over "off" at the same spot, so a checked box
 * covers the unchecked one.
 */
const Row = prefab(
  PartyMemberItem,
  {},
  <Picture name="member" frame="Common|Texture/row" sliced size={[686, 116]}>
    <Avatar size={88} x={-278} avatar={$row.avatarComp} />
    <OwnerTag ref={$row.ownerTag} x={-278} y={-36} />
    <Text name="name" bold align="left" fontSize={30} size={[420, 48]} x={-2} label={$row.nameLabel} />
    <node name="radio" size={[116, 116]} x={280} active={false}>
      <Toggle ref={$row.radioToggle} changed={$row.toggleRadio} />
      <Picture name="off" frame="Common|Texture/checkbox_off" />
      <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/checkbox_on" />
    </node>
  </Picture>,
);

/**
 * At x 277 a button 132 wide ends at 343, the right edge of the 686 wide list; -277 mirrors this
 * on the left.
 */
const corner = { size: [132, 64], y: 388, active: false } as const;

/**
 * Manage and complete share one corner, so they would overlap if both were active. Complete is
 * bound to close and thus ends the whole sheet.
 */
export default prefab(
  PartyMemberList,
  {},
  <Sheet name="PartyMemberList" title="房间成员（0人）" label={$.title} height={900}>
    <TextButton
      ref={$.btnManage}
      name="manage"
      text="管理"
      color="blue"
      x={277}
      click={$.onManage}
      {...corner}
    />
    <TextButton ref={$.btnComplete} name="complete" text="完成" x={277} click={$.close} {...corner} />
    <TextButton ref={$.btnKick} name="kick" text="踢出" color="red" x={-277} click={$.onKick} {...corner} />
    <ListBox
      name="members"
      size={[686, 780]}
      y={-60}
      gap={12}
      ends={[4, 40]}
      row={Row}
      list={$.list}
      render={$.onRenderMember}
    />
  </Sheet>,
);
