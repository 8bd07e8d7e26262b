import type { SpriteFrame } from "../assets/pictures";
import type { Node } from "../core/node";
import type { Action } from "../prefab/wire";
import type { TouchEvent } from "../touch/touch";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { Grey } from "../draw/grey";
import { Sprite } from "../draw/sprite";
import { isOn } from "../touch/find";

/** Seconds that the press animation takes. */
const SWELL = 0.08;

/** Calls its owner when it is tapped: `click` with the touch event and `data`. Its node hears "click". */
@component("Button")
export class Button extends Component {
  static override readonly copied: readonly string[] = [
    ..."transition target pressedScale pressedFrame disabledFrame pressedColor disabledColor".split(" "),
    ..."greyed quiet interactable click data worn".split(" "),
  ];

  /** Called for every click before the button's own handler; the game plays its click sound here. */
  static onClick: ((button: Button) => void) | null = null;

  /** How it shows that it is pressed or cannot be. */
  transition: "none" | "scale" | "picture" | "colour" = "scale";
  /** What the transition changes, if not the button's own node. */
  target: Node | null = null;
  pressedScale = 0.92;
  pressedFrame: SpriteFrame | null = null;
  disabledFrame: SpriteFrame | null = null;
  pressedColor = 0xc8c8c8;
  disabledColor = 0x7c7c7c;
  /** Loses its colours while it cannot be pressed. */
  greyed = false;
  /** Skips `Button.onClick`, for a button that plays a sound of its own. */
  quiet = false;

  click: Action | null = null;
  data = "";

  /** The colour or frame that the transition has set (`over`), and the original that it replaced (`own`). */
  protected worn: { own: unknown; over: unknown } | null = null;
  private interactable_ = true;
  private finger: number | null = null;
  private held = false;
  private swollen = 1;
  private ownScale = { x: 1, y: 1 };

  override onEnable(): void {
    this.node.on("touch-start", this.touchBegan, this);
    this.node.on("touch-move", this.touchMoved, this);
    this.node.on("touch-end", this.touchEnded, this);
    this.node.on("touch-cancel", this.touchCancelled, this);
    this.show();
  }

  override onDisable(): void {
    this.node.targetOff(this);
    this.finger = null;
    this.hold(false);
    this.swell(Infinity);
  }

  /** A button that is not interactable still blocks touches for the nodes beneath it. */
  get interactable(): boolean {
    return this.interactable_;
  }
  set interactable(value: boolean) {
    if (value === this.interactable_) return;
    this.interactable_ = value;
    this.held &&= value;
    if (this.running) this.show();
  }

  protected tapped(event: TouchEvent): void {
    if (!this.quiet) Button.onClick?.(this);
    this.click?.run(event, this.data);
    this.node.emit("click", this);
  }

  private touchBegan(event: TouchEvent): void {
    if (this.finger !== null || !this.interactable || this.isInner(event.target)) return;
    this.finger = event.id;
    this.hold(true);
  }

  /** Whether the touch belongs to a button nested in this one, such as a button inside a tappable row. */
  private isInner(target: Node): boolean {
    for (let at: Node | null = target; at && at !== this.node; at = at.parent)
      if (at.get(Button)) return true;
    return false;
  }

  private touchMoved(event: TouchEvent): void {
    if (event.id === this.finger) this.hold(this.interactable && isOn(this.node, event.position));
  }

  private touchEnded(event: TouchEvent): void {
    if (event.id !== this.finger) return;
    this.finger = null;
    this.hold(false);
    if (this.interactable) this.tapped(event);
  }

  private touchCancelled(event: TouchEvent): void {
    if (event.id !== this.finger) return;
    this.finger = null;
    this.hold(false);
  }

  // ---- the look

  private hold(held: boolean): void {
    if (held === this.held) return;
    this.held = held;
    this.show();
  }

  private show(): void {
    const { held, interactable } = this;
    if (this.greyed) {
      const grey = this.node.get(Grey) ?? (interactable ? null : this.node.add(Grey));
      if (grey) grey.enabled = !interactable;
    }
    if (this.transition === "scale") {
      if (held || this.swollen !== 1) this.every(0, this.swell);
    } else if (this.transition === "colour") {
      this.wear("color", interactable ? (held ? this.pressedColor : null) : this.disabledColor);
    } else if (this.transition === "picture") {
      this.wear("frame", interactable ? (held ? this.pressedFrame : null) : this.disabledFrame);
    }
  }

  /** Sets the transition's colour or frame. Null restores the original, unless other code has changed it meanwhile. */
  private wear(key: "color" | "frame", over: unknown): void {
    const node = this.target ?? this.node;
    const wearer = (key === "color" ? node : node.get(Sprite)) as Record<string, unknown> | null;
    if (!wearer) return;
    if (this.worn && wearer[key] === this.worn.over) wearer[key] = this.worn.own;
    this.worn = over === null ? null : { own: wearer[key], over };
    if (over !== null) wearer[key] = over;
  }

  private swell(dt: number): void {
    const node = this.target ?? this.node;
    const goal = this.held ? this.pressedScale : 1;
    if (this.swollen === 1) this.ownScale = { x: node.scaleX, y: node.scaleY };
    const step = (Math.abs(1 - this.pressedScale) / SWELL) * dt;
    const left = goal - this.swollen;
    if (Math.abs(left) <= step) this.stopTimer(this.swell);
    if (!left) return;
    this.swollen = Math.abs(left) <= step ? goal : this.swollen + Math.sign(left) * step;
    node.stretch(this.ownScale.x * this.swollen, this.ownScale.y * this.swollen);
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    click: [Button];
  }
}
