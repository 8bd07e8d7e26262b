/*
 * Runs one simulated mini-game host inside a worker, with a package on it, and answers the page's
 * calls by message. A message names a method of `phone`, brings its arguments and carries a port
 * for the answer. The call `launch` has to come first, since it sets the host, the game and the
 * stage that the other methods read.
 */
import { SimulatedHost } from "testing/hosts/SimulatedHost";
import { deviceOf, lostPicture } from "./device";
import { MiniPackage, type Launch } from "./MiniPackage";
import { leaveOnlyTheLanguage, standardGlobals } from "./sandbox";
import { placeOf, stageAmong, type Stage } from "./stage";

/**
 * A launch's `trouble` applies to names outside this pattern: `readFileSync` is spared through
 * `\w+Sync`, while `showModal` is not.
 */
const NEEDED =
  /^(login|request|connectSocket|loadSubpackage|create(Canvas|Image)|getFileSystemManager|\w+Sync|onTouch.*|socket\..*)$/;

/** Some hosts have these, but nothing is in them. */
const inNameOnly = { window: {}, document: {}, navigator: {}, performance: {} };

let host: SimulatedHost;
let game: MiniPackage;
let stage: Stage | undefined;

/** What the page may ask of the host that runs in this worker. */
const phone = {
  async launch(launch: Launch, screen: OffscreenCanvas): Promise<void> {
    const { kind, oldGraphics = false, lostPictures, trouble } = launch;
    // The game is handed over as a function because it is made only after the host, a few lines
    // below.
    const device = (self: SimulatedHost) => deviceOf(self, () => game, screen, oldGraphics);
    host = new SimulatedHost(kind, device, (name) => (NEEDED.test(name) ? undefined : trouble));
    host.script("createImage", ...Array.from({ length: lostPictures ?? 0 }, () => lostPicture));
    game = new MiniPackage(host, launch);
    await game.loadMain();
    leaveOnlyTheLanguage((text) => host.fault(text));
    // This must follow the clearing of the globals, which would otherwise delete the socket and
    // the storage again.
    if (kind === "oppo") Object.assign(globalThis, standardGlobals);
    if (trouble) Object.assign(globalThis, inNameOnly);
    game.start();
    // Stays undefined when no export looks like a stage; `place` then answers null and `frames` 0.
    stage = stageAmong(game.exportsOf("./engine.js"));
  },
  loadRest: () => game.loadRest(),
  emit: (event: string, data?: object) => host.emit(event, data),
  asked: (name: string) => host.asked(name),
  faults: () => host.faults,
  place: (path: string) => placeOf(stage, path),
  frames: () => stage?.frames ?? 0,
};
export type Phone = typeof phone;

const complain = (error: unknown) => console.error(error instanceof Error ? error.stack : error);
addEventListener("unhandledrejection", ({ reason }) => complain(reason));
addEventListener("message", async ({ data: [name, ...args], ports: [reply] }) => {
  try {
    reply!.postMessage(await Reflect.apply(phone[name as keyof Phone], phone, args));
  } catch (error) {
    complain(error);
    // A failed call is answered too, or whoever waits at the port would get no reply.
    reply!.postMessage(null);
  }
});
