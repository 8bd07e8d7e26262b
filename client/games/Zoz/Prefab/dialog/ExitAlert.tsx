/*
 * Builds the dialog for leaving the game, whose title and text are wired to `ExitAlert`.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { ExitAlert } from "../../Scripts/common/ExitAlert";

const $ = wire(ExitAlert);

/**
 * The dialog has two sets of buttons at the same height: a pair to leave or stay, and a single
 * confirmation. Both sets start active, so the controller must choose one. The single button calls
 * `onClickExit` too, so it also leaves.
 */
export default prefab(
  ExitAlert,
  {},
  <node name="ExitAlert">
    <Shade />
    <Popup title="退出游戏" label={$.titleLabel} size={[620, 420]}>
      <Text fontSize={32} lineHeight={46} size={[510, 160]} y={50} label={$.contentLabel} />
      <node ref={$.quitButtons} y={-112}>
        <TextButton name="btn_exit" text="确认退出" color="red" x={-134} click={$.onClickExit} />
        <TextButton name="btn_cancel" text="再想想" color="green" x={134} click={$.onClickCancel} />
      </node>
      <TextButton text="确定" y={-112} ref={$.failButton} click={$.onClickExit} />
    </Popup>
  </node>,
);
