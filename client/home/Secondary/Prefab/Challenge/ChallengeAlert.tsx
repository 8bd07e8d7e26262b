/*
 * Lays out the page of a running contest: the track in the middle, decorations and exit at the
 * top, team seats, and a footer whose controls change with the player's state. Nearly everything
 * is wired to ChallengeMatch, which switches the nodes on and off and plays the clips. The clips
 * come in pairs, an entrance and a loop, for the single contest and for the three-player one. They
 * find their targets by node path, so the names in the layout matter.
 */
import {
  clip,
  ClipPlayer,
  Layout,
  prefab,
  Widget,
  wire,
  type Content,
  type Label,
  type Node,
  type Wire,
  type Ref,
} from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import ChatToolbar from "client/Common/Prefab/ChatToolbar/ChatToolbar";
import { MainButton } from "client/home/Match/Blocks/operations";
import { TeamSeat } from "client/home/Match/Blocks/seats";
import { MatchingClock } from "client/home/Match/Scripts/MatchingClock";
import { sweep } from "client/home/Match/Scripts/movements";
import { SIGN_UP_COINS } from "client/Scripts/Service/contestRules";
import { Track } from "../../Blocks/challengeTrack";
import { ChallengeMatch } from "../../Scripts/Challenge/ChallengeMatch";

const $ = wire(ChallengeMatch);

/** The track rises to its place. */
const open = (y: number, scale: number) =>
  clip({
    duration: 0.6,
    tracks: {
      "content/track": {
        y: [
          [0, y - 90],
          [0.6, y, "backOut"],
        ],
        scale: [
          [0, scale * 0.9],
          [0.6, scale, "quadOut"],
        ],
        opacity: [
          [0, 0],
          [0.3, 255],
        ],
      },
    },
  });

/**
 * The loop must be given the same y as the entrance it follows, or the track jumps when one hands
 * over to the other. Each track of keys ends on its first value, so the repeat every 4 seconds is
 * seamless: with y = -50 the track drifts to -42 and back. Scale is left alone here and stays as
 * the entrance set it, at 1.1 or 0.98.
 */
const idle = (y: number) =>
  clip({
    duration: 4,
    loop: true,
    tracks: {
      "content/track": {
        y: [
          [0, y],
          [2, y + 8, "sineInOut"],
          [4, y, "sineInOut"],
        ],
      },
      "content/top/ufo": {
        angle: [
          [0, 0],
          [2, 14, "sineInOut"],
          [4, 0, "sineInOut"],
        ],
      },
    },
  });

/** In the three-player contests the track stands higher, to leave room for the seats. */
const clips = { open: open(-50, 1.1), idle: idle(-50), open_3v3: open(60, 0.98), idle_3v3: idle(60) };

/**
 * The text is fixed wording and the label is a wire for wording set by the script; a note normally
 * needs one of the two.
 */
interface NoteProps {
  node: Ref<Node>;
  text?: string;
  label?: Wire<Label>;
  /**
   * Placed after the text in the same row, which is how a coin comes to stand behind an amount.
   */
  children?: Content;
}

/** A line under the main button. */
function Note({ node, text, label, children }: NoteProps): Content {
  // Notes start inactive and share the same y of -88, so two shown at once would cover each other.
  // The row layout fits the pill to its content, so the width of 280 is a starting value.
  return (
    <Picture
      ref={node}
      name="note"
      frame="Common|Texture/pill_cream"
      sliced
      size={[280, 48]}
      y={-88}
      active={false}
    >
      <Layout kind="row" left={24} right={24} gapX={6} fitContent />
      <Text text={text} bold fontSize={26} label={label} />
      {children}
    </Picture>
  );
}

/**
 * Three groups stand for three states: not signed up, signed up but not started, and matching. The
 * main button of each, and cancel too, calls toNextChallengeStatus, so that method has to tell
 * from the current state what a press means. The buttons of the last two states have empty
 * captions here because they share the actionLabels wire, through which the script writes them.
 */
