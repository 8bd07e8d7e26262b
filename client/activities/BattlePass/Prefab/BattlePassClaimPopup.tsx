/*
 * Lays out the confirmation shown after a pack is bought. Pictures and captions for both packs lie
 * on the same spots, and the component's init leaves just one of each active. The rays behind them
 * are a separate node so that the component can turn them alone.
 */
import { prefab, wire, type Content, type Node, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { BattlePassClaimPopup } from "../Scripts/Popups/BattlePassClaimPopup";

const $ = wire(BattlePassClaimPopup);

export default prefab(
  BattlePassClaimPopup,
  {},
  <node name="BattlePassClaimPopup">
    <Picture name="glow" frame="Common|Texture/glow" size={[700, 700]} y={60} />
    <Picture ref={$.iconLight} name="light" frame="Common|Texture/rays" size={[700, 700]} y={60} />
    <RewardTitle text="购买成功" y={310} />
    <Pack node={$.icon30} yuan={30} />
    <Pack node={$.icon68} yuan={68} />
    <Picture name="caption" frame="Common|Texture/pill" sliced size={[620, 68]} y={-160}>
      <Text label={$.labDes30} text="高级奖励已解锁" bold fontSize={34} color={0xffffff} />
      <Text label={$.labDes68} text="高级奖励已解锁，限定奖励已发放" bold fontSize={34} color={0xffffff} />
    </Picture>
    <TextButton name="close" text="去领奖" size={[320, 100]} y={-280} click={$.close} />
  </node>,
);

/**
 * Draws one pack from its price: 30 gives the node name icon30, the frame pack_30 and the caption
 * ¥30. A new price therefore needs a texture named after it.
 */
function Pack({ node, yuan }: { node: Wire<Node>; yuan: number }): Content {
  return (
    <Picture ref={node} name={`icon${yuan}`} frame={`BattlePass|Texture/pack_${yuan}`} y={90}>
      <Picture frame="Common|Texture/pill" sliced size={[200, 56]} y={-154}>
        <Text text={`解锁¥${yuan}`} title fontSize={32} color={0xffe9a0} />
      </Picture>
    </Picture>
  );
}
