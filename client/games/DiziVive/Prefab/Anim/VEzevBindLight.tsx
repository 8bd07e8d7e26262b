/*
 * Wraps the `bindLight` skeleton in a prefab driven by `VEzevEffect`.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevBindLight", "DiziVive|Spine/bindLight");
