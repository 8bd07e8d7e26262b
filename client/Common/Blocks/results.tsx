/*
 * Builds the board that shows how a game ended, and the row prefabs it is filled with. `row` draws
 * one player; its prefabs stand alone or go into a group of two or three, and RankList receives
 * the single row and both groups. The head and the board start transparent, and the trophy and the
 * defeat emblem start inactive. The clips reveal them, so the board shows nothing of its result
 * until `player` runs them. Clips find their nodes by path, which ties the node names in `Results`
 * to the track names.
 */
import { clip, ClipPlayer, confetti, Layout, Particles, prefab, ProgressBar, sparkles, wire } from "engine";
import type { Content, Label, NodeProps, Wire } from "engine";
import { RankItem, Team3v3RankItem } from "../Scripts/Results/RankItem";
import { RankList, Team3v3RankGroup, TeamRankGroup } from "../Scripts/Results/RankList";
import { Bar } from "./bar";
import { PictureButton } from "./buttons";
import { PowerBuff } from "./clans";
import { Avatar } from "./people";
import { Picture } from "./picture";
import { FAINT, Text } from "./text";

const WIDTH = 630;
/** Of a player alone, and of one in a team. */
const [TALL, LOW] = [116, 96];
/**
 * Index 0 is the first place. The single row and the pair use the same six pictures.
 */
const places = [1, 2, 3, 4, 5, 6].map((place) => `Common|Texture/Results/place_${place}`);

/** How far a player is on the way to the next level. */
export function LevelBar({
  bar,
  size,
  ...node
}: NodeProps & { bar: Wire<ProgressBar>; size: [number, number] }): Content {
  // The bar is laid out 34 high and then scaled. For [92, 20] the scale is 20 / 34 = 0.588 and the
  // width 92 / 0.588 = 156.4, which is 92 again once scaled.
  const [width, height] = size;
  // The pictures keep their round ends by being scaled as a whole.
  const scale = height / 34;
  return <Bar name="LevelProgressBar" bar={bar} fill="green" width={width / scale} scale={scale} {...node} />;
}

/** `type` is the row's own class. A row in a pair leaves ground and place to its group. */
function row(type: typeof RankItem, height: number, isInPair = false): Content {
  // Wired per call, because the prefab may carry a derived class such as Team3v3RankItem.
  const $ = wire(type);
  // The 8 missing from the height become the gap between two neighbouring rows.
  const plate = { sliced: true, size: [WIDTH, height - 8] } as const;
  // With `isInPair` the ground, `selfBgNode` and `rankSprite` are not built, so the component has
  // no node for these fields. The avatar and the two signs at its foot follow the height: at 116
  // the avatar is 94 and the signs lie at -36, at 96 they are 74 and -26.
  return (
    <node name="RankItem" size={[WIDTH, height]}>
      {!isInPair && (
        <>
          <Picture name="ground" frame="Common|Texture/row" {...plate} />
          <Picture ref={$.selfBgNode} name="bg_self" frame="Common|Texture/Results/own" {...plate} />
          <Picture name="Rank" size={[68, 86]} x={-268} sprite={$.rankSprite} />
        </>
      )}
      <Avatar size={height - 22} x={-182} avatar={$.avatarComp} click={$.onShowUserInfo} />
      <Picture
        ref={$.leaveNode}
        name="gamerLeave"
        frame="Common|Texture/Results/left"
        x={-182}
        y={22 - height / 2}
      />
      <Picture
        ref={$.againNode}
        name="Again"
        frame="Common|Texture/Results/again"
        x={-182}
        y={22 - height / 2}
        active={false}
      />
      <node name="who" size={[190, 70]} x={-30}>
        <Layout kind="column" fitContent />
        <Text
          name="NicknameLabel"
          text="游客"
          bold
          fontSize={30}
          align="left"
          size={[190, 40]}
          label={$.nicknameLabel}
        />
        <node name="xp" size={[190, 28]}>
          <Text text="经验" fontSize={22} color={FAINT} x={-73} />
          <Text
            name="XpLabel"
            bold
            fontSize={22}
            color={0x3d8f1c}
            align="left"
            size={[42, 28]}
            x={-27}
            label={$.xpLabel}
          />
          <LevelBar size={[92, 20]} x={44} bar={$.levelProgressBar} />
        </node>
      </node>
      <node name="coins" x={166}>
        <Picture ref={$.coinSpriteNode} name="coin" frame="Common|Texture/coin" size={[42, 42]} x={-42} />
        <Text name="CoinLabel" bold fontSize={30} align="left" size={[104, 40]} x={36} label={$.coinLabel} />
      </node>
      <PictureButton
        ref={$.addFriendNode}
        name="DealFriendRelation"
        frame="Common|Texture/plus"
        x={280}
        click={$.onAddFriend}
      />
      <PowerBuff x={80} scale={0.8} active={false} buff={$.teamPowerBuff} />
    </node>
  );
}

