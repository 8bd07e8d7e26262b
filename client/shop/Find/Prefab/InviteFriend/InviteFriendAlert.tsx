/*
 * Lays out the invitation popup: two offers, a share button, and below the dialog a panel with a
 * shared view for friends. Closing and sharing go to InviteFriendAlert, which also holds the
 * dialog, the reset tip and the friends panel.
 */
import { BlockInput, prefab, SharedView, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { InviteFriendAlert } from "../../Scripts/InviteFriend/popups";

const $ = wire(InviteFriendAlert);

/**
 * Text for display, as deed and coins. Row `index` sits at y 130 - index * 112, so the two land at
 * 130 and 18 with 12 between them.
 */
const offers = [
  ["每邀请1名新用户，获得", "x50"],
  ["分享到群聊，立即获得", "x100"],
] as const;

/**
 * The friends panel is a child of the dialog but hangs below it: its top is at -270, the dialog's
 * lower edge at -260.
 */
export default prefab(
  InviteFriendAlert,
  {},
  <node name="InviteFriendAlert">
    <Shade />
    <Popup ref={$.dialog} name="dialog" title="好友邀请" size={[640, 520]} close={$.close}>
      {offers.map(([deed, coins], index) => (
        <Picture frame="Common|Texture/row" sliced size={[560, 100]} y={130 - index * 112}>
          <Text text={deed} bold anchor={[0, 0.5]} x={-254} />
          <Picture frame="Common|Texture/coin" size={[52, 52]} x={134} />
          <Text text={coins} title fontSize={34} color={0xffd93b} anchor={[0, 0.5]} x={166} />
        </Picture>
      ))}
      <Text ref={$.resetTip} text="每日0点重置" fontSize={24} color={FAINT} y={-64} />
      <TextButton name="share" text="立即分享" size={[320, 96]} y={-152} click={$.onShare} />
      <Picture ref={$.friends} name="friends" frame="Common|Texture/panel" sliced size={[640, 480]} y={-510}>
        <BlockInput />
        {/* The friends' rows cover it. */}
        <Text text="分享给好友，一起来玩吧" fontSize={30} color={FAINT} />
        <node name="view" size={[584, 424]}>
          <SharedView />
        </node>
      </Picture>
    </Popup>
  </node>,
);
