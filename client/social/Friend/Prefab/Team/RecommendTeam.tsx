/*
 * Lays out the page of teams a player may join, with a search button beside the title and buttons
 * below for another batch or a new team. RecommendTeam sets the rows and handles these buttons,
 * while the RecommendTeamListItem on each row handles a tap on that team.
 */
import { prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ClanEmblem } from "client/Common/Blocks/clans";
import { EmptyTip } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { fromLeft, SheetList, Torch } from "../../Blocks/frames";
import { RecommendTeam, RecommendTeamListItem } from "../../Scripts/Team/RecommendTeam";

const [$, item] = [wire(RecommendTeam), wire(RecommendTeamListItem)];

/**
 * The whole row is a button that leads to `onClickTeamInfo`, and the Torch inside it is a button
 * with a click of its own. The name is held to 280 units from x -184, so it ends at 96, before the
 * members picture at 122.
 */
const row = (
  <PictureButton
    name="RecommendTeamListItem"
    frame="Common|Texture/row"
    sliced
    size={[660, 144]}
    click={item.onClickTeamInfo}
  >
    <RecommendTeamListItem />
    <ClanEmblem size={110} x={-256} y={6} still emblem={item.emblem} />
    <Text
      bold
      fontSize={32}
      align="left"
      size={[280, 44]}
      anchor={fromLeft}
      x={-184}
      y={26}
      label={item.nameLabel}
    />
    <Picture frame="Friend|Texture/members" x={122} y={26} />
    <Text fontSize={26} color={FAINT} anchor={fromLeft} x={142} y={26} label={item.members} />
    <Text fontSize={25} color={FAINT} anchor={fromLeft} x={-184} y={-26} label={item.notice} />
    <Torch x={278} torch={item.torch} />
  </PictureButton>
);

/**
 * The footer buttons are 320 wide at -176 and 176, so they cover -336 to -16 and 16 to 336, with
 * 32 units between them.
 */
export default prefab(
  RecommendTeam,
  {},
  <Page
    name="RecommendTeam"
    title="推荐战队"
    back={$.close}
    aside={<PictureButton name="search" frame="Friend|Texture/search" click={$.onSearch} />}
    footer={
      <>
        <TextButton name="change" text="换一批" color="blue" size={[320, 96]} x={-176} click={$.onChange} />
        <TextButton name="create" text="创建战队" size={[320, 96]} x={176} click={$.onCreate} />
      </>
    }
  >
    <SheetList
      row={row}
      render={$.onRenderList}
      list={$.list}
      overlay={<EmptyTip node={$.emptyTip} picture="Home|Texture/Tab/Friend/empty" text="暂无可加入的战队" />}
    />
  </Page>,
);
