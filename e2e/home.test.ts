/*
 * Seeds one player's home board on the server, opens the game as that player and checks which
 * nodes of the home page come up.
 */
import { expect, test } from "vitest";
import { HomeBoard } from "server/features/home/routes";
import { game, openPage } from "./harness";

const ROOT = "Canvas/BaseLayer/TabRoot";
const SCROLLED = `${ROOT}/TabContent/Home/New ScrollView/content/own`;

test("what is on shows beside the modes, and what is new has a dot", async () => {
  const uid = 10_000_021;
  const news = game.world.part(HomeBoard).of(uid);
  const entry = (act_id: number, icon: string) => ({
    act_id,
    entry_img: `/files/icon/${icon}.png`,
    reddot_num: 1,
  });
  Object.assign(news.activities, {
    have_act: true,
    extra_entry: [entry(1, "fireworks"), entry(2, "rocket"), entry(3, "crown")],
  });
  news.dailyTasks = [{ task_id: 1, status: 1 }];
  const page = await openPage({ query: { uid }, patience: 25_000 });
  await page.appears(`${SCROLLED}/Act/swiper2`);
  await page.appears(`${SCROLLED}/menu/DailyTask/dot`);
  await page.appears(`${ROOT}/TabBar/friend/dot`);
  // `place` does not wait, so this check comes last: three other nodes have come to rest by now,
  // and null no longer means a page that is still loading.
  expect(await page.place(`${SCROLLED}/Act/NewbieTask`)).toBe(null);
});
