/*
 * Lays out a question with two buttons and connects them to a `PartyConfirm`. That component is
 * not created here, so the panel has to stand inside a tree that carries one.
 */
import { BlockInput, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { PartyConfirm } from "../Scripts/PartyConfirms";

const $ = wire(PartyConfirm);

export const CONFIRM_SIZE = [620, 360] as const;

/** The inside of a `PartyConfirm`. */
export function ConfirmPanel({ text }: { text: string }): Content {
  // The label is wired as well as given `text`, so the component can reach it later. The buttons
  // are 220 wide at x -130 and 130, which leaves 40 between them.
  return (
    <Popup name="panel" size={CONFIRM_SIZE}>
      <BlockInput />
      <Text name="title" text={text} label={$.title} bold fontSize={34} size={[530, 120]} y={56} />
      <TextButton
        name="cancel"
        text="取消"
        color="grey"
        size={[220, 92]}
        x={-130}
        y={-82}
        click={$.onCancel}
      />
      <TextButton name="confirm" text="确认" size={[220, 92]} x={130} y={-82} click={$.onConfirm} />
    </Popup>
  );
}
