import * as exported from "engine";
import { parseMarkup } from "engine/draw/richTextMarkup";
import type { Host } from "engine/host";
import { plainHost } from "engine/plainHost";
import { isStray } from "engine/touch/doubleTap";
import { isOn, listenersAt } from "engine/touch/find";
import { openScreen } from "engine/web/boot";
import { webHost } from "engine/web/host";
// The clock waits for letters, but not for the list of their files.
import "engine/web/text/styles";
import type { Painter } from "engine/paint/painter";
import { services } from "client/FirstScene/scripts/services";
import { page } from "client/Scripts/MiniPlatform/web/page";
import { Backend } from "server/backend";
import { Device } from "testing/Device";
import { Game, type Rig } from "testing/Game";
import { setUp, startOf, UID, type PlayOptions } from "testing/opening";
import sources from "virtual:bundles";
import type { Clock } from "./clock";

/** The client on a real canvas and the server beside it, in one page and on one clock. It paints only when asked. */
export class PageRig implements Rig {
  readonly server = new Backend();
  readonly engine = { ...exported, isOn, isStray, listenersAt, parseMarkup };
  readonly services = services;
  /** Stays empty: the studio reads errors from the console. */
  readonly errors = [];
  readonly game = new Game(this);
  private readonly device = new Device(this.server);

  private constructor(
    private readonly clock: Clock,
    readonly painter: Painter,
    private readonly options: PlayOptions,
  ) {}

  static async open(clock: Clock, options: PlayOptions): Promise<PageRig> {
    const painter = await openScreen({ canvas: document.querySelector("canvas")! });
    // The renderer would go on asking for frames, for chores that one picture does not need.
    painter.renderer.scheduler.destroy();
    clock.install(startOf(options).getTime());
    const load = document.fonts.load.bind(document.fonts);
    document.fonts.load = (font, text) => clock.waitFor(load(font, text));
    // The client logs every request.
    console.log = console.info = () => {};
    return new PageRig(clock, painter, options);
  }

  get uid(): number {
    return this.options.uid ?? UID;
  }

  async start(): Promise<void> {
    const { engine, game, options } = this;
    await setUp(this.server, this.device, options);
    engine.installHost(this.host());
    Object.assign(page, this.device.page());
    if (options.host) {
      const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
      Object.defineProperties(platform, Object.getOwnPropertyDescriptors(options.host));
    }
    engine.installBundles(sources);
    engine.runScene(await game.finish(engine.loadScene("First", undefined, "FirstScene")));
    await game.arrive(options.upTo);
  }

  async step(ms: number): Promise<void> {
    await this.clock.pass(ms);
    if (!ms) return;
    this.engine.stage.frame(ms / 1000);
    await this.clock.rest();
  }

  /** Twice, since drawing a text may ask for glyphs that change its layout. */
  async paint(): Promise<void> {
    this.painter.paint();
    await this.clock.rest();
    this.engine.stage.arrange();
    this.painter.paint();
  }

  /** The browser's pictures and texts, no sound, and the device's way to the server. */
  private host(): Host {
    const { clock, device } = this;
    return {
      ...webHost,
      userAgent: device.userAgent,
      storage: emptied(sessionStorage, device.storage),
      loadImage: (url) => clock.waitFor(webHost.loadImage(this.located(url))),
      loadBytes: (url) => clock.waitFor(webHost.loadBytes(this.located(url))),
      objectUrl: (...args) => clock.waitFor(webHost.objectUrl!(...args)),
      exportImage: (...args) => clock.waitFor(webHost.exportImage(...args)),
      loadSound: plainHost.loadSound,
      playSound: plainHost.playSound,
      openVideo(url, listener, silent) {
        let arrived = () => {};
        void clock.waitFor(new Promise<void>((resolve) => (arrived = resolve)));
        const ready = () => (arrived(), listener.ready());
        const failed = (error: unknown) => (arrived(), listener.failed(error));
        const video = webHost.openVideo!(url, { ended: () => listener.ended(), ready, failed }, silent);
        const close = video.close.bind(video);
        return Object.assign(video, { close: () => (arrived(), close()) });
      },
      request: (url, request = {}) =>
        request.method === "POST" ? device.network.post(url, request) : clock.waitFor(webHost.request(url)),
      openSocket: (url) => device.network.openSocket(url),
      restart: () => console.error("The client wants to start anew"),
    };
  }

  /** What players have uploaded lies in this page's world alone. */
  private located(url: string): string {
    const upload = this.server.world.uploads.get(decodeURI(url.split("/files/")[1] ?? "").split("?")[0]!);
    return upload ? URL.createObjectURL(new Blob([upload.content.slice()], { type: upload.type })) : url;
  }
}

/** Replaces the storage's contents, so that nothing is left from the previous moment. */
function emptied(storage: Storage, entries: Map<string, string>): Storage {
  storage.clear();
  for (const [key, text] of entries) storage.setItem(key, text);
  return storage;
}