const SingleRow = prefab(RankItem, { rankSpriteFrames: places }, row(RankItem, TALL));
/**
 * Has no place pictures, since the group around it shows the place for both players.
 */
const PairRow = prefab(RankItem, {}, row(RankItem, LOW, true));
/**
 * The first picture is for the winning side and the second for the losing one, so here the index
 * is not a place.
 */
const SideRow = prefab(
  Team3v3RankItem,
  { rankSpriteFrames: ["Common|Texture/Results/won", "Common|Texture/Results/lost"] },
  row(Team3v3RankItem, LOW + 4),
);

const $pair = wire(TeamRankGroup);
/**
 * 96 * 2 + 4 = 196: two low rows and 2 to spare at the upper and the lower edge.
 */
const pairSize = [WIDTH, LOW * 2 + 4] as const;
/**
 * The rows are centred at 48 and -48, so they meet at 0, where the line divides them. Both go to
 * `rankItems`, the upper one first. The place picture has the same x as in a single row, which
 * keeps the places of both kinds in one column.
 */
const Pair = prefab(
  TeamRankGroup,
  { rankSpriteFrames: places },
  <node name="TeamRankGroup" size={pairSize}>
    <Picture name="ground" frame="Common|Texture/row" sliced size={pairSize} />
    <Picture ref={$pair.activeBgNode} name="Bg" frame="Common|Texture/Results/own" sliced size={pairSize} />
    <Picture name="line" frame="Common|Texture/line" sliced size={[520, 2]} x={40} />
    <Picture name="RankNum" size={[76, 96]} x={-268} sprite={$pair.rankSprite} />
    <PairRow y={LOW / 2} component={$pair.rankItems} />
    <PairRow y={-LOW / 2} component={$pair.rankItems} />
  </node>,
);

/**
 * Three rows of 100 fill the 300 exactly: steps 1, 0 and -1 put them at 100, 0 and -100, from top
 * to bottom.
 */
const Side = prefab(
  Team3v3RankGroup,
  {},
  <node name="Team3v3RankGroup" size={[WIDTH, (LOW + 4) * 3]}>
    {[1, 0, -1].map((step) => (
      <SideRow y={step * (LOW + 4)} />
    ))}
  </node>,
);

/** Over the board, whose upper edge is at its origin. */
const EMBLEM_Y = 150;

/**
 * "gameOverIn" only fades and scales; which emblem appears is decided by the loop played beside
 * it, through `active` keys at time 0. Each loop ends in the pose it began with, so the repeat
 * does not jump: the rays turn by a whole circle, the defeat emblem swings from -3 to 3 and back,
 * and the trophy's 13 keys alternate between 150 and 160, ending on 150 at second 12. The confetti
 * starts inactive and is switched on by "gameOverLoop".
 */
