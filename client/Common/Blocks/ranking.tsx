/*
 * Builds the parts of a ranking page: a row, a podium for the first three, a plate for the
 * player's own row, a share button and a surface to tap. Row and podium step both put a
 * StandingRow beside the nodes it fills, so one component class serves two layouts. Alternatives
 * such as place picture and rank number lie on the same spot, and several of them start inactive
 * until the component's code picks one. `springUp` is separate from these and makes a clip for a
 * panel.
 */
import {
  Button,
  clip,
  wire,
  type Clip,
  type ClipEvent,
  type Content,
  type NodeProps,
  type Wire,
  type Ref,
} from "engine";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";
import { Podium } from "../Scripts/Ranking/Podium";
import { DailyShareButton } from "../Scripts/Ranking/DailyShareButton";
import { StandingRow } from "../Scripts/Ranking/StandingRow";
import { TextButton, type Click } from "./buttons";
import { ClanEmblem } from "./clans";
import { Avatar } from "./people";
import { Picture } from "./picture";
import { ACCENT, FAINT, Text } from "./text";

const $ = wire(StandingRow);
/**
 * Rank r is at index r - 1, so index 0 holds place_1. Rows and podium steps both pass this list to
 * their StandingRow.
 */
export const placeFrames = [1, 2, 3].map((rank) => `Common|Texture/Ranking/place_${rank}`);
const ROW_HEIGHT = 112;

/**
 * `size` is left out because only the width is free; the height is ROW_HEIGHT.
 */
interface RowProps extends Omit<NodeProps, "size"> {
  width?: number;
  /** The field that takes the row. */
  row?: Ref<StandingRow>;
  nameLength?: number;
  hasVipColors?: boolean;
  /** The score counts coins. */
  coins?: boolean;
  /** Avatar and emblem take no taps, as parts of a row that does. */
  still?: boolean;
  children?: Content;
}

/** One line of any ranking: `row.show({ rank, user, score })`. */
export function RankLine({
  width = 670,
  row,
  nameLength = 8,
  hasVipColors = true,
  coins = false,
  still = false,
  children,
  ...node
}: RowProps): Content {
  // The columns are measured from both ends, so a wider row only widens the middle. At 670, `left`
  // is -335 and `right` is 311: the place is centred at -283, the avatar at -191, and the name
  // starts at -133. The score ends at 311, or at 265 with coins, which leaves 8 before the coin
  // that spans 273 to 313.
  const [left, right, size] = [-width / 2, width / 2 - 24, [width, ROW_HEIGHT] as const];
  // `still` adds `click: null` to the avatar only when it is set. Otherwise the property is
  // absent, and the avatar keeps whatever it does by default.
  return (
    <Picture name="standing" frame="Common|Texture/row" sliced size={size} {...node}>
      <StandingRow ref={row} nameLength={nameLength} hasVipColors={hasVipColors} placeFrames={placeFrames} />
      <Picture
        ref={$.highlight}
        name="own"
        frame="Common|Texture/Ranking/own"
        sliced
        size={size}
        active={false}
      />
      <Picture name="place" size={[66, 66]} x={left + 52} y={2} sprite={$.placeSprite} />
      <Text name="rank" bold fontSize={36} size={[76, 52]} x={left + 52} y={2} label={$.rankLabel} />
      <Text
        ref={$.unranked}
        text="未上榜"
        bold
        fontSize={23}
        color={FAINT}
        x={left + 52}
        y={2}
        active={false}
      />
      <Avatar size={84} x={left + 144} y={2} avatar={$.avatar} {...(still && { click: null })} />
      <ClanEmblem
        size={84}
        x={left + 144}
        y={5}
        plain={still}
        still={still}
        emblem={$.emblem}
        active={false}
      />
      <Text name="name" bold fontSize={28} anchor={[0, 0.5]} x={left + 202} y={2} label={$.nameLabel} />
      <Text
        name="score"
        bold
        fontSize={28}
        color={ACCENT}
        align="right"
        size={[200, 40]}
        anchor={[1, 0.5]}
        x={coins ? right - 46 : right}
        y={2}
        label={$.scoreLabel}
      />
      {coins && <Picture name="coin" frame="Common|Texture/coin" size={[40, 40]} x={right - 18} y={2} />}
      <Picture name="medal" size={[88, 88]} x={right - 40} y={2} sprite={$.medal} active={false}>
        <Picture name="stars" frame="Common|Texture/star" size={[36, 36]} x={-124}>
          <Text bold fontSize={28} color={ACCENT} anchor={[0, 0.5]} x={22} label={$.starLabel} />
        </Picture>
      </Picture>
      {children}
    </Picture>
  );
}

/**
 * Kept apart from `$` because a step feeds two components: its own StandingRow, and the Podium
 * that all three steps share.
 */
