import { component, Component, type Prefab } from "engine";
import { MicroQueue } from "./MicroQueue";

/** A short presentation in the middle of the table. It stays until another one takes its place. */
export abstract class CenterBase<Param = void> extends Component {
  /** The parameter of the latest opening. */
  param!: Param;
  /** True from the second opening on this node on. */
  isReset = false;
  /** The steps of the latest opening. The next opening and the center's removal drop them. */
  protected steps = new MicroQueue(this);
  private hasOpened = false;

  /** Whoever opened the center goes on when this has ended. */
  protected abstract onAdded(param: Param): unknown;
  /** Brings back the look of a fresh center, before every opening. */
  protected resetCenter?(): void;
  /** Before the node is destroyed: the place to give pooled nodes back. */
  onRemove?(): void;

  async beforeAdded(param: Param): Promise<void> {
    this.steps.drop();
    this.steps = new MicroQueue(this);
    this.stopTimer();
    this.isReset = this.hasOpened;
    this.hasOpened = true;
    this.resetCenter?.();
    this.param = param;
    await this.onAdded(param);
  }

  /** Waits as `wait` does, but never ends once the center has been opened again. */
  protected pause(seconds: number): Promise<void> {
    return this.steps.step(this.wait(seconds));
  }
}

/** A game's centers: the name of each, and its component. */
export type CenterTable<Centers> = { [Name in keyof Centers]: { param: unknown } };

/** Shows one center at a time. */
@component("CenterLayer")
export class CenterLayer<Centers extends CenterTable<Centers>> extends Component {
  /** The centers' prefabs load with the view, so that a center opens at once. */
  prefabs!: Record<keyof Centers, Prefab>;
  topView: { type: keyof Centers; center: CenterBase<unknown> } | null = null;
  private onComplete: (() => void) | null = null;

  /**
   * The center that is on show is filled again in place. Ends with the center's presentation, or when that is cut
   * short by another opening or by `close`.
   */
  open<Name extends keyof Centers>(name: Name, param: Centers[Name]["param"]): Promise<void> {
    if (!this.valid) return Promise.resolve();
    this.onComplete?.();
    const center = this.topView?.type === name ? this.topView.center : this.addCenter(name);
    return new Promise((resolve, reject) => {
      this.onComplete = resolve;
      center.beforeAdded(param).then(resolve, reject);
    });
  }

  /** Closes a center, given by name or as its component, if it is the one on show. */
  close(target: keyof Centers | Component): void {
    const top = this.topView;
    if (target === top?.center || target === top?.type) this.clear();
  }

  clear(): void {
    const center = this.topView?.center;
    this.topView = null;
    this.onComplete?.();
    if (!center?.valid) return;
    center.onRemove?.();
    center.node.destroy();
  }

  private addCenter(type: keyof Centers): CenterBase<unknown> {
    this.clear();
    const node = this.prefabs[type].create();
    this.node.append(node);
    const center = node.get<CenterBase<unknown>>(CenterBase)!;
    this.topView = { type, center };
    return center;
  }
}
