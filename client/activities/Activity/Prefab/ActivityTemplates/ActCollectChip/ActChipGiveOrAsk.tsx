/*
 * Lays out the popup about one chip, with its picture, count and story above two buttons. Only the
 * title and the button texts are fixed here. `ChipAskOrGive` fills in the rest through the wired
 * fields, and the buttons call its `onAsk` and `onGive`.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { PosterPopup } from "../../../Blocks/popups";
import { ChipAskOrGive } from "../../../Scripts/CollectChip/ChipAskOrGive";

const $ = wire(ChipAskOrGive);

export default prefab(
  ChipAskOrGive,
  {},
  <PosterPopup theme="ActCollectChip" title="招财猫" height={660}>
    <RewardCell cell={$.rewardItem} size={230} ground="Common|Texture/well" named y={150} />
    <Text label={$.catCount} title fontSize={44} color={0xffd93b} x={166} y={62} />
    <Text label={$.story} fontSize={26} lineHeight={38} size={[530, 120]} y={-90} />
    <TextButton text="向好友索要" color="blue" size={[260, 92]} x={-140} y={-232} click={$.onAsk} />
    <TextButton text="赠送给好友" size={[260, 92]} x={140} y={-232} click={$.onGive} />
  </PosterPopup>,
);
