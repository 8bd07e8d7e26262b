import type { Component } from "./component";
import { Events, type EventArgs, type Listener } from "./events";
import type { Bubbling, Carried, NodeEvents } from "./eventTables";
import { frameQueue } from "./frameQueue";
import { activate, deactivate, wake } from "./lifecycle";
import { Mark } from "./marks";
import { NodeEvent } from "./nodeEvent";
import { Placed } from "./placed";
import { classNamed, nameOf, optionsOf, type ComponentClass, type ConcreteClass } from "./registry";
import { guarded } from "./report";

let made = 0;

/**
 * A part of the scene, with its components and the nodes below. Nodes tell their changes by marks, which the
 * painter reads once a frame, and to their listeners as `NodeEvents`.
 */
export class Node extends Placed {
  /** Unique to this node; a copy gets a new one. */
  readonly id = ++made;
  parent: Node | null = null;
  valid = true;
  /** Active itself and all the way up to the running scene. Written by the life cycle. */
  live = false;
  marks = 0;
  /** The painter's own object for this node, stored here for quick access. */
  picture: unknown = null;
  readonly components: readonly Component[] = [];

  private readonly list: Node[] = [];
  private sorted: Node[] | null = null;
  private own: Events<NodeEvents> | null = null;
  private capturing: Events<NodeEvents> | null = null;
  private destroyCallbacks: (() => void)[] | null = null;

  private on_ = true;
  private zIndex_ = 0;

  constructor(public name = "") {
    super();
  }

  // ---- the tree

  /** In order of arrival. */
  get children(): readonly Node[] {
    return this.list;
  }

  /** As drawn, lowest first: by `zIndex`, then by arrival. */
  get ordered(): readonly Node[] {
    if (this.sorted) return this.sorted;
    const plain = this.list.every((child) => child.zIndex_ === 0);
    return (this.sorted = plain ? this.list : this.list.toSorted((a, b) => a.zIndex_ - b.zIndex_));
  }

  get zIndex(): number {
    return this.zIndex_;
  }
  set zIndex(value: number) {
    if (value === this.zIndex_) return;
    this.zIndex_ = value;
    this.parent?.reorder();
    this.parent?.own?.emit("child-changed", this);
  }

  get index(): number {
    return this.parent ? this.parent.list.indexOf(this) : 0;
  }
  /** Below 0 it counts from the end: -1 is the last. */
  set index(value: number) {
    const { parent } = this;
    if (!parent) return;
    parent.drop(this);
    parent.insert(this, value);
    parent.own?.emit("child-changed", this);
  }

  get active(): boolean {
    return this.on_;
  }
  set active(value: boolean) {
    if (value === this.on_) return;
    this.on_ = value;
    if (this.parent?.live && this.valid) {
      if (value) activate(this);
      else deactivate(this);
    }
    this.parent?.own?.emit("child-changed", this);
  }

  /**
   * Moves the child here from any other parent. Its local values stay; its place on screen may change. A destroyed
   * child is ignored, and a child appended to a destroyed node is destroyed.
   */
  append(child: Node, index = -1): void {
    if (!child.valid) return;
    if (!this.valid) return child.destroy();
    if (child.parent === this) {
      child.index = index;
      return;
    }
    for (let at: Node | null = this; at; at = at.parent) {
      if (at === child) throw new Error(`${child.path} cannot be moved into its own branch`);
    }
    const wasLive = child.live;
    const before = child.parent;
    before?.drop(child);
    child.parent = this;
    this.insert(child, index);
    if (wasLive && this.live) child.mark(Mark.all);
    else if (wasLive) deactivate(child);
    else if (this.live && child.on_) activate(child);
    before?.own?.emit("child-removed", child);
    this.own?.emit("child-added", child);
    child.own?.emit("parent-changed", child);
  }

  /** As `append`, but the child stays where it is on screen. */
  adopt(child: Node): void {
    const local = this.toLocal(child.worldPosition);
    child.place(local.x, local.y);
    this.append(child);
  }

  /** Removes the node from the tree without destroying it, so it can be appended again. */
  detach(): void {
    const { parent } = this;
    if (!parent || !this.valid) return;
    parent.drop(this);
    this.parent = null;
    deactivate(this);
    parent.own?.emit("child-removed", this);
  }

  /** Invalid and out of the tree at once; the last calls of its components come at the end of the frame. */
  destroy(): void {
    if (!this.valid) return;
    this.walk((node) => {
      node.valid = false;
      for (const component of node.components) component.valid = false;
    });
    const { parent } = this;
    if (this.live) frameQueue.hidden.push(this);
    frameQueue.dead.push(this);
    if (!parent) return;
    parent.drop(this);
    this.parent = null;
    parent.own?.emit("child-removed", this);
  }

  destroyChildren(): void {
    for (const child of [...this.list]) child.destroy();
  }

  /** By path: "A/B c/d". */
  find(path: string): Node | null {
    let at: Node | null = this;
    for (const name of path.split("/")) {
      if (name) at = at?.list.find((child) => child.name === name) ?? null;
    }
    return at;
  }

  get path(): string {
    const name = this.name || "?";
    return this.parent?.parent ? `${this.parent.path}/${name}` : name;
  }

