/*
 * Builds two displays of the group tier: a small pill and a wide bar that also shows the rank. In
 * both, the component sits on an outer node and the visible part is an inner button, `body`, which
 * starts inactive. The component can thus stay active while there is nothing to show, and turn the
 * body on later. A tap on the body goes to the component's `onClick`.
 */
import { Layout, Mask, wire, type Content, type Node, type Wire, type NodeProps, type Ref } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { GroupRank, GroupRankShort } from "../Scripts/GroupRank/GroupBanner";

interface TierBannerProps extends Pick<NodeProps, "x" | "y"> {
  /** May be hidden while the tier goes on being asked for. */
  plate: Ref<Node>;
}

/**
 * Visibility has two separate switches: `plate` belongs to the caller, `body` to `GroupRankShort`.
 * The pill is seen only while both are active, and hiding the plate leaves the component on the
 * outer node running.
 */
export function TierBanner({ plate, ...place }: TierBannerProps): Content {
  const $ = wire(GroupRankShort);
  return (
    <node name="GroupRankShort" {...place}>
      <GroupRankShort />
      <node ref={plate} name="plate">
        <PictureButton
          ref={$.body}
          name="tier"
          frame="Common|Texture/pill"
          sliced
          size={[176, 48]}
          active={false}
          click={$.onClick}
        >
          <Picture name="medal" size={[64, 64]} x={-62} sprite={$.icon} />
          <Text bold color={0xffffff} fontSize={26} x={6} label={$.titleLabel} />
          <Picture frame="Common|Texture/next" size={[28, 28]} x={62} />
        </PictureButton>
      </node>
    </node>
  );
}

/**
 * Two lines share a masked window 70 high. The rank line fills it, and the tips line starts 70
 * lower, just out of sight, so moving both up by 70 swaps them. The tips line is one sentence
 * split round the coin amount, and its row layout keeps the parts together whatever the number's
 * width.
 */
export function GroupBar({ node }: { node: Wire<Node> }): Content {
  const $ = wire(GroupRank);
  return (
    <node ref={node} name="GroupRank">
      <GroupRank arrowFrames={["Home|Texture/GroupRank/arrow_1", "Home|Texture/GroupRank/arrow_2"]} />
      <PictureButton
        ref={$.body}
        name="bar"
        frame="Common|Texture/panel"
        sliced
        size={[702, 92]}
        active={false}
        click={$.onClick}
      >
        <node name="window" size={[600, 70]} y={3}>
          <Mask />
          <node ref={$.rankLine} name="rank" size={[400, 70]}>
            <Layout kind="row" gapX={14} fitContent />
            <Picture name="medal" size={[66, 66]} sprite={$.icon} />
            <Text bold fontSize={32} label={$.titleLabel} />
            <Text bold fontSize={32} color={ACCENT} label={$.rankLabel} />
            <Picture name="arrow" size={[40, 40]} sprite={$.arrow} />
          </node>
          <node ref={$.tipsLine} name="tips" size={[400, 70]} y={-70}>
            <Layout kind="row" gapX={8} fitContent />
            <Text text="再赢" bold fontSize={30} />
            <Text bold fontSize={32} color={ACCENT} label={$.coinLabel} />
            <Picture frame="Common|Texture/coin" size={[40, 40]} />
            <Text text="超过上一名" bold fontSize={30} />
          </node>
        </node>
        <Picture frame="Common|Texture/next" size={[40, 40]} x={308} y={3} />
      </PictureButton>
    </node>
  );
}
