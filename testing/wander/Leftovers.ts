import type { Node } from "engine";
import { setImmediate as turn } from "node:timers/promises";
import { setFlagsFromString } from "node:v8";
import { runInNewContext } from "node:vm";
import type { TestGame } from "../play";

setFlagsFromString("--expose_gc");
const collectGarbage = runInNewContext("gc") as () => void;

/** Of one kind. The view that was closed last may be kept for a moment. */
const MOST = 2;
const LOOK_MS = 1000;

/** Finds views and scenes that are closed and stay in memory, because a listener, a timer or a list still holds them. */
export class Leftovers {
  private readonly known = new WeakSet<Node>();
  /** Since the page has last loaded: what an older page keeps went with it. */
  private seen: [name: string, node: WeakRef<Node>][] = [];
  private loads = 0;

  /** Looks once a second at what is open. */
  constructor(private readonly game: TestGame) {
    setInterval(() => this.look(), LOOK_MS);
  }

  /** The names of those that pile up. */
  async find(): Promise<string[]> {
    // Their parameters hold functions of the views that opened them.
    this.game.opened.length = 0;
    // A node that was just looked at cannot go before the next turn.
    await turn();
    collectGarbage();
    const kept = this.seen.filter(([, node]) => node.deref()?.valid === false).map(([name]) => name);
    return [...new Set(kept)].filter((name) => kept.filter((one) => one === name).length > MOST);
  }

  private look(): void {
    const { engine, services, scene, loads } = this.game;
    if (loads !== this.loads) this.seen = [];
    this.loads = loads;
    const views = services.uiManager["stack"].records;
    for (const { name, node } of [...views, { name: `the scene ${scene}`, node: engine.stage.scene }]) {
      if (!node || this.known.has(node)) continue;
      this.known.add(node);
      this.seen.push([name, new WeakRef(node)]);
    }
  }
}
