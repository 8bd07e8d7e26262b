import { bundles } from "engine";
import { Asset, loaded, type Address } from "engine/assets/asset";
import type { Painter } from "engine/paint/painter";
import { nextUpload } from "engine/paint/textures";
import { hasLoaded } from "client/FirstScene/scripts/services";
import { firstWord, type Moments } from "testing/moments";
import { perform } from "testing/perform";
import { builtViews } from "testing/views";
import type { Clock } from "tools/shot/page/clock";
import { PageRig } from "tools/shot/page/PageRig";

/** Tells the bench when an opening begins and when it is over. */
declare function stopwatch(action: "start" | "stop"): Promise<void>;

/** A view that greets the player waits so many milliseconds, or the home page's own start would count as its. */
const QUIET_MS = 500;
/** What a view fetches once it has come in is there after so many milliseconds, and counts too. */
const AFTERMATH_MS = 100;

const files = import.meta.glob<Moments>("/client/**/*.moments.ts", { import: "default" });

/** Every view, with the first moment that promises it. */
export async function promises(): Promise<{ view: string; moment: { file: string; name: string } }[]> {
  const tables = await Promise.all(
    Object.entries(files).map(async ([file, load]) =>
      Object.keys(await load()).map((name) => ({ file, name })),
    ),
  );
  return builtViews().map(({ name: view }) => ({
    view,
    moment: tables.flat().find(({ name }) => firstWord(name) === view)!,
  }));
}

/**
 * Plays a moment until its view has opened, with the stopwatch running from the call until the view has come in and
 * is painted. The assets `ahead` are loaded before that. Answers those of bundles that the opening loaded itself.
 */
export async function timeOpening(
  clock: Clock,
  file: string,
  name: string,
  ahead: Address[],
): Promise<Address[]> {
  const moment = (await files[file]!())[name]!;
  const rig = await PageRig.open(clock, { ...moment, upTo: "first" });
  const { game } = rig;
  await rig.start();
  await game.until(() => hasLoaded("uiManager"));

  const paintAnd = (action: "start" | "stop") => {
    rig.painter.paint();
    if (action === "start") waitForPixels(rig.painter);
    return clock.waitFor(stopwatch(action));
  };
  const { uiManager } = game.services;
  const open = uiManager["doOpen"].bind(uiManager);
  const timed = new Promise<Address[]>((resolve) => {
    uiManager["doOpen"] = async (view, ...rest) => {
      if (view !== firstWord(name)) return open(view, ...rest);
      uiManager["doOpen"] = open;
      if (moment.upTo === "greeted" && view !== "TabRoot")
        await new Promise((go) => setTimeout(go, QUIET_MS));
      await uiManager.preloadUI(view);
      await loadAll(ahead, rig.painter);
      const before = new Set(loaded.keys());
      await paintAnd("start");
      const node = await open(view, ...rest);
      const stop = async () => {
        await paintAnd("stop");
        resolve([...loaded.keys()].filter((address) => address.includes("|") && !before.has(address)));
      };
      if (node) setTimeout(stop, AFTERMATH_MS);
      return node;
    };
  });

  const play = async () => {
    await game.arrive(moment.upTo);
    await perform(game, name, moment);
    return game.finish(timed);
  };
  return Promise.race([timed, play()]);
}

/** Also onto the graphics card, as a client that paints every frame does with whatever arrives. */
async function loadAll(addresses: Address[], { renderer }: Painter): Promise<void> {
  const loads = addresses.map(async (address) => {
    const [bundle = "", path = ""] = address.split("|");
    if (bundles.has(bundle)) (await (await bundles.load(bundle)).load(path, Asset)).retain();
  });
  await Promise.all(loads);
  for (let texture = nextUpload(); texture; texture = nextUpload())
    renderer.texture.initSource(texture.source);
}

/** Without a graphics card the screen before is filled on all cores, which would slow the opening down. */
function waitForPixels({ renderer: { gl } }: Painter): void {
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}
