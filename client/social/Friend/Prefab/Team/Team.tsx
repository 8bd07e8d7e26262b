/*
 * Builds the team page for two kinds of viewers, members and strangers. Card, board, application
 * bar, table head and member grid are handed to the list as children, next to the rows that Team
 * renders, while the join bar lies over the list as its overlay. Nodes meant for one kind of
 * viewer share the ref `forMembers` or `forStrangers`, so Team can treat each group as one. The
 * prefab `Row` serves the member table and `Cell` the grid.
 */
import { Layout, prefab, Widget, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";
import { fromLeft, SheetList } from "../../Blocks/frames";
import { Board, Card, WIDTH } from "../../Blocks/teamHead";
import { Team } from "../../Scripts/Team/Team";
import { TeamListItem, TeamMemberCell } from "../../Scripts/Team/TeamListItem";

/**
 * Lowercase `row` and `cell` are wires to the scripts' members; uppercase `Row` and `Cell` below
 * are the prefabs that use them.
 */
const [$, row, cell] = [wire(Team), wire(TeamListItem), wire(TeamMemberCell)];
/**
 * Maps each column's caption to its `x`. The table head places its captions with it, and Row
 * places charm, medal and power with the same numbers, so a change here moves head and column
 * together. The nickname does not follow: it has its own x of -208.
 */
const COLUMNS = { 队员: -200, 魅力: -4, 段位: 70, "周/总战力": 188 };

/**
 * The power text is 146 wide around 188 and ends at 261, which keeps it clear of the manage button
 * at 292.
 */
const Row = prefab(
  TeamListItem,
  {},
  <Picture name="TeamListItem" frame="Common|Texture/row" sliced size={[WIDTH, 120]}>
    <Avatar size={88} x={-270} y={4} avatar={row.avatar} />
    <Picture name="role" size={[86, 36]} x={-270} y={-38} sprite={row.role} />
    <Text bold fontSize={28} anchor={fromLeft} x={-208} label={row.nickname} />
    <Picture name="charm" size={[52, 49]} x={COLUMNS.魅力} sprite={row.charm} />
    <Picture name="medal" size={[68, 68]} x={COLUMNS.段位} sprite={row.medal} />
    <Text bold fontSize={26} size={[146, 40]} x={COLUMNS["周/总战力"]} label={row.power} />
    <PictureButton
      ref={row.menuButton}
      name="manage"
      frame="Friend|Texture/more"
      x={292}
      click={row.onShowMenu}
    />
  </Picture>,
);

/**
 * Three cells of 212 with two gaps of 12 make 660, the full `WIDTH`, so a wider cell would no
 * longer fit the grid's three columns.
 */
const Cell = prefab(
  TeamMemberCell,
  {},
  <Picture name="TeamMemberCell" frame="Common|Texture/row" sliced size={[212, 172]}>
    <Avatar size={96} y={24} avatar={cell.avatar} />
    <Picture name="role" size={[86, 36]} y={-20} sprite={cell.role} />
    <Text bold fontSize={26} y={-56} label={cell.nickname} />
  </Picture>,
);

/**
 * Shares the ref `forStrangers` with the `members` node in the list, so both belong to the view of
 * someone outside the team. The Widget holds it 28 units above the foot of the panel.
 */
const joinBar = (
  <Picture ref={$.forStrangers} name="joinBar" frame="Common|Texture/row_yellow" sliced size={[WIDTH, 116]}>
    <Widget bottom={28} />
    <Text bold fontSize={28} anchor={fromLeft} x={-300} label={$.joinHint} />
    <TextButton
      name="join"
      text=""
      color="green"
      size={[260, 88]}
      x={184}
      label={$.joinLabel}
      click={$.onJoin}
    />
  </Picture>
);

/**
 * Cell goes to Team as `cellPrefab` since the grid starts with no cells in it. The grid is 356
 * high, which is two rows of 172 and a gap of 12. With its top anchor at y 245, half of the 490
 * high `members` node, it starts at that node's top and leaves 134 units free below, where the
 * join bar can lie without hiding a cell.
 */
export default prefab(
  Team,
  { cellPrefab: Cell },
  <Page
    name="Team"
    title="战队"
    back={$.close}
    bottom={12}
    aside={
      <PictureButton
        ref={$.forMembers}
        name="menu"
        frame="Friend|Texture/menu"
        click={$.onShowSinglePicker}
      />
    }
  >
    <SheetList row={Row} render={$.onRenderList} list={$.list} overlay={joinBar}>
      <Card field={$.card}>
        <PictureButton name="share" frame="Friend|Texture/share" x={278} y={108} click={$.onShare}>
          <PlatformVisible oppo={false} />
        </PictureButton>
      </Card>
      <Board field={$.board} />
      <PictureButton
        ref={$.applyBar}
        name="applications"
        frame="Common|Texture/row_yellow"
        sliced
        size={[WIDTH, 84]}
        click={$.onShowApplyAlert}
      >
        <Text text="新队员申请" bold fontSize={30} anchor={fromLeft} x={-306} />
        <Picture frame="Common|Texture/badge" x={238}>
          <Text bold fontSize={22} color={0xffffff} label={$.applyCount} />
        </Picture>
        <Picture frame="Friend|Texture/next" x={294} />
      </PictureButton>
      <node ref={$.forMembers} name="tableHead" size={[WIDTH, 36]}>
        {Object.entries(COLUMNS).map(([caption, x]) => (
          <Text text={caption} fontSize={24} color={FAINT} x={x} />
        ))}
      </node>
      <node ref={$.forStrangers} name="members" size={[WIDTH, 490]}>
        <node ref={$.grid} name="grid" size={[WIDTH, 356]} anchor={[0.5, 1]} y={245}>
          <Layout kind="grid" columns={3} gapX={12} gapY={12} />
        </node>
      </node>
    </SheetList>
  </Page>,
);
