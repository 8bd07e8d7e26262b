import type { Component } from "./component";
import type { Node } from "./node";

/**
 * The work that nodes and components queue for the frame. It is a module of its own so that they need not import
 * the stage.
 */
export const frameQueue = {
  /** Live nodes whose `marks` are not empty; whoever paints empties both. */
  changed: [] as Node[],
  /** Nodes whose picture must go: destroyed, detached or switched off. */
  hidden: [] as Node[],
  /** Counts how often any node has changed its scale. */
  scalings: 0,
  starting: [] as Component[],
  updating: new Set<Component>(),
  updatingLate: new Set<Component>(),
  /** Destroyed, but `onDisable` and `onDestroy` have yet to run. */
  dead: [] as (Node | Component)[],
};
