import { vi } from "vitest";
import type { Size } from "engine";
import type { frameQueue } from "engine/core/frameQueue";
import type { Services } from "client/FirstScene/scripts/services";
import type { PlatformBase } from "client/Scripts/MiniPlatform/PlatformBase";
import { HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { Backend } from "server/backend";
import { Customers } from "server/features/orders/account";
import { Device } from "./Device";
import type { Rig } from "./Game";
import type { Engine } from "./Screen";
import { phoneDate, type PhoneClock } from "./phoneDate";
import { Tab } from "./Tab";

/** The game always sees a screen of this width. */
const HOST_WIDTH = 375;

/** The client on its device and the server, in Node, on the fake clock. */
export class Run implements Rig {
  readonly server = new Backend();
  readonly device = new Device(this.server);
  readonly toasts: string[] = [];
  readonly opened: [name: string, params?: unknown][] = [];
  /** Routes, and the names of socket answers. */
  readonly requests: string[] = [];
  tab = new Tab();
  engine!: Engine;
  services!: Services;
  /** While it is, timers go on and frames do not. */
  hidden = false;
  /** How often the page has loaded. */
  loads = 0;
  screen: readonly [width: number, height: number] = [375, 667];
  phone: PhoneClock | undefined;
  /** What the host does otherwise than the browser. */
  adapter: Partial<PlatformBase> | undefined;
  private frameQueue!: typeof frameQueue;
  private restartWanted = false;

  constructor(
    readonly uid: number,
    readonly errors: readonly string[],
  ) {
    const { faults } = this.server;
    const strike = faults.strike.bind(faults);
    faults.strike = (name) => {
      this.requests.push(name);
      return strike(name);
    };
  }

  /** Loads every module of engine and client anew, and starts the first scene. */
  async load(): Promise<void> {
    await this.unload();
    vi.resetModules();
    const tab = (globalThis.currentTab = this.tab = Object.assign(new Tab(), { broken: this.tab.broken }));
    if (this.phone) tab.phoneDate = phoneDate(this.phone);
    this.hidden = this.restartWanted = false;
    this.loads++;
    const engine = (this.engine = {
      ...(await import("engine")),
      ...(await import("engine/touch/doubleTap")),
      ...(await import("engine/touch/find")),
      ...(await import("engine/draw/richTextMarkup")),
    });
    this.frameQueue = (await import("engine/core/frameQueue")).frameQueue;
    const { plainHost } = await import("engine/plainHost");
    const restart = () => void (this.restartWanted = true);
    engine.installHost({ ...this.device.host(plainHost, tab, engine), restart });
    Object.assign((await import("client/Scripts/MiniPlatform/web/page")).page, this.device.page());
    const { Settings } = await import("client/FirstScene/scripts/Settings");
    Settings.utcOffsetMinutes = 0 - new Date().getTimezoneOffset();
    this.services = (await import("client/FirstScene/scripts/services")).services;
    if (this.adapter) await this.scriptHost(this.adapter);
    engine.installBundles((await import("virtual:bundles")).default);
    engine.stage.fit(this.window, engine.DESIGN, true, false);
    await this.listenToToasts();
    await this.listenToViews();
    engine.runScene(await engine.loadScene("First", undefined, "FirstScene"));
  }

  /** To a screen of another shape, which outlives a reload. */
  turn(screen: readonly [width: number, height: number]): void {
    this.screen = screen;
    this.engine.stage.resizeHost(this.window);
  }

  /** The player sets the phone's clock, or travels. */
  setClock(phone: PhoneClock): void {
    this.phone = phone;
    this.tab.phoneDate = phoneDate(phone);
  }

  /** Nothing of the client runs, and the server goes on. */
  sleep(ms: number): Promise<void> {
    return this.tab.sleepWhile(() => this.step(ms));
  }

  async unload(): Promise<void> {
    await this.tab.close();
    this.device.network.dropSockets();
    globalThis.currentTab = undefined;
  }

  async step(ms: number): Promise<void> {
    await this.tab.whileClockMoves(() => vi.advanceTimersByTimeAsync(ms));
    await this.tab.idle();
    if (this.restartWanted) await this.load();
    if (!ms || this.hidden) return;
    this.engine.stage.frame(ms / 1000);
    this.paintNothing();
    await this.tab.idle();
  }

  /** What waits for the painter would stay in memory for good. */
  private paintNothing(): void {
    const { changed, hidden } = this.frameQueue;
    for (const node of changed) node.marks = 0;
    changed.length = hidden.length = 0;
  }

  private get window(): Size {
    const [width, height] = this.screen;
    return { width: HOST_WIDTH, height: (HOST_WIDTH * height) / width };
  }

  private async scriptHost(adapter: Partial<PlatformBase>): Promise<void> {
    const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
    Object.defineProperties(platform, Object.getOwnPropertyDescriptors(adapter));
    const { requestPayment } = adapter;
    if (!requestPayment) return;
    // What a test's host calls paid lies there for the server to take.
    platform.requestPayment = async (payment) => {
      const result = await requestPayment.call(platform, payment);
      if (!result[0]) this.customer.credit += (payment.buyQuantity ?? 0) / HOST_UNITS_PER_YUAN;
      return result;
    };
  }

  private get customer() {
    return this.server.world.part(Customers).of(this.uid);
  }

  private async listenToViews(): Promise<void> {
    const { uiManager } = await import("client/Scripts/UI2/UIManager2");
    for (const method of ["open", "openInQueue", "openWhenFree"] as const) {
      const open = uiManager[method].bind(uiManager) as (...call: unknown[]) => unknown;
      Reflect.set(uiManager, method, (name: string, params: unknown, ...rest: unknown[]) => {
        this.opened.push(params === undefined ? [name] : [name, params]);
        return open(name, params, ...rest);
      });
    }
  }

  private async listenToToasts(): Promise<void> {
    const { prototype } = (await import("client/Scripts/Component/Toast")).Toast;
    const [{ setData }, { toasts }] = [prototype, this];
    prototype.setData = function (text, seconds) {
      toasts.push(text);
      setData.call(this, text, seconds);
    };
  }
}
