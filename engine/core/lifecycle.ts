/*
 * Takes components through load, enable, start, disable and destroy as their nodes join and leave
 * the running scene. `activate` and `wake` load and enable at once, while `start` waits in
 * `frameQueue.starting` for `startPending`, which also admits components to the update sets.
 * Destroyed nodes and components wait in `frameQueue.dead` for `finishDestroyed`. Each change of
 * `running` goes through `switchComponent`, which does nothing when the state already fits. The
 * component's own methods may change the tree or the component, so state is checked again after
 * them.
 */
import type { Component } from "./component";
import type { Node } from "./node";
import { frameQueue } from "./frameQueue";
import { Mark } from "./marks";
import { optionsOf } from "./registry";
import { guarded } from "./report";
import * as timers from "./timers";

type Call = "onLoad" | "onEnable" | "start" | "onDisable" | "onDestroy";

/** Looked up at call time: methods get wrapped and replaced on single instances. */
function call(component: Component, method: Call): void {
  if (!component[method]) return;
  guarded(
    () => `${component.className}.${method} of ${component.node.path}`,
    () => component[method]?.(),
  );
}

/** Wakes a subtree that has become active: every `onLoad` by order, then every `onEnable`. */
export function activate(root: Node): void {
  const components: Component[] = [];
  root.walkActive((node) => {
    // The whole branch is live before the first `onLoad`, so a component added during one is woken
    // by `Node.add` itself.
    node.live = true;
    node.mark(Mark.all);
    components.push(...node.components);
  });
  wake(components);
}

export function wake(components: Component[]): void {
  // `toSorted` is stable and leaves the caller's array alone: with orders 0, -5, 0 the second
  // loads first and the others keep their sequence.
  const ordered = components.some((component) => optionsOf(component.constructor).order)
    ? components.toSorted((a, b) => order(a) - order(b))
    : components;
  for (const component of ordered) load(component);
  // An earlier `onLoad` may have destroyed or detached a later component, which then was not
  // loaded.
  for (const component of ordered) if (component.loaded) switchComponent(component);
}

function order(component: Component): number {
  return optionsOf(component.constructor).order ?? 0;
}

function load(component: Component): void {
  if (component.loaded || !component.valid || !component.node.live) return;
  // Set before the call, so that waking it again from within `onLoad` does not load it twice.
  component.loaded = true;
  call(component, "onLoad");
}

/** Brings a component into the state that its node and its own switch ask for. */
export function switchComponent(component: Component): void {
  if (!component.node) return;
  const wanted = component.valid && component.enabled && component.node.live;
  // Enabling a component that is not loaded is left to `wake`, which returns to it after `onLoad`.
  if (wanted === component.running || (wanted && !component.loaded)) return;
  // Set before any callback: an `onEnable` that disables its own component gets a complete `stop`
  // from the nested call.
  component.running = wanted;
  component.node.mark(Mark.content);
  if (!wanted) return stop(component);
  if (component.start || component.update || component.lateUpdate) frameQueue.starting.push(component);
  call(component, "onEnable");
  // If `onEnable` switched the component off, its span has already ended; beginning it now would
  // leave subscriptions running while disabled.
  if (component.running) component.lifetimes?.enabled?.begin();
}

function stop(component: Component): void {
  frameQueue.updating.delete(component);
  frameQueue.updatingLate.delete(component);
  call(component, "onDisable");
  component.lifetimes?.enabled?.end();
}

/**
 * Disabling and enabling again can queue a component twice; this keeps `start` to one call per
 * instance.
 */
const started = new WeakSet<Component>();

export function startPending(): void {
  const starting = frameQueue.starting;
  // A fresh array takes whatever wakes during a `start`; it waits for the next call.
  frameQueue.starting = [];
  for (const component of starting) {
    if (!component.running || !component.valid) continue;
    if (!started.has(component)) {
      started.add(component);
      call(component, "start");
    }
    // `start` itself may have disabled or destroyed the component.
    if (!component.running || !component.valid) continue;
    if (component.update) frameQueue.updating.add(component);
    if (component.lateUpdate) frameQueue.updatingLate.add(component);
  }
}

export function deactivate(root: Node): void {
  if (!root.live) return;
  const components: Component[] = [];
  root.walkLive((node) => {
    node.live = false;
    components.push(...node.components);
  });
  frameQueue.hidden.push(root);
  for (const component of components) switchComponent(component);
}

/**
 * Runs `onDisable` and `onDestroy` of everything destroyed since the last call, and of whatever those destroy in turn.
 */
export function finishDestroyed(): void {
  // An `onDestroy` can destroy more, which lands in the new array and is handled by another round.
  while (frameQueue.dead.length) {
    const dead = frameQueue.dead;
    frameQueue.dead = [];
    for (const one of dead) {
      if ("components" in one) finishNode(one);
      else {
        finishComponents([one]);
        // The node may live on, so listeners registered on it with this component as target must
        // be removed.
        one.node.targetOff(one);
      }
    }
  }
}

function finishNode(root: Node): void {
  const nodes: Node[] = [];
  root.walk((node) => nodes.push(node));
  for (const node of nodes) node.live = false;
  finishComponents(nodes.flatMap((node) => node.components));
  for (const node of nodes) node.runDestroyCallbacks();
}

/** Disables all components before it destroys any, since they may refer to each other. */
function finishComponents(components: readonly Component[]): void {
  for (const component of components) switchComponent(component);
  for (const component of components) {
    timers.remove(component);
    // A component that never loaded gets no `onDestroy`, and clearing `loaded` keeps a second pass
    // from repeating the call.
    if (component.loaded) call(component, "onDestroy");
    component.loaded = false;
    // Ends what was started in this span while the component was not running, which `stop` could
    // not reach.
    component.lifetimes?.enabled?.end();
    component.lifetimes?.whole?.end();
  }
}
