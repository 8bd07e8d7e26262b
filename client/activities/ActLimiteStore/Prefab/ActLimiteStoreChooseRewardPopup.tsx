/*
 * Lays out the dialog in which the player picks the core reward, with one card for each id in
 * OPTION_IDS. The map wires each card's toggle and reward cell into the script's arrays, so an
 * index means the same option in toggles, options and OPTION_IDS. Changes of the toggles and the
 * confirm button go back to the script's handlers.
 */
import { Layout, prefab, Toggle, ToggleGroup, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActLimiteStoreChooseRewardPopup, OPTION_IDS } from "../Scripts/ActLimiteStoreChooseRewardPopup";
import { ReturnRewardItem } from "../Scripts/cells";

const $ = wire(ActLimiteStoreChooseRewardPopup);
/**
 * The width and height of one card. The overlay that marks a card as chosen has the same size, so
 * it covers the card exactly.
 */
const OPTION = [184, 250] as const;

export default prefab(
  ActLimiteStoreChooseRewardPopup,
  {},
  <PosterPopup theme="ActLimiteStore" title="选择核心奖励" height={570}>
    <Text text="抽中之前，随时可以更换" fontSize={26} color={FAINT} y={198} />
    <node name="options" size={OPTION} y={34}>
      <ToggleGroup changed={$.onToggleChange} />
      <Layout gapX={10} fitContent />
      {OPTION_IDS.map((id) => (
        <Picture name={String(id)} frame="Common|Texture/row" sliced size={OPTION}>
          <Toggle ref={$.toggles} />
          <Picture
            ref={wire(Toggle).mark}
            name="chosen"
            frame="Common|Texture/panel_orange"
            sliced
            size={OPTION}
          >
            <Picture frame="Activity|Texture/tick" size={[52, 52]} x={72} y={108} />
          </Picture>
          <RewardCell cell={$.options} kind={ReturnRewardItem} size={144} ground={null} named y={26} />
        </Picture>
      ))}
    </node>
    <TextButton
      ref={$.btnConfirm}
      name="confirm"
      text="确认"
      size={[300, 92]}
      y={-186}
      click={$.onTouchConfirm}
    />
  </PosterPopup>,
);
