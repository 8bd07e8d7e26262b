/*
 * Builds the two popups of the gift pack shop, the sheet for choosing a reward and the receipt.
 * Both take a Kind, which supplies the root's name and the folder of its textures, so one layout
 * serves several kinds. The views wired here fill the lists when they open.
 */
import { BlockInput, Layout, prefab, Toggle, ToggleGroup, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell, RewardRow } from "client/Common/Blocks/rewards";
import { ActGiftPackPreview } from "../Scripts/ActGiftPackPreview";
import { ActGiftPackRewardOptions } from "../Scripts/ActGiftPackRewardOptions";
import type { Kind } from "../Scripts/kinds";

/**
 * Lays out a single option, which init repeats through showRows for each reward on offer. Four
 * columns of 172 fill the list's width of 688 exactly, so a wider cell needs a wider list or fewer
 * columns.
 */
export function optionSheet({ options, textures }: Kind) {
  const $ = wire(ActGiftPackRewardOptions);
  return prefab(
    ActGiftPackRewardOptions,
    {},
    <Picture name={options} frame="Common|Texture/sheet" sliced size={[750, 660]}>
      <BlockInput />
      <RewardTitle text="选择奖励" frame={`ActGiftPack|${textures}/ribbon`} y={322} />
      <ScrollBox name="scroll" size={[700, 420]} y={50}>
        <node ref={$.rewardListNode} name="options" size={[688, 410]}>
          <ToggleGroup ref={$.toggleGroup} />
          <Layout kind="grid" columns={4} fitContent />
          <node name="option" size={[172, 204]}>
            <Toggle />
            <RewardCell size={136} named y={20} />
            <Picture ref={wire(Toggle).mark} name="chosen" frame="ActGiftPack|Texture/chosen" y={20} />
          </node>
        </node>
      </ScrollBox>
      <TextButton name="save" text="确认选择" size={[380, 100]} y={-232} click={$.onSave} />
    </Picture>,
  );
}

/**
 * The row gets no gap here because init sets it from the number of rewards, just before it shows
 * them.
 */
export function receipt({ preview, textures }: Kind) {
  const $ = wire(ActGiftPackPreview);
  return prefab(
    ActGiftPackPreview,
    {},
    <node name={preview}>
      <Glory size={760} y={200} />
      <Picture name="panel" frame={`ActGiftPack|${textures}/card`} sliced size={[714, 470]}>
        <BlockInput />
        <RewardTitle frame={`ActGiftPack|${textures}/ribbon`} y={230} />
        <RewardRow row={$.rewards} size={152} named canPreview={false} y={72} />
        <TextButton name="close" text="开心收下" size={[320, 100]} y={-132} click={$.close} />
      </Picture>
    </node>,
  );
}
