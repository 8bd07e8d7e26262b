/*
 * Shows the popup for a lost contest, springing up as soon as it loads.
 */
import { ClipPlayer, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { springUp } from "client/Common/Blocks/ranking";
import { Text } from "client/Common/Blocks/text";
import { ChallengeFailed } from "../../Scripts/Challenge/popups";

const $ = wire(ChallengeFailed);

/**
 * The description is wired to desc, so the sentence written here is a default that ChallengeFailed
 * can replace, for instance when another round was lost. Closing goes through the script's close.
 */
export default prefab(
  ChallengeFailed,
  {},
  <node name="ChallengeFailed" size={[600, 620]}>
    <ClipPlayer clips={{ open: springUp() }} playOnLoad />
    <Shade />
    <Popup name="panel" title="挑战失败" size={[600, 620]}>
      <Picture frame="Common|Texture/Results/defeat" y={110} />
      <Text text="本次挑战止步第二轮" bold fontSize={38} y={-80} label={$.desc} />
      <TextButton name="close" text="再接再厉" size={[300, 100]} y={-200} click={$.close} />
    </Popup>
  </node>,
);
