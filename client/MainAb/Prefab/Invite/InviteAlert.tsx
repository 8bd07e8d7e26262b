/*
 * Lays out the invitation popup: two tabs, a list of people and a notice for an empty list, over a
 * darkened screen. A tab change goes to InviteAlert, which loads the people and sets the list's
 * length; the list then calls back to fill its rows. A row is wired to its own InviteListItem,
 * which handles the invite button. Touches on the backdrop are blocked from what lies beneath.
 */
import { BlockInput, Layout, prefab, Toggle, ToggleGroup, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { InviteAlert } from "../../Scripts/Invite/InviteAlert";
import { InviteListItem } from "../../Scripts/Invite/InviteListItem";

const $ = wire(InviteAlert);
/**
 * Wires inside a row go to that row's InviteListItem, not to the popup.
 */
const $row = wire(InviteListItem);

/**
 * The name is more than a label: InviteAlert compares it with its visible tabs and picks the
 * request by it. Rename a tab here and there together.
 */
function Tab({ name, text }: { name: string; text: string }): Content {
  // Used for both plates, so that the lit one, which is the toggle's mark, covers the dark one
  // exactly.
  const size = [190, 68] as const;
  return (
    <Picture name={name} frame="Common|Texture/tab_off" sliced size={size}>
      <Toggle transition="none" />
      <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/tab_on" sliced size={size} />
      <Text text={text} title fontSize={32} y={-2} />
    </Picture>
  );
}

/**
 * The template for the list's rows. InviteListItem must stay on the outermost node, since
 * onRenderList looks for it on the row it is given.
 */
function Row(): Content {
  return (
    <Picture name="row" frame="Common|Texture/row" sliced size={[596, 124]}>
      <InviteListItem />
      <Avatar size={92} x={-236} avatar={$row.avatar} />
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
 * A row of 124 and a gap of 10 make a step of 134 in the list. The list is 604 by 676 in a well of
 * 628 by 700, which leaves a rim of 12 all round.
 */
export default prefab(
  InviteAlert,
  {},
  <node name="InviteAlert" size={[750, 1334]}>
    <Picture name="mask" frame="Common|Texture/mask" sliced size={[750, 1334]} opacity={178}>
      <CoverScreen />
      <BlockInput />
    </Picture>
    <Popup name="panel" title="邀请好友" size={[690, 900]} close={$.closeAlert}>
      <BlockInput />
      <node name="tabs" size={[596, 68]} y={346}>
        <ToggleGroup ref={$.tabs} changed={$.onTabChange} />
        <Layout gapX={10} />
        <Tab name="Friend" text="好友" />
        <Tab name="Team" text="战队" />
      </node>
      <Picture name="well" frame="Common|Texture/well" sliced size={[628, 700]} y={-38}>
        <ListBox
          name="people"
          size={[604, 676]}
          gap={10}
          ends={6}
          row={<Row />}
          render={$.onRenderList}
          list={$.list}
        />
        <Text
          ref={$.emptyNode}
          name="empty"
          text="还没有可以邀请的人"
          fontSize={30}
          opacity={170}
          active={false}
        />
      </Picture>
    </Popup>
  </node>,
);