const endingClips = {
  gameOverIn: clip({
    duration: 0.5,
    tracks: {
      "Results/head": {
        scale: [
          [0, 0.3],
          [0.5, 1, "backOut"],
        ],
        opacity: [
          [0, 0],
          [0.15, 255],
        ],
      },
      "Results/RankList": {
        opacity: [
          [0, 0],
          [0.15, 255],
        ],
      },
    },
  }),
  gameOverLoop: clip({
    duration: 12,
    loop: true,
    tracks: {
      "Results/joy": { active: [[0, true]] },
      "Results/joy/rays": {
        angle: [
          [0, 0],
          [12, -360],
        ],
      },
      "Results/confetti": { active: [[0, true]] },
      "Results/head/won": { active: [[0, true]] },
      "Results/head/lost": { active: [[0, false]] },
      "Results/head/won/emblem": {
        y: Array.from({ length: 13 }, (_, time) => [time, EMBLEM_Y + (time % 2) * 10, "sineInOut"] as const),
      },
    },
  }),
  gameFailLoop: clip({
    duration: 3,
    loop: true,
    tracks: {
      "Results/joy": { active: [[0, false]] },
      "Results/head/won": { active: [[0, false]] },
      "Results/head/lost": { active: [[0, true]] },
      "Results/head/lost/emblem": {
        angle: [
          [0, -3],
          [1.5, 3, "sineInOut"],
          [3, -3, "sineInOut"],
        ],
      },
    },
  }),
};

interface ResultsProps {
  /** Of the board's upper edge. */
  y: number;
  list: Wire<RankList>;
  /**
   * One label serves both outcomes; it is drawn over whichever ribbon is active.
   */
  title: Wire<Label>;
  /** Plays "gameOverIn", and beside it "gameOverLoop" or "gameFailLoop". */
  player: Wire<ClipPlayer>;
}

/** The board with a game's placing, under a trophy or a sad fox. It belongs directly into a screen's root. */
export function Results({ y, list, title, player }: ResultsProps): Content {
  // Both heads start inactive. Their names are part of the clips' paths, as in
  // "Results/head/won/emblem", so rename them in both places.
  const head = (name: string, emblem: string, ribbon: string) => (
    <node name={name} active={false}>
      <Picture name="emblem" frame={emblem} y={EMBLEM_Y} />
      <Picture name="ribbon" frame={ribbon} sliced size={[500, 104]} y={8} />
    </node>
  );
  // The ClipPlayer stands beside "Results" and not inside it, because the paths start with that
  // name. The board is anchored at its upper edge, so as the layout fits it to its rows it grows
  // downwards and the head stays in place. Its 300 is just the height before that.
  return (
    <>
      <ClipPlayer ref={player} clips={endingClips} />
      <node name="Results" y={y}>
        <node name="joy" y={EMBLEM_Y - 20} active={false}>
          <Picture name="rays" frame="Common|Texture/rays" size={[760, 760]} />
          <Picture name="glow" frame="Common|Texture/glow" size={[480, 480]} />
          <node name="sparks" size={[560, 260]} y={30}>
            <Particles frame="Common|Texture/Results/spark" style={sparkles} />
          </node>
        </node>
        <Picture
          name="RankList"
          frame="Common|Texture/popup"
          sliced
          size={[WIDTH + 60, 300]}
          anchor={[0.5, 1]}
          opacity={0}
        >
          <Layout kind="column" top={58} bottom={32} fitContent />
          <RankList
            ref={list}
            rankItemPrefab={SingleRow}
            teamRankItemPrefab={Pair}
            team3v3RankGroupPrefab={Side}
            bgSpriteFrames={["Common|Texture/popup", "Common|Texture/popup_blue"]}
          />
        </Picture>
        <node name="head" opacity={0}>
          {head("won", "Common|Texture/Results/trophy", "Common|Texture/ribbon")}
          {head("lost", "Common|Texture/Results/defeat", "Common|Texture/ribbon_blue")}
          <Text name="title" title fontSize={54} y={18} label={title} />
        </node>
        <node name="confetti" size={[500, 20]} y={-200} active={false}>
          <Particles frame="Common|Texture/Results/slip" style={confetti} />
        </node>
      </node>
    </>
  );
}
