/*
 * Lays out a shaded popup for exchanging currency for coins, with one picture and one price
 * button. The title and picture have defaults to show at first, and both are also wired so that
 * the script can replace them.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { StoreDialog } from "../../Scripts/Store/StoreDialog";

const $ = wire(StoreDialog);

export default prefab(
  StoreDialog,
  {},
  <node name="StoreDialog">
    <Shade />
    <Popup name="dialog" title="兑换金币" label={$.title} size={[560, 580]} close={$.close}>
      <Picture name="niche" frame="Find|Texture/Store/niche" sliced size={[460, 310]} y={64} />
      <Picture
        name="picture"
        frame="Find|Texture/Store/coin_500"
        size={[308, 280]}
        y={64}
        sprite={$.picture}
      />
      <PriceButton price={$.price} click={$.onGetCoin} size={[300, 96]} y={-176} />
    </Popup>
  </node>,
);
