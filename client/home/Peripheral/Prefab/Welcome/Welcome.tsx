/*
 * Lays out the welcome popup, which asks whether the player knows the game and leads on to the
 * task list or to the game guide.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Fox } from "client/Common/Blocks/fox";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { Welcome } from "../../Scripts/Welcome/Welcome";

const $ = wire(Welcome);

/**
 * The popup is given no close handler, so the two answers are the ways on that this layout offers.
 * The fox stands before the panel, which covers it where they overlap.
 */
export default prefab(
  Welcome,
  {},
  <node name="Welcome">
    <Fox mood="happy" y={90} />
    <Popup name="panel" title={`欢迎来到${DisplayNames.Diru}`} size={[620, 440]} y={-90}>
      <Text name="question" text="你以前玩过这个游戏吗？" bold fontSize={40} y={88} />
      <Text name="offer" text="没玩过也不怕，我带你练一局" fontSize={28} y={22} opacity={200} />
      <TextButton
        name="old"
        text="玩过了"
        color="blue"
        size={[250, 104]}
        x={-138}
        y={-106}
        click={$.openTaskList}
      />
      <TextButton name="new" text="没玩过" size={[250, 104]} x={138} y={-106} click={$.openGameGuide} />
    </Popup>
  </node>,
);
