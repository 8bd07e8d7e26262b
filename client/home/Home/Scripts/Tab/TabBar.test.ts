/*
 * Plays the home scene against a simulated server and checks what the player gets to see:
 * greetings, dots, tabs, party rooms, the battle pass and unread lines. Each test starts its own
 * game with `play`, directly or through `arrive`. Faults set in `prepare` are there for the first
 * requests, while those set on `game.faults` act from then on. Time moves on through `advance` and
 * `until`, after which nodes are looked up by name.
 */
import { expect, test, vi } from "vitest";
import {
  BetLevel,
  GamePlayType,
  MatchType,
  TeamApplyType,
  TeamRoleType,
} from "client/Scripts/Service/Constant";
import type { Faults } from "server/faults";
import { Clans } from "server/features/clans/clans";
import { sendMail } from "server/features/mail/mailboxes";
import { Teams } from "server/features/match/teams";
import { LOOKED_AGAIN_MS, play } from "testing";

const [{ Captain, Normal }, { Check, Uncheck }] = [TeamRoleType, TeamApplyType];
const ACTIVITY = { act_id: 7, entry_img: "Home|Texture/Tab/Home/share_entry", reddot_num: 0 };

/** Starts a player to whom an activity has something to say, and notes the views that ask to greet them. */
async function arrive(isNew: boolean) {
  const prepare = (_: unknown, { faults }: { faults: Faults }) => {
    faults.answer("/act_api/get_act_open_state", { have_act: true, extra_entry: [ACTIVITY] });
    faults.answer("/task_api/get_new_user_task", { have_pop_window: !isNew, have_task: false });
    // This answer is held back for 500 ms, so the activities have theirs in before it is known
    // whether the player is new.
    faults.plan("/task_api/get_new_user_task", { delay: 500 });
  };
  const game = await play({ prepare, upTo: "first" });
  // The game has been started only as far as `first`, so the spy is in place before the home page
  // queues its first view.
  const { uiManager } = await import("client/Scripts/UI2/UIManager2");
  // None of them opens, as when its script does not come.
  const queue = vi.spyOn(uiManager, "openInQueue").mockResolvedValue(null);
  await game.until(() => game.top === "TabRoot");
  // Three seconds cover the answer that is 500 ms late and the greeting that waits for it.
  await game.advance(3000);
  // `CheckIn` goes through the same queue but is no part of these tests, so it is left out.
  return { game, asked: () => queue.mock.calls.map(([name]) => name).filter((name) => name !== "CheckIn") };
}

test("a new player is welcomed without an activity's notice, even when the activities answer first", async () => {
  const { asked } = await arrive(true);
  // The whole list is compared, so an `ActivityPop` beside the welcome would fail as well.
  expect(asked()).toEqual(["Welcome"]);
});

test("a notice that did not open is tried again on the next return to the home page", async () => {
  const { game, asked } = await arrive(false);
  await game.closePopups();
  const before = asked().length;
  // Opening a mode and going back brings the tab bar on top again, which is the return meant here.
  await game.tap("ModeZado");
  await game.tap("Mode/back");
  await game.advance(1000);
  expect(asked()[0]).toBe("ActivityPop");
  expect(asked().length).toBeGreaterThan(before);
});

test("the refresh button of the party rooms starts their paging anew", async () => {
  const game = await play();
  const { PartyHost } = await import("./PartyHost");
  // A spy on the prototype also catches calls on the component that already exists.
  const reload = vi.spyOn(PartyHost.prototype, "reload");
  // The refresh button can be tapped only once the rooms' header has begun to show, beyond offset
  // 1070, so the page is scrolled to 1142 first.
  game.component<InstanceType<typeof PartyHost>>("PartyHost").scrollToParty();
  await game.advance(1000);
  await game.tap("BtnRefresh");
  expect(reload).toHaveBeenCalledOnce();
});

test("the animated VIP badge moves for as long as it is seen", async () => {
  const game = await play({
    prepare: (world, { uid }) => world.players.set(uid, { vip_level: 6, period_diam: 16_000 }),
  });
  const skeleton = game.find("Badge/Spine").need(game.engine.Skeleton);
  // The pose is the text of all the pieces' matrices, so a change in any one of them counts as
  // movement.
  const pose = () => JSON.stringify(skeleton.pieces.map(({ matrix }) => matrix));
  // Ten seconds go by first, so a badge that moves only at the start would fail.
  await game.advance(10_000);
  const before = pose();
  await game.until(() => pose() !== before, { within: 3000 });
});

test("the tabs can be tapped after the phone was turned in a lobby that was open when home began", async () => {
  const game = await play({
    prepare: (world, { uid }) =>
      void world.part(Teams).create(uid, GamePlayType.Diru, MatchType.Team, BetLevel.Level2),
  });
  await game.until(() => game.top === "Match");
  // The turn happens while `Match` covers the home page and the tabs' tweens are paused. The later
  // tap lands only if the tabs were placed for the new width.
  await game.turn([1024, 768]);
  await game.tap("Match/back");
  await game.tap("TabBar/friend");
  await game.until("系统消息");
});

