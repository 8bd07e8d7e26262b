/*
 * Wraps the `bindTrigger` skeleton as an effect with no extra parts.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevBindTrigger", "DiziVive|Spine/bindTrigger");
