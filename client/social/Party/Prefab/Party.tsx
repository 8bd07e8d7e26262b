/*
 * Assembles the party room screen. `Party`, `PageLayout` and `PartyVoip` share the root node: the
 * first takes most parts and taps, the second the header and footer to arrange, the third the
 * microphone and speaker buttons. Siblings are listed from back to front, with the background
 * first and the header and footer last. `Main` and `Widgets` are empty here and reach `Party` as
 * refs, to be filled while the room runs.
 */
import { Button, EditBox, Layout, prefab, Widget, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import EnterEffect from "client/Common/Prefab/EnterEffect";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { KeyboardAdjuster } from "client/Scripts/Component/KeyboardAdjuster";
import { PageLayout } from "client/Scripts/Component/PageLayout";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { MsgType } from "client/Scripts/Store/RoomMessage";
import { PartyEnterEffectMsgList } from "../Scripts/Messages/PartyEnterEffectMsgList";
import { PartyMsgItem, PartyMsgList } from "../Scripts/Messages/PartyMsgList";
import { Party } from "../Scripts/Room/Party";
import { PartyVoip } from "../Scripts/Room/PartyVoip";
import EnterMsg from "./PartyMsgTemplates/EnterMsg";
import GiftMsg from "./PartyMsgTemplates/GiftMsg";
import SysMsg from "./PartyMsgTemplates/SysMsg";
import TextMsg from "./PartyMsgTemplates/TextMsg";

/**
 * One set of wires per component, so a handler's prefix tells which script owns it.
 */
const [$, $page, $voice, $lines] = [wire(Party), wire(PageLayout), wire(PartyVoip), wire(PartyMsgList)];

/**
 * A row of the message list, empty until a template is chosen by message type. System messages and
 * successful matches share `SysMsg`; a new message type needs an entry here to have a look of its
 * own. The row is as wide as the list, 702.
 */
const MsgItem = prefab(
  PartyMsgItem,
  {
    templates: {
      [MsgType.MSG_TEXT]: TextMsg,
      [MsgType.MSG_GIFT]: GiftMsg,
      [MsgType.MSG_SYS]: SysMsg,
      [MsgType.MSG_FIND_MATE_SUCCESS]: SysMsg,
      [MsgType.MSG_ENTER_ROOM]: EnterMsg,
    },
  },
  <node name="MsgItem" size={[702, 62]} />,
);

/**
 * Lists the five frames of a device button by position, so the order has to match what `PartyVoip`
 * expects. For "mic" the second entry is `Party|Texture/mic_off`, the frame the microphone button
 * starts with.
 */
const looks = (device: string) =>
  ["on", "off", "on_pressed", "off_pressed", "disabled"].map((look) => `Party|Texture/${device}_${look}`);

/**
 * The header has no height, so its parts are centred on one line that `PageLayout` can move. The
 * back button spans 16 to 88 from the left, and the room plate starts at 96. The share button is
 * handed over as `capsuleAside` and gets no position here.
 */
function Header(): Content {
  // Spread before the room type's own colour, so that yellow wins there while the other two facts
  // stay white.
  const small = { fontSize: 20, color: 0xffffff } as const;
  return (
    <node ref={$page.header} name="Header" size={[750, 0]}>
      <WidgetCanvas left={0} right={0} />
      <PictureButton name="icon_back" frame="Common|Texture/back" size={[72, 72]} click={$.back}>
        <Widget left={16} />
      </PictureButton>
      <Picture name="RoomInfo" frame="Party|Texture/line" sliced size={[376, 80]}>
        <Widget left={96} />
        <Button click={$.showPartyMembers} pressedScale={0.97} />
        <Text
          name="name"
          bold
          align="left"
          fontSize={28}
          color={0xffffff}
          size={[348, 38]}
          y={17}
          label={$.roomName}
        />
        <node name="facts" size={[348, 28]} y={-19}>
          <Layout gapX={14} />
          <Text name="type" bold label={$.roomType} {...small} color={0xffd241} />
          <Text name="id" opacity={200} label={$.roomId} {...small} />
          <Text name="count" opacity={200} label={$.userCount} {...small} />
        </node>
      </Picture>
      <PictureButton ref={$page.capsuleAside} name="Share" frame="Party|Texture/share" click={$.share} />
    </node>
  );
}

/**
 * The input field is anchored on the left at x -351 and the buttons on the right at 351, together
 * as wide as the 702 message list. Both are wired to `Party`, since the width left for the field
 * depends on how many buttons show.
 */
function Footer(): Content {
  // The layout runs from right to left, so the gift button, listed first, stands at the far right.
  // The edit box goes to `KeyboardAdjuster`, and its send key runs `sendMsg`. Microphone and
  // speaker are plain pictures with a button inside, wired to `PartyVoip`, which holds their
  // frames.
  return (
    <node ref={$page.footer} name="Footer" size={[750, 120]}>
      <KeyboardAdjuster ref={$.footer} />
      <Picture
        ref={$.field}
        name="ground"
        frame="Party|Texture/line"
        sliced
        size={[296, 72]}
        anchor={[0, 0.5]}
        x={-351}
      >
        <node name="input" size={[256, 60]} color={0xffffff}>
          <Widget left={24} right={20} />
          <EditBox
            ref={wire(KeyboardAdjuster).editBox}
            placeholder="快来发言~喵！"
            placeholderColor={0xc4bce6}
            maxLength={100}
            returnKind="send"
            returned={$.sendMsg}
          />
        </node>
      </Picture>
      <node ref={$.buttons} name="buttons" size={[400, 80]} anchor={[1, 0.5]} x={351}>
        <Layout gapX={8} left={12} rightToLeft fitContent />
        <PictureButton name="gift" frame="Party|Texture/gift" click={$.showGiftPanel} />
        <PictureButton
          ref={$.settingButton}
          name="setting"
          frame="Party|Texture/setting"
          click={$.showSetting}
        />
        <PictureButton
          ref={$.emojiButton}
          name="emoji"
          frame="Party|Texture/emoji"
          click={$.onOpenEmojiList}
        />
        <Picture ref={$voice.mic} name="mic_open" frame="Party|Texture/mic_off">
          <Button transition="picture" click={$voice.onToggleMic} />
        </Picture>
        <Picture ref={$voice.ear} name="ear_open" frame="Party|Texture/ear_on">
          <Button transition="picture" click={$voice.onToggleEar} />
        </Picture>
      </node>
    </node>
  );
}

/**
 * Messages and entrance effects both stop 132 above the bottom, which is the footer's height of
 * 120 plus its `footerBottom` of 12; change the three together. The list and the effects are
 * anchored at their lower edge and so extend upwards from there. `PartyMsgList` is passed as
 * `parts`, and the list box hands its list to it and asks it to render the rows. The background is
 * 1624 high against a page of 1334, leaving spare picture for taller screens.
 */
export default prefab(
  Party,
  {},
  <node name="Party" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <PageLayout capsuleAsideGap={12} footerBottom={12} />
    <PartyVoip micFrames={looks("mic")} earFrames={looks("ear")} />
    <Picture name="background" frame="Party|Texture/room" size={[750, 1624]} sprite={$.bg}>
      <CoverScreen />
    </Picture>
    <node name="Messages" size={[750, 0]}>
      <WidgetCanvas bottom={132} />
      <ListBox
        ref={$.msgList}
        name="MsgList"
        size={[702, 400]}
        anchor={[0.5, 0]}
        gap={10}
        fade={24}
        row={MsgItem}
        list={$lines.list}
        render={$lines.onRenderMsg}
        parts={<PartyMsgList />}
      />
    </node>
    <node ref={$.main} name="Main" size={[750, 1000]} anchor={[0.5, 1]}>
      <Widget />
    </node>
    <node name="Entrances" size={[750, 0]}>
      <WidgetCanvas bottom={132} />
      <node ref={$.enterEffects} name="EnterEffects" size={[750, 500]} anchor={[0.5, 0]}>
        <Layout kind="column" gapY={-30} />
        <PartyEnterEffectMsgList msgItemPrefab={EnterEffect} />
      </node>
    </node>
    <node ref={$.widgets} name="Widgets" size={[750, 1334]}>
      <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    </node>
    <Header />
    <Footer />
  </node>,
);
