import type { ComponentSpec, NodeProps, NodeSpec } from "./spec";
import { loaded } from "../assets/asset";
import type { Component } from "../core/component";
import { Node } from "../core/node";
import { reportOnce } from "../core/report";
import { Action, Wire } from "./wire";

/** What the prefab set on a component: a copy takes it over. */
export const wired = new WeakMap<Component, Set<string>>();

/** Fields that point to something further on in the tree are filled when the tree stands. */
type Later = () => void;

/** Makes live nodes from prefab data. Nothing of the game runs yet. */
export function createNode(spec: NodeSpec): Node {
  const later: Later[] = [];
  const root = build(spec, null, later);
  for (const fill of later) fill();
  return root;
}

function build(spec: NodeSpec, parent: Node | null, later: Later[]): Node {
  const node = new Node(spec.props.name);
  applyNodeProps(node, spec.props);
  parent?.append(node);
  const components = spec.children.filter((child) => child.kind === "component");
  // All components are added before any is filled, since they may be wired to each other.
  const made = components.map((child) => node.get(child.type) ?? node.add(child.type));
  for (const [index, child] of components.entries()) fillComponent(made[index]!, child, later);
  if (spec.props.ref) fillRef(spec.props.ref, node, node, spec);
  for (const child of spec.children) if (child.kind === "node") build(child, node, later);
  return node;
}

function applyNodeProps(node: Node, props: NodeProps): void {
  if (props.size) node.resize(...props.size);
  if (props.anchor) node.anchor(...props.anchor);
  if (props.x !== undefined || props.y !== undefined) node.place(props.x ?? node.x, props.y ?? node.y);
  if (typeof props.scale === "number") node.scale = props.scale;
  else if (props.scale) node.stretch(...props.scale);
  if (props.angle !== undefined) node.angle = props.angle;
  if (props.opacity !== undefined) node.opacity = props.opacity;
  if (props.color !== undefined) node.color = props.color;
  if (props.zIndex !== undefined) node.zIndex = props.zIndex;
  if (props.active !== undefined) node.active = props.active;
}

function fillComponent(component: Component, spec: ComponentSpec, later: Later[]): void {
  const fields = component as unknown as Record<string, unknown>;
  for (const [key, value] of Object.entries(spec.props)) {
    // Building blocks pass omitted props on as undefined.
    if (value === undefined) continue;
    if (key === "ref") {
      fillRef(value as Wire<unknown>, component, component.node, spec);
      continue;
    }
    remember(component, key);
    if (value instanceof Wire) fillFromWire(fields, key, value, component.node, spec, later);
    else if (typeof fields[key] === "string") fields[key] = value;
    else fields[key] = Array.isArray(value) ? value.map(assetFor) : assetFor(value);
  }
}

/** Resolves an asset address to the loaded asset. Used for lists and for fields that are not strings. */
function assetFor(value: unknown): unknown {
  return typeof value === "string" && value.includes("|") ? (loaded.get(value) ?? value) : value;
}

function fillFromWire(
  fields: Record<string, unknown>,
  key: string,
  wire: Wire<unknown>,
  node: Node,
  spec: ComponentSpec,
  later: Later[],
): void {
  const owner = ownerOf(wire, node, spec);
  if (!owner) return;
  const isMethod = typeof (owner as unknown as Record<string, unknown>)[wire.key] === "function";
  if (isMethod) fields[key] = new Action(owner, wire.key);
  else later.push(() => (fields[key] = (owner as unknown as Record<string, unknown>)[wire.key]));
}

/** A field that holds a list collects everything wired to it. */
function fillRef(
  wire: Wire<unknown>,
  value: Node | Component,
  node: Node,
  spec: NodeSpec | ComponentSpec,
): void {
  const owner = ownerOf(wire, node, spec);
  if (!owner) return;
  const fields = owner as unknown as Record<string, unknown>;
  const present = fields[wire.key];
  if (Array.isArray(present)) present.push(value);
  else fields[wire.key] = value;
  remember(owner, wire.key);
}

function ownerOf(wire: Wire<unknown>, node: Node, spec: NodeSpec | ComponentSpec): Component | null {
  const owner = node.enclosing(wire.owner);
  const place = spec.source ? ` (${spec.source.fileName}:${spec.source.lineNumber})` : "";
  if (!owner) reportOnce(new Error(`No ${wire.owner.name} above for "${wire.key}"${place}`), "prefab");
  return owner;
}

function remember(component: Component, key: string): void {
  const keys = wired.get(component);
  if (keys) keys.add(key);
  else wired.set(component, new Set([key]));
}
