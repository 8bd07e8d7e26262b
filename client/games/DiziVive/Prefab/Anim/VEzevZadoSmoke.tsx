/*
 * Shows the `smoke` skeleton as an effect of its own.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevZadoSmoke", "DiziVive|Spine/smoke");
