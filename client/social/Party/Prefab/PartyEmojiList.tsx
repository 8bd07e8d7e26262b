/*
 * Lays out a sheet of emoji faces in a scrolling grid. PartyEmojiList receives the face prefab and
 * the scroll view, and a tap on a face goes to that item's own onTap.
 */
import { Button, prefab, wire } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Sheet } from "../Blocks/sheet";
import { PartyEmojiItem, PartyEmojiList } from "../Scripts/Seat/PartyEmojiList";

const $item = wire(PartyEmojiItem);

const Item = prefab(
  PartyEmojiItem,
  {},
  <node name="face" size={[112, 136]}>
    <Button click={$item.onTap} />
    <Picture name="picture" size={[88, 88]} y={20} sprite={$item.emojiSprite} />
    <Text name="name" fontSize={24} size={[112, 32]} y={-48} label={$item.emojiName} />
  </node>,
);

/**
 * Six faces of 112 and five gaps of 4 make 692, exactly the box's width, so a change to one of
 * these needs a change to the others.
 */
export default prefab(
  PartyEmojiList,
  { emojiPrefab: Item },
  <Sheet name="PartyEmojiList" title="互动表情" height={460}>
    <ScrollBox
      name="faces"
      scrollView={wire(PartyEmojiList).emojiList}
      size={[692, 351]}
      y={-54.5}
      columns={6}
      gap={[4, 10]}
      ends={[0, 61]}
    />
  </Sheet>,
);
