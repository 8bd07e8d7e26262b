import { Layout, Widget, wire, type Content, type NodeProps, type Ref } from "engine";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { ActCustomRewardItem } from "../Scripts/Reward/ActCustomRewardItem";
import { ActRewardItem } from "../Scripts/Reward/ActRewardItem";
import { ActRewardPreviewer } from "../Scripts/Reward/ActRewardPreviewer";
import { ActRewardRow } from "../Scripts/Reward/ActRewardRow";
import { TextButton } from "./buttons";
import { Glory, RewardTitle } from "./glory";
import { Picture } from "./picture";
import { INK, Text } from "./text";

const $ = wire(ActRewardItem);

interface CellLook {
  /** The side of the square. */
  size?: number;
  /** A sliced picture behind the icon; null for none. */
  ground?: string | null;
  /** Writes the name below the square. */
  named?: boolean;
  nameColor?: number;
}

interface RewardCellProps extends Omit<NodeProps, "size">, CellLook {
  /** The field that takes the cell. */
  cell?: Ref<ActRewardItem>;
  /** In place of `cell`: a fixed reward, which a tap shows large. */
  reward?: ShownReward;
  /** A class derived from the cell's. */
  kind?: new () => ActRewardItem;
  /** Lie over the icon: a lock, a tick. */
  children?: Content;
}

/** One reward: `<RewardCell cell={$.prize} />`, then `this.prize.render(reward)`. */
export function RewardCell({
  size = 110,
  ground = "Common|Texture/Reward/cell",
  named = false,
  nameColor = INK,
  cell,
  reward,
  kind: Kind = ActRewardItem,
  children,
  ...node
}: RewardCellProps): Content {
  const icon = Math.round(size * 0.8);
  const fontSize = Math.round(12 + size * 0.1);
  const corner = size / 2;
  const nameSize = Math.max(20, fontSize - 2);
  /** Two lines: on one, a long name would become too small to read. */
  const nameBox = [size + 16, nameSize * 2 + 4] as const;
  return (
    <node name="reward" size={[size, size]} {...node}>
      {reward ? <ActCustomRewardItem reward={reward} /> : <Kind ref={cell} />}
      {ground ? <Picture name="Bg" frame={ground} sliced size={[size, size]} /> : null}
      <node ref={$.rewardShower} name="icon" size={[icon, icon]} y={size * 0.04} />
      <node name="count" size={[size - 14, fontSize + 6]}>
        <Widget right={size * 0.07} bottom={size * 0.06} />
        <Text label={$.rewardNum} title fontSize={fontSize} align="right" size={[size - 14, fontSize + 6]} />
      </node>
      <Picture
        ref={$.newIcon}
        name="new"
        frame="Common|Texture/Reward/new"
        x={20 - corner}
        y={corner - 8}
        active={false}
      />
      {named && (
        <node name="RewardName" size={nameBox}>
          <Widget bottom={-nameBox[1] - 4} />
          <Text
            label={$.rewardName}
            bold
            fontSize={nameSize}
            lineHeight={nameSize + 2}
            verticalAlign="top"
            color={nameColor}
            size={nameBox}
          />
        </node>
      )}
      {children}
    </node>
  );
}

interface RewardRowProps extends Omit<NodeProps, "size">, CellLook {
  /** The field that takes the row. */
  row: Ref<ActRewardRow>;
  gap?: number;
  canPreview?: boolean;
}

/** Rewards side by side: `this.rewards.show(list)`. It is centred; with `anchor={[0, 0.5]}` it grows to the right. */
export function RewardRow({
  row,
  gap = 12,
  canPreview = true,
  size = 110,
  ground,
  named,
  nameColor,
  ...node
}: RewardRowProps): Content {
  return (
    <node name="rewards" size={[size, size]} {...node}>
      <ActRewardRow ref={row} canPreview={canPreview} />
      <Layout kind="row" gapX={gap} fitContent />
      <RewardCell size={size} ground={ground} named={named} nameColor={nameColor} active={false} />
    </node>
  );
}

interface RewardPreviewProps {
  ribbon?: string;
  frame?: string;
  /** Lies on the button, and goes with it where the list needs more room. */
  children?: Content;
}

/** The root of a previewer's prefab. An activity gives it pictures of its own. */
export function RewardPreview({
  ribbon,
  frame = "Common|Texture/popup",
  children,
}: RewardPreviewProps): Content {
  const view = wire(ActRewardPreviewer);
  return (
    <node name="ActRewardPreviewer">
      <node ref={view.content} name="content">
        <Glory ref={view.celebration} size={980} y={120} />
        <Picture ref={view.panel} name="panel" frame={frame} sliced size={[560, 548]} y={-16} />
        <RewardTitle ref={view.titleNode} frame={ribbon} y={252} />
        <node ref={view.rewardListNode} name="list" size={[700, 308]} y={30}>
          <RewardCell size={220} ground="Common|Texture/well" named />
        </node>
        <TextButton ref={view.btnNode} name="confirm" text="" size={[320, 100]} y={-192} click={view.close}>
          {children}
        </TextButton>
        <Picture
          ref={view.decorationNode}
          name="decoration"
          frame="Common|Texture/pill_green"
          sliced
          size={[220, 56]}
          y={338}
        >
          <Text text="成功触发" title fontSize={32} />
        </Picture>
      </node>
    </node>
  );
}
