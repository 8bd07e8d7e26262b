/*
 * The `fire` skeleton alone, as a prefab run by `VEzevEffect`.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevSpineFire", "DiziVive|Spine/fire");
