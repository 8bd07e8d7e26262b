/*
 * Lays out the room lobby: a looping list of rooms, a picture for when there are none, and a
 * footer for refreshing, joining and matching. The page's own controls answer to VEzevMatch, and
 * the parts of a row answer to the PartyVEzevItem that sits on it. The row is built once, inactive
 * and outside the list, and handed to VEzevMatch through its row wire. One layout serves more than
 * one look, since title and banner are wired as well as given a default.
 */
import { prefab, Widget, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Fox } from "client/Common/Blocks/fox";
import { LoopBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { TipStrip } from "../../Blocks/tips";
import { PartyVEzevItem } from "../../Scripts/Mode/PartyVEzevItem";
import { VEzevMatch } from "../../Scripts/Mode/VEzevMatch";

const $ = wire(VEzevMatch);
/**
 * Members of the row's own component, kept apart from those of the page so that a handler in Row
 * shows at a glance which of the two it reaches.
 */
const $row = wire(PartyVEzevItem);

/** A room, or the place to open one. */
function Row(): Content {
  // Two panels of the same size, 702 by 152, lie over each other: infoPanel for a room and
  // createPanel for opening one, so a row should show one at a time. The create button goes to the
  // page's onTouchCreateRoom, whereas a press on the row itself goes to the item's openRoom. The
  // avatar is given a null click, leaving the row as the target for opening.
  return (
    <PictureButton
      ref={$.row}
      name="ItemPrefab"
      active={false}
      frame="Common|Texture/panel"
      sliced
      size={[702, 152]}
      sprite={$row.background}
      click={$row.openRoom}
    >
      <PartyVEzevItem />
      <node ref={$row.infoPanel} name="info" size={[702, 152]}>
        <Avatar size={112} x={-274} y={3} avatar={$row.cover} click={null} />
        <Text
          name="name"
          label={$row.roomName}
          bold
          fontSize={32}
          align="left"
          size={[330, 44]}
          x={-32}
          y={29}
        />
        <Picture name="type" anchor={[0, 0.5]} x={-197} y={-24} sprite={$row.typeIcon} />
        <Picture name="people" frame="Party|Texture/people" x={-5} y={-24} />
        <Text
          name="count"
          label={$row.userCount}
          bold
          fontSize={26}
          color={FAINT}
          anchor={[0, 0.5]}
          x={17}
          y={-24}
        />
        <Picture name="state" frame="Common|Texture/pill" sliced size={[146, 52]} x={248} y={3}>
          <Text label={$row.state} bold fontSize={27} size={[120, 40]} />
        </Picture>
        <TextButton
          ref={$row.report}
          name="Report"
          text="审核"
          color="red"
          size={[100, 56]}
          x={112}
          y={3}
          click={$row.openReport}
        />
      </node>
      <node ref={$row.createPanel} name="create" size={[702, 152]}>
        <TextButton
          name="btn_create"
          text="创建房间"
          color="green"
          size={[360, 100]}
          click={$.onTouchCreateRoom}
        >
          <Picture name="plus" frame="Common|Texture/plus" x={-130} y={3} />
        </TextButton>
      </node>
    </PictureButton>
  );
}

/**
 * The strip of controls under the list, passed to Page as its footer of height 236. The refresh
 * icon is a node apart from its disc, so the script can move or turn the icon while the button
 * stays still.
 */
function Footer(): Content {
  // The join and match buttons have the same size and the same place, 420 by 112 at (30, -20), so
  // they are alternatives, and the match button would cover the other if both were active. Inside
  // it, the caption for matching is centred, while the one for cancelling is shifted to -56 to
  // leave room for the time at 112.
  return (
    <>
      <TipStrip y={84} />
      <PictureButton
        name="btn_refresh"
        frame="Common|Texture/disc_blue"
        x={-270}
        y={-20}
        click={$.onTouchRefreshList}
      >
        <Picture ref={$.refreshIcon} name="icon" frame="Home|Texture/Mode/refresh" y={2} />
      </PictureButton>
      <TextButton
        ref={$.btnJoin}
        name="btn_join"
        text="快速加入"
        size={[420, 112]}
        x={30}
        y={-20}
        click={$.onTouchQuickJoin}
      />
      <PictureButton
        ref={$.btnMatch}
        name="btn_match"
        frame="Common|Texture/button_orange"
        sliced
        size={[420, 112]}
        x={30}
        y={-20}
        click={$.onTouchMatch}
      >
        <Text ref={$.labMatch} name="lab_match" text="匹配开局" title fontSize={45} y={4} />
        <Text ref={$.labUnmatch} name="lab_unmatch" text="取消匹配" title fontSize={38} x={-56} y={4} />
        <Text name="lab_time" label={$.labTime} title fontSize={36} x={112} y={4} />
      </PictureButton>
    </>
  );
}

/**
 * The second banner is passed as a path for the script to use; the banner first shown is
 * lobby_dizi_vive. The row comes last on the page but starts inactive, so it isn't drawn in its
 * place here. A change to its look belongs in Row, not in the list.
 */
export default prefab(
  VEzevMatch,
  { rodUroBanner: "Home|Texture/Mode/lobby_rod_uro" },
  <Page title={DisplayNames.DiziVive} label={$.title} back={$.back} footer={<Footer />} footerHeight={236}>
    <node name="company" x={226}>
      <Widget bottom={0} />
      {/* Behind the rooms, which cover it where there are many. */}
      <Fox scale={0.62} />
    </node>
    <LoopBox
      name="rooms"
      size={[750, 980]}
      gap={16}
      ends={[12, 12]}
      fade={56}
      list={$.list}
      parts={<Widget top={0} bottom={0} />}
    >
      <Picture name="banner" frame="Home|Texture/Mode/lobby_dizi_vive" sprite={$.banner} />
    </LoopBox>
    <node ref={$.emptyTip} name="empty" y={-110}>
      <Picture name="friends" frame="Home|Texture/Mode/nobody" />
      <Text text="还没有房间，来开第一间吧" title fontSize={34} y={-122} />
    </node>
    <Row />
  </Page>,
);
