/*
 * Makes the `ripple` skeleton available as a `VEzevEffect` prefab.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevRipple", "DiziVive|Spine/ripple");
