/*
 * Popup of the entrance effects, one row per config entry, with pictures filled by the script. The
 * Button stands directly in the row and passes its dressId to onPreview as a string; the orange
 * picture has no click of its own.
 */
import { Button, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { VipGoods } from "client/Scripts/Service/Constant";
import { LevelsPreview } from "../../Blocks/preview";
import { VipEnterEffectPreview } from "../../Scripts/previews";

const $ = wire(VipEnterEffectPreview);

/**
 * Rows of 176 leave 6 above and below the 164 high effect.
 */
export default prefab(
  VipEnterEffectPreview,
  {},
  <LevelsPreview
    title="派对房进场特效"
    description="在派对房内尊享酷炫飘屏"
    rows={VipGoods.VIP_ENTER_EFFECT_CONFIG}
    rowHeight={176}
    gives={({ dressId }) => [
      <Button transition="none" click={$.onPreview} data={String(dressId)} />,
      <Picture name="effect" size={[164, 164]} x={-16} sprite={$.pictures} />,
      <Picture frame="Common|Texture/button_orange_small" sliced size={[120, 60]} x={200}>
        <Text text="预览" title fontSize={26} y={2} />
      </Picture>,
    ]}
  />,
);
