import type { Node } from "../core/node";
import type { Action } from "../prefab/wire";
import type { TouchEvent } from "../touch/touch";
import { Component } from "../core/component";
import { clamp } from "../core/geometry";
import { component } from "../core/registry";
import { ProgressBar } from "./progressBar";

/** A handle on a track as long as its node. A finger tells `changed` and the node's "slide" listeners. */
@component("Slider")
export class Slider extends Component {
  static override readonly copied = ["handle", "vertical", "bar", "progress", "changed", "data"];

  vertical = false;
  /** Filled up to the handle. */
  bar: ProgressBar | null = null;
  /** Called with the slider and `data`. */
  changed: Action | null = null;
  data = "";

  private handle_: Node | null = null;
  private progress_ = 0;

  /** A child of the slider's node. */
  get handle(): Node | null {
    return this.handle_;
  }
  set handle(node: Node | null) {
    this.handle_ = node;
    this.show();
  }

  /** 0 at the left or the bottom, 1 at the other end. Setting it from code emits no event. */
  get progress(): number {
    return this.progress_;
  }
  set progress(part: number) {
    this.progress_ = clamp(part || 0, 0, 1);
    this.show();
  }

  override onEnable(): void {
    this.node.on("touch-start", this.touchBegan, this);
    this.node.on("touch-move", this.follow, this);
    this.node.on("resized", this.show, this);
    this.show();
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  /** A list around the slider must not scroll with it. */
  private touchBegan(event: TouchEvent): void {
    event.claim(this.node);
    this.follow(event);
  }

  private follow(event: TouchEvent): void {
    const { box } = this.node;
    const at = this.node.toLocal(event.position);
    const before = this.progress_;
    this.progress = this.vertical ? (at.y - box.y) / box.height : (at.x - box.x) / box.width;
    if (this.progress_ === before) return;
    this.changed?.run(this, this.data);
    this.node.emit("slide", this);
  }

  private show(): void {
    const { box } = this.node;
    if (this.vertical) this.handle_?.place(this.handle_.x, box.y + box.height * this.progress_);
    else this.handle_?.place(box.x + box.width * this.progress_, this.handle_.y);
    if (this.bar) this.bar.progress = this.progress_;
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    slide: [Slider];
  }
}
