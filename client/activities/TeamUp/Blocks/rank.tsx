/*
 * Lays out the ranking part of a poster: a podium for three pairs, a column of further rows, the
 * player's own row and the frames to be won. The markup holds no standings; its refs hand nodes
 * and items to `PairRank`, which fills them and copies more rows on request. The own row lives
 * either in the board or in a footer bar, and one of the two must exist whenever `PairRank` draws.
 */
import { wire, type ComponentProps, type Content, type NodeProps, type Ref } from "engine";
import { FooterGround, type Theme } from "client/activities/Activity/Blocks/poster";
import { RankRow } from "client/activities/Activity/Blocks/rows";
import { ActRankItem } from "client/activities/Activity/Scripts/People/ActRankItem";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RewardType } from "client/Scripts/Service/ActReward";
import { FixedOwnRank, PairRank } from "../Scripts/PairRank";
import { RANK_PRIZES, type RankedActivity } from "../Scripts/rules";
import { Column, Note, Section, Showcase, WIDTH } from "./section";

const $ = wire(PairRank);
const item = wire(ActRankItem);

const PODIUM_HEIGHT = 412;
/**
 * Inactive at first: `PairRank` turns the row on once it has a standing of the player's to draw.
 */
const ownRow = { name: "own", ground: "Common|Texture/row_yellow", active: false };

/**
 * The node's origin is the top edge of the step, so avatars and names keep their offsets at any
 * height. The podium is measured from its middle, hence `y`: a height of 266 gives 266 - 206 = 60,
 * and the step hangs from there down to -206, the podium's bottom edge.
 */
function Step({ place, x, height }: { place: 1 | 2 | 3; x: number; height: number }): Content {
  const name = { bold: true, fontSize: 23, size: [166, 30] } as const;
  return (
    <node name={`place${place}`} x={x} y={height - PODIUM_HEIGHT / 2}>
      <ActRankItem ref={$.topRankList} />
      <Picture frame={`TeamUp|Texture/step_${place}`} sliced size={[208, height]} anchor={[0.5, 1]} />
      <Avatar avatar={item.avatarComp} size={96} x={-42} y={38} />
      <Avatar avatar={item.cpAvatarComp} size={96} x={42} y={38} />
      {place === 1 && <Picture frame="TeamUp|Texture/crown" y={108} />}
      <Picture frame="Common|Texture/row" sliced size={[184, 78]} y={-54} />
      <Text label={item.nickName} {...name} y={-38} />
      <Text label={item.cpNickName} {...name} y={-66} />
      <Picture frame="Common|Texture/pill" sliced size={[184, 44]} y={-118}>
        <Text label={item.rankScore} bold fontSize={21} color={0xffe9a0} size={[164, 30]} />
      </Picture>
      <Text label={item.rank} title fontSize={place === 1 ? 68 : 46} y={(-132 - height) / 2} />
    </node>
  );
}

interface RankBoardProps extends ComponentProps<PairRank> {
  theme: Theme;
  title: string;
  rank: Ref<PairRank>;
  /** False on a poster that has an `OwnRankBar`. */
  hasOwnRow?: boolean;
}

/** A whole section of a poster. */
export function RankBoard({ theme, title, rank, hasOwnRow = true, ...props }: RankBoardProps): Content {
  // `PairRank` matches `topRankList` with the standings by index, so the steps are written in
  // order of place, whatever their x. The one `RankRow` in "places" is the pattern for the rest:
  // ten places less three on the podium make seven rows.
  return (
    <Column name="ranking">
      <PairRank ref={rank} {...props} />
      <Section theme={theme} title={title} gap={10}>
        <node name="podium" size={[WIDTH, PODIUM_HEIGHT]}>
          <Step place={1} x={0} height={266} />
          <Step place={2} x={-216} height={232} />
          <Step place={3} x={216} height={212} />
        </node>
        <Column ref={$.rankLayout} name="places" gap={10}>
          <RankRow />
        </Column>
        <TextButton ref={$.btnMore} text="查看更多" color="blue" size={[240, 72]} click={$.onTouchMore} />
        {hasOwnRow && <RankRow {...ownRow} row={$.rankSelf} />}
      </Section>
    </Column>
  );
}

/** A poster's footer that keeps the player's own row in sight while the rank scrolls. */
export function OwnRankBar({ theme, ...node }: NodeProps & { theme: Theme }): Content {
  return (
    <node name="ownBar" {...node}>
      <FixedOwnRank />
      <FooterGround theme={theme} rise={10} />
      <RankRow {...ownRow} row={wire(FixedOwnRank).row} y={4} />
    </node>
  );
}

/** The frames that the first ten pairs win. */
export function RankPrizes({ actId }: { actId: RankedActivity }): Content {
  // Frame ids run on from `firstFrame`, one for each heading, so places four to ten share
  // `firstFrame + 3`.
  const { firstFrame } = RANK_PRIZES[actId];
  const headings = ["第一名", "第二名", "第三名", "第四～十名"];
  const rewards = headings.map((_, at) => ({ type: RewardType.AvatarBox, id: firstFrame + at }));
  return (
    <>
      <Showcase rewards={rewards} headings={headings} size={132} />
      <Note text="所有上榜玩家均可获得限定称号" />
    </>
  );
}