const $podium = wire(Podium);

/**
 * One step of the podium, with its origin on the upper edge of the block. `vacant` and `holder`
 * both start inactive, so before the podium is filled just the block and its plate are seen.
 */
function Step({ rank, x }: { rank: number; x: number }): Content {
  // Ranks 1, 2 and 3 give 174, 152 and 130, which puts the nodes at y -2, -24 and -46. The reward
  // sits at 6 - `top` inside its node, so `top` cancels out and all three rewards line up at -170
  // on the podium.
  const top = 196 - 22 * rank;
  return (
    <node name={`place${rank}`} x={x} y={top - 176}>
      <Picture name="step" frame={`Common|Texture/Ranking/step_${rank}`} anchor={[0.5, 1]} />
      <Picture name="plate" frame="Common|Texture/pill_cream" sliced size={[196, 44]} y={-36} />
      <Picture
        ref={$podium.vacancies}
        name="vacant"
        frame="Common|Texture/Ranking/vacant"
        y={58}
        active={false}
      >
        <Text text="虚位以待" bold fontSize={25} color={FAINT} y={-94} />
      </Picture>
      <node name="holder" active={false}>
        <StandingRow ref={$podium.places} nameLength={5} placeFrames={placeFrames} />
        <Avatar size={120} y={66} avatar={$.avatar} />
        <ClanEmblem size={116} y={72} emblem={$.emblem} active={false} />
        {rank === 1 && <Picture name="crown" frame="Common|Texture/Ranking/crown" y={150} />}
        <Picture name="place" size={[54, 54]} x={-66} y={24} sprite={$.placeSprite} />
        <Text name="name" bold fontSize={25} y={-36} label={$.nameLabel} />
        <Text name="score" title fontSize={32} size={[190, 44]} y={-86} label={$.scoreLabel} />
        <Picture name="reward" frame="Common|Texture/pill" sliced size={[150, 36]} y={6 - top}>
          <Text bold color={0xffffff} fontSize={21} x={-15} label={$podium.rewardLabels} />
          <Picture frame="Common|Texture/diamond" size={[28, 28]} x={48} />
        </Picture>
      </node>
    </node>
  );
}

/** The first three of any ranking, in front of its rows: `podium.show(standings)`. */
export function RankPodium({ podium }: { podium: Wire<Podium> }): Content {
  // The steps are written by rank, not from left to right. Each one adds to the same `vacancies`,
  // `places` and `rewardLabels` references, which carry no rank themselves, so keep this order.
  return (
    <node name="podium" size={[670, 384]}>
      <Podium ref={podium} />
      <Step rank={1} x={0} />
      <Step rank={2} x={-224} />
      <Step rank={3} x={224} />
    </node>
  );
}

/** Holds the player's own line on the lower edge of a page. */
export function OwnPlate({ children, ...node }: NodeProps & { children: Content }): Content {
  // Around a row of 670 by 112 this leaves a rim of 24 at the sides and 18 above and below.
  return (
    <Picture name="self" frame="Common|Texture/panel_orange" sliced size={[718, 148]} {...node}>
      {children}
    </Picture>
  );
}

/** Shares the day's card. It is hidden on OPPO, which cannot share. */
export function ShareButton(place: Pick<NodeProps, "x" | "y">): Content {
  // The handler belongs to the DailyShareButton that lies on this same button, so the two must
  // stay together.
  return (
    <TextButton
      name="share"
      text="分享"
      color="green"
      size={[240, 92]}
      click={wire(DailyShareButton).onShare}
      {...place}
    >
      <DailyShareButton />
      <PlatformVisible oppo={false} />
    </TextButton>
  );
}

/** Takes every tap that nothing in front of it takes. */
export function TapToGoOn({ click }: { click: Click }): Content {
  return (
    <>
      <node name="anywhere" size={[750, 1334]}>
        <CoverScreen />
        <Button transition="none" click={click} />
      </node>
      <Text text="点击屏幕继续" bold fontSize={28} color={0xffffff} opacity={200} y={-500} />
    </>
  );
}

/** Lets the child "panel" spring up; `ended` is called then. */
export function springUp(ended?: ClipEvent[1]): Clip {
  // The panel is opaque after 0.12 seconds, so the overshoot of "backOut" is seen in full. `ended`
  // fires at 0.3, the end of the clip; a new duration must be set there and in the scale track
  // too. The track finds its node by the name "panel".
  return clip({
    duration: 0.3,
    tracks: {
      panel: {
        scale: [
          [0, 0.6],
          [0.3, 1, "backOut"],
        ],
        opacity: [
          [0, 0],
          [0.12, 255],
        ],
      },
    },
    events: ended ? [[0.3, ended]] : [],
  });
}
