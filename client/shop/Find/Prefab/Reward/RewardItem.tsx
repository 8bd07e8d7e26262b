/*
 * Lays out one reward as a picture above its count. The coin, diamond and key frames are handed to
 * the component as fields, while the picture itself names no frame and relies on the script to set
 * it.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RewardItem } from "../../Scripts/Reward/RewardItem";

const $ = wire(RewardItem);

export default prefab(
  RewardItem,
  {
    coin: "Common|Texture/Coin/coin_300",
    diamond: "Common|Texture/diamond",
    key: "Common|Texture/Store/key",
  },
  <node name="RewardItem" size={[110, 130]}>
    <Picture name="picture" size={[80, 80]} anchor={[0.5, 0]} y={-26} sprite={$.picture} />
    <Text name="count" label={$.label} title fontSize={26} size={[110, 34]} y={-48} />
  </node>,
);
