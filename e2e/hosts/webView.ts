import { forgetNewMethods } from "./oldLanguage";
import { stretchDeadlines } from "./patience";
import { placeOf, stageAmong, type Stage } from "./stage";

// Runs before the page's own scripts, as what a native app puts into its web view does.

forgetNewMethods();

stretchDeadlines();

/** Calls into the app answer at once, so the page waits for the simulated one. */
function callShell(name: string, args: unknown[]): unknown {
  const request = new XMLHttpRequest();
  request.open("POST", `/${name}`, false);
  request.send(JSON.stringify(args));
  return JSON.parse(request.responseText);
}

let running: Stage | undefined;

addEventListener("load", async () => {
  const engine = document.querySelector<HTMLLinkElement>('link[href$="/engine.js"]');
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
