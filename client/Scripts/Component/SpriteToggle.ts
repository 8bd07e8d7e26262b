import { component, Component, Sprite, type Action, type SpriteFrame } from "engine";

/** A switch that shows one picture for on and another for off. Disabled, it ignores taps. */
@component("SpriteToggle", { requires: [Sprite] })
export class SpriteToggle extends Component {
  static override readonly copied = [
    "checkedSpriteFrame",
    "uncheckedSpriteFrame",
    "isChecked",
    "onToggleEvent",
  ];

  checkedSpriteFrame: SpriteFrame | null = null;
  uncheckedSpriteFrame: SpriteFrame | null = null;
  /** Called with the new state and this toggle, by taps and by code that sets `isChecked`. */
  onToggleEvent: Action | null = null;
  private _isChecked = true;

  get isChecked(): boolean {
    return this._isChecked;
  }
  set isChecked(value: boolean) {
    if (value === this._isChecked) return;
    if (!this.loaded) {
      // Before loading, this only sets the initial state.
      this._isChecked = value;
      return;
    }
    this.setToggle(value);
    this.emitToggleChangeEvent();
  }

  override onLoad(): void {
    this.setToggle(this._isChecked);
  }

  override onEnable(): void {
    this.whileEnabled.listen(this.node, "touch-end", this.onTouchEnd);
  }

  /** Sets the state without calling `onToggleEvent`. */
  setToggle(value: boolean): void {
    this._isChecked = value;
    this.node.need(Sprite).frame = value ? this.checkedSpriteFrame : this.uncheckedSpriteFrame;
  }

  emitToggleChangeEvent(): void {
    this.onToggleEvent?.run(this._isChecked, this);
  }

  private onTouchEnd(): void {
    this.isChecked = !this._isChecked;
  }
}
