/*
 * Puts the match lobby together as one page driven by `Match`. The middle holds three groups of
 * seats, for single, 2v2 and 3v3 play, and the footer two areas, one for before the matching and
 * one for during it. Alternatives lie on top of each other, and those that start inactive wait for
 * `Match`, which holds refs to them, to show them.
 */
import { ClipPlayer, prefab, Widget, wire, type Content, type Label, type Ref } from "engine";
import { Page } from "client/Common/Blocks/page";
import { CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import ChatToolbar from "client/Common/Prefab/ChatToolbar/ChatToolbar";
import { FindMateButton, MainButton } from "../Blocks/operations";
import { Props } from "../Blocks/props";
import { atTable, Fox, FriendSeat, Table, TeamSeat } from "../Blocks/seats";
import { Strength } from "../Blocks/strength";
import { Match } from "../Scripts/Match";
import { MatchingClock } from "../Scripts/MatchingClock";
import { sweep, tick } from "../Scripts/movements";

/**
 * The functions below all fill this one object, so the page's refs are spread over the whole file.
 */
const $ = wire(Match);

/**
 * Seats stand 214 apart. A name plate is 200 wide, which leaves a gap of 14, and the outer plates
 * end at 314, inside the mat's half width of 350.
 */
const row = [-214, 0, 214];

/**
 * The seat at index 0 is the player's own, in front, and so drawn larger: `index ? 1 : 1.16` gives
 * 1.16 for 0 and 1 for the other four.
 */
function Single(): Content {
  return (
    <node ref={$.singleSeats} name="single" y={70} scale={0.9} active={false}>
      <Table fox={$.foxes} />
      {atTable.map((place, index) => (
        <FriendSeat index={index} {...place} scale={index ? 1 : 1.16} />
      ))}
    </node>
  );
}

function Pair(): Content {
  // This fox shares `$.foxes` with the one in `Single`. The mat comes after it and hides its lower
  // half, as the table does there.
  return (
    <node ref={$.groupSeats} name="group" y={-60} active={false}>
      <Fox y={130} scale={0.84} fox={$.foxes} />
      <Picture name="mat" frame="Common|Texture/popup_blue" sliced size={[680, 440]} />
      <FriendSeat index={0} x={-166} y={24} scale={1.42} />
      <FriendSeat index={1} x={166} y={24} scale={1.42} />
      <Picture name="together" frame="Match|Texture/together" y={30}>
        <ClipPlayer clips={{ tick }} playOnLoad />
      </Picture>
    </node>
  );
}

/** The seats of a 3v3 match, with the opponents' row facing the team's. */
function Threes(): Content {
  // Indexes run on across both rows: 0 to 2 for the team, then 3 + 0 to 3 + 2 for the opponents.
  // No fox is drawn in this group.
  return (
    <node ref={$.tripleSeats} name="triple" y={24} scale={0.96} active={false}>
      <node name="own" y={-196}>
        <Picture name="mat" frame="Common|Texture/popup_blue" sliced size={[700, 310]} />
        {row.map((x, index) => (
          <TeamSeat index={index} x={x} y={18} />
        ))}
      </node>
      <node name="others" y={184}>
        <Picture name="mat" frame="Match|Texture/frame_red" sliced size={[700, 310]} />
        {row.map((x, index) => (
          <TeamSeat index={row.length + index} x={x} y={18} isFoe />
        ))}
      </node>
      <Picture name="versus" frame="Match|Texture/versus" y={-6}>
        <ClipPlayer clips={{ tick }} playOnLoad />
      </Picture>
    </node>
  );
}

function Operations(): Content {
  // The only one of the two areas that starts active. Its start button and the waiting notice
  // share a spot at y 20 and both start inactive, so neither shows until `Match` chooses.
  return (
    <node ref={$.operationArea} name="operation" size={[750, 260]}>
      <MainButton node={$.startButton} name="start" text="开始游戏" click={$.startMatch} />
      <Picture
        ref={$.waitingTip}
        name="waiting"
        frame="Match|Texture/notice"
        sliced
        size={[420, 124]}
        y={20}
        active={false}
      >
        <Text text="等待队长开始匹配…" title fontSize={38} size={[376, 60]} y={2} />
      </Picture>
      <FindMateButton node={$.findMateButton} click={$.openPartyList} />
      <Note label={$.costLabel} />
    </node>
  );
}

/** A line of text under the main button or the clock. */
function Note({ label }: { label: Ref<Label> }): Content {
  // Only the label can be reached from outside; the plate around it has no ref.
  return (
    <Picture name="note" frame="Common|Texture/pill_cream" sliced size={[284, 46]} y={-88}>
      <Text bold fontSize={26} size={[256, 36]} y={1} label={label} />
    </Picture>
  );
}

function Matching(): Content {
  // The same size as the operation area, which it replaces while matching. `MatchingClock` sits on
  // the clock's own text node. The `expect` node wraps the note to give the page a ref for hiding
  // plate and text together, which `Note` itself does not offer.
  return (
    <node ref={$.matchingArea} name="matching" size={[750, 260]} active={false}>
      <Picture name="plate" frame="Match|Texture/notice" sliced size={[420, 124]} y={20} />
      <Picture name="radar" frame="Match|Texture/radar" x={-144} y={22}>
        <ClipPlayer clips={{ sweep }} playOnLoad />
      </Picture>
      <Text name="clock" text="00:00" title fontSize={76} x={44} y={22}>
        <MatchingClock />
      </Text>
      <node ref={$.expectNote} name="expect">
        <Note label={$.expectLabel} />
      </node>
    </node>
  );
}

/**
 * The title is empty because `$.titleLabel` lets `Match` write it. In the footer both areas lie in
 * one place, with the props above them: at y 152 the lowest edge of an offer is at 102, clear of
 * the main button, whose top is at 20 + 66 = 86. `Widget` holds the currency, strength and rate at
 * the top edge of the page.
 */
export default prefab(
  Match,
  {},
  <Page
    title=""
    label={$.titleLabel}
    back={$.back}
    overlay={<ChatToolbar />}
    footerHeight={270}
    footer={
      <>
        <Operations />
        <Matching />
        <Props y={152} />
      </>
    }
  >
    <node name="seats" y={-50}>
      <Single />
      <Pair />
      <Threes />
    </node>
    <node name="top" size={[750, 120]}>
      <Widget top={0} />
      <CurrencyBar y={32} />
      <Strength x={226} y={-38} />
      <Picture name="rate" frame="Common|Texture/pill_green" sliced size={[230, 54]} y={-38}>
        <Text title fontSize={34} y={1} label={$.rateLabel} />
      </Picture>
    </node>
  </Page>,
);
