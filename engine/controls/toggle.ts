import type { Node } from "../core/node";
import type { Action } from "../prefab/wire";
import type { TouchEvent } from "../touch/touch";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { Button } from "./button";

/** A button that is on or off. A tap tells `changed` (the toggle, `data`) and its node's "toggle" listeners. */
@component("Toggle")
export class Toggle extends Button {
  static override readonly copied = [...Button.copied, "mark", "checked", "changed"];

  changed: Action | null = null;

  private checked_ = false;
  private mark_: Node | null = null;

  /** Shown while the toggle is on. */
  get mark(): Node | null {
    return this.mark_;
  }
  set mark(node: Node | null) {
    this.mark_ = node;
    if (node) node.active = this.checked_;
  }

  /** The enclosing toggle group, if any. */
  get group(): ToggleGroup | null {
    return this.node.enclosing(ToggleGroup);
  }

  get checked(): boolean {
    return this.checked_;
  }
  set checked(on: boolean) {
    this.check(on);
  }

  /** Sets the state. Handlers and listeners are called only with `tell`. */
  check(on: boolean, tell = false): void {
    if (on === this.checked_) return;
    this.checked_ = on;
    if (this.mark_) this.mark_.active = on;
    const { group } = this;
    if (on) group?.clear(this);
    if (!tell) return;
    this.changed?.run(this, this.data);
    this.node.emit("toggle", this);
    group?.changed?.run(this, this.data);
  }

  protected override tapped(event: TouchEvent): void {
    if (!this.checked_ || !this.group || this.group.allowOff) this.check(!this.checked_, true);
    super.tapped(event);
  }
}

/** Of the toggles on and below its node, one at most is on. */
@component("ToggleGroup")
export class ToggleGroup extends Component {
  static override readonly copied = ["allowOff", "changed"];

  /** A tap on the one that is on switches it off. */
  allowOff = false;
  /** Called with the tapped toggle and its `data`. */
  changed: Action | null = null;

  get toggles(): Toggle[] {
    return this.node.all(Toggle).filter((toggle) => toggle.group === this);
  }

  get checked(): Toggle | null {
    return this.toggles.find((toggle) => toggle.checked) ?? null;
  }

  /** Switches off all but one. */
  clear(except?: Toggle): void {
    for (const toggle of this.toggles) if (toggle !== except) toggle.check(false);
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    toggle: [Toggle];
  }
}
