import { expect, test, vi } from "vitest";
import type { Faults } from "server/faults";
import { play } from "testing";

const ACTIVITY = { act_id: 7, entry_img: "Home|Texture/Tab/Home/share_entry", reddot_num: 0 };

/** Starts a player to whom an activity has something to say, and notes the views that ask to greet them. */
async function arrive(isNew: boolean) {
  const prepare = (_: unknown, { faults }: { faults: Faults }) => {
    faults.answer("/act_api/get_act_open_state", { have_act: true, extra_entry: [ACTIVITY] });
    faults.answer("/task_api/get_new_user_task", { have_pop_window: !isNew, have_task: false });
    faults.plan("/task_api/get_new_user_task", { delay: 500 });
  };
  const game = await play({ prepare, upTo: "first" });
  const { uiManager } = await import("client/Scripts/UI2/UIManager2");
  // None of them opens, as when its script does not come.
  const queue = vi.spyOn(uiManager, "openInQueue").mockResolvedValue(null);
  await game.until(() => game.top === "TabRoot");
  await game.advance(3000);
  return { game, asked: () => queue.mock.calls.map(([name]) => name).filter((name) => name !== "CheckIn") };
}

test("a new player is welcomed without an activity's notice, even when the activities answer first", async () => {
  const { asked } = await arrive(true);
  expect(asked()).toEqual(["Welcome"]);
});

test("a notice that did not open is tried again on the next return to the home page", async () => {
  const { game, asked } = await arrive(false);
  await game.closePopups();
  const before = asked().length;
  await game.tap("ModeZado");
  await game.tap("Mode/back");
  await game.advance(1000);
  expect(asked()[0]).toBe("ActivityPop");
  expect(asked().length).toBeGreaterThan(before);
});

test("the refresh button of the party rooms starts their paging anew", async () => {
  const game = await play();
  const { PartyHost } = await import("./PartyHost");
  const reload = vi.spyOn(PartyHost.prototype, "reload");
  game.component<InstanceType<typeof PartyHost>>("PartyHost").scrollToParty();
  await game.advance(1000);
  await game.tap("BtnRefresh");
  expect(reload).toHaveBeenCalledOnce();
});
