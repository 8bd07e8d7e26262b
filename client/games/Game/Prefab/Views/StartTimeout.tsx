/*
 * Builds the popup shown when a player failed to join and the start timed out. Its texts are
 * fixed, and the one action is the exit button, which calls onExit on StartTimeout; no close
 * handler is passed here.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { StartTimeout } from "../../Scripts/Views/dialogs";

export default prefab(
  StartTimeout,
  {},
  <node name="StartTimeout">
    <Shade />
    <Popup name="start_timeout" title="提示" size={[600, 500]}>
      <Picture name="fox" frame="Game|Texture/Effect/fox_shocked" size={[190, 171]} y={104} />
      <Text name="text" text="有玩家未能进入，游戏开始超时" fontSize={31} y={-34} />
      <TextButton name="start_timeout_btn" text="退出" y={-146} click={wire(StartTimeout).onExit} />
    </Popup>
  </node>,
);
