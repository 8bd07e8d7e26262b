/*
 * Shows a letter that rocks back and forth above a tip, whose wording is left to the LoverWaiting
 * script.
 */
import { ClipPlayer, prefab, wire } from "engine";
import { swing } from "client/Common/Blocks/loops";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Stage } from "../Blocks/nest";
import { LoverWaiting } from "../Scripts/LoverWaiting";

/**
 * The angle runs between -5 and 5, so the letter tilts equally far to both sides.
 */
const flutter = swing("angle", { seconds: 2.4, from: -5, to: 5 });

export default prefab(
  LoverWaiting,
  {},
  <Stage name="LoverWaiting">
    <Picture name="letter" frame="Lover|Texture/letter" y={170}>
      <ClipPlayer clips={{ flutter }} playOnLoad />
    </Picture>
    <Text
      name="tip"
      label={wire(LoverWaiting).tip}
      bold
      fontSize={34}
      lineHeight={60}
      size={[660, 200]}
      y={-60}
    />
  </Stage>,
);
