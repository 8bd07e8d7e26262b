/*
 * Builds the notice of a lost connection, which its root Widget holds 180 from the top and
 * centred.
 */
import { prefab, Widget } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";

export default prefab(
  Widget,
  { top: 180, centerX: 0 },
  <node name="NoNetwork" size={[520, 72]}>
    <Picture frame="LoadScene|Texture/toast" sliced size={[520, 72]} />
    <Text text="网络连接已断开，请检查网络" fontSize={28} color={0xffffff} />
  </node>,
);
