/*
 * Shows how a game with friends works, as a popup with numbered steps and a closing note. The
 * steps come from one list, and both the close control and a button on the root call
 * `onCloseTips`.
 */
import { Button, prefab, wire, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { FriendGameTips } from "../../Scripts/FriendGame/FriendGameTips";

const $ = wire(FriendGameTips);

/**
 * Heading first, then explanation. The order gives the numbers and picks the pictures `step_1` to
 * `step_3`.
 */
const steps = [
  ["创建房间", "把房间号告诉好友"],
  ["好友加入", "输入房间号，或从好友的房间进入"],
  ["开始游戏", "大家都准备好后，由房主开始"],
];

/**
 * `index` counts from 0 and must lie within `steps`, as the `!` silences the check. Index 2
 * becomes step 3 at y = 170 - 332 = -162.
 */
function Step({ index }: { index: number }): Content {
  const [heading, text] = steps[index]!;
  return (
    <Picture
      name={`step${index + 1}`}
      frame="Common|Texture/row"
      sliced
      size={[590, 150]}
      y={170 - index * 166}
    >
      <Picture name="sign" frame={`MainAb|Texture/FriendGame/step_${index + 1}`} x={-222} y={2} />
      <Text text={`${index + 1}. ${heading}`} bold fontSize={33} anchor={[0, 0.5]} x={-152} y={28} />
      <Text text={text!} fontSize={27} anchor={[0, 0.5]} x={-152} y={-22} />
    </Picture>
  );
}

/**
 * Three steps fit: the last ends at -237, above the note at -284. A fourth would land at -328, on
 * top of the note.
 */
export default prefab(
  FriendGameTips,
  {},
  <node name="FriendGameTips" size={[750, 1334]}>
    <Shade />
    <Button click={$.onCloseTips} />
    <Popup name="panel" title="约局玩法" size={[690, 700]} close={$.onCloseTips}>
      {steps.map((_, index) => (
        <Step index={index} />
      ))}
      <Text text="房间里的对局不结算金币" fontSize={27} y={-284} opacity={200} />
    </Popup>
  </node>,
);
