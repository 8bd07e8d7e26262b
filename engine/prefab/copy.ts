import type { Component } from "../core/component";
import type { ConcreteClass } from "../core/registry";
import { Node } from "../core/node";
import { wired } from "./create";
import { Action } from "./wire";

/**
 * A second, detached tree like this one: components with what the prefab set and what their class names as
 * `copied`, references inside the tree pointing into the copy. Listeners and running work are not copied.
 */
export function copyNode(source: Node): Node {
  const twins = new Map<object, object>();
  const copy = twin(source, twins, () => true);
  for (const [from, to] of twins)
    if (!(from instanceof Node)) copyFields(from as Component, to as Component, twins);
  return copy;
}

/** Only what `keep` lets through: copies without scripts for pictures of a live node. */
export function copyLook(source: Node, keep: (component: Component) => boolean): Node {
  const twins = new Map<object, object>();
  const copy = twin(source, twins, keep);
  for (const [from, to] of twins)
    if (!(from instanceof Node)) copyFields(from as Component, to as Component, twins);
  return copy;
}

function twin(source: Node, twins: Map<object, object>, keep: (component: Component) => boolean): Node {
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
  for (const component of source.components) {
    if (!keep(component)) continue;
    const type = component.constructor as ConcreteClass;
    twins.set(component, copy.get(type) ?? copy.add(type));
  }
  for (const child of source.children) copy.append(twin(child, twins, keep));
  return copy;
}

function copyFields(from: Component, to: Component, twins: Map<object, object>): void {
  const source = from as unknown as Record<string, unknown>;
  const target = to as unknown as Record<string, unknown>;
  const type = from.constructor as typeof Component;
  const keys = new Set([...type.copied, ...(wired.get(from) ?? [])]);
  for (const key of keys) target[key] = remap(source[key], twins);
  to.enabled = from.enabled;
  wired.set(to, new Set(wired.get(from)));
}

function remap(value: unknown, twins: Map<object, object>): unknown {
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
