import { SimulatedHost, type Trouble } from "testing/hosts/SimulatedHost";
import type { MiniHost } from "tools/packages/deployment";
import { deviceOf } from "./device";
import { MiniPackage } from "./MiniPackage";
import { leaveOnlyTheLanguage } from "./sandbox";
import { placeOf } from "./stage";

export interface Launch {
  kind: MiniHost;
  /** Of the package's folder, with a slash at its end. */
  address: string;
  paths: string[];
  oldGraphics: boolean;
  /** Of everything that the game can do without. */
  trouble?: Trouble | undefined;
}

const NEEDED =
  /^(login|request|connectSocket|loadSubpackage|create(Canvas|Image)|getFileSystemManager|\w+Sync|onTouch.*|socket\..*)$/;

let host: SimulatedHost;
let game: MiniPackage;

/** What the page may ask of the host that runs in this worker. */
const phone = {
  async launch(
    { kind, address, paths, oldGraphics, trouble }: Launch,
    screen: OffscreenCanvas,
  ): Promise<void> {
    const device = (self: SimulatedHost) => deviceOf(self, () => game, screen, oldGraphics);
    host = new SimulatedHost(kind, device, (name) => (NEEDED.test(name) ? undefined : trouble));
    game = new MiniPackage(host, address, paths);
    await game.loadMain();
    leaveOnlyTheLanguage((text) => host.fault(text));
    Object.assign(globalThis, host.globals);
    game.require("game.js");
  },
  emit: (event: string, data?: object) => host.emit(event, data),
  asked: (name: string) => host.asked(name),
  faults: () => host.faults,
  place: (path: string) => placeOf(game?.stage, path),
  frames: () => game?.stage?.frames ?? 0,
};
export type Phone = typeof phone;

const complain = (error: unknown) => console.error(error instanceof Error ? error.stack : error);
addEventListener("unhandledrejection", ({ reason }) => complain(reason));
addEventListener("message", async ({ data: [name, ...args], ports: [reply] }) => {
  try {
    reply!.postMessage(await Reflect.apply(phone[name as keyof Phone], phone, args));
  } catch (error) {
    complain(error);
    reply!.postMessage(null);
  }
});
