/*
 * Stands for one node in PixiJS's display tree. `refresh` takes the marks of what has changed,
 * picks the views of the running components, gathers their pictures and renews the mask; `arrange`
 * then sets the children in order. Grey ink and fading edges travel down the tree through
 * `inheritEffects`: each node stores what those below take over, and passes it on when it changes.
 */
import type { Picture } from "./picture";
import type { Component } from "../core/component";
import type { Node } from "../core/node";
import type { Container } from "pixi.js";
import { ScrollView } from "../controls/scrollView";
import { Mark } from "../core/marks";
import { Grey } from "../draw/grey";
import { Mask } from "../draw/mask";
import { FadingEdge } from "./fadingEdge";
import { cut } from "./masks";
import { Ink } from "./picture";
import { viewFor, type View } from "./registry";
import { Surface } from "./surface";

/** A node on screen: the pictures of its components, then whatever else they show, then the nodes below. */
export class PictureNode extends Surface {
  private readonly views = new Map<Component, View | null>();
  private shown: View[] = [];
  /** Children that stand for no node: they come first. */
  private extras: Container[] = [];
  /**
   * Equals no colour, so that a first refresh marked for its look counts as tinted.
   */
  private color = -1;
  /** What the nodes below take over. */
  private inkBelow = 0;
  private edgeBelow: FadingEdge | null = null;

  constructor(readonly node: Node) {
    super();
  }

  refresh(marks: number): void {
    const { node } = this;
    if (marks & Mark.place) this._onUpdate();
    if (marks & Mark.look) this.alpha = node.opacity / 255;
    if (marks & Mark.content) this.syncViews();
    const tinted = marks & Mark.look && node.color !== this.color;
    this.color = node.color;
    // Has to follow `syncViews`, since `draw` goes through the views chosen there. A change of
    // opacity alone needs no new pictures: the batcher multiplies it in.
    if (this.shown.length && (tinted || marks & (Mark.content | Mark.size))) this.draw();
    if (marks & (Mark.content | Mark.size)) cut(this, node.get(Mask));
  }

  /** Puts the nodes below into drawing order. */
  arrange(children: PictureNode[]): void {
    const wanted: Container[] = this.extras.length ? [...this.extras, ...children] : children;
    for (const child of wanted) {
      if (child.parent === this) continue;
      this.addChild(child);
      // Not before `addChild`, because the effects are read from the parent.
      if (child instanceof PictureNode) child.inheritEffects();
    }
    const now = this.children;
    if (now.length === wanted.length && wanted.every((child, index) => now[index] === child)) return;
    const staying = new Set(wanted);
    // A mask's shape is not drawn itself: it may as well stand last.
    const others = now.filter((child) => !staying.has(child));
    for (const child of others) if (child instanceof PictureNode) child.removeFromParent();
    // This changes PixiJS's own array in place, without its methods for adding and moving, so the
    // render group must be told below that its structure differs.
    now.splice(0, now.length, ...wanted, ...others.filter((child) => !(child instanceof PictureNode)));
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /** Takes over how the nodes above are inked, and where they fade out. */
  inheritEffects(): void {
    const above = this.parent instanceof PictureNode ? this.parent : null;
    const inkAbove = above?.inkBelow ?? 0;
    const edge = above?.edgeBelow ?? null;
    const grey = this.node.get(Grey);
    const ink = grey?.running ? Ink.grey : inkAbove;
    if (ink !== this.ink || edge !== this.edge) {
      this.ink = ink;
      this.edge = edge;
      this.onViewUpdate();
    }
    // A `Grey` without `subtree` inks its own node alone; the nodes below get what came from
    // further up.
    const below = grey?.running && grey.subtree ? Ink.grey : inkAbove;
    const edgeBelow = this.fadingEdge() ?? edge;
    if (below === this.inkBelow && edgeBelow === this.edgeBelow) return;
    this.inkBelow = below;
    this.edgeBelow = edgeBelow;
    for (const child of this.children) if (child instanceof PictureNode) child.inheritEffects();
  }

  private fadingEdge(): FadingEdge | null {
    const list = this.node.get(ScrollView);
    if (!list?.fade) return null;
    // The same object is kept for the same list: the comparison by identity in `inheritEffects`
    // would otherwise find a change each time and walk through all nodes below.
    return this.edgeBelow?.list === list ? this.edgeBelow : new FadingEdge(list, this);
  }

  /** PixiJS asks for this after `_onUpdate`: the node's own numbers serve, nothing is kept twice. */
  override updateLocalTransform(): void {
    const { node, localTransform: to } = this;
    const { angle, scaleX, scaleY } = node;
    const turn = (angle * Math.PI) / 180;
    const cos = angle ? Math.cos(turn) : 1;
    const sin = angle ? Math.sin(turn) : 0;
    // Scales first, then turns: at an angle of 90 with a `scaleX` of 2, `a` is about 0 and `b` is
    // 2.
    to.a = cos * scaleX;
    to.b = sin * scaleX;
    to.c = -sin * scaleY;
    to.d = cos * scaleY;
    to.tx = node.x;
    to.ty = node.y;
  }

  /** The node is gone for good. */
  dispose(): void {
    for (const view of this.views.values()) view?.destroy?.();
    this.views.clear();
    this.destroy();
  }

  private syncViews(): void {
    const { components } = this.node;
    for (const [component, view] of this.views) {
      // Only components that are no longer valid lose their view. One that has merely stopped
      // running keeps it, and shows it again later without building another.
      if (component.valid) continue;
      view?.destroy?.();
      this.views.delete(component);
    }
    this.shown = [];
    for (const component of components) {
      if (!component.running) continue;
      let view = this.views.get(component);
      if (view === undefined) this.views.set(component, (view = viewFor(component)));
      if (view) this.shown.push(view);
    }
    this.inheritEffects();
    const extras = this.shown.flatMap((view) => view.display ?? []);
    if (!extras.length && !this.extras.length) return;
    for (const extra of this.extras) if (!extras.includes(extra)) extra.removeFromParent();
    this.extras = extras;
    this.arrange(this.children.filter((child) => child instanceof PictureNode));
  }

  private draw(): void {
    let pictures: readonly Picture[] | null = null;
    for (const view of this.shown) {
      view.update();
      // The array of a single view is used as it is; only a second one makes a joined copy, in the
      // order of the components.
      if (view.pictures) pictures = pictures ? [...pictures, ...view.pictures] : view.pictures;
    }
    this.pictures = pictures ?? [];
  }
}
