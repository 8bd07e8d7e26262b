import { expect, test } from "vitest";
import { Programme } from "server/features/activities/programme";
import { seasons, type SeasonName } from "server/features/activities/seasons";
import { comeBack, recharge, winGames } from "server/features/activities/testing";
import { play, type Game } from "testing";
import type { ActView } from "./ActView";

const stages: Record<string, (game: Game) => void> = {
  fresh() {},
  "half-way"({ world, uid }) {
    comeBack(world, uid, 2);
    winGames(world, uid, 3);
  },
  finished({ world, uid }) {
    const programme = world.part(Programme);
    recharge(world, uid, 2000);
    while (world.calendar.today < programme.lastDay) {
      comeBack(world, uid, 1);
      winGames(world, uid, 3);
    }
  },
};

test.each(Object.keys(seasons) as SeasonName[])(
  "every activity of %s is drawn at each stage, before it is shown",
  async (season) => {
    const game = await play({ season });
    for (const [stage, reach] of Object.entries(stages)) {
      reach(game);
      await game.open("ActPage");
      await game.advance(1000);
      const bodies = [...game.find("ActPage/bodies").children];
      const { activities } = game.world.part(Programme);
      expect(bodies, stage).toHaveLength(activities.length);
      for (const body of bodies) {
        const { name } = body.components.find((part): part is ActView => "actData" in part)!.actData;
        await game.tap(name, { in: "ActPage/tabs" });
        const texts = game.texts(body).join(" ");
        expect(texts, `${name}, ${stage}`).toMatch(/\S/);
        expect(texts, `${name}, ${stage}`).not.toMatch(/undefined|NaN|null/);
      }
      game.services.uiManager.close("ActPage");
      await game.settle();
    }
  },
);
