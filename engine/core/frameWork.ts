import type { Component } from "./component";
import type { Node } from "./node";

/**
 * What nodes and components leave for the frame to do. It stands apart from the stage so that they need not
 * know it.
 */
export const frameWork = {
  /** Live nodes whose `marks` are not empty; whoever paints empties both. */
  changed: [] as Node[],
  /** Nodes whose picture must go: destroyed, detached or switched off. */
  hidden: [] as Node[],
  /** Counts how often any node has changed its scale. */
  scalings: 0,
  starting: [] as Component[],
  updating: new Set<Component>(),
  updatingLate: new Set<Component>(),
  /** Destroyed, waiting for their last calls. */
  dead: [] as (Node | Component)[],
};
