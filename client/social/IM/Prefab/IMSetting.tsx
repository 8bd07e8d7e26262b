/*
 * Lays out the settings sheet of the clan's chat. The sheet starts inactive; the script's `show`
 * switches it on and fills emblem, name, power and toggle from the clan's record, so no empty
 * sheet is seen before. The clan's row leads to `onOpenTeam`, the toggle to `onToggleSilent`. The
 * fox stands outside the sheet and does not wait for the record.
 */
import { prefab, Toggle, Widget, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { Fox } from "client/Common/Blocks/fox";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { IMSetting } from "../Scripts/IMSetting";

const $ = wire(IMSetting);
/**
 * Anchored at the middle of its left edge, a text grows to the right, so its start stays put
 * however long it is. `as const` keeps this a pair of fixed numbers.
 */
const fromLeft = [0, 0.5] as const;

export default prefab(
  IMSetting,
  {},
  <Page name="IMSetting" title="设置" back={$.back}>
    <Picture ref={$.sheet} name="sheet" frame="Common|Texture/panel" sliced size={[710, 440]} active={false}>
      <Widget top={0} />
      <Text text="战队" bold fontSize={30} anchor={fromLeft} x={-316} y={168} />
      <PictureButton
        name="clan"
        frame="Common|Texture/row"
        sliced
        size={[650, 170]}
        y={48}
        click={$.onOpenTeam}
      >
        <ClanEmblem size={120} x={-240} y={6} still emblem={$.emblem} />
        <Text bold fontSize={36} anchor={fromLeft} x={-156} y={28} label={$.nameLabel} />
        <Text fontSize={26} color={FAINT} anchor={fromLeft} x={-156} y={-28} label={$.powerLabel} />
        <Picture frame="IM|Texture/next" x={284} />
      </PictureButton>
      <Picture name="quiet" frame="Common|Texture/row" sliced size={[650, 116]} y={-116}>
        <Text text="消息免打扰" bold fontSize={32} anchor={fromLeft} x={-296} />
        <Picture name="silent" frame="Common|Texture/toggle_off" x={246}>
          <Toggle ref={$.silent} changed={$.onToggleSilent} />
          <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/toggle_on" />
        </Picture>
      </Picture>
    </Picture>
    <node name="company">
      <Widget bottom={150} />
      <Fox scale={1.2} />
    </node>
  </Page>,
);
