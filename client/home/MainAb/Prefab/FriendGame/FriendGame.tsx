/*
 * Builds the page for playing with friends: two large buttons to create or join a room, and below
 * them the list of friends' rooms. The page's own actions go to `FriendGame`, which also renders
 * the list; what a row shows and does goes through `FriendsRoomListItem`. The refresh button and
 * the tip for an empty list are wired to `FriendGame` as well.
 */
import { prefab, Widget, wire, type Content, type Wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ListBox, ListPanel } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { FriendGame } from "../../Scripts/FriendGame/FriendGame";
import { FriendsRoomListItem } from "../../Scripts/FriendGame/FriendsRoomListItem";

const $ = wire(FriendGame);
/**
 * Belongs to a single row: these wires are used inside `Row`, where the component sits, and not on
 * the page.
 */
const $row = wire(FriendsRoomListItem);

/**
 * What differs between the two ways in.
 */
interface WayProps {
  /**
   * Serves twice, as the node's name and as the last part of the picture's path, so a new way
   * needs a picture of that name.
   */
  name: string;
  text: string;
  x: number;
  /**
   * A wire to a handler, not a plain function, since the component exists only once the prefab
   * does.
   */
  click: Wire<() => void>;
}

/**
 * `x` and `click` pass through in `button`. The spread comes last, so a property added to
 * `WayProps` would override the fixed ones.
 */
function Way({ name, text, ...button }: WayProps): Content {
  return (
    <PictureButton name={name} frame={`MainAb|Texture/FriendGame/${name}`} size={[343, 236]} {...button}>
      <Text text={text} title fontSize={46} y={-70} />
    </PictureButton>
  );
}

/**
 * The row and the avatar in it have separate clicks: the row enters the room, the avatar opens the
 * owner's details.
 */
function Row(): Content {
  // The owner's name has a fixed box from -196 to 74, clear of the room number that begins at 157.
  // The mode starts at a fixed -50, which leaves the game's name 146 before the two would touch.
  return (
    <PictureButton name="row" frame="Common|Texture/row" sliced size={[646, 132]} click={$row.onRoomEnter}>
      <FriendsRoomListItem />
      <Avatar size={98} x={-260} y={2} avatar={$row.avatar} click={$row.onUserInfoClick} />
      <Text
        name="owner"
        bold
        fontSize={31}
        align="left"
        anchor={[0, 0.5]}
        size={[270, 42]}
        x={-196}
        y={28}
        label={$row.nickname}
      />
      <Text name="game" fontSize={25} anchor={[0, 0.5]} x={-196} y={-25} label={$row.gameLabel} />
      <Text
        name="mode"
        fontSize={25}
        anchor={[0, 0.5]}
        x={-50}
        y={-25}
        opacity={190}
        label={$row.modeLabel}
      />
      <Text name="number" bold fontSize={30} size={[150, 42]} x={232} y={30} label={$row.roomLabel} />
      <Picture name="state" frame="Common|Texture/pill" sliced size={[132, 46]} x={232} y={-24}>
        <Text bold fontSize={25} size={[110, 36]} y={1} label={$row.stateLabel} />
      </Picture>
    </PictureButton>
  );
}

/**
 * The vertical places depend on each other. The ways end at 8 + 236 = 244, and the panel begins 20
 * lower at 264. Inside it the head ends at 94, and the list begins at 98. The ways stand at ±179.5
 * so that two widths of 343 and a gap of 16 fill 702.
 */
export default prefab(
  FriendGame,
  {},
  <Page
    name="FriendGame"
    title="好友约局"
    back={$.onBack}
    aside={<PictureButton name="help" frame="Common|Texture/help" click={$.onClickHelp} />}
    bottom={20}
  >
    <node name="ways" size={[702, 236]}>
      <Widget top={8} />
      <Way name="create" text="创建房间" x={-179.5} click={$.onCreateRoom} />
      <Way name="join" text="加入房间" x={179.5} click={$.onJoinRoom} />
    </node>
    <ListPanel name="rooms" size={[702, 800]} top={264}>
      <node name="head" size={[702, 84]}>
        <Widget top={10} />
        <Text text="好友的房间" bold fontSize={34} anchor={[0, 0.5]} x={-320} />
        <PictureButton
          name="refresh"
          frame="Common|Texture/disc_blue"
          size={[68, 68]}
          x={296}
          click={$.onRefurbish}
        >
          <Picture name="sign" frame="MainAb|Texture/FriendGame/refresh" y={2} />
        </PictureButton>
      </node>
      <ListBox
        name="list"
        size={[660, 680]}
        gap={12}
        ends={[4, 12]}
        row={<Row />}
        render={$.onRenderList}
        list={$.list}
        parts={<Widget top={98} bottom={20} />}
      />
      <EmptyTip node={$.emptyTip} picture="MainAb|Texture/nobody" text="暂无房间" scale={1.5} y={-40} />
    </ListPanel>
  </Page>,
);