function Operations(): Content {
  // Shared by the cost note and the reward note, so both coins keep one size; as const keeps the
  // size a pair instead of a plain array of numbers.
  const coin = { frame: "Common|Texture/coin", size: [32, 32] } as const;
  return (
    <>
      <node ref={$.notJoinUI} name="notJoin">
        <TextButton
          name="join"
          text="报名参赛"
          size={[420, 132]}
          fontSize={56}
          y={20}
          click={$.toNextChallengeStatus}
        />
        <Note node={$.joinCostNode} text={`消耗${SIGN_UP_COINS}`}>
          <Picture {...coin} />
        </Note>
        <Note node={$.joinCostFreeNode} text="每日首次限时免费" />
        <Note node={$.joinCostClanFreeNode} text="荣誉之战，报名无需金币" />
      </node>
      <MainButton
        node={$.notStartUI}
        name="notStart"
        text=""
        color="green"
        label={$.actionLabels}
        click={$.toNextChallengeStatus}
      />
      <node ref={$.matchingUI} name="matching" y={20} active={false}>
        <Picture frame="Match|Texture/notice" sliced size={[400, 124]} x={-130}>
          <Picture name="radar" frame="Match|Texture/radar" x={-136}>
            <ClipPlayer clips={{ sweep }} playOnLoad />
          </Picture>
          <Text text="匹配中" bold color={0xffffff} fontSize={26} x={50} y={30} />
          <Text name="clock" text="00:00" title fontSize={56} x={50} y={-18}>
            <MatchingClock />
          </Text>
        </Picture>
        <TextButton
          name="cancel"
          text=""
          color="red"
          size={[240, 112]}
          x={210}
          label={$.actionLabels}
          click={$.toNextChallengeStatus}
        />
      </node>
      <Note node={$.currentRewardNode} label={$.currentRewardLabel}>
        <Picture ref={$.currentRewardIcon} {...coin} />
      </Note>
    </>
  );
}

/**
 * The chat overlay and the seats start inactive. The three seats stand at x -200, 0 and 200 with
 * indexes 0 to 2, and the _3v3 clips raise the track to y 60 to clear them. Names such as track,
 * top and ufo are used in the clip paths, so renaming one here stops its animation.
 */
export default prefab(
  ChallengeMatch,
  {},
  <Page
    title=""
    label={$.title}
    back={$.back}
    sky={$.background}
    footerHeight={260}
    footer={<Operations />}
    overlay={
      <node ref={$.chatToolBar} name="chat" size={[750, 1334]} active={false}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <ChatToolbar />
      </node>
    }
    parts={<ClipPlayer ref={$.clips} clips={clips} />}
  >
    <Track track={$.track} />
    <node name="top" size={[750, 200]}>
      <Widget top={0} />
      <Picture ref={$.decorations} name="planet" frame="Secondary|Texture/Challenge/planet" x={-270} y={10} />
      <Picture ref={$.decorations} name="ufo" frame="Secondary|Texture/Challenge/ufo" x={-130} y={-70} />
      <node ref={$.clanChanllengeLink} name="clanLink" x={-248} />
      <PictureButton
        name="help"
        frame="Common|Texture/help"
        size={[72, 72]}
        x={310}
        y={58}
        click={$.onOpenSpec}
      />
      <TextButton
        ref={$.btnExit}
        name="exit"
        text="退出"
        color="red"
        size={[112, 80]}
        fontSize={30}
        x={304}
        y={-34}
        click={$.onClickExit}
      />
    </node>
    <node ref={$.seatList} name="seats" size={[750, 190]} active={false}>
      <Widget bottom={-26} />
      {[-200, 0, 200].map((x, index) => (
        <TeamSeat index={index} x={x} y={23} scale={0.9} />
      ))}
    </node>
  </Page>,
);