  /** Everything from here down, this node first. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (const child of [...this.list]) child.walk(visit);
  }

  walkActive(visit: (node: Node) => void): void {
    if (!this.on_) return;
    visit(this);
    for (const child of [...this.list]) child.walkActive(visit);
  }

  walkLive(visit: (node: Node) => void): void {
    if (!this.live) return;
    visit(this);
    for (const child of [...this.list]) child.walkLive(visit);
  }

  // ---- components

  add<T extends Component>(type: ConcreteClass<T>): T {
    for (const needed of optionsOf(type).requires ?? []) if (!this.get(needed)) this.add(needed);
    const component = new type();
    component.node = this;
    component.valid = this.valid;
    (this.components as Component[]).push(component);
    this.mark(Mark.content);
    if (this.live) wake([component]);
    return component;
  }

  get<T extends Component>(type: ComponentClass<T> | string): T | null {
    const wanted = typeof type === "string" ? classNamed(type) : type;
    if (!wanted) return null;
    for (const component of this.components) if (component instanceof wanted) return component as T;
    return null;
  }

  /** As `get`, for a component that must be there. */
  need<T extends Component>(type: ComponentClass<T>): T {
    const found = this.get(type);
    if (!found) throw new Error(`${this.path} has no ${nameOf(type)}`);
    return found;
  }

  /** On this node or anywhere below it, inactive ones included. */
  all<T extends Component>(type: ComponentClass<T> | string): T[] {
    const found: T[] = [];
    const wanted = typeof type === "string" ? classNamed(type) : type;
    if (!wanted) return found;
    this.walk((node) => {
      for (const component of node.components) if (component instanceof wanted) found.push(component as T);
    });
    return found;
  }

  first<T extends Component>(type: ComponentClass<T> | string): T | null {
    const own = this.get(type);
    if (own) return own;
    for (const child of this.list) {
      const found = child.first(type);
      if (found) return found;
    }
    return null;
  }

  /** On this node or the nearest one above it. */
  enclosing<T extends Component>(type: ComponentClass<T>): T | null {
    return this.get(type) ?? this.parent?.enclosing(type) ?? null;
  }

  // ---- events

  declare readonly eventTable?: NodeEvents;

  on<Name extends keyof NodeEvents>(name: Name, handler: Listener<NodeEvents, Name>, target?: object): void {
    (this.own ??= new Events<NodeEvents>()).on(name, handler, target);
  }

  once<Name extends keyof NodeEvents>(
    name: Name,
    handler: Listener<NodeEvents, Name>,
    target?: object,
  ): void {
    (this.own ??= new Events<NodeEvents>()).once(name, handler, target);
  }

  subscribe<Name extends keyof NodeEvents>(
    name: Name,
    handler: Listener<NodeEvents, Name>,
    target?: object,
  ): () => void {
    return (this.own ??= new Events<NodeEvents>()).subscribe(name, handler, target);
  }

  /**
   * Listens in the capture phase: before this node's own listeners and those below it. The handler can stop the event.
   */
  capture<Name extends keyof NodeEvents>(
    name: Name,
    handler: Listener<NodeEvents, Name>,
    target?: object,
  ): void {
    (this.capturing ??= new Events<NodeEvents>()).on(name, handler, target);
  }

  off<Name extends keyof NodeEvents>(
    name: Name,
    handler?: Listener<NodeEvents, Name>,
    target?: object,
  ): void {
    this.own?.off(name, handler, target);
    this.capturing?.off(name, handler, target);
  }

  targetOff(target: object): void {
    this.own?.targetOff(target);
    this.capturing?.targetOff(target);
  }

  hears(name: keyof NodeEvents): boolean {
    return !!this.own?.has(name);
  }

  captures(name: keyof NodeEvents): boolean {
    return !!this.capturing?.has(name);
  }

  /** Tells the listeners of this node only. */
  emit<Name extends keyof NodeEvents>(name: Name, ...args: EventArgs<NodeEvents, Name>): void {
    this.own?.emit(name, ...args);
  }

  /** Sends an event down through the capturing listeners to this node, then bubbles it up until a listener stops it. */
  dispatch(event: NodeEvent): void;
  dispatch<Name extends Bubbling>(name: Name, ...data: Carried<Name>): void;
  dispatch(event: NodeEvent | Bubbling, data?: unknown): void {
    const sent = typeof event === "string" ? new NodeEvent(event, data) : event;
    sent.target = this;
    const told = [sent] as NodeEvents[Bubbling];
    const way: Node[] = [];
    for (let at: Node | null = this; at; at = at.parent) way.push(at);
    for (const node of way.toReversed()) {
      sent.current = node;
      node.capturing?.emit(sent.type, ...told);
      if (sent.stopped) return;
    }
    for (const node of way) {
      sent.current = node;
      node.own?.emit(sent.type, ...told);
      if (sent.stopped) return;
    }
  }

  // ---- upkeep

  mark(marks: number): void {
    if (!this.live) return;
    if (!this.marks) frameQueue.changed.push(this);
    this.marks |= marks;
  }

  /** Runs when the node is destroyed, even if it never was in a scene: for assets and outside listeners. */
  whenGone(callback: () => void): void {
    (this.destroyCallbacks ??= []).push(callback);
  }

  /** Runs a destroyed node's `whenGone` callbacks and drops its listeners. */
  runDestroyCallbacks(): void {
    for (const callback of this.destroyCallbacks ?? []) guarded(() => `end of ${this.path}`, callback);
    this.destroyCallbacks = null;
    this.own?.clear();
    this.capturing?.clear();
  }

  protected changed(marks: number, event?: "moved" | "resized" | "scaled"): void {
    this.mark(marks);
    if (!event) return;
    this.own?.emit(event, this);
    if (event === "resized") this.parent?.own?.emit("child-changed", this);
  }

  private drop(child: Node): void {
    this.list.splice(this.list.indexOf(child), 1);
    this.reorder();
  }

  private insert(child: Node, index: number): void {
    this.list.splice(index < 0 ? this.list.length + 1 + index : index, 0, child);
    this.reorder();
  }

  private reorder(): void {
    this.sorted = null;
    this.mark(Mark.children);
  }
}
