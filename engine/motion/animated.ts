import type { Component } from "../core/component";
import { runEach, stage } from "../core/stage";

/** A component that moves with the frame, after all `update`s and before all `lateUpdate`s. */
export interface Animated extends Component {
  animate(dt: number): void;
}

/** Components enter when they are enabled and leave when they are disabled. */
export const animated = new Set<Animated>();

stage.animators.push({
  step: (dt) => runEach([...animated], "animate", (one) => one.animate(dt)),
});
