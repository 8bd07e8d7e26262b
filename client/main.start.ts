import "engine/mini/polyfills";
import { dropUpdate, runningFolder } from "./FirstScene/scripts/native/downloads";
import { chooseVersion } from "./FirstScene/scripts/native/startPage";

const notice = document.querySelector("#notice")!;
/** For the scripts to show the first scene, which then takes the notice away. */
const PATIENCE_MS = 30_000;

void showGame();

async function showGame(): Promise<void> {
  const loaded = holdLoadEvent();
  try {
    const game = new DOMParser().parseFromString(await chooseVersion(), "text/html");
    // The others are for browsers.
    const scripts = [...game.scripts].filter(({ src }) => src).map(({ src, type }) => ({ src, type }));
    for (const script of [...game.scripts]) script.remove();
    document.head.append(...game.head.children);
    document.body.append(...game.body.children);
    document.querySelector("#game")!.addEventListener("error", () => giveUp("no scene"));
    for (const { src, type } of scripts)
      await (type === "module" ? import(/* @vite-ignore */ src) : run(src));
    setTimeout(() => notice.isConnected && giveUp("no scene"), PATIENCE_MS);
  } catch (error) {
    giveUp(error);
  }
  loaded();
}

/** Tries the app's own files, unless they run already. */
function giveUp(error: unknown): void {
  console.warn("The game's scripts do not run:", error);
  if (!runningFolder()) return offerRetry();
  dropUpdate(true);
  location.reload();
}

function offerRetry(): void {
  const button = Object.assign(document.createElement("button"), { textContent: "重试" });
  button.addEventListener("click", () => location.reload());
  notice.replaceChildren("没能进入游戏，请重试", document.createElement("br"), button);
}

/** The page counts as loaded when the game's scripts run: shells show a picture of their own until then. */
function holdLoadEvent(): () => void {
  const frame = document.createElement("iframe");
  frame.hidden = true;
  document.body.append(frame);
  frame.contentDocument!.open();
  return () => frame.remove();
}

function run(src: string): Promise<unknown> {
  const script = Object.assign(document.createElement("script"), { src });
  document.head.append(script);
  return new Promise((resolve, reject) => Object.assign(script, { onload: resolve, onerror: reject }));
}
