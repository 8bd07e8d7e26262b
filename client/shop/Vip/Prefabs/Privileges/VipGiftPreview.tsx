/*
 * Popup of the gifts kept for certain levels. Each row shows a gift with name, price and note, and
 * beside it a frame whose tap passes relateAvatarBoxId to onPreviewFrame as a string. Sprites and
 * texts are wired, so the script fills them.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { VipGoods } from "client/Scripts/Service/Constant";
import { LevelsPreview } from "../../Blocks/preview";
import { VipGiftPreview } from "../../Scripts/previews";

const $ = wire(VipGiftPreview);

/**
 * The note is the widest part: 416 around x 60 reaches from -148 to 268, just inside the room of
 * -150 to 270.
 */
export default prefab(
  VipGiftPreview,
  {},
  <LevelsPreview
    title="专属礼物"
    description="尊贵礼物，大明星专享"
    rows={VipGoods.VIP_GIFT_CONIFG}
    rowHeight={184}
    gives={({ relateAvatarBoxId }) => [
      <Picture name="gift" size={[112, 112]} x={-92} y={22} sprite={$.pictures} />,
      <Text bold fontSize={30} anchor={[0, 0.5]} x={-18} y={44} label={$.names} />,
      <Picture frame="Common|Texture/diamond" size={[32, 32]} x={-2} />,
      <Text fontSize={26} anchor={[0, 0.5]} x={20} label={$.prices} />,
      <PictureButton
        name="frame"
        size={[120, 120]}
        x={198}
        y={22}
        sprite={$.frames}
        click={$.onPreviewFrame}
        data={String(relateAvatarBoxId)}
      />,
      <Text fontSize={22} color={FAINT} align="left" size={[416, 32]} x={60} y={-60} label={$.notes} />,
    ]}
  />,
);
