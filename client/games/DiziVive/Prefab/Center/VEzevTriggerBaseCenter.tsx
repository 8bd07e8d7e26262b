/*
 * Shows a base with its description and asks whether to upgrade it. The two buttons only pass
 * their clicks to the script.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Emblem, Line } from "../../Blocks/center";
import { VEzevTriggerBaseCenter } from "../../Scripts/Center/bases";

const $ = wire(VEzevTriggerBaseCenter);

/**
 * The buttons stand outside `root`, with a ref of their own, so the script can show or hide the
 * question apart from the base and its text.
 */
export default prefab(
  VEzevTriggerBaseCenter,
  {},
  <node name="VEzevTriggerBaseCenter">
    <node ref={$.root} name="root">
      <Emblem y={54}>
        <node ref={$.baseRoot} name="baseRoot" scale={0.88} />
      </Emblem>
      <Line name="labDes" lines={3} fontSize={24} y={-78} label={$.labDes} />
    </node>
    <node ref={$.buttons} name="buttons" y={-130}>
      <TextButton
        name="btnCancel"
        text="不升级"
        frame="Common|Texture/button_grey_small"
        size={[152, 64]}
        fontSize={27}
        x={-82}
        click={$.onTouchCancel}
      />
      <TextButton
        name="btnConfirm"
        text="确认升级"
        frame="Common|Texture/button_orange_small"
        size={[152, 64]}
        fontSize={27}
        x={82}
        click={$.onTouchConfirm}
      />
    </node>
  </node>,
);
