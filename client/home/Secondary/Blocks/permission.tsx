/*
 * Builds the popup shared by the microphone notices, which differ in picture, text and button
 * caption. IKnow is the script of the resulting prefab, and its confirm handles the button.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { IKnow } from "../Scripts/IKnow";

/** The prefab of a notice about the right to use the microphone. */
export function permissionNotice(picture: string, text: string, button: string) {
  // The root is named VoipPermission whatever the arguments, so notices made here can't be told
  // apart by node name.
  return prefab(
    IKnow,
    {},
    <node name="VoipPermission" size={[600, 600]}>
      <Shade />
      <Popup name="panel" title="语音权限" size={[600, 600]}>
        <Picture frame={picture} y={136} />
        <Text text={text} fontSize={30} lineHeight={46} size={[490, 146]} y={-44} />
        <TextButton name="confirm" text={button} size={[300, 100]} y={-194} click={wire(IKnow).confirm} />
      </Popup>
    </node>,
  );
}
