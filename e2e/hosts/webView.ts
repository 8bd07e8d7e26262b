import { forgetNewMethods } from "./oldLanguage";
import { placeOf, stageAmong, type Stage } from "./stage";

// Runs before the page's own scripts, as what a native app puts into its web view does.

forgetNewMethods();

/** On a busy machine the game must not give up what only takes long. */
const { setTimeout } = globalThis;
const [DEADLINE_MS, PATIENCE] = [5000, 20];
Object.assign(globalThis, {
  setTimeout: (work: TimerHandler, ms = 0, ...args: unknown[]) =>
    setTimeout(work, ms < DEADLINE_MS ? ms : ms * PATIENCE, ...args),
});

/** Calls into the app answer at once, so the page waits for the simulated one. */
function callShell(name: string, args: unknown[]): unknown {
  const request = new XMLHttpRequest();
  request.open("POST", `/${name}`, false);
  request.send(JSON.stringify(args));
  return JSON.parse(request.responseText);
}

let running: Stage | undefined;

addEventListener("load", async () => {
  const engine = document.querySelector<HTMLLinkElement>('link[href*="/engine-"]');
  if (engine) running = stageAmong((await import(/* @vite-ignore */ engine.href)) as object);
});

Object.assign(globalThis, {
  NativeShell: new Proxy(
    {},
    {
      get:
        (_, name: string) =>
        (...args: unknown[]) =>
          callShell(name, args),
    },
  ),
  // What a `GamePage` looks for.
  client: {
    place: (path: string) => placeOf(running, path),
    get stage() {
      return running ?? { frames: 0 };
    },
  },
});
