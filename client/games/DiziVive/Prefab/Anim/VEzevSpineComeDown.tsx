/*
 * Packs the `comeDown` skeleton into a prefab with `VEzevEffect`.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevSpineComeDown", "DiziVive|Spine/comeDown");