test("a taller window shows more of the party rooms", async () => {
  const game = await play();
  const rooms = () => game.findAll("PartyList/room").length;
  const before = rooms();
  await game.turn([375, 844]);
  const turned = rooms();
  // A start in the turned window gives the number to compare with: resizing must show as many
  // rooms as starting at that size.
  await game.reload();
  expect([turned > before, turned]).toEqual([true, rooms()]);
});

test("a member is led to his clan though the server was too busy to tell of it", async () => {
  const busy = { refuse: { code: 500, msg: "服务器繁忙" } };
  const game = await play({ prepare: (_, { faults }) => faults.plan("/team/get_team_status", busy) });
  await game.open("InviteAlert", {});
  expect(game.shows("战队", { in: "InviteAlert" })).toBe(true);
  await game.closePopups();
  await game.tap("menu/Team");
  expect(game.top).toBe("Team");
});

test.each([
  ["a captain who decides", Captain, Check, true],
  ["a member who has no say", Normal, Check, false],
  ["a captain whose clan lets everybody in", Captain, Uncheck, false],
])(
  "applicants put a dot on the clan only for who can answer them: %s",
  async (_, role, apply_type, isNew) => {
    const game = await play();
    const { Api } = await import("client/Scripts/Service/Api");
    const [, clan] = await game.finish(Api.getTeamInfo(game.me.clan_id!));
    // The rest of the server's real answer is kept; only role, rule and number of applicants
    // differ.
    game.faults.answer("/clan_api/get_clan_info", { ...clan!, role, apply_type, apply_num: 3 });
    // Nothing is tapped here, so the page has to fetch the clan again by itself.
    await game.advance(LOOKED_AGAIN_MS);
    expect(game.shows("menu/Team/dot")).toBe(isNew);
    const clans = game.world.part(Clans);
    clans.dismiss(clans.of(game.uid)!);
    await game.advance(LOOKED_AGAIN_MS);
    expect(game.shows("menu/Team/dot"), "he has left").toBe(false);
  },
);

test("a dead line is not told again and again", async () => {
  const game = await play();
  game.faults.plan("*", { drop: true });
  // Counted after the line is cut, so only toasts added during the following minute can fail the
  // test.
  const told = game.toasts.length;
  await game.advance(60_000);
  expect(game.toasts.length).toBe(told);
});

test("a busy server does not take the battle pass from the home page", async () => {
  const refuse = { code: 500, msg: "服务器繁忙" };
  const game = await play({
    season: "qixi",
    // One refusal at the start is made good by the second ask in `fetchPass`, so the pass appears
    // and the daily tasks do not.
    prepare: (_, { faults }) => faults.plan("/battle_api/get_battle_info", { refuse, times: 1 }),
  });
  await game.until("BattlePass");
  expect(game.shows("menu/DailyTask")).toBe(false);
  // Now a pass is known and still running. A refusal met on returning to the home page must leave
  // it in place.
  game.faults.plan("/battle_api/get_battle_info", { refuse, times: 2 });
  await game.open("Setting");
  await game.tap("Setting/close");
  await game.open("Backpack");
  await game.tap("Backpack/close");
  await game.advance(1000);
  expect(game.shows("BattlePass")).toBe(true);
});

test("whoever comes back from a game finds the entries as they were, also on a slow line", async () => {
  const game = await play();
  const { AssetUtil } = await import("client/Scripts/Utils/AssetUtil");
  const entries = () => game.texts("menu");
  const before = entries();
  await game.finish(AssetUtil.switchScene("Zoz"));
  // With a delay of three seconds, the new page has no battle pass answer of its own when the menu
  // appears, so it must show what was remembered.
  game.faults.plan("/battle_api/get_battle_info", { delay: 3000 });
  await game.finish(AssetUtil.switchScene("Home"));
  await game.until("menu");
  // The second value makes sure that the tasks' entry was there to begin with, since two lists
  // without it would be equal too.
  expect([entries(), before.includes("任务")]).toEqual([before, true]);
});

test("unread lines are counted though the server was busy at the start, and mails come after the old ones went", async () => {
  const refuse = { code: 500, msg: "忙" };
  const game = await play({
    prepare: (_, { faults }) => faults.plan("chat.GetUnReadMsgCountRsp", { refuse, times: 1 }),
  });
  const { CVSStore } = await import("client/Scripts/BundleScripts/IM/ConversationStore");
  const unread = () => CVSStore.getReddotCount();
  const before = unread();
  // Nothing is tapped in these ten seconds, so the refused count has to be asked for again by
  // itself.
  await game.advance(10_000);
  expect(unread()).toBeGreaterThan(before);

  await game.open("Notice");
  await game.tap("Notice/delete");
  await game.tap("Confirm/confirm");
  // The mail arrives while the list with the deleted mails is open. Hiding and showing the game is
  // what should bring it in.
  sendMail(game.world, game.uid, { title: "新邮件", content: "你好" });
  await game.hide();
  await game.advance(1000);
  await game.show();
  await game.advance(5000);
  expect(game.texts("Notice")).toContain("新邮件");
});
