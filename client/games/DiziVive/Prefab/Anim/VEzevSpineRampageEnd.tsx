/*
 * Turns the `rampageEnd` skeleton into a prefab through the shared helper.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevSpineRampageEnd", "DiziVive|Spine/rampageEnd");
