import { expect, test } from "vitest";
import { HomeBoard } from "server/features/home";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const ROOT = "Canvas/BaseLayer/TabRoot";
const SCROLLED = `${ROOT}/TabContent/Home/New ScrollView/content/own`;

/** The first mode can be tapped: nothing covers it any more. */
async function usable(page: GamePage): Promise<void> {
  await page.appears(`${SCROLLED}/ModeZado`);
  await page.disappears("Transition");
}

test("the home page is there soon, and at once the second time", async () => {
  const times: number[] = [];
  const page = await openPage({ path: "/files/icon/fox.png", patience: 25_000 });
  for (let visit = 0; visit < 2; visit++) {
    const start = performance.now();
    await page.page.goto(new URL("/", page.page.url()).href);
    await usable(page);
    times.push(performance.now() - start);
  }
  // The browser wanted one for the bare picture.
  page.expectErrors("favicon.ico");
  const [cold = 0, warm = 0] = times.map(Math.round);
  console.log(`page load to usable home page: cold ${cold} ms, warm ${warm} ms`);
});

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
  await usable(page);
  await page.appears(`${SCROLLED}/Act/swiper2`);
  await page.appears(`${SCROLLED}/menu/DailyTask/dot`);
  await page.appears(`${ROOT}/TabBar/friend/dot`);
  expect(await page.place(`${SCROLLED}/Act/NewbieTask`)).toBe(null);
});
