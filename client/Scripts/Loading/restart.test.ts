/*
 * Measures how the clients' requests spread over the minute after a server restart, and how fast a
 * seated player is back. The load test plays one seeded game after another and adds their
 * per-second counts into one average, which stands for many players who lose their sockets at the
 * same moment.
 */
import { expect, test } from "vitest";
import type { Fault } from "server/faults";
import { stageClassic } from "server/features/classic/testing";
import { play, type TestGame } from "testing";

const [BIND, BEAT] = ["connector.BindUserRsp", "connector.HeartbeatRsp"];
const busy = { refuse: { code: 500, msg: "服务器繁忙" } };

/** What a player asks for in each second of the first minute after the server has restarted. */
async function askedAfterRestart(game: TestGame, troubles: Record<string, Fault>): Promise<number[]> {
  for (const [name, fault] of Object.entries(troubles)) game.faults.plan(name, fault);
  game.device.network.dropSockets();
  const counts: number[] = [];
  for (let second = 0; second < 60; second++) {
    const before = game.requests.length;
    await game.advance(1000);
    // Heartbeats and file downloads are left out, so the count holds what the client asks of the
    // server because of the restart.
    const asked = game.requests.slice(before).filter((name) => !/Heartbeat|^\/files/.test(name));
    counts.push(asked.length);
  }
  return counts;
}

// In the last case `*` refuses everything, while the empty faults for bind and heartbeat exempt
// those two, so the socket can still come back.
test.each([
  ["as quick as before", {}],
  ["slow to bind", { [BIND]: { delay: 5000 } }],
  ["too busy for all else", { "*": busy, [BIND]: {}, [BEAT]: {} }],
])("the players of a restarted server that is %s do not come all at once", async (_, troubles) => {
  const seconds: number[] = Array(60).fill(0);
  const players = 12;
  for (let seed = 1; seed <= players; seed++) {
    const game = await play({ seed });
    game.allowError(/./);
    // Lets the requests of the start itself pass, so they do not count towards the first seconds.
    await game.advance(15_000);
    const counts = await askedAfterRestart(game, troubles);
    // An average per player: if the 12 players together ask 24 times in one second, that second
    // stands at 2.
    for (const [second, count] of counts.entries()) seconds[second]! += count / players;
    expect(game.online).toBe(true);
  }
  // The busiest second decides, since a low average over the minute could hide a rush.
  expect(Math.max(...seconds)).toBeLessThan(5);
});

test("who sits at a table is back there within two seconds", async () => {
  const game = await play();
  stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => game.scene === "Game");
  await game.advance(15_000);
  game.device.network.dropSockets();
  await game.until(() => game.online, { within: 1600 });
});
