/*
 * Builds the group chat: a sheet rising from the bottom edge with a title, the message list and a
 * writing line. GroupChat drives the sheet and is handed the message prefab, whose own script,
 * ChatItem, fills in one message. The writing line can carry a mention, chosen from another popup
 * and removed by tapping it.
 */
import { BlockInput, Button, EditBox, prefab, Widget, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { qxlistview } from "client/Scripts/Component/List/qxlistview";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import type { GroupMessage } from "client/Scripts/Service/routes/group";
import { ChatItem } from "../../Scripts/Chat/ChatItem";
import { FIELD_WIDTH, GroupChat } from "../../Scripts/Chat/GroupChat";

const $ = wire(GroupChat);
/**
 * JSX reads a lower-case tag as a built-in element, so the list needs a capitalised name. The type
 * argument fixes the messages it takes and changes nothing at run time.
 */
const ChatList = qxlistview<GroupMessage>;
const $item = wire(ChatItem);

/**
 * Bubble and badge have no frame in the layout; their sprites are wired, and the frames to choose
 * from are passed as properties, the badges being rank_0 to rank_2. The root and the bubble are
 * anchored at their top edges, so a longer message grows downwards and leaves the name and time
 * where they are.
 */
const Item = prefab(
  ChatItem,
  {
    leftFrame: "Secondary|Texture/Chat/left",
    rightFrame: "Secondary|Texture/Chat/right",
    badgeFrames: [0, 1, 2].map((badge) => `Secondary|Texture/Chat/rank_${badge}`),
  },
  <node name="message" size={[720, 135]} anchor={[0.5, 1]}>
    <Text name="time" fontSize={22} color={FAINT} y={-24} label={$item.timeLabel} />
    <node ref={$item.block} name="block">
      <Avatar size={88} y={-46} avatar={$item.avatar} />
      <Picture name="badge" sliced size={[70, 32]} y={-16} sprite={$item.badge}>
        <Text bold fontSize={18} y={-1} label={$item.rankLabel} />
      </Picture>
      <Text name="name" bold fontSize={24} y={-16} label={$item.nameLabel} />
      <Picture name="bubble" sliced size={[120, 65]} anchor={[0.5, 1]} y={-40} sprite={$item.bubble}>
        <Text name="text" lineHeight={40} align="left" label={$item.textLabel} />
      </Picture>
    </node>
  </node>,
);

/**
 * The input box is anchored on its right edge at x 256, so when it is narrowed the room appears on
 * the left, where the mention stands. It starts at FIELD_WIDTH.plain with the mention hidden. The
 * send button and the keyboard's send key both end in onSend.
 */
function Writing(): Content {
  return (
    <node name="writing" y={-410}>
      <Picture name="field" frame="Common|Texture/input" sliced size={[550, 84]} x={-80}>
        <node ref={$.atButton} name="at" size={[72, 84]} x={-240}>
          <Button click={$.onOpenAtList} />
          <Text text="@" bold fontSize={40} color={0x2786d2} y={2} />
        </node>
        <Text
          name="mention"
          bold
          color={0x2786d2}
          anchor={[0, 0.5]}
          x={-254}
          active={false}
          label={$.atLabel}
        >
          <Button click={$.onRemoveAt} />
        </Text>
        <node name="box" size={[FIELD_WIDTH.plain, 64]} anchor={[1, 0.5]} x={256} color={INK}>
          <EditBox
            ref={$.input}
            placeholder="和小组成员聊聊吧"
            returnKind="send"
            changed={$.onTextChanged}
            returned={$.onSend}
          />
        </node>
      </Picture>
      <TextButton name="send" text="发送" color="green" size={[146, 84]} x={282} click={$.onSend} />
    </node>
  );
}

/**
 * The message area is 736 high around y 12, so it runs from 380, just under the line at 382, down
 * to -356. The writing field begins at -368, which leaves 12 between them; a change to one height
 * has to be balanced in the other.
 */
export default prefab(
  GroupChat,
  { itemPrefab: Item },
  <node name="GroupChat" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <Shade opacity={120} />
    <Picture name="sheet" frame="Common|Texture/sheet" sliced size={[750, 980]}>
      <Widget bottom={0} />
      <BlockInput />
      <Text name="title" bold fontSize={38} y={430} label={$.titleLabel} />
      <PictureButton name="close" frame="Common|Texture/close" x={314} y={430} click={$.close} />
      <Picture frame="Common|Texture/line" size={[700, 2]} y={382} />
      <ScrollBox name="messages" size={[720, 736]} y={12} parts={<ChatList ref={$.list} itemOffset={0} />} />
      <Writing />
    </Picture>
  </node>,
);
