import { prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { KeyPopup } from "../../Blocks/keys";
import { KeyExchangeAlert } from "../../Scripts/Treasure/KeyExchangeAlert";

/** No route grants a key for a video, so there is no button to watch one. */
export default prefab(
  KeyExchangeAlert,
  {},
  <KeyPopup name="KeyRewardVideoAlert" title="钥匙" size={[540, 480]}>
    <Picture frame="Find|Texture/Store/niche" sliced size={[440, 270]} y={36} />
    <Picture frame="Find|Texture/Treasure/key1" size={[240, 240]} y={36} />
    <Text text="x1" title fontSize={44} x={100} y={-50} />
  </KeyPopup>,
);
