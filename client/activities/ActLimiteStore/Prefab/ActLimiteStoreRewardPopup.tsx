/*
 * Builds the popup for won rewards from two sheets over one glow: a low one with a single row, and
 * a tall one with three. The script activates one sheet by the number of rewards and fills the
 * rows wired to it. Three rows of four have room for a ten-draw, which brings ten prizes and one
 * entry of coins.
 */
import { Layout, prefab, wire, type Content, type NodeProps, type Ref } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { ReturnRewardItem } from "../Scripts/cells";
import { ActLimiteStoreRewardPopup } from "../Scripts/popups";

const $ = wire(ActLimiteStoreRewardPopup);

export default prefab(
  ActLimiteStoreRewardPopup,
  {},
  <node name="ActLimiteStoreRewardPopup">
    <Glory size={980} y={160} />
    <Sheet ref={$.small} height={480}>
      <Row row={$.row} side={180} y={66} />
    </Sheet>
    <Sheet ref={$.large} height={800}>
      {[264, 84, -96].map((y) => (
        <Row row={$.rows} side={120} y={y} />
      ))}
    </Sheet>
  </node>,
);

/**
 * Places its button from the bottom edge, so that it fits both heights: 480 gives y = 92 - 240 =
 * -148 and 800 gives -308, each 92 above the edge.
 */
function Sheet({
  height,
  children,
  ...node
}: Pick<NodeProps, "ref"> & { height: number; children?: Content }): Content {
  return (
    <PosterPopup theme="ActLimiteStore" title="恭喜获得" height={height} hasClose={false} {...node}>
      {children}
      <TextButton name="btn_claim" text="开心收下" size={[300, 92]} y={92 - height / 2} click={$.close} />
    </PosterPopup>
  );
}

/**
 * The cell starts inactive, so a row that is never filled shows no blank cell. The golden edge is
 * 14 larger than the cell and so stands out by 7 on each side.
 */
function Row({ row, side, y }: { row: Ref<ActRewardRow>; side: number; y: number }): Content {
  return (
    <node name="rewards" size={[side, side]} y={y}>
      <ActRewardRow ref={row} canPreview={false} />
      <Layout gapX={22} fitContent />
      <RewardCell kind={ReturnRewardItem} size={side} ground="Common|Texture/well" named active={false}>
        <Picture
          ref={wire(ReturnRewardItem).glory}
          name="icon_kuang"
          frame="ActLimiteStore|Texture/special"
          sliced
          size={[side + 14, side + 14]}
        />
      </RewardCell>
    </node>
  );
}
