/*
 * Lays out the custom room's page and wires it to the `Room` component: the `$` handles tie nodes,
 * labels and taps to that class's fields and methods. Both seatings, the mode switch and the
 * buttons are built up front, and `Room.render` then chooses what shows from the team's state. The
 * seat groups and the switch start inactive, so none of them appears before a render with a known
 * team.
 */
import { prefab, Toggle, ToggleGroup, Widget, wire, type Content, type Wire } from "engine";
import { Page } from "client/Common/Blocks/page";
import { CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import ChatToolbar from "client/Common/Prefab/ChatToolbar/ChatToolbar";
import { FindMateButton, MainButton, SideButton } from "../Blocks/operations";
import { atTable, RoomSeat, Table } from "../Blocks/seats";
import { Room } from "../Scripts/Room";

const $ = wire(Room);

/**
 * One mat for each pair, by pair index. `Pairs` builds as many pairs as there are entries, so a
 * fourth entry would also add two seats.
 */
const frames = ["Common|Texture/popup", "Common|Texture/popup_blue", "Match|Texture/frame_green"];

/**
 * The node's name is more than a label: `Room.changeMode` compares it with "Single" to decide
 * which room type to ask for.
 */
function Kind({
  name,
  text,
  x,
  toggle,
}: {
  name: string;
  text: string;
  x: number;
  toggle: Wire<Toggle>;
}): Content {
  return (
    <node name={name} size={[150, 56]} x={x}>
      <Toggle ref={toggle} transition="none" changed={$.changeMode} />
      <Picture
        ref={wire(Toggle).mark}
        name="mark"
        frame="Common|Texture/pill_green"
        sliced
        size={[150, 56]}
      />
      <Text text={text} title fontSize={28} y={1} />
    </node>
  );
}

function Head(): Content {
  return (
    <node name="top" size={[750, 190]}>
      <Widget top={0} />
      <CurrencyBar y={67} />
      <Picture name="number" frame="Common|Texture/panel" sliced size={[330, 88]} x={-178} y={-24}>
        <Text bold fontSize={34} size={[300, 44]} y={14} label={$.numberLabel} />
        <Text text="不结算金币" fontSize={22} y={-19} opacity={190} />
      </Picture>
      <Picture
        ref={$.modeSwitch}
        name="kind"
        frame="Common|Texture/pill"
        sliced
        size={[316, 64]}
        x={178}
        y={-24}
        active={false}
      >
        <ToggleGroup />
        <Kind name="Single" text="个人" x={-79} toggle={$.singleToggle} />
        <Kind name="Team" text="组队" x={79} toggle={$.teamToggle} />
      </Picture>
    </node>
  );
}

/**
 * `Room.render` hands members to these seats by position, so the order of `atTable` decides who
 * sits where.
 */
function Singles(): Content {
  return (
    <node ref={$.singleSeats} name="single" active={false}>
      <Table />
      {atTable.map((place, index) => (
        <RoomSeat index={index} {...place} />
      ))}
    </node>
  );
}

/** The seats of a team room, in pairs. */
function Pairs(): Content {
  // Pair p stands at (p - 1) * 242 and holds seats 2p and 2p + 1: pair 0 is at x -242 with seats 0
  // and 1, pair 2 at x 242 with seats 4 and 5.
  return (
    <node ref={$.groupSeats} name="group" active={false}>
      {frames.map((frame, pair) => (
        <node name={`pair${pair}`} x={(pair - 1) * 242}>
          <Picture name="mat" frame={frame} sliced size={[234, 600]} />
          <RoomSeat index={pair * 2} y={146} />
          <RoomSeat index={pair * 2 + 1} y={-114} />
        </node>
      ))}
    </node>
  );
}

/**
 * Start, ready and cancel get no position of their own, and can share one because `Room.render`
 * shows at most one of them at a time.
 */
function Operations(): Content {
  return (
    <>
      <MainButton node={$.startButton} name="start" text="开始游戏" click={$.startGame} />
      <MainButton node={$.readyButton} name="ready" text="准备" color="green" click={$.prepare} data="true" />
      <MainButton node={$.cancelButton} name="cancel" text="取消准备" color="grey" click={$.prepare} />
      <SideButton name="invite" text="邀请好友" x={-290} color="blue" click={$.inviteFriends} />
      <FindMateButton node={$.findMateButton} click={$.openPartyList} />
    </>
  );
}

export default prefab(
  Room,
  {},
  <Page
    title=""
    label={$.titleLabel}
    back={$.back}
    overlay={<ChatToolbar />}
    footerHeight={270}
    footer={<Operations />}
  >
    <node name="seats" y={-84}>
      <Singles />
      <Pairs />
    </node>
    <Head />
  </Page>,
);
