/*
 * Plays at random, from a seed, through the lobby and the search while the network comes and goes,
 * then restores the network and compares the client's screen with the server's whereabouts. The
 * seed also sets the latency, so that a failing run can be repeated.
 */
import { expect } from "vitest";
import { Chance } from "server/chance";
import { play } from "testing";
import { soak } from "testing/soak";

const TAPS = ["mode2v2/stake2", "operation/start", "Match/back"];

soak("whenever the network goes, client and server end up at the same place", async (seed) => {
  const chance = new Chance(seed);
  // A whole number from 0 to `limit` - 1. With no button showing, `upTo(0)` gives 0, `shown[0]` is
  // undefined, and the step passes without a tap.
  const upTo = (limit: number) => Math.floor(chance.next() * limit);
  const game = await play({ seed, latency: upTo(300) });
  const place = game.world.whereabouts(game.uid);
  await game.tap("ModeZado");

  for (let step = 0; step < 12 && !place.game_info.rid; step++) {
    const shown = TAPS.filter((one) => game.shows(one));
    const target = shown[upTo(shown.length)];
    const point = target && game.find(target).worldBox;
    if (point)
      await game.tapAt({ x: point.x + point.width / 2, y: point.y + point.height / 2 }, { settle: false });
    await game.advance(upTo(600));
    // About one step in four cuts the network; the others mend it, whether or not it was cut.
    if (chance.happens(0.25)) game.cut();
    else game.device.network.mend();
    await game.advance(upTo(5000));
  }
  game.device.network.mend();
  await game.advance(25_000);

  // The order counts: a player in a game may still have a team, and the game takes precedence.
  const expected = place.game_info.rid ? "Game" : place.team_info.tid ? "Match" : "Mode";
  expect(game.scene === "Home" ? game.top : game.scene).toBe(expected);
});
