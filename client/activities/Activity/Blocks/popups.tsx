import {
  BlockInput,
  prefab,
  wire,
  type Content,
  type Label,
  type Node,
  type NodeProps,
  type Ref,
} from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Glory } from "client/Common/Blocks/glory";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { RewardPreview, RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActRewardPreviewer } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import { UIView } from "client/Scripts/UI2/UIView2";
import { strBreak } from "client/Scripts/Utils/util/text";
import { ActRewardPopup, TriggeredRewardPopup } from "../Scripts/ActRewardPopup";
import { Ribbon, themed, type Theme } from "./poster";

const { close } = wire(UIView);

interface PosterPopupProps extends Omit<NodeProps, "size"> {
  theme: Theme;
  title: string;
  /** The field that takes the title, where code writes it. */
  titleLabel?: Ref<Label>;
  /** The popup's height in design units; its width is 640. */
  height: number;
  hasClose?: boolean;
  /** The field that takes the frame. */
  frame?: Ref<Node>;
  /** Lies behind the frame. */
  behind?: Content;
  children?: Content;
}

/** The root of any popup of an activity: its frame, with the poster's hero looking over the edge. */
export function PosterPopup({
  theme,
  title,
  titleLabel,
  height,
  hasClose = true,
  frame,
  behind,
  children,
  ...node
}: PosterPopupProps): Content {
  return (
    <node name="popup" size={[640, height]} {...node}>
      <BlockInput />
      {behind}
      <Picture name="crest" frame={themed(theme, "crest")} y={height / 2 + 96} />
      <Picture ref={frame} name="frame" frame={themed(theme, "frame")} sliced size={[640, height]} />
      <Ribbon theme={theme} text={title} label={titleLabel} y={height / 2 - 8} />
      {children}
      {hasClose && (
        <PictureButton name="close" frame="Common|Texture/close" x={302} y={height / 2 - 18} click={close} />
      )}
    </node>
  );
}

/** A line holds so many Chinese characters; digits take half the room. */
const RULE = { fontSize: 26, lineHeight: 40, width: 540, perLine: 20.5, gap: 16, mostHeight: 810 };

/** A whole prefab. Long rules scroll. */
export function rulePopup(theme: Theme, rules: readonly string[], title = "活动规则") {
  const { fontSize, lineHeight, width, perLine, gap, mostHeight } = RULE;
  const lines = rules.flatMap((rule) => strBreak(rule, perLine)).length;
  const height = Math.min(mostHeight, lines * lineHeight + rules.length * gap);
  return prefab(
    UIView,
    {},
    <PosterPopup theme={theme} title={title} height={height + 130}>
      <ScrollBox name="rules" size={[width + 20, height]} gap={gap} y={-14}>
        {rules.map((rule) => (
          <Text
            text={rule}
            fontSize={fontSize}
            lineHeight={lineHeight}
            align="left"
            overflow="grow"
            size={[width, lineHeight]}
          />
        ))}
      </ScrollBox>
    </PosterPopup>,
  );
}

/** The root for an `ActRewardPopup` or a subclass of it. */
export function Prizes({
  theme,
  title = "恭喜获得",
  button = "开心收下",
  hasClose = false,
  children,
}: {
  theme: Theme;
  title?: string;
  button?: string;
  hasClose?: boolean;
  children?: Content;
}): Content {
  return (
    <PosterPopup
      theme={theme}
      title={title}
      height={480}
      hasClose={hasClose}
      behind={<Glory size={980} y={160} />}
    >
      <RewardRow
        row={wire(ActRewardPopup).row}
        size={180}
        gap={20}
        named
        canPreview={false}
        ground="Common|Texture/well"
        y={66}
      />
      <TextButton name="btn_claim" text={button} size={[300, 92]} y={-148} click={close} />
      {children}
    </PosterPopup>
  );
}

/** A whole prefab, opened with one reward or a list. */
export function rewardPopup(theme: Theme, crowdedScale = 1) {
  return prefab<ActRewardPopup>(ActRewardPopup, { crowdedScale }, <Prizes theme={theme} />);
}

/** The root for a `TriggeredRewardPopup`. `source` names the activity on its banner. */
export function TriggeredPrizes({ theme, source }: { theme: Theme; source: string }): Content {
  return (
    <Prizes theme={theme}>
      <Picture
        ref={wire(TriggeredRewardPopup).banner}
        name="banner"
        frame="Common|Texture/pill_green"
        sliced
        size={[500, 64]}
        y={-292}
      >
        <Text text={`${source}成功触发`} title fontSize={32} />
      </Picture>
    </Prizes>
  );
}

/** A whole prefab: the common previewer in the poster's colours. */
export function rewardPreview(theme: Theme) {
  return prefab(ActRewardPreviewer, {}, <ThemedRewardPreview theme={theme} />);
}

/** The root of a previewer that has more than the common one. The children lie on its button. */
export function ThemedRewardPreview({ theme, children }: { theme: Theme; children?: Content }): Content {
  return (
    <RewardPreview ribbon={themed(theme, "ribbon")} frame={themed(theme, "frame")}>
      {children}
    </RewardPreview>
  );
}
