/*
 * Makes a dialog that asks before the player leaves the game. The left button calls onConfirm of
 * QuitConfirm, the right one calls its hide, and the wire on the popup gives the component its
 * dialog.
 */
import { prefab, wire, type Prefab } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { QuitConfirm } from "../Scripts/Views/dialogs";

const $ = wire(QuitConfirm);

/**
 * The name goes to the root node. The question is the text the dialog starts with; its label is
 * wired to questionLabel, so the component can reach it later.
 */
export function quitConfirm(name: string, question: string): Prefab<QuitConfirm> {
  return prefab(
    QuitConfirm,
    {},
    <node name={name}>
      <Shade />
      <Popup ref={$.dialog} name="quit_bg" title="退出游戏" size={[600, 540]}>
        <Picture name="fox" frame="Game|Texture/Effect/fox_shocked" size={[190, 171]} y={122} />
        <Text
          name="question"
          text={question}
          fontSize={31}
          lineHeight={46}
          size={[500, 110]}
          y={-34}
          label={$.questionLabel}
        />
        <TextButton
          name="quit_confirm"
          text="退出"
          color="grey"
          size={[220, 92]}
          x={-128}
          y={-166}
          click={$.onConfirm}
        />
        <TextButton name="quit_cancle" text="继续游戏" size={[220, 92]} x={128} y={-166} click={$.hide} />
      </Popup>
    </node>,
  );
}
