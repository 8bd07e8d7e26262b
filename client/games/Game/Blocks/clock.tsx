/*
 * Shows a clock picture with a label wired to SecondsLeft. The caller's props are spread last, so
 * they win over the name and frame set here.
 */
import { wire, type Content, type NodeProps } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { SecondsLeft } from "../Scripts/Views/SecondsLeft";

/** The seconds that the player has for an answer. */
export function AnswerClock(node: NodeProps): Content {
  return (
    <Picture name="AnswerClock" frame="Game|Texture/Table/clock" {...node}>
      <SecondsLeft />
      <Text name="seconds" bold fontSize={38} x={34} y={1} label={wire(SecondsLeft).label} />
    </Picture>
  );
}
