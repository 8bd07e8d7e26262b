/*
 * Gives posters their building blocks: stacks that take their size from a layout, a framed sheet
 * with an optional ribbon, a paragraph and a row of rewards. The stacks and the section start at 0
 * in the direction they grow, and the fitting layout sets the real length. Node props from the
 * caller are spread after the defaults there, so they win.
 */
import { Layout, RichText, type Content, type NodeProps, type RichContent } from "engine";
import { Ribbon, themed, type Theme } from "client/activities/Activity/Blocks/poster";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { INK, Text } from "client/Common/Blocks/text";
import type { ShownReward } from "client/Scripts/Service/ActReward";

/** The room inside a section. */
export const WIDTH = 640;

interface StackProps extends NodeProps {
  gap?: number;
  children?: Content;
}

/** As tall as its children, which need a size. */
export function Column({ gap = 16, children, ...node }: StackProps): Content {
  return (
    <node size={[WIDTH, 0]} {...node}>
      <Layout kind="column" gapY={gap} fitContent />
      {children}
    </node>
  );
}

/** Its active children side by side, centred. */
export function Line({ height, gap = 14, children, ...node }: StackProps & { height: number }): Content {
  return (
    <node size={[0, height]} {...node}>
      <Layout gapX={gap} fitContent />
      {children}
    </node>
  );
}

/** A framed sheet that grows with the column of its children. */
export function Section({
  theme,
  title,
  gap = 14,
  children,
  ...node
}: StackProps & { theme: Theme; title?: string }): Content {
  // The ribbon sticks out 34 above the sheet: the outer layout leaves that room at the top, and
  // the inner one starts its column at -34. Without a title, or with an empty one, nothing
  // overhangs and the sheet pads its top by 40.
  const overhang = title ? 34 : 0;
  return (
    <node name="section" size={[714, 0]} {...node}>
      <Layout kind="column" top={overhang} fitContent />
      <Picture name="sheet" frame={themed(theme, "frame")} sliced size={[714, 200]}>
        <Layout kind="column" top={title ? -overhang : 40} bottom={42} gapY={gap} fitContent />
        {title ? <Ribbon theme={theme} text={title} /> : null}
        {children}
      </Picture>
    </node>
  );
}

/** A paragraph. */
export function Note({
  text,
  width = WIDTH - 20,
  align = "center",
  ...node
}: NodeProps & { text: RichContent; width?: number; align?: "left" | "center" }): Content {
  return (
    <node name="note" color={INK} {...node}>
      <RichText text={text} fontSize={25} lineHeight={36} maxWidth={width} align={align} />
    </node>
  );
}

/** Rewards to look at, each with its name and perhaps a heading. */
export function Showcase({
  rewards,
  headings,
  size = 116,
}: {
  rewards: readonly ShownReward[];
  /**
   * One for each reward, in the same order.
   */
  headings?: readonly string[];
  size?: number;
}): Content {
  // Only the step shrinks, never the cells, so a `size` above `WIDTH / rewards.length` makes them
  // overlap. Four rewards of 132 get min(192, 160) = 160 and stand at x -240, -80, 80 and 240.
  const step = Math.min(size + 60, WIDTH / rewards.length);
  // Cells move down by half of this to make room for headings: at a size of 132 the box is 230
  // high and the cells sit at y 7, with 42 above them and 56 below.
  const above = headings ? 42 : 0;
  return (
    <node name="showcase" size={[WIDTH, size + 56 + above]}>
      {rewards.map((reward, at) => (
        <RewardCell
          reward={reward}
          size={size}
          named
          x={(at - (rewards.length - 1) / 2) * step}
          y={28 - above / 2}
        >
          {headings && <Text text={headings[at]!} bold fontSize={24} color={0xe0562c} y={size / 2 + 22} />}
        </RewardCell>
      ))}
    </node>
  );
}
