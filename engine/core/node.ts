import type { Component } from "./component";
import type { Matrix, Point, Rect, Size } from "./geometry";
import { Events, type Handler } from "./events";
import { frameWork } from "./frameWork";
import { apply, applyInverse, multiply } from "./geometry";
import { activate, deactivate, wake } from "./lifecycle";
import { Mark } from "./marks";
import { NodeEvent } from "./nodeEvent";
import { classNamed, nameOf, optionsOf, type ComponentClass, type ConcreteClass } from "./registry";

/**
 * A place in the scene: y points up, positions count from the parent's anchor point, the angle is in degrees
 * counter-clockwise. Nodes tell their changes by marks, which the painter reads once a frame, and to their
 * listeners as "moved", "resized", "scaled", "child-added", "child-removed" and, on the parent,
 * "child-changed" for whatever may move its neighbours.
 */
export class Node {
  parent: Node | null = null;
  valid = true;
  /** Active itself and all the way up to the running scene. Written by the life cycle. */
  live = false;
  marks = 0;
  /** Kept here by whoever paints, who needs it for each change. */
  picture: unknown = null;
  readonly components: readonly Component[] = [];
  /** Content that has yet to give this node its size: it does so before anyone reads or sets that. */
  sizer: { fit(): void } | null = null;

  private readonly list: Node[] = [];
  private sorted: Node[] | null = null;
  private own: Events | null = null;
  private capturing: Events | null = null;
  private lastWishes: (() => void)[] | null = null;

  private on_ = true;
  private x_ = 0;
  private y_ = 0;
  private width_ = 0;
  private height_ = 0;
  private anchorX_ = 0.5;
  private anchorY_ = 0.5;
  private scaleX_ = 1;
  private scaleY_ = 1;
  private angle_ = 0;
  private opacity_ = 255;
  private color_ = 0xffffff;
  private zIndex_ = 0;

  constructor(public name = "") {}

  // ---- place and look

  get x(): number {
    return this.x_;
  }
  set x(value: number) {
    this.place(value, this.y_);
  }

  get y(): number {
    return this.y_;
  }
  set y(value: number) {
    this.place(this.x_, value);
  }

  place(x: number, y: number): void {
    if (x === this.x_ && y === this.y_) return;
    this.x_ = x;
    this.y_ = y;
    this.mark(Mark.place);
    this.own?.emit("moved", this);
  }

  get width(): number {
    this.settle();
    return this.width_;
  }
  set width(value: number) {
    this.resize(value, this.height);
  }

  get height(): number {
    this.settle();
    return this.height_;
  }
  set height(value: number) {
    this.resize(this.width, value);
  }

  resize(width: number, height: number): void {
    this.settle();
    if (width === this.width_ && height === this.height_) return;
    this.width_ = width;
    this.height_ = height;
    this.mark(Mark.size);
    this.own?.emit("resized", this);
    this.parent?.own?.emit("child-changed", this);
  }

  settle(): void {
    const { sizer } = this;
    this.sizer = null;
    sizer?.fit();
  }

  get anchorX(): number {
    return this.anchorX_;
  }
  set anchorX(value: number) {
    this.anchor(value, this.anchorY_);
  }

  get anchorY(): number {
    return this.anchorY_;
  }
  set anchorY(value: number) {
    this.anchor(this.anchorX_, value);
  }

  /** 0 to 1 from the lower left. The node keeps its position: its picture moves. */
  anchor(x: number, y: number): void {
    if (x === this.anchorX_ && y === this.anchorY_) return;
    this.anchorX_ = x;
    this.anchorY_ = y;
    this.mark(Mark.size);
    this.own?.emit("resized", this);
    this.parent?.own?.emit("child-changed", this);
  }

  get scaleX(): number {
    return this.scaleX_;
  }
  set scaleX(value: number) {
    this.stretch(value, this.scaleY_);
  }

  get scaleY(): number {
    return this.scaleY_;
  }
  set scaleY(value: number) {
    this.stretch(this.scaleX_, value);
  }

  /** Both scales; reads as the horizontal one. */
  get scale(): number {
    return this.scaleX_;
  }
  set scale(value: number) {
    this.stretch(value, value);
  }

  stretch(x: number, y: number): void {
    if (x === this.scaleX_ && y === this.scaleY_) return;
    this.scaleX_ = x;
    this.scaleY_ = y;
    frameWork.scalings++;
    this.mark(Mark.place);
    this.own?.emit("scaled", this);
    this.parent?.own?.emit("child-changed", this);
  }

  get angle(): number {
    return this.angle_;
  }
  set angle(value: number) {
    if (value === this.angle_) return;
    this.angle_ = value;
    this.mark(Mark.place);
  }

  /** 0 to 255, inherited by the children. */
  get opacity(): number {
    return this.opacity_;
  }
  set opacity(value: number) {
    if (value === this.opacity_) return;
    this.opacity_ = value;
    this.mark(Mark.look);
  }

