import type { Component } from "../core/component";
import type { ConcreteClass } from "../core/registry";
import { Asset } from "../assets/asset";
import { Button } from "../controls/button";
import { Node } from "../core/node";
import { Graphics } from "../draw/graphics";
import { Grey } from "../draw/grey";
import { Mask } from "../draw/mask";
import { Pieces } from "../draw/pieces";
import { Sprite } from "../draw/sprite";
import { TextBlock } from "../draw/textBlock";
import { wired } from "./create";
import { Action } from "./wire";

/**
 * A second, detached tree like this one: components with what the prefab set and what their class names as
 * `copied`, references inside the tree pointing into the copy. Listeners and running work are not copied.
 */
export function copyNode(source: Node): Node {
  return copyOf(source, () => true);
}

const looks = [Sprite, TextBlock, Graphics, Pieces, Mask, Grey, Button];

/** As `copyNode`, but only what is seen and tapped: no scripts. A tap tells the scripts of the original. */
export function copyLook(source: Node): Node {
  return copyOf(source, (component) => looks.some((look) => component instanceof look));
}

/** Maps each original node and component to its copy. */
type Twins = Map<object, Node | Component>;

function copyOf(source: Node, keep: (component: Component) => boolean): Node {
  const twins: Twins = new Map();
  const copy = twin(source, twins, keep);
  for (const [from, to] of twins) if (!(to instanceof Node)) copyFields(from as Component, to, twins);
  return copy;
}

function twin(source: Node, twins: Twins, keep: (component: Component) => boolean): Node {
  const copy = new Node(source.name);
  twins.set(source, copy);
  copy.resize(source.width, source.height);
  copy.anchor(source.anchorX, source.anchorY);
  copy.place(source.x, source.y);
  copy.stretch(source.scaleX, source.scaleY);
  copy.angle = source.angle;
  copy.opacity = source.opacity;
  copy.color = source.color;
  copy.zIndex = source.zIndex;
  copy.active = source.active;
  const paired: Component[] = [];
  for (const component of source.components) {
    if (!keep(component)) continue;
    const type = component.constructor as ConcreteClass;
    // The copy may have this component already, because another one requires it.
    const spare = copy.components.find((one) => one.constructor === type && !paired.includes(one));
    const made = spare ?? copy.add(type);
    paired.push(made);
    twins.set(component, made);
  }
  for (const child of source.children) copy.append(twin(child, twins, keep));
  return copy;
}

function copyFields(from: Component, to: Component, twins: Twins): void {
  const source = from as unknown as Record<string, unknown>;
  const target = to as unknown as Record<string, unknown>;
  const take = (key: string) => {
    // Most fields still have their default, and setting one marks the node.
    if (source[key] === target[key]) return;
    const value = remap(source[key], twins);
    target[key] = value;
    if (value instanceof Asset) share(value, to.node);
  };
  const { copied } = from.constructor as typeof Component;
  const keys = wired.get(from);
  for (const key of copied) take(key);
  if (keys) {
    for (const key of keys) if (!copied.includes(key)) take(key);
    // The set does not change once the prefab's tree stands, so all copies share it.
    wired.set(to, keys);
  }
  to.enabled = from.enabled;
}

/** Retains a counted asset for the copy, so that it is not freed with the original. */
function share(asset: Asset, node: Node): void {
  if (!asset.useCount) return;
  asset.retain();
  node.whenGone(() => asset.releasePart());
}

function remap(value: unknown, twins: Twins): unknown {
  if (typeof value !== "object" || value === null) return value;
  const known = twins.get(value);
  if (known) return known;
  if (value instanceof Action) {
    return new Action((twins.get(value.target) ?? value.target) as Component, value.method, value.data);
  }
  if (Array.isArray(value)) return value.map((one) => remap(one, twins));
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, remap(one, twins)]));
}
