/*
 * Lays out the window for inviting people, with three tabs above one shared well. The well holds
 * three things in the same place: the script's own list of people, the node for friends drawn by
 * the host in a shared view, and the tip for an empty list. A tab change goes to the script, which
 * has the list, the host node and the tip wired to it. The share button lies outside the well, so
 * it does not scroll with the rows.
 */
import { BlockInput, Layout, prefab, SharedView, ToggleGroup, Widget, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Tab } from "client/Common/Blocks/tabs";
import { FAINT, Text } from "client/Common/Blocks/text";
import { InviteAlert } from "../../Scripts/Invite/InviteAlert";
import { InviteListItem } from "../../Scripts/Invite/InviteListItem";

const $ = wire(InviteAlert);
/**
 * These wires belong to the InviteListItem inside a row, not to the window, so each copy of the
 * row fills its own labels and handles its own clicks.
 */
const $row = wire(InviteListItem);

/**
 * Three tabs and two gaps of 10 take 3 × 190 + 2 × 10 = 590 of the 596 units in the bar, so a
 * wider tab or a fourth one needs a new size.
 */
const tabSize = [190, 68] as const;

/**
 * The positions count from the middle of a row 596 wide. The nickname is anchored at its left edge
 * and runs from -176 to 24, the state picture from 30 to 122 and the invite button from 140 to
 * 280, so widening one of them soon runs into the next.
 */
function Row(): Content {
  return (
    <Picture name="row" frame="Common|Texture/row" sliced size={[596, 124]}>
      <InviteListItem />
      <Avatar size={92} x={-236} avatar={$row.avatar} click={$row.onUserInfoClick} />
      <Text
        bold
        fontSize={30}
        align="left"
        anchor={[0, 0.5]}
        size={[200, 42]}
        x={-176}
        y={24}
        label={$row.nickname}
      />
      <Picture name="medal" size={[44, 44]} x={-154} y={-24} sprite={$row.medalSprite} />
      <Text
        fontSize={24}
        align="left"
        anchor={[0, 0.5]}
        size={[80, 34]}
        x={-124}
        y={-24}
        label={$row.levelLabel}
      />
      <Picture name="state" size={[92, 40]} x={76} sprite={$row.stateSprite} />
      <TextButton
        name="invite"
        text="邀请"
        color="green"
        frame="Common|Texture/button_green_small"
        size={[140, 66]}
        x={210}
        label={$row.inviteLabel}
        button={$row.inviteButton}
        click={$row.onInvite}
      />
    </Picture>
  );
}

/**
 * The host node starts inactive, so the shared view stays out of sight until the script turns the
 * node on.
 */
export default prefab(
  InviteAlert,
  {},
  <node name="InviteAlert" size={[750, 1334]}>
    <Shade />
    <Popup ref={$.panel} name="panel" title="邀请好友" size={[690, 980]} close={$.closeAlert}>
      <BlockInput />
      <node name="tabs" size={[596, 68]} y={386}>
        <ToggleGroup ref={$.tabs} changed={$.onTabChange} />
        <Layout gapX={10} />
        <Tab name="Friend" text="好友" size={tabSize} />
        <Tab name="Team" text="战队" size={tabSize} />
        <Tab name="WeChat" text="微信好友" size={tabSize} />
      </node>
      <Picture name="well" frame="Common|Texture/well" sliced size={[628, 700]}>
        <Widget ref={$.well} top={138} bottom={44} />
        <ListBox
          name="people"
          size={[604, 676]}
          gap={10}
          ends={6}
          row={<Row />}
          render={$.onRenderList}
          list={$.list}
          parts={<Widget top={12} bottom={12} />}
        />
        <node ref={$.hostFriends} name="hostFriends" size={[604, 676]} active={false}>
          <Widget top={12} bottom={12} />
          {/* The friends' rows cover it. */}
          <Picture name="nobody" frame="MainAb|Texture/nobody" scale={1.4} y={20} />
          <Text text="点击下方按钮，邀请微信好友" fontSize={30} color={FAINT} y={-110} />
          <node name="rows" size={[604, 676]}>
            <Widget top={0} bottom={0} />
            <SharedView />
          </node>
        </node>
        <EmptyTip node={$.emptyNode} picture="MainAb|Texture/nobody" text="还没有可以邀请的人" />
      </Picture>
      <TextButton
        ref={$.shareButton}
        label={$.shareLabel}
        name="share"
        text="链接邀请"
        size={[360, 96]}
        fontSize={38}
        y={-396}
        click={$.onInvite}
      />
    </Popup>
  </node>,
);
