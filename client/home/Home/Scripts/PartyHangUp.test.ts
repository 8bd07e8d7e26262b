/*
 * Checks the bubble that stands for a party room while its page is closed. Each test enters a
 * staged room and goes back out of its page, which leaves the bubble. The first follows the hint
 * through several appearances until a drag has left the room; the second covers the bubble with
 * other views and taps where it stood.
 */
import { expect, test } from "vitest";
import { stageRoom } from "server/features/party/testing";
import { play, type TestGame } from "testing";

const HINT = "PartyHangUp/exit_room_guide_tooltip";

const hangUp = async (game: TestGame) => {
  await game.tap("Party/icon_back");
  await game.settle();
};

test("the bubble says how to leave the room whenever it comes into view, until he has done so once", async () => {
  const game = await play();
  await game.open("ModeNew");
  await game.open("Party", { rid: stageRoom(game.world, game.uid).rid });
  await hangUp(game);
  await game.advance(10_000);
  expect([game.top, game.shows(HINT)], "it would lie over the page's buttons").toEqual(["ModeNew", false]);
  for (let times = 0; times < 2; times++) {
    await game.tap("ModeNew/back");
    expect(game.shows(HINT)).toBe(true);
    // Longer than the six seconds for which the hint stays.
    await game.advance(7000);
    expect(game.shows(HINT)).toBe(false);
    await game.open("ModeNew");
  }
  await game.tap("ModeNew/back");
  // Dragged far down onto the target, the bubble leaves the room, and from then on the hint is not
  // needed.
  await game.drag("PartyHangUp/DragNode", { by: { y: -1000 }, ms: 500 });
  await game.settle();
  expect(game.world.whereabouts(game.uid).party_info.rid).toBe(0);

  await game.open("Party", { rid: stageRoom(game.world, game.uid).rid });
  await hangUp(game);
  expect([game.shows("PartyHangUp/DragNode"), game.shows(HINT)]).toEqual([true, false]);
});

test.each([
  ["CityPicker", { province: "广东", city: "深圳", onConfirm() {} }],
  ["Backpack", undefined],
  ["Profile", 10_000_002],
])("the bubble takes no taps of %s, and comes back after it", async (name, params) => {
  const game = await play();
  await game.open("Party", { rid: stageRoom(game.world, game.uid).rid });
  await hangUp(game);
  // Taken before the view opens, so that both taps hit the same spot.
  const place = game.find("PartyHangUp/DragNode").worldPosition;
  await game.open(name as "Profile", params as number);
  await game.tapAt(place);
  expect(game.top).not.toBe("Party");
  await game.closePopups();
  game.services.uiManager.backTo("TabRoot");
  await game.settle();
  await game.tapAt(place);
  expect(game.top).toBe("Party");
});
