/*
 * Shows a chat whose rows can differ in height. The list builds its rows from Message and has
 * onRow fill them, while the button below calls onSend.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ScrollList } from "client/Scripts/Component/List/ScrollList";
import { ChatListDemo, ChatListDemoRow } from "../Scripts/ChatListDemo";

const $ = wire(ChatListDemo);
/**
 * Belongs to the row's own component, so it fits inside Message and not in the panel below.
 */
const $row = wire(ChatListDemoRow);

/**
 * Row, bubble and words are anchored at their top edges. As the label grows with a longer text,
 * its first line stays in place and further lines go downwards.
 */
const Message = prefab(
  ChatListDemoRow,
  {},
  <node name="message" size={[660, 104]} anchor={[0.5, 1]}>
    <Avatar size={84} x={-276} y={-46} avatar={$row.avatar} />
    <Picture
      name="bubble"
      frame="Common|Texture/bubble"
      sliced
      size={[440, 84]}
      anchor={[0, 1]}
      x={-222}
      sprite={$row.bubble}
    >
      <Text
        name="words"
        label={$row.words}
        fontSize={28}
        align="left"
        size={[400, 40]}
        overflow="grow"
        anchor={[0, 1]}
        x={32}
        y={-18}
      />
    </Picture>
  </node>,
);

/**
 * The box reaches from y 358 down to -242, and the button's top is at -268, so the two do not
 * overlap.
 */
export default prefab(
  ChatListDemo,
  {},
  <Picture name="ChatList" frame="Common|Texture/panel" sliced size={[710, 760]}>
    <ListBox
      name="list"
      kind={ScrollList}
      size={[660, 600]}
      y={58}
      gap={24}
      ends={12}
      row={Message}
      render={$.onRow}
      list={$.list}
    />
    <TextButton name="send" text="发一条" color="green" y={-310} size={[280, 84]} click={$.onSend} />
  </Picture>,
);
