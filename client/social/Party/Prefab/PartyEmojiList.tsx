import { Button, Layout, prefab, wire } from "engine";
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

export default prefab(
  PartyEmojiList,
  { emojiPrefab: Item },
  <Sheet name="PartyEmojiList" title="互动表情" height={440}>
    <node ref={wire(PartyEmojiList).emojiList} name="faces" size={[692, 290]} y={-34}>
      <Layout kind="grid" columns={6} gapX={4} gapY={14} />
    </node>
  </Sheet>,
);
