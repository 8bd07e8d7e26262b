/*
 * Turns the `rampageStart` skeleton into a prefab through the shared helper.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevSpineRampageStart", "DiziVive|Spine/rampageStart");
