import "engine/mini/polyfills";
import { installBundles, loadScene, runScene } from "engine";
import { startGame } from "engine/web/boot";
import sources from "virtual:bundles";
import { dropUpdate, runningFolder } from "./FirstScene/scripts/native/downloads";
import "./FirstScene/scripts/native/HotUpdate";

// The build puts all that this file names into the first script file: an update can mend whatever else is broken.

installBundles(watched(sources));
start().catch((error: unknown) => {
  console.error("The game did not start:", error);
  undoUpdate();
  // The start page then offers another try.
  document.querySelector("#game")!.dispatchEvent(new Event("error"));
});

async function start(): Promise<void> {
  const canvas = document.querySelector<HTMLCanvasElement>("#game")!;
  const [, scene] = await Promise.all([startGame({ canvas }), loadScene("First", undefined, "FirstScene")]);
  // Late, since its modules need the host.
  (await import("./Scripts/CustomerService/inShell")).offerCustomerService();
  runScene(scene);
  document.querySelector("#notice")?.remove();
}

/**
 * Scripts load from the disk, and the start page has compared them with what the server offers. So one that does not
 * run on the way into the game is the release's fault.
 */
function watched<Loaders extends object>(loaders: Loaders): Loaders {
  return new Proxy(loaders, {
    get(_, name) {
      const part: unknown = Reflect.get(loaders, name);
      if (typeof part !== "function") return part && typeof part === "object" ? watched(part) : part;
      return async () => {
        try {
          return await (part as () => Promise<unknown>).call(loaders);
        } catch (error) {
          const { EnterGuardMgr } = await import("./FirstScene/scripts/EnterGuard/EnterGuardMgr");
          if (!EnterGuardMgr.ins.isEnterSuccess) undoUpdate();
          throw error;
        }
      };
    },
  });
}

function undoUpdate(): void {
  if (!runningFolder()) return;
  dropUpdate(true);
  location.reload();
}
