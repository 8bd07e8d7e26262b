/*
 * Lays out a sheet with a single wheel over a shade; cancel and confirm lead to SinglePicker's
 * `close` and `confirm`, and the wheel's choices are not set here but left to the script.
 */
import { prefab, wire } from "engine";
import { Shade } from "client/Common/Blocks/popup";
import { WheelBox, WheelSheet } from "client/Common/Blocks/wheels";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { SinglePicker } from "../Scripts/SinglePicker";

const $ = wire(SinglePicker);

export default prefab(
  SinglePicker,
  {},
  <node name="SinglePicker">
    <Shade />
    <WheelSheet
      ref={$.panel}
      name="panel"
      cancel={$.close}
      confirm={$.confirm}
      safeArea={$.safeArea}
      parts={<WidgetCanvas bottom={0} />}
    >
      <WheelBox name="wheel" width={750} wheel={$.wheel} />
    </WheelSheet>
  </node>,
);
