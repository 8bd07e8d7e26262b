/*
 * Lays out the conversation list and the template for its rows. The list calls the list script's
 * `onRenderItem` with a row and an index, and that passes the data on to the `IMConversationItem`
 * on the row's root. Mail icon, avatar and emblem share one place on the left, and the row's
 * script shows at most one of them; the same holds for `dot` and `badge`.
 */
import { Button, prefab, Widget, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { IMConversationItem } from "../Scripts/IMConversationItem";
import { IMConversionList } from "../Scripts/IMConversionList";

/**
 * Two scripts are bound here: `$` stands for the one list, `item` for the script on each row.
 */
const [$, item] = [wire(IMConversionList), wire(IMConversationItem)];
/**
 * Measured from the row's middle. The row is 680 wide, so its edges are at -340 and 340. The
 * 96-wide avatar at -272 spans -320 to -224, which leaves 20 before the texts at -204 and 20 at
 * either edge.
 */
const [PICTURE_X, TEXT_X, RIGHT] = [-272, -204, 320];

const row = (
  <node name="IMConversationItem" size={[680, 136]}>
    <IMConversationItem />
    <Button transition="none" click={item.onOpenConversation} />
    <Picture ref={item.mailIcon} name="mail" frame="IM|Texture/mail" x={PICTURE_X} />
    <Avatar size={96} x={PICTURE_X} avatar={item.avatar} click={null} />
    <ClanEmblem size={100} x={PICTURE_X} y={4} still emblem={item.emblem} />
    <Picture ref={item.dot} name="dot" frame="Common|Texture/dot" x={PICTURE_X + 40} y={38} />
    <Picture
      ref={item.badge}
      name="badge"
      frame="Common|Texture/badge"
      sliced
      size={[52, 38]}
      x={PICTURE_X + 38}
      y={40}
    >
      <Text bold fontSize={22} color={0xffffff} label={item.count} />
    </Picture>
    <Text bold fontSize={32} anchor={[0, 0.5]} x={TEXT_X} y={24} label={item.nickname} />
    <Text fontSize={26} color={FAINT} anchor={[0, 0.5]} x={TEXT_X} y={-24} label={item.latest} />
    <Text fontSize={22} color={FAINT} anchor={[1, 0.5]} x={RIGHT} y={32} label={item.time} />
    <Picture ref={item.muteIcon} name="mute" frame="IM|Texture/mute" x={RIGHT - 16} y={-24} />
    <TextButton
      ref={item.followButton}
      name="follow"
      text=""
      frame="Common|Texture/button_green_small"
      size={[224, 60]}
      fontSize={26}
      x={RIGHT - 108}
      y={-22}
      label={item.followLabel}
      click={item.followGame}
    />
    <Picture ref={item.line} name="line" frame="Common|Texture/line" sliced size={[528, 2]} x={60} y={-67} />
  </node>
);

export default prefab(
  IMConversionList,
  {},
  <node name="IMConversationList" size={[680, 900]}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <ListBox
      name="rows"
      size={[680, 900]}
      row={row}
      render={$.onRenderItem}
      list={$.list}
      parts={<Widget top={0} bottom={0} />}
    />
  </node>,
);
