/*
 * Lays out a popup with a title and a description. Both labels are wired to LoverExplain; the
 * description has no text here, while the title starts with one.
 */
import { BlockInput, prefab, wire } from "engine";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { LoverExplain } from "../Scripts/LoverExplain";

const $ = wire(LoverExplain);

export default prefab(
  LoverExplain,
  {},
  <Popup name="LoverExplain" title="情侣小窝" label={$.title} size={[620, 480]} close={$.close}>
    <BlockInput />
    <Text
      name="description"
      label={$.description}
      fontSize={30}
      lineHeight={50}
      align="left"
      size={[510, 330]}
      y={-14}
    />
  </Popup>,
);