  /** Tints this node's own picture or text, 0xRRGGBB. */
  get color(): number {
    return this.color_;
  }
  set color(value: number) {
    if (value === this.color_) return;
    this.color_ = value;
    this.mark(Mark.look);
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
  set index(value: number) {
    const siblings = this.parent?.list;
    if (!siblings) return;
    siblings.splice(this.index, 1);
    siblings.splice(value < 0 ? siblings.length + 1 + value : value, 0, this);
    this.parent?.reorder();
    this.parent?.own?.emit("child-changed", this);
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

  /** Takes the child from wherever it is. Its local values stay; its place on screen may change. */
  append(child: Node, index = this.list.length): void {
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
    this.list.splice(index, 0, child);
    this.reorder();
    if (wasLive && this.live) child.mark(Mark.all);
    else if (wasLive) deactivate(child);
    else if (this.live && child.on_) activate(child);
    before?.own?.emit("child-removed", child);
    this.own?.emit("child-added", child);
  }

  /** As `append`, but the child stays where it is on screen. */
  adopt(child: Node): void {
    const place = child.parent ? child.parent.toWorld(child) : { x: child.x_, y: child.y_ };
    this.append(child);
    const local = this.toLocal(place);
    child.place(local.x, local.y);
  }

  /** Leaves the tree alive: it can be appended again. */
  detach(): void {
    const parent = this.parent;
    if (!parent) return;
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
    const parent = this.parent;
    if (this.live) frameWork.hidden.push(this);
    frameWork.dead.push(this);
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

  /** On this node or anywhere below it, inactive ones included. */
  all<T extends Component>(type: ComponentClass<T>): T[] {
    const found: T[] = [];
    this.walk((node) => {
      for (const component of node.components) if (component instanceof type) found.push(component as T);
    });
    return found;
  }

  first<T extends Component>(type: ComponentClass<T>): T | null {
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

  on(name: string, handler: Handler, target?: object): void {
    (this.own ??= new Events()).on(name, handler, target);
  }

  once(name: string, handler: Handler, target?: object): void {
    (this.own ??= new Events()).once(name, handler, target);
  }

  /** Hears what is dispatched to this node and those below before they do, and can stop it. */
  capture(name: string, handler: Handler, target?: object): void {
    (this.capturing ??= new Events()).on(name, handler, target);
  }

  off(name: string, handler?: Handler, target?: object): void {
    this.own?.off(name, handler, target);
    this.capturing?.off(name, handler, target);
  }

  targetOff(target: object): void {
    this.own?.targetOff(target);
    this.capturing?.targetOff(target);
  }

  hears(name: string): boolean {
    return !!this.own?.has(name);
  }

  captures(name: string): boolean {
    return !!this.capturing?.has(name);
  }

  /** Tells the listeners of this node only. */
  emit(name: string, ...args: unknown[]): void {
    this.own?.emit(name, ...args);
  }

  /** Sends an event through the captors above, to this node and up again until somebody stops it. */
  dispatch(event: NodeEvent | string, data?: unknown): void {
    const sent = typeof event === "string" ? new NodeEvent(event, data) : event;
    sent.target = this;
    const way: Node[] = [];
    for (let at: Node | null = this; at; at = at.parent) way.push(at);
    for (const node of way.toReversed()) {
      sent.current = node;
      node.capturing?.emit(sent.type, sent);
      if (sent.stopped) return;
    }
    for (const node of way) {
      sent.current = node;
      node.own?.emit(sent.type, sent);
      if (sent.stopped) return;
    }
  }

  // ---- conversions

  get matrix(): Matrix {
    const turn = (this.angle_ * Math.PI) / 180;
    const cos = this.angle_ ? Math.cos(turn) : 1;
    const sin = this.angle_ ? Math.sin(turn) : 0;
    return {
      a: cos * this.scaleX_,
      b: sin * this.scaleX_,
      c: -sin * this.scaleY_,
      d: cos * this.scaleY_,
      tx: this.x_,
      ty: this.y_,
    };
  }

  get worldMatrix(): Matrix {
    return this.parent ? multiply(this.parent.worldMatrix, this.matrix) : this.matrix;
  }

  /** From this node's coordinates, which count from its anchor point, to the world's. */
  toWorld(point: Point): Point {
    return apply(this.worldMatrix, point);
  }

  toLocal(world: Point): Point {
    return applyInverse(this.worldMatrix, world);
  }

  /** This node's place on screen, whoever its parent is. */
  get worldPosition(): Point {
    return this.toWorld({ x: 0, y: 0 });
  }
  set worldPosition(world: Point) {
    const local = this.parent ? this.parent.toLocal(world) : world;
    this.place(local.x, local.y);
  }

  get size(): Size {
    return { width: this.width, height: this.height };
  }

  /** In this node's own coordinates. */
  get box(): Rect {
    return {
      x: -this.anchorX_ * this.width,
      y: -this.anchorY_ * this.height,
      width: this.width,
      height: this.height,
    };
  }

  /** The upright rectangle around this node on screen. */
  get worldBox(): Rect {
    const { x, y, width, height } = this.box;
    const matrix = this.worldMatrix;
    const corners = [
      apply(matrix, { x, y }),
      apply(matrix, { x: x + width, y }),
      apply(matrix, { x, y: y + height }),
      apply(matrix, { x: x + width, y: y + height }),
    ];
    const left = Math.min(...corners.map((corner) => corner.x));
    const bottom = Math.min(...corners.map((corner) => corner.y));
    return {
      x: left,
      y: bottom,
      width: Math.max(...corners.map((corner) => corner.x)) - left,
      height: Math.max(...corners.map((corner) => corner.y)) - bottom,
    };
  }

  // ---- upkeep

  mark(marks: number): void {
    if (!this.live) return;
    if (!this.marks) frameWork.changed.push(this);
    this.marks |= marks;
  }

  /** Runs when the node is destroyed, even if it never was in a scene: for assets and outside listeners. */
  whenGone(callback: () => void): void {
    (this.lastWishes ??= []).push(callback);
  }

  /** The end of a destroyed node. */
  letGo(): void {
    for (const callback of this.lastWishes ?? []) callback();
    this.lastWishes = null;
    this.own?.clear();
    this.capturing?.clear();
  }

  get label(): string {
    return `${this.path} (${this.components.map((component) => nameOf(component.constructor)).join(", ")})`;
  }

  private drop(child: Node): void {
    this.list.splice(this.list.indexOf(child), 1);
    this.reorder();
  }

  private reorder(): void {
    this.sorted = null;
    this.mark(Mark.children);
  }
}
