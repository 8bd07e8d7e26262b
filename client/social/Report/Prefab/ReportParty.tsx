/*
 * Lays out the dialog in which a reviewer picks a violation and a punishment for a room's owner
 * and reads that owner's earlier punishments. The wires tie labels, toggle groups and clicks to
 * the fields and methods of the ReportParty component. The option texts come from the penalties
 * lists and double as node names, which the component reads back when it sends the form.
 */
import { BlockInput, Button, prefab, Toggle, ToggleGroup, wire, type Content, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { punishments, violations } from "../Scripts/penalties";
import { ReportParty } from "../Scripts/ReportParty";

const $ = wire(ReportParty);
/**
 * With the anchor on the left edge, captions of different length all begin at x -296.
 */
const left = { anchor: [0, 0.5], x: -296 } as const;

interface ChoiceProps {
  caption: string;
  options: string[];
  /**
   * The component's field that receives this group, through which it later finds the checked
   * option.
   */
  group: Wire<ToggleGroup>;
  y: number;
}

/** Three to a row; the first one is chosen. */
function Choice({ caption, options, group, y }: ChoiceProps): Content {
  // Index 4 lands in the middle of the second row: x (1 - 1) * 198 = 0 and y -56 - 62 = -118. The
  // node's name must stay equal to the option's text, as it is the value sent to the server.
  return (
    <node name="choice" y={y}>
      <ToggleGroup ref={group} />
      <Text text={caption} bold {...left} />
      {options.map((option, index) => (
        <node name={option} size={[196, 60]} x={((index % 3) - 1) * 198} y={-56 - Math.floor(index / 3) * 62}>
          <Toggle checked={index === 0} />
          <Picture name="off" frame="Common|Texture/checkbox_off" size={[40, 40]} x={-78} />
          <Picture
            ref={wire(Toggle).mark}
            name="on"
            frame="Common|Texture/checkbox_on"
            size={[40, 40]}
            x={-78}
          />
          <Text text={option} fontSize={25} anchor={[0, 0.5]} x={-52} />
        </node>
      ))}
    </node>
  );
}

/**
 * The fixed heights leave room for two rows in each choice. A seventh violation would open a third
 * row at 292 - 56 - 124 = 112, on top of the punishment caption at 104.
 */
export default prefab(
  ReportParty,
  {},
  <node name="ReportParty" size={[690, 1020]}>
    <Popup name="panel" title="派对房违规处理" size={[690, 1020]} close={$.close}>
      <BlockInput />
      <Text text="房名：" bold {...left} y={412} />
      <Text name="room" align="left" size={[500, 44]} x={44} y={412} label={$.roomName} />
      <Text text="房主：" bold {...left} y={358} />
      <node name="owner" size={[500, 56]} x={44} y={358}>
        <Button transition="none" click={$.openUserInfo} />
        <Text name="name" align="left" size={[500, 44]} color={0x2786d2} label={$.ownerName} />
      </node>
      <Choice caption="违规类型：" options={violations} group={$.banType} y={292} />
      <Choice caption="违规处罚：" options={[...punishments.keys()]} group={$.punish} y={104} />
      <Text text="用户处罚记录：" bold {...left} y={-84} />
      <Picture name="well" frame="Common|Texture/well" sliced size={[596, 216]} y={-222}>
        <ScrollBox name="history" size={[560, 196]} ends={6}>
          <Text
            name="records"
            align="left"
            overflow="grow"
            fontSize={24}
            lineHeight={40}
            size={[560, 40]}
            label={$.records}
          />
        </ScrollBox>
      </Picture>
      <TextButton name="confirm" text="确定" color="red" size={[300, 96]} y={-406} click={$.banUser} />
    </Popup>
  </node>,
);
