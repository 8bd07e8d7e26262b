/*
 * Lays out the chat page: a list of messages on a stretching sheet, with a bar for typing, gifts
 * and sending below. It holds no logic of its own; `$` ties its nodes and events to the fields and
 * methods of `IMConversion`.
 */
import { EditBox, prefab, Widget, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { INK } from "client/Common/Blocks/text";
import { KeyboardAdjuster } from "client/Scripts/Component/KeyboardAdjuster";
import { ScrollList } from "client/Scripts/Component/List/ScrollList";
import { LONGEST_MESSAGE } from "client/Scripts/Service/chatLinks";
import { IMConversion } from "../Scripts/IMConversion";
import IMessageItem from "./IMessageItem";

const $ = wire(IMConversion);

/**
 * The input's ground hangs by its right edge at 191, so a change of width moves only its left
 * edge. At 450 wide it reaches from -259 to 191, which leaves 12 to the gift button ending at -271
 * and 12 to the send button starting at 203. The keyboard's send key and the button call the same
 * `sendMessage`.
 */
const footer = (
  <node name="bar" size={[750, 120]}>
    <KeyboardAdjuster editBox={$.input} keepsButtons />
    <Picture
      ref={$.inputGround}
      name="ground"
      frame="Common|Texture/input"
      sliced
      size={[450, 84]}
      anchor={[1, 0.5]}
      x={191}
    >
      <node name="input" size={[400, 60]} color={INK}>
        <Widget left={24} right={24} />
        <EditBox
          ref={$.input}
          placeholder="说点什么吧…"
          fontSize={30}
          maxLength={LONGEST_MESSAGE}
          returnKind="send"
          returned={$.sendMessage}
        />
      </node>
    </Picture>
    <PictureButton
      ref={$.giftButton}
      name="gift"
      frame="Common|Texture/gift"
      size={[84, 84]}
      x={-313}
      click={$.openGiftPanel}
    />
    <TextButton name="send" text="发送" color="green" size={[152, 88]} x={279} click={$.sendMessage} />
  </node>
);

export default prefab(
  IMConversion,
  {},
  <Page
    name="IMConversation"
    title=""
    label={$.title}
    back={$.back}
    aside={
      <PictureButton
        ref={$.settingButton}
        name="setting"
        frame="IM|Texture/setting"
        click={$.onOpenSetting}
      />
    }
    footer={footer}
  >
    <Picture name="sheet" frame="Common|Texture/panel" sliced size={[710, 1000]}>
      <Widget top={0} bottom={0} />
      <ListBox
        name="messages"
        kind={ScrollList}
        size={[680, 970]}
        gap={28}
        ends={16}
        row={IMessageItem}
        render={$.onRenderItem}
        list={$.list}
        parts={<Widget top={8} bottom={16} />}
      />
    </Picture>
  </Page>,
);
