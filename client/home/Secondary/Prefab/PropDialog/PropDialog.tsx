/*
 * Shows the details of one item card: title, image, description and a button to get it. PropDialog
 * fills in all of these through its wires.
 */
import { BlockInput, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { PropDialog } from "../../Scripts/PropDialog/PropDialog";

const $ = wire(PropDialog);

/**
 * The title written here is a default, since titleLabel lets the script replace it. The price
 * button starts inactive, so it stays hidden unless the script turns it on; its press goes to
 * onGetProp.
 */
export default prefab(
  PropDialog,
  {},
  <node name="PropDialog" size={[580, 620]}>
    <Popup name="panel" title="道具卡详情" label={$.titleLabel} size={[580, 620]} close={$.close}>
      <BlockInput />
      <Picture name="niche" frame="Common|Texture/well" sliced size={[490, 250]} y={120}>
        <Picture frame="Common|Texture/glow" size={[250, 250]} />
        <Picture name="DialogImage" size={[180, 180]} sprite={$.dialogImage} />
      </Picture>
      <Text name="DialogDesc" label={$.descLabel} fontSize={29} lineHeight={42} size={[480, 110]} y={-74} />
      <PriceButton
        price={$.price}
        click={$.onGetProp}
        obtainText="活动获得"
        size={[300, 100]}
        y={-204}
        active={false}
      />
    </Popup>
  </node>,
);
