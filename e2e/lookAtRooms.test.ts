/*
 * Walks two pages of different sizes through the friends' rooms side by side and saves a picture
 * at each stop. Nothing is asserted about the pictures; a step fails when what it waits for does
 * not come or go in time. Both pages belong to one world, so the rooms that one of them sets up
 * show in the lists of both.
 */
import { test } from "vitest";
import { setTimeout as sleep } from "node:timers/promises";
import { Teams } from "server/teams";
import { game, openPage } from "./harness";

const VIEWS = "Canvas/BaseLayer";
const HOME = `${VIEWS}/TabRoot/TabContent/Home/New ScrollView/content/own`;
const ALERTS = "Canvas/PopupLayer";

test("look", { timeout: 280_000 }, async () => {
  const teams = game.world.part(Teams);
  const others = [10_000_031, 10_000_032, 10_000_035, 10_000_036];
  // Kept before it is replaced below: the new function calls this one, and would call itself if it
  // looked up `game.world.online` then.
  const online = game.world.online;
  await Promise.all(
    (
      [
        [375, 667, 41],
        [390, 844, 42],
      ] as const
    ).map(async ([width, height, id]) => {
      const page = await openPage({
        query: { uid: 10_000_000 + id },
        patience: 60_000,
        size: { width, height },
        scale: 2,
      });
      const shot = async (name: string) => {
        // An element that has appeared may still be moving, so the picture waits half a second.
        await sleep(500);
        await page.screenshot(`/tmp/friend/${name}-${width}.png`);
      };
      await page.appears(`${HOME}/ModeZado`);
      await page.disappears("Transition");
      await page.tap(`${HOME}/modes/ModeFriendGame`);
      await page.appears(`${VIEWS}/FriendGame/content/rooms/empty`);
      await shot("empty");
      // Set after the picture of the empty list, so that the four players without pages count as
      // online only from here.
      game.world.online = () => [...online(), ...others];
      // One page makes the teams for both. The other waits two seconds instead, so that its
      // refresh finds them.
      if (id === 41) {
        teams.create(others[0]!, 1, 10, 0);
        teams.create(others[1]!, 2, 10, 0);
        const team = teams.create(others[2]!, 1, 11, 0);
        teams.mark(team, [others[2]!], 3);
        teams.create(others[3]!, 1, 11, 0);
      } else await sleep(2000);
      await page.tap(`${VIEWS}/FriendGame/content/rooms/head/refresh`);
      await page.appears(`${VIEWS}/FriendGame/content/rooms/list/content/row`);
      await shot("rooms");
      await page.tap(`${VIEWS}/FriendGame/header/aside/help`);
      await page.appears(`${ALERTS}/FriendGameTips/panel`);
      await shot("tips");
      await page.tap(`${ALERTS}/FriendGameTips/panel/close`);
      await page.disappears(`${ALERTS}/FriendGameTips`);
      await page.tap(`${VIEWS}/FriendGame/content/ways/create`);
      await page.appears(`${ALERTS}/FriendGameModeSelect/panel`);
      await shot("select");
      await page.tap(`${ALERTS}/FriendGameModeSelect/panel/classic`);
      await page.appears(`${VIEWS}/Room/content`);
      await shot("room");
      await page.tap(`${VIEWS}/Room/footer/invite`);
      await page.appears(`${ALERTS}/InviteAlert/panel/well/people/content/row`);
      await shot("invite");
      await page.tap(`${ALERTS}/InviteAlert/panel/share`);
      await shot("share");
      await page.tap(`${ALERTS}/InviteAlert/panel/close`);
      await page.tap(`${VIEWS}/Room/header/back`);
      await page.appears(`${VIEWS}/FriendGame/content`);
      await shot("after");
    }),
  );
});
