/*
 * Lays out the page of players already invited: a summary, a list with an action button on each
 * row, and a tip for an empty list. The list is given the Row prefab and calls `onRender` of
 * MyInviteListAlert to fill the rows. A tap on a row's button goes to that row's MyInviteListItem,
 * while sharing and going back go to the page.
 */
import { prefab, RichText, Widget, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { MyInviteListAlert, MyInviteListItem } from "../../Scripts/InviteFriend/MyInviteListAlert";

const [$, row] = [wire(MyInviteListAlert), wire(MyInviteListItem)];

/**
 * The button's text is empty here because its label is wired to `row.action` for the script to
 * write. The order of `plates` matters to a script that picks one by index.
 */
const Row = prefab(
  MyInviteListItem,
  {
    plates: ["Common|Texture/button_blue", "Find|Texture/InviteFriend/befriend", "Common|Texture/button_red"],
  },
  <Picture name="MyInviteListItem" frame="Common|Texture/row" sliced size={[640, 120]}>
    <Avatar size={88} x={-254} avatar={row.avatar} />
    <Text name="nickname" label={row.nickname} bold fontSize={30} anchor={[0, 0.5]} x={-192} y={20} />
    <Text name="games" label={row.games} fontSize={24} color={FAINT} anchor={[0, 0.5]} x={-192} y={-22} />
    <TextButton
      name="action"
      text=""
      label={row.action}
      button={row.button}
      size={[170, 74]}
      x={218}
      click={row.onAction}
    />
  </Picture>,
);

/**
 * The list is tied to the panel at both ends, so its 780 is a starting height: in a panel of 1000
 * it becomes 1000 - 196 - 28 = 776. The top of 196 clears the head, which ends at 16 + 170 = 186.
 */
export default prefab(
  MyInviteListAlert,
  {},
  <Page
    name="MyInviteListAlert"
    title="我的邀请"
    back={$.close}
    footerHeight={160}
    footer={<TextButton name="share" text="邀请好友" size={[380, 96]} click={$.onShare} />}
  >
    <ListPanel name="sheet" size={[690, 1000]} top={8}>
      <node name="head" size={[640, 170]}>
        <Widget top={16} />
        <node name="summary" color={INK}>
          <RichText ref={$.summary} fontSize={27} lineHeight={44} maxWidth={620} align="center" />
        </node>
      </node>
      <ListBox
        name="invitees"
        size={[640, 780]}
        gap={10}
        row={Row}
        list={$.list}
        render={$.onRender}
        parts={<Widget top={196} bottom={28} />}
      />
      <EmptyTip
        node={$.empty}
        picture="Find|Texture/InviteFriend/nobody"
        text="还未邀请过，快去邀请好友吧~"
      />
    </ListPanel>
  </Page>,
);
