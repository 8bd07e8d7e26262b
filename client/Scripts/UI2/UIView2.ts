import { component, Component, deviceNow } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { checkMessage } from "./tooLittle";
import type { UIName } from "./UIOptions";
import type { UIRecord } from "./UIRecord";
import type { OpenArgs, ViewOf } from "./UIViews";

export interface UIContext<Params> {
  /** Empty until the manager has set it. */
  route: { name: UIName | null; params: Params };
  /** The view that was on top when this one opened. */
  from?: UIRecord | { name: null; params: null } | undefined;
  /** Milliseconds since the epoch. A view that had to wait for its turn was asked for earlier than it opens. */
  askedAt: number;
}

/** The error of a failed request. */
interface Failure {
  getMessage(): string;
}

/**
 * The root of every view. The manager calls, in this order: `setContext`, `beforeEnter` (still detached, before
 * `onLoad`), `init`, `onOpenAnimationEnd`, `afterEnter`; later `onTop` whenever the view comes to the top again, or is
 * there when a new day begins.
 */
@component("UIView")
export class UIView<Params = undefined> extends Component {
  _context: UIContext<Params> = {
    route: { name: null, params: undefined as Params },
    from: { name: null, params: null },
    askedAt: deviceNow(),
  };

  get route(): UIContext<Params>["route"] {
    return this._context.route;
  }

  get routeFrom(): Partial<UIRecord> | { name: null; params: null } {
    return this._context.from ?? {};
  }

  setContext(context: UIContext<Params>): void {
    this._context = context;
  }

  init(_params?: Params): unknown {
    return undefined;
  }

  /** The place to fetch what the view shows. False cancels the opening. */
  beforeEnter(_from: UIRecord | undefined, _to: { name: UIName; params: Params }): unknown {
    return true;
  }

  afterEnter(): void {}

  onOpenAnimationEnd(): void {}

  onTop(): void {}

  /** Closes this very view, wherever it lies. One that is gone closes nothing. */
  back(): void {
    if (this.valid && this.route.name) services.uiManager.closeViewOf(this.node);
  }

  close(): void {
    this.back();
  }

  /** Opens another view, and this one gives way to it when it is there. */
  replaceBy<Name extends UIName>(
    name: Name,
    ...args: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null | undefined> {
    return services.uiManager.replaceViewOf(this.node, name, ...args);
  }

  /**
   * Toasts the error. If coins or diamonds are short, it also opens the place to get them and answers true.
   */
  static checkApiError(error: Failure): boolean {
    return checkMessage(error.getMessage());
  }
}
