/*
 * Draws a popup over a shade that offers a pack of strength for diamonds. Amount and price both
 * come from `STRENGTH`, so the popup follows a change there, while the line named `time` has no
 * text here and is reached through `$.timeLabel`.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { STRENGTH } from "client/Scripts/Service/strength";
import { SupplyStrengthAlert } from "../../Scripts/SupplyStrengthAlert";

const $ = wire(SupplyStrengthAlert);

/**
 * Diamond and price stand at -28 and 28 around the button's middle. The diamond ends at -2, so a
 * price wider than 60 would run into it.
 */
export default prefab(
  SupplyStrengthAlert,
  {},
  <node name="SupplyStrengthAlert" size={[560, 560]}>
    <Shade />
    <Popup name="panel" title="体力补给" size={[560, 560]} close={$.close}>
      <Picture frame="Secondary|Texture/SupplyStrength/strength" y={96} />
      <Text text={`x${STRENGTH.pack}`} title fontSize={60} x={96} y={30} />
      <Text name="time" bold y={-62} label={$.timeLabel} />
      <PictureButton
        name="buy"
        frame="Common|Texture/button_green"
        sliced
        size={[280, 100]}
        y={-168}
        click={$.onBtnClick}
      >
        <Picture frame="Common|Texture/diamond" size={[52, 52]} x={-28} y={4} />
        <Text text={String(STRENGTH.packDiamonds)} title fontSize={48} x={28} y={4} />
      </PictureButton>
    </Popup>
  </node>,
);
