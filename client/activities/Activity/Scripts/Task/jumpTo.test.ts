/*
 * Checks where `jumpTo` leads by comparing the views opened before and after each call.
 */
import { expect, test } from "vitest";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { play } from "testing";

const { RodUro } = tmproom.RoomType;

test("a task leads to the view that it names, and nowhere by a name that needs more than the server can say", async () => {
  const game = await play();
  const { jumpTo } = await import("./jumpTo");
  const openedBy = async (jump_url: string, jump_params?: unknown) => {
    const before = game.opened.length;
    await game.finish(jumpTo({ jump_url, jump_params }, 1));
    return game.opened.slice(before);
  };
  expect(await openedBy("VEzevMatch", { roomType: RodUro })).toEqual([["VEzevMatch", { roomType: RodUro }]]);
  // A value that isn't known falls back to the first known one, here `Diru`.
  expect(await openedBy("Mode", { type: "?" })).toEqual([["Mode", { type: GamePlayType.Diru }]]);
  // Null parameters must not throw, and a plain view opens without any.
  expect(await openedBy("Backpack", null)).toEqual([["Backpack"]]);
  // "constructor" exists on every ordinary object's prototype, so only a check for own keys turns
  // it away.
  for (const name of ["InviteJoinAlert", "NoSuchView", "constructor"]) {
    game.expectError(`No way to "${name}"`);
    expect(await openedBy(name, {})).toEqual([]);
  }
});
