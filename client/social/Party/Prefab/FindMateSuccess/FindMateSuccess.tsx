/*
 * Shows the two matched players side by side, over rays and a burst of petals. `FindMateSuccess`
 * receives both seats, the rays and the heart, so filling the seats and moving the pictures is its
 * work.
 */
import { confetti, Particles, prefab, wire } from "engine";
import { Caption } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Seat } from "../../Blocks/seat";
import { FindMateSuccess } from "../../Scripts/FindMate/FindMateSuccess";

const $ = wire(FindMateSuccess);

/**
 * The heart starts at scale 0 and stays invisible until the component scales it up. The petal
 * settings follow the spread of `confetti` to override it, and the single white tint leaves the
 * petals in their own colours.
 */
export default prefab(
  FindMateSuccess,
  {},
  <node name="FindMateSuccess" size={[700, 560]}>
    <Picture ref={$.rays} name="rays" frame="Common|Texture/rays" size={[860, 860]} color={0xffb3d1} />
    <node name="hearts" y={-60}>
      <Particles frame="Party|Texture/FindMate/petal" style={{ ...confetti, burst: 40, tints: [0xffffff] }} />
    </node>
    <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[460, 84]} scale={1.2} y={220}>
      <Text text="互选成功" title fontSize={46} y={8} />
    </Picture>
    <Seat name="guestSeat" size={180} x={-176} seat={$.guestSeat} nickname />
    <Seat name="selectSeat" size={180} x={176} seat={$.selectSeat} nickname />
    <Picture ref={$.heart} name="heart" frame="Party|Texture/FindMate/heart" scale={0} />
    <Caption text="从现在起，你们就是队友啦" y={-220} />
  </node>,
);
