/*
 * Lays out the team lobby: balances and rate on top, seats in the middle, actions in the footer.
 * Three seat plans lie in the same place and all start hidden, so Match has to show the one that
 * fits the game. The footer likewise holds two areas on top of each other, one for starting and
 * one for the search. Texts that change are wired as labels.
 */
import { ClipPlayer, prefab, Widget, wire, type Content } from "engine";
import { Page } from "client/Common/Blocks/page";
import { CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { FindMateButton, MainButton } from "../Blocks/operations";
import { around, FriendSeat, TeamSeat } from "../Blocks/seats";
import { Match } from "../Scripts/Match";
import { sweep } from "../Scripts/movements";

const $ = wire(Match);

/**
 * Both sides of the three-a-side plan use these positions, and the length also shifts the
 * opponents' indexes.
 */
const row = [-214, 0, 214];

/** Everybody for himself, around one table. */
function Single(): Content {
  // Five places come from around. Index 0 is falsy and so gets the scale 1.16, while the other
  // four stay at 1.
  return (
    <node ref={$.singleSeats} name="single" active={false}>
      <Picture name="table" frame="Match|Texture/table" size={[400, 400]} y={10} />
      {around(5, 268, 284).map((place, index) => (
        <FriendSeat index={index} {...place} scale={index ? 1 : 1.16} />
      ))}
    </node>
  );
}

function Pair(): Content {
  // The two seats lie 158 to either side of the centre and keep the indexes 0 and 1.
  return (
    <node ref={$.groupSeats} name="group" active={false}>
      <Picture name="mat" frame="Common|Texture/popup_blue" sliced size={[680, 480]} />
      <FriendSeat index={0} x={-158} y={24} scale={1.42} />
      <FriendSeat index={1} x={158} y={24} scale={1.42} />
    </node>
  );
}

/** The opponents opposite, as at a table. */
function Threes(): Content {
  // The own side has the indexes 0 to 2 and the opponents 3 to 5, so the order of the seats
  // matters to whoever fills them. The mats are 310 high: the lower ends at -41 and the upper
  // begins at 29, which puts the versus sign at -6, midway between them.
  return (
    <node ref={$.tripleSeats} name="triple" active={false}>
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
      <Picture name="versus" frame="Match|Texture/versus" y={-6} />
    </node>
  );
}

function Operations(): Content {
  // The start button and the waiting notice share the same spot, so they should not be shown
  // together. The button reaches to x 210 and the one for finding mates begins at 225, so these
  // two fit side by side.
  return (
    <node ref={$.operationArea} name="operation" size={[750, 260]}>
      <MainButton node={$.startButton} name="start" text="开始游戏" click={$.startMatch} />
      <Picture
        ref={$.waitingTip}
        name="waiting"
        frame="Match|Texture/notice"
        sliced
        size={[400, 92]}
        y={20}
        active={false}
      >
        <Text text="等待队长开始匹配…" title fontSize={34} size={[360, 60]} y={2} />
      </Picture>
      <FindMateButton node={$.findMateButton} click={$.openPartyList} />
      <Text title fontSize={26} y={-76} label={$.costLabel} />
    </node>
  );
}

function Matching(): Content {
  // Has the same size as the area for starting and begins hidden; showing it means hiding the
  // other.
  return (
    <node ref={$.matchingArea} name="matching" size={[750, 260]} active={false}>
      <Picture name="radar" frame="Match|Texture/radar" y={38}>
        <ClipPlayer clips={{ sweep }} playOnLoad />
      </Picture>
      <Text name="clock" text="00:00" title fontSize={66} y={42} label={$.clockLabel} />
      <Text title fontSize={28} y={-104} label={$.expectLabel} />
    </node>
  );
}

/**
 * The title is left empty here because its label is wired to Match. The footer's 270 leave room
 * for areas of 260.
 */
export default prefab(
  Match,
  {},
  <Page
    title=""
    label={$.titleLabel}
    back={$.back}
    footerHeight={270}
    footer={
      <>
        <Operations />
        <Matching />
      </>
    }
  >
    <node name="top" size={[750, 120]}>
      <Widget top={0} />
      <CurrencyBar y={32} />
      <Picture name="rate" frame="Common|Texture/pill_green" sliced size={[200, 46]} y={-36}>
        <Text title fontSize={30} y={1} label={$.rateLabel} />
      </Picture>
    </node>
    <node name="seats" y={-50}>
      <Single />
      <Pair />
      <Threes />
    </node>
  </Page>,
);
