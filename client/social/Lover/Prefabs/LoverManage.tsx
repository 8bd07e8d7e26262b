/*
 * Lays out the stage of a nest that is in use: the days together, two figures, a story, the ring
 * box and the bless button. LoverManage is wired to the labels and fills the ring list, whose
 * cells are the same as on the shelves. The texts hang from the stage's top edge, while the ring
 * box stretches between both edges and carries its ribbon and the bless button along.
 */
import { Sprite, Layout, prefab, Widget, wire, type Content, type Label, type Ref } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, ROSE, Text } from "client/Common/Blocks/text";
import { Line, Stage } from "../Blocks/nest";
import { RingCell } from "../Blocks/rings";
import { Hearts } from "../Scripts/Hearts";
import { LoverManage } from "../Scripts/LoverManage";
import { NAMELESS_GAP } from "../Scripts/LoverRingManage";

const $ = wire(LoverManage);

/** Of a row of rings. */
const ROW_HEIGHT = 190;

/**
 * Full frame paths for Hearts, whose prefab has no picture of its own.
 */
const hearts = [
  "Lover|Texture/love_pink",
  "Lover|Texture/love_blue",
  "Lover|Texture/love_green",
  "Lover|Texture/love_yellow",
  "Lover|Texture/love_purple",
];

/**
 * The fixed size mode keeps a heart at 52 by 50 whichever frame it is given.
 */
const Heart = prefab(Sprite, { sizeMode: "fixed" }, <node name="heart" size={[52, 50]} />);

/**
 * Takes whatever a PictureButton takes. `heart` is only the last part of a frame's path:
 * "love_pink" becomes "Lover|Texture/love_pink", unlike the full paths in `hearts`.
 */
type FigureProps = Parameters<typeof PictureButton>[0] & {
  heart: string;
  text: string;
  label: Ref<Label>;
};

/** A number of the couple's, on a plate that tells more when it is tapped. */
function Figure({ heart, text, label, children, ...button }: FigureProps): Content {
  // The spread comes last, so a caller can replace the frame or the size as well as add a name, a
  // ref or a click. Children are placed after the heart and the text.
  return (
    <PictureButton frame="Common|Texture/row" sliced size={[326, 68]} {...button}>
      <Picture frame={`Lover|Texture/${heart}`} size={[38, 37]} x={-126} />
      <Text text={text} label={label} bold fontSize={26} align="left" size={[204, 38]} x={4} />
      {children}
    </PictureButton>
  );
}

/**
 * The settings button and the history mark share the wire `ownersOnly`, so a node added to that
 * ref joins the same group. These two and the divorcing tip start active, which leaves hiding them
 * to LoverManage. The tip sits 108 above a line that is 34 below the stage's top, so it lies 74
 * above the stage, over the banner. With one row of rings the stage needs 318 + 42 + 190 + 8 + 160
 * = 718 in height. The bless button's line is 72 below the box and so 88 above the stage's lower
 * edge, clear of both.
 */
export default prefab(
  LoverManage,
  {},
  <Stage name="LoverManage" leastRows={ROW_HEIGHT}>
    <Line top={34}>
      <node name="together">
        <Layout kind="row" gapX={14} fitContent />
        <Text name="kind" label={$.kind} bold fontSize={34} />
        <Text name="days" text="0" label={$.days} title fontSize={68} color={0xff8fb1} />
        <Text text="天" bold fontSize={34} />
      </node>
      <PictureButton
        ref={$.ownersOnly}
        name="settings"
        frame="Lover|Texture/settings"
        x={314}
        click={$.onOpenSetting}
      />
      <node name="figures" y={-88}>
        <Layout kind="row" gapX={20} fitContent />
        <Figure
          ref={$.loveRow}
          name="love"
          heart="love_pink"
          text="恩爱指数: 0"
          label={$.love}
          click={$.onShowLoveNumRule}
        />
        <Figure
          name="blessings"
          heart="love_yellow"
          text="祝福指数: 0"
          label={$.blessings}
          button={$.historyButton}
          click={$.onShowBlessHistory}
        >
          <Picture ref={$.ownersOnly} name="history" frame="Lover|Texture/history" x={130} />
        </Figure>
      </node>
      <Text name="story" label={$.story} bold fontSize={30} color={ROSE} size={[680, 42]} y={-172} />
      <Text name="motto" label={$.motto} fontSize={24} color={FAINT} y={-214} />
      <Picture
        ref={$.divorcingTip}
        name="divorcing"
        frame="Common|Texture/pill"
        sliced
        size={[446, 48]}
        y={108}
      >
        <Text text="申请解除关系中，请等待对方回复" bold fontSize={26} color={0xffffff} />
      </Picture>
    </Line>
    <Picture name="ringBox" frame="Common|Texture/well" sliced size={[700, 330]}>
      <Widget top={318} bottom={160} />
      <ListBox
        name="rings"
        size={[660, 280]}
        columns={4}
        gap={[8, NAMELESS_GAP]}
        row={RingCell}
        list={$.list}
        render={$.onRenderRing}
        parts={<Widget top={42} bottom={8} />}
      />
      <Line top={0}>
        <Picture frame="Lover|Texture/ribbon" sliced size={[300, 84]} scale={0.8}>
          <Text text="戒指盒" title fontSize={38} y={8} />
        </Picture>
      </Line>
      <Line bottom={-72}>
        <Hearts ref={$.hearts} heartPrefab={Heart} frames={hearts} sound="Lover|Sound/bless" />
        <TextButton
          name="bless"
          text="点击祝福"
          frame="Lover|Texture/button"
          size={[420, 100]}
          click={$.onBless}
        />
      </Line>
    </Picture>
  </Stage>,
);
