/*
 * Shows nodes that take their size or place from their content: rows spread by FlexLayout, bubbles
 * that follow a label, and a speech frame behind rich text. Row and Bubble build the repeated
 * parts. SizesDemo is wired to the labels and the rich text and sets the label texts after the
 * first frame.
 */
import { Label, markup, prefab, RichText, wire, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { INK, Text } from "client/Common/Blocks/text";
import { CopyTargetNodeSize } from "client/Scripts/Component/CopyTargetNodeSize";
import { EmitContentWidth } from "client/Scripts/Component/EmitContentWidth";
import { Direction, FlexLayout, JustifyContent } from "client/Scripts/Component/FlexLayout";
import { LabelMaxWidth } from "client/Scripts/Component/LabelMaxWidth";
import { RichTextFix } from "client/Scripts/Component/RichTextBg";
import { SpriteCircle } from "client/Scripts/DefaultTexture/SpriteCircle";
import { SizesDemo } from "../Scripts/SizesDemo";

const $ = wire(SizesDemo);

/**
 * Three children of 110 take 330 of the 600, which leaves 270 for the layout to deal out. The
 * coloured plate belongs to the outer node, so the inner one has just the three children to
 * arrange. The cast is for the compiler alone: callers pass different JustifyContent members as a
 * plain number.
 */
function Row({ y, justify, flex }: { y: number; justify: number; flex: number[] }): Content {
  return (
    <node size={[600, 70]} y={y}>
      <SpriteCircle radius={16} circleColor={0xf3dcb0} />
      <node size={[600, 70]}>
        <FlexLayout
          direction={Direction.HORIZONTAL}
          justifyContent={justify as typeof JustifyContent.CENTER}
          flex={flex}
        />
        {[0xf04f4f, 0x48b0f0, 0x6fbf73].map((color) => (
          <node size={[110, 54]}>
            <SpriteCircle radius={14} circleColor={color} />
          </node>
        ))}
      </node>
    </node>
  );
}

/** A line that grows until it wraps, in a frame that follows it. */
function Bubble({ y }: { y: number }): Content {
  // The label's node is the target that the frame copies. With the text held to 420, the padding
  // of 30 on either side brings the widest frame to 480, inside the panel's 710. Each Bubble adds
  // one label to the lines, and SizesDemo has a text for two.
  return (
    <Picture frame="Common|Texture/bubble" sliced size={[80, 80]} y={y}>
      <CopyTargetNodeSize paddingLeft={30} paddingRight={30} paddingTop={20} paddingBottom={20} />
      <node ref={wire(CopyTargetNodeSize).targetNode} color={INK}>
        <Label ref={$.lines} fontSize={30} align="left" />
        <LabelMaxWidth maxWidth={420} />
      </node>
    </Picture>
  );
}

/**
 * The speech node is 500 wide, so its left edge is at -250 and the padding of 30 puts the text at
 * -220. Its anchor of 0 keeps that edge still while the text grows to the right.
 */
export default prefab(
  SizesDemo,
  {},
  <Picture name="Sizes" frame="Common|Texture/panel" sliced size={[710, 860]}>
    <Row y={370} justify={JustifyContent.FLEX_START} flex={[0, 1, 2]} />
    <Row y={285} justify={JustifyContent.SPACE_BETWEEN} flex={[0, 0, 0]} />
    <Row y={200} justify={JustifyContent.CENTER} flex={[0, 0, 0]} />
    <Row y={115} justify={JustifyContent.FLEX_END} flex={[0, 0, 0]} />
    <Bubble y={15} />
    <Bubble y={-125} />
    <node name="speech" size={[500, 80]} y={-270}>
      <RichTextFix paddingTop={20} paddingBottom={20} paddingLeft={30} paddingRight={30} />
      <Picture ref={wire(RichTextFix).bg} frame="Common|Texture/bubble_green" sliced size={[80, 80]} />
      <node anchor={[0, 0.5]} x={-220} color={INK}>
        <RichText ref={$.rich} text={markup`汪汪送出了<color=#f04f4f>小红花</color>`} fontSize={30} />
        <EmitContentWidth richText={$.rich} />
      </node>
    </node>
    <Text text="气泡跟着文字变大" fontSize={24} y={-380} />
  </Picture>,
);
