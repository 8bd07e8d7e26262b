/*
 * Lays out the choice of match mode as a column of three rows, each with a heading, a help button
 * and a set of stakes. Pressing a stake sends its match type and level to Mode as one string, and
 * the help button sends the match type alone. The single and pairs rows hold four stakes sized for
 * three, while the threes row shows all four in narrower buttons. Names and prices come from the
 * shared tables, so they aren't repeated here.
 */
import { Layout, prefab, wire, type Content, type Node, type Ref } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { BetLevel, MatchType } from "client/Scripts/Service/Constant";
import { BetLevelName } from "client/Scripts/Service/ConstantName";
import { GAME_RATE_COIN } from "client/Scripts/Service/GameConfig";
import { GroupBar } from "../../Blocks/groupBanners";
import { TipStrip } from "../../Blocks/tips";
import { Mode } from "../../Scripts/Mode/Mode";

const $ = wire(Mode);

/** The width of a row of stakes, in design units. */
const CONTENT_WIDTH = 650;
/**
 * The height of a stake button and of the node that holds a row of them.
 */
const HEIGHT = 140;
/**
 * The space between stakes; the two widths below are worked out from it, so the Layout has to use
 * the same value.
 */
const GAP = 12;

interface StakeProps {
  match: MatchType;
  stake: BetLevel;
  width: number;
  node?: Ref<Node>;
}

/**
 * One stake button: its level's name above a coin picture and the price. The level also picks the
 * textures stake_ and coins_ followed by its value, so a new level needs both pictures as well as
 * entries in BetLevelName and GAME_RATE_COIN.
 */
function Stake({ match, stake, width, node }: StakeProps): Content {
  // The data is the match type, a comma, then the level; the receiver has to split it in that
  // order. Coin and price are placed by width so that they fit both sizes: at 153.5 the coin sits
  // near x = -40 and the price near 28, and their boxes of 46 and 68 don't touch.
  return (
    <PictureButton
      ref={node}
      name={`stake${stake}`}
      frame={`Home|Texture/Mode/stake_${stake}`}
      sliced
      size={[width, HEIGHT]}
      click={$.onModeClick}
      data={`${match},${stake}`}
    >
      <Text text={BetLevelName[stake]!} title fontSize={32} size={[width - 24, 46]} y={38} />
      <Picture
        name="coins"
        frame={`Home|Texture/Mode/coins_${stake}`}
        size={[46, 39]}
        x={-width / 4 - 2}
        y={-25}
      />
      <Text
        text={String(GAME_RATE_COIN[stake])}
        bold
        fontSize={30}
        size={[68, 44]}
        x={width / 6 + 2}
        y={-25}
      />
    </PictureButton>
  );
}

/**
 * The two optional nodes are for rows the script has to reach: the pairs and threes rows pass
 * node, and the single row passes textNode for its description.
 */
interface RowProps {
  name: string;
  node?: Ref<Node>;
  picture: string;
  match: MatchType;
  heading: string;
  text: string;
  textNode?: Ref<Node>;
  children: Content;
}

/**
 * A mode's card, with its stakes passed as children into a row 650 wide. Heading and description
 * are anchored at their left edge, so a longer text grows to the right and keeps its start.
 */
function Row({ name, node, picture, match, heading, text, textNode, children }: RowProps): Content {
  return (
    <Picture ref={node} name={name} frame={`Home|Texture/Mode/${picture}`} size={[702, 326]}>
      <Text text={heading} title fontSize={56} anchor={[0, 0.5]} x={-96} y={102} />
      <Text
        ref={textNode}
        name="desc"
        text={text}
        color={0xffffff}
        bold
        edge={3}
        fontSize={27}
        anchor={[0, 0.5]}
        x={-92}
        y={50}
      />
      <PictureButton
        name="help"
        frame="Common|Texture/help"
        x={302}
        y={110}
        click={$.showHelp}
        data={String(match)}
      />
      <node name="Content" size={[CONTENT_WIDTH, HEIGHT]} y={-64}>
        <Layout kind="row" gapX={GAP} fitContent />
        {children}
      </node>
    </Picture>
  );
}

const { Level1, Level2, Level3, Level4 } = BetLevel;
/** A stake's width in the rows that show three of their four stakes. */
const third = (CONTENT_WIDTH - 2 * GAP) / 3;
/**
 * A stake's width where all four are shown: (650 - 3 * 12) / 4 = 153.5.
 */
const quarter = (CONTENT_WIDTH - 3 * GAP) / 4;

/**
 * Builds all four stakes at the width for three, (650 - 2 * 12) / 3, about 208.7. Together they
 * would need about 871 of the 650 available, so one has to be hidden, and the wires on the lowest
 * and the highest are there to reach them.
 */
function ThreeOfFour({ match }: { match: MatchType }): Content {
  // This block is used for both the single and the pairs row, so lowest and highest each stand for
  // two nodes, one per row. The middle two stakes carry no wire.
  return (
    <>
      <Stake match={match} stake={Level1} width={third} node={$.lowest} />
      <Stake match={match} stake={Level2} width={third} />
      <Stake match={match} stake={Level3} width={third} />
      <Stake match={match} stake={Level4} width={third} node={$.highest} />
    </>
  );
}

export default prefab(
  Mode,
  {},
  <Page title="" label={$.title} back={$.back} footer={<GroupBar node={$.rankNode} />} footerHeight={116}>
    <node name="modes" size={[750, 1130]}>
      <Layout kind="column" gapY={14} fitContent />
      <Row
        name="mode1v1"
        picture="single"
        match={MatchType.Single}
        heading="个人赛"
        text="5人局经典模式"
        textNode={$.mode1v1Desc}
      >
        <ThreeOfFour match={MatchType.Single} />
      </Row>
      <Row
        name="mode2v2"
        node={$.mode2v2}
        picture="pairs"
        match={MatchType.Team}
        heading="双人赛"
        text="2v2v2默契开战"
      >
        <ThreeOfFour match={MatchType.Team} />
      </Row>
      <Row
        name="mode3v3"
        node={$.mode3v3}
        picture="threes"
        match={MatchType.Team3v3}
        heading="三人赛"
        text="3v3公平竞技"
      >
        {[Level1, Level2, Level3, Level4].map((stake) => (
          <Stake match={MatchType.Team3v3} stake={stake} width={quarter} />
        ))}
      </Row>
      <node ref={$.tipsNode} name="tipsNode" size={[640, 52]}>
        <TipStrip />
      </node>
    </node>
  </Page>,
);
