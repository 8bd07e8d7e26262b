import { Mask, prefab, Skeleton, wire } from "engine";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";

/** A countdown effect, to lie behind an avatar of 106 at a scale of 0.8. */
export default prefab(
  SpineProgressBar,
  {},
  <node name="CountDown" size={[220, 220]}>
    <Mask inverted />
    <node name="ring">
      <Skeleton ref={wire(SpineProgressBar).spineNode} />
    </node>
  </node>,
);
