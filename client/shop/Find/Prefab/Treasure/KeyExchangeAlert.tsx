/*
 * Lays out a popup that sells keys for diamonds, with one panel for each entry of KeyPacks. The
 * panels share a single buy handler, which learns the chosen pack from the number of keys sent as
 * text.
 */
import { prefab, wire } from "engine";
import { CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { PriceButton } from "client/Common/Blocks/price";
import { Text } from "client/Common/Blocks/text";
import { KeyPacks } from "client/Scripts/Service/Constant";
import { KeyPopup } from "../../Blocks/keys";
import { KeyExchangeAlert } from "../../Scripts/Treasure/KeyExchangeAlert";

const $ = wire(KeyExchangeAlert);

/**
 * Panels are placed around the middle one: indexes 0, 1 and 2 give x -206, 0 and 206, leaving 8
 * between panels 198 wide. A fourth would start at 313 and run past the popup's edge at 345. The
 * key picture is named after `keys`, so a new pack size needs a texture of that name.
 */
export default prefab(
  KeyExchangeAlert,
  {},
  <KeyPopup name="KeyExchangeAlert" title="兑换钥匙" size={[690, 580]}>
    <CurrencyBar shows={["diamond"]} y={194} />
    {KeyPacks.map(({ keys, price, badge }, index) => (
      <Picture
        name={`pack${keys}`}
        frame="Common|Texture/panel_white"
        sliced
        size={[198, 300]}
        x={(index - 1) * 206}
        y={-10}
      >
        <Picture frame="Find|Texture/Store/niche" sliced size={[174, 168]} y={54} />
        <Picture frame={`Find|Texture/Treasure/key${keys}`} size={[150, 150]} y={54} />
        {badge && <Picture name="badge" frame={`Find|Texture/Treasure/${badge}`} x={60} y={132} />}
        <Text text={`${keys}个钥匙`} bold fontSize={27} y={-50} />
        <PriceButton text={`${price}`} click={$.onBuyClick} data={`${keys}`} size={[168, 64]} y={-102} />
      </Picture>
    ))}
  </KeyPopup>,
);
