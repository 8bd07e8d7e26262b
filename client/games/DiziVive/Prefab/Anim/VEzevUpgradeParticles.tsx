/*
 * Shows the `particles` skeleton as an effect of its own.
 */
import { effect } from "../../Blocks/effect";

export default effect("VEzevUpgradeParticles", "DiziVive|Spine/particles");
