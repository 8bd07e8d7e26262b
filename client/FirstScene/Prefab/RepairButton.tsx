import { prefab, Widget, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ButtonFix } from "../scripts/UI/ButtonFix";

/** "修复" at the foot of the scenes on the way in. */
export default prefab(
  ButtonFix,
  {},
  <node name="fix" size={[150, 60]}>
    <Widget bottom={62} centerX={0} />
    <TextButton
      frame="FirstScene|Texture/pill"
      size={[150, 60]}
      fontSize={26}
      text="修复"
      click={wire(ButtonFix).onTap}
    />
  </node>,
);
