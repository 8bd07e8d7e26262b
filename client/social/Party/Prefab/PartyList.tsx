/*
 * Lays out the list of party rooms and the card for one room. PartyList gets the card as
 * itemPrefab and an empty node to hold the list, while each card's fields and taps belong to its
 * PartyItem. When there are no rooms to show, a picture with its own create button can take the
 * list's place.
 */
import { Button, ClipPlayer, prefab, wire } from "engine";
import { breathe } from "client/start/Animation";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { PartyItem } from "../Scripts/List/PartyItem";
import { PartyList, ROW_HEIGHT } from "../Scripts/List/PartyList";

const [$, $row] = [wire(PartyList), wire(PartyItem)];

/**
 * The card's height comes from ROW_HEIGHT in the list's script, so layout and script share one
 * measure. The openRoom button covers the whole card, and the report button lies on top of it with
 * its own handler. The name box is 470 wide around x 33, so its left edge is at -202, nearly in
 * line with the type picture at -204.
 */
const Row = prefab(
  PartyItem,
  {},
  <Picture name="room" frame="Party|Texture/card" sliced size={[702, ROW_HEIGHT]}>
    <Button click={$row.openRoom} pressedScale={0.97} />
    <Avatar size={108} x={-274} y={3} avatar={$row.roomCover} click={null} />
    <Text name="name" bold align="left" fontSize={32} size={[470, 46]} x={33} y={30} label={$row.roomName} />
    <Picture name="type" anchor={[0, 0.5]} x={-204} y={-24} sprite={$row.roomType} />
    <Picture name="people" frame="Party|Texture/people" x={-12} y={-24} />
    <Text
      name="count"
      bold
      fontSize={26}
      color={FAINT}
      anchor={[0, 0.5]}
      x={10}
      y={-24}
      label={$row.memberCount}
    />
    <Picture name="enter" frame="Party|Texture/enter" x={304} y={3} />
    <TextButton
      ref={$row.reportBtn}
      name="report"
      text="审核"
      color="red"
      size={[112, 56]}
      x={206}
      y={-24}
      click={$row.openReport}
    />
  </Picture>,
);

/**
 * The root is anchored at its top edge, so the title at y 118 and the motto at 72 stand above it.
 * The create button is a child of the empty placeholder and therefore appears and disappears with
 * it.
 */
export default prefab(
  PartyList,
  { itemPrefab: Row },
  <node name="PartyList" size={[750, 1000]} anchor={[0.5, 1]}>
    {/* The title stands high enough for short screens to show it, as a hint to scroll. */}
    <Text name="title" text={DisplayNames.partyRooms} title fontSize={34} y={118} />
    <Text name="motto" text="上麦聊天 · 找队友 · 一起玩游戏" bold fontSize={24} y={72} />
    <node ref={$.list} name="list" />
    <Text ref={$.noMorePlaceholder} name="noMore" text="没有更多房间了" bold fontSize={26} />
    <Picture ref={$.emptyPlaceholder} name="empty" frame="Party|Texture/party" y={-302}>
      <Text text="还没有人开派对，来当第一个吧" title fontSize={36} y={-146} />
      <TextButton text="创建房间" color="green" size={[320, 104]} y={-228} click={$.onCreatePartyRoom}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
      </TextButton>
    </Picture>
  </node>,
);
