import type { Component } from "../core/component";
import { report } from "../core/report";
import { stage } from "../core/stage";

/** A component that moves with the frame, after all `update`s and before all `lateUpdate`s. */
export interface Animated extends Component {
  animate(dt: number): void;
}

/** Components enter when they are enabled and leave when they are disabled. */
export const animated = new Set<Animated>();

stage.animators.push({
  step(dt) {
    for (const one of [...animated]) {
      if (!one.running || !one.valid) continue;
      try {
        one.animate(dt);
      } catch (error) {
        // It would throw again sixty times a second.
        one.enabled = false;
        report(error, `${one.className} of ${one.node.path}, now disabled`);
      }
    }
  },
});
