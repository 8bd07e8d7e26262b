/*
 * Builds the view that shows the top three cards of the draw pile in a row. The cards fly out one
 * after another, then the lens sweeps over them in a loop. XRayView fills the faces and captions
 * through two references that each gather three nodes, in slot order.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { pop, Rays, through, type Tracks } from "../../Blocks/motion";
import { Reveal } from "../../Blocks/reveal";
import { XRayView } from "../../Scripts/Views/XRayView";

const $ = wire(XRayView);
/**
 * Offsets from the middle of the row, from which name, place and timing follow. Slot -1 gives
 * "card01" at x -232, moving from 0.10 to 0.38 seconds; slot 1 gives "card03" at x 232, moving
 * from 0.34 to 0.62. The entrance tracks find the nodes by those names, so both maps must build
 * them alike.
 */
const SLOTS = [-1, 0, 1];

/** From the draw pile to its place in the row. */
const spread = (slot: number): Tracks => ({
  ...pop(0.22 + slot * 0.12, 0.3),
  x: [
    [0.22 + slot * 0.12, -120],
    [0.5 + slot * 0.12, slot * 232, "quadOut"],
  ],
});

export default prefab(
  XRayView,
  {},
  <node name="XRay">
    <Reveal
      view="XRayView"
      enter={{
        lens: pop(),
        title: pop(0.1),
        ...Object.fromEntries(SLOTS.map((slot) => [`card0${slot + 2}`, spread(slot)])),
      }}
      loop={[
        "xray02",
        { lens: { x: through(0, 2, 0, 40, 0, -40, 0), angle: through(0, 2, 0, -10, 0, 10, 0) } },
      ]}
      close={$.hide}
    />
    <Rays reach={460} color={0xffb0d0} y={20} />
    <Picture name="lens" frame="Common|Texture/CardEmblem/persp" size={[160, 160]} y={410} />
    <Picture name="title" frame="Common|Texture/ribbon_blue" sliced size={[560, 104]} y={270}>
      <Text name="text" title text="牌堆最上面的牌" fontSize={46} y={8} />
    </Picture>
    {SLOTS.map((slot) => (
      <node name={`card0${slot + 2}`} x={slot * 232} y={20}>
        <Picture name="spr_card" size={[216, 302]} sprite={$.cards} />
        <Text name="place" title fontSize={40} y={-190} label={$.captions} />
      </node>
    ))}
  </node>,
);
