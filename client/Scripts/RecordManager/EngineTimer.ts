import { Canvas, component, Component, gameEvents, stage } from "engine";

/** Calls back in every frame of the running scene, and not while the app is hidden. */
@component("EngineTimer")
export class EngineTimer extends Component {
  private callback: ((seconds: number) => void) | null = null;

  static create(): EngineTimer {
    return (stage.scene?.first(Canvas)?.node ?? stage.root).add(EngineTimer);
  }

  /** The seconds are scaled by the stage's speed. */
  init(callback: (seconds: number) => void): void {
    this.callback = callback;
  }

  override onLoad(): void {
    this.listen(gameEvents, "hide", () => (this.enabled = false));
    this.listen(gameEvents, "show", () => (this.enabled = true));
  }

  override update(seconds: number): void {
    this.callback?.(seconds);
  }
}
