/*
 * Publishes a freshly compiled mini package to a temporary game server and starts it several times
 * through a slowed connection. The line stands in front of the server, and its address is built
 * into the package as the origin, so what the game asks of that origin passes the throttle. Each
 * round yields two times from one start, and their medians become the figures.
 */
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Browser } from "playwright-core";
import { GameServer } from "server/index";
import { compile } from "tools/packages/compile";
import { readDeployment } from "tools/packages/deployment";
import { LOCAL } from "tools/packages/index";
import { miniPackage } from "tools/packages/mini";
import { GamePage } from "../gamePage";
import { launch, publish, writePhonePage } from "../hosts/phonePage";
import { percentile, type Figure } from "./measure";
import { SlowLine } from "./slowLine";

const KIND = "wechat";
const ROUNDS = 3;

/** A mini game's first start, from the tap on its icon to the home page. "package:log" also lists what came. */
export async function packageLoad(browser: Browser, only?: string): Promise<Figure[]> {
  const folder = await mkdtemp(join(tmpdir(), "package-"));
  const server = new GameServer(folder);
  server.releases = join(folder, "release");
  await writePhonePage(folder);
  // At this rate 200 bytes pass in a millisecond: a packet of 2800 takes 14 ms, after the 150 ms
  // of latency.
  const line = new SlowLine(new URL(await server.listen()), { bitsPerSecond: 1_600_000, latency: 150 });
  const origin = await line.listen();
  const compiled = await compile("mini");
  await publish(server, KIND, miniPackage(compiled, KIND, { ...readDeployment(LOCAL, KIND), origin }));
  const times: { picture: number; home: number }[] = [];
  try {
    for (let round = 0; round < ROUNDS; round++) {
      const game = await GamePage.open(browser, origin, { patience: 60_000 });
      // Traffic from opening the page would share the bandwidth with the launch and show up in its
      // log.
      await line.quiet();
      line.arrivals.length = 0;
      const start = performance.now();
      // Awaited only after the picture has been timed, since the launch may outlast it.
      const launched = launch(game, origin, { kind: KIND });
      await game.shows("Canvas/fox");
      const picture = Math.round(performance.now() - start);
      await launched;
      await game.shows("Canvas/BaseLayer/TabRoot/TabContent/Home");
      await game.disappears("Transition/shield");
      times.push({ picture, home: Math.round(performance.now() - start) });
      // An answer enters `arrivals` only once complete, so the log waits for the stragglers.
      await line.quiet();
      if (only && round === 0) console.log(line.log());
      await game.page.close();
    }
  } finally {
    line.close();
    server.close();
    await rm(folder, { recursive: true });
  }
  const figure = (name: string, goal: number, taken: number[]): Figure => ({
    name: `A mini game on a phone's line, ${name}`,
    value: `${percentile(taken, 0.5)} ms; the median of ${taken.join(", ")}`,
    goal: `${goal} ms`,
    holds: percentile(taken, 0.5) < goal,
  });
  return [
    figure(
      "the first picture",
      4000,
      times.map(({ picture }) => picture),
    ),
    figure(
      "a usable home page",
      10_000,
      times.map(({ home }) => home),
    ),
  ];
}
