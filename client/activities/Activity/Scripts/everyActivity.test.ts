/*
 * Plays every season through three stages and looks at the activity page after each. One game
 * serves all stages of a season, so each stage starts from what the earlier ones left behind.
 * After a stage the page is opened, announcements are closed, and each body is visited through its
 * tab. Its texts are collected and must hold something readable, with no leaked value or raw
 * markup. The page is closed before the next stage, which opens it anew.
 */
import { expect, test } from "vitest";
import { TaskState } from "client/Scripts/Service/Constant";
import { goods, pay } from "server/economy";
import { Programme } from "server/features/activities/programme";
import { seasons, type SeasonName } from "server/features/activities/seasons";
import { comeBack, recharge, winGames } from "server/features/activities/testing";
import { stageStar } from "server/features/starSky/testing";
import { MATE, pairUp } from "server/features/teamUps/testing";
import { play, type Game } from "testing";
import type { ActView } from "./ActView";

function playOneDay({ world, uid }: Game): void {
  comeBack(world, uid, 1);
  winGames(world, uid, 2);
  winGames(world, uid, 2, [MATE]);
}

/** The ids of all tasks in a record that can be claimed, wherever they stand. */
function dueTasks(value: unknown): number[] {
  // The recursion reaches every leaf of a record, so numbers, strings and null must end here; null
  // needs its own check because its typeof is "object".
  if (!value || typeof value !== "object") return [];
  const isDue = "task_id" in value && "state" in value && value.state === TaskState.FINISHED;
  // A due task ends the descent, while a task in another state is still searched for due ones
  // inside it.
  return isDue ? [Number(value.task_id)] : Object.values(value).flatMap(dueTasks);
}

/**
 * Object.entries keeps this order, and the test relies on it: "half-way" adds two days to the
 * fresh game, and "finished" goes on from there.
 */
const stages: Record<string, (game: Game) => unknown> = {
  fresh() {},
  "half-way"(game) {
    pairUp(game.world, game.uid);
    recharge(game.world, game.uid, 30);
    playOneDay(game);
    playOneDay(game);
  },
  async finished(game) {
    const { world, uid, me } = game;
    const programme = world.part(Programme);
    if (programme.season === "qixi") stageStar(world, uid, MATE, 0);
    recharge(world, uid, 2000);
    // The balance must be set first, since the next line reads the amount back from it.
    me.diamond = 80_000;
    pay(world, uid, goods.diamonds(me.diamond));
    world.report(uid, "usedRing", { diamonds: 1314 });
    // This ends only because playOneDay moves the calendar on. It stops once today has reached
    // lastDay.
    while (world.calendar.today < programme.lastDay) playOneDay(game);
    // A paid row refuses its claims, and stays as it is.
    const { ApiAct } = await import("client/Scripts/Service/ApiAct");
    // The due ids are gathered from the server's records, but claimed through the client's own
    // API, so the claims take the path a player's would.
    const claims = programme
      .of(uid)
      .flatMap((one) => dueTasks(one.record()).map((id) => ApiAct.receiveActTaskReward(one.activity.id, id)));
    await game.finish(Promise.all(claims));
  },
};

test.each(Object.keys(seasons) as SeasonName[])(
  "every activity of %s is drawn at each stage, before it is shown",
  async (season) => {
    const game = await play({ season });
    for (const [stage, reach] of Object.entries(stages)) {
      await reach(game);
      await game.open("ActPage");
      // Each claimed chip is announced in a popup, one after the other.
      await game.advance(1000);
      while (game.top !== "ActPage") {
        await game.closePopups();
        await game.advance(1000);
      }
      const bodies = [...game.find("ActPage/bodies").children];
      const { activities } = game.world.part(Programme);
      expect(bodies, stage).toHaveLength(activities.length);
      for (const body of bodies) {
        // A body is known by the component that has actData, whatever its class. Without one the
        // test fails here.
        const { name } = body.components.find((part): part is ActView => "actData" in part)!.actData;
        await game.tap(name, { in: "ActPage/tabs" });
        const texts = game.texts(body);
        // Some bodies have a second view behind this toggle; its texts are added to those of the
        // first, so both are checked.
        if (game.shows("toggle2", { in: body })) {
          await game.tap("toggle2", { in: body });
          texts.push(...game.texts(body));
        }
        // A single visible character is enough to pass, so this catches only bodies without any
        // text. The stage in the message tells which round failed.
        expect(texts.join(" "), `${name}, ${stage}`).toMatch(/\S/);
        // Joining with a space keeps the ends of two labels from forming a forbidden word
        // together.
        expect(texts.join(" "), `${name}, ${stage}`).not.toMatch(/undefined|NaN|null|zorod|vuv|zud|<color/);
      }
      game.services.uiManager.close("ActPage");
      await game.settle();
    }
  },
);
