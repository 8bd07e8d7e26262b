/*
 * Plays the clan pages from tap to server and compares what the screen shows with what the
 * server's `Clans` holds. Each test starts a game of its own with `play`; `clanOf`, `rows`,
 * `diamonds` and `manage` are the steps they share. `game.faults` refuses or delays a chosen route
 * and has to be planned before the tap that sends the request. Double taps and delays stand for
 * impatient players and slow networks.
 */
import { expect, test } from "vitest";
import type { List } from "client/Scripts/Component/List/List";
import { GamePlayType, MatchType, TeamApplyType, TeamRoleType } from "client/Scripts/Service/Constant";
import { Clans } from "server/features/clans/clans";
import { Mailboxes } from "server/features/mail/mailboxes";
import { play, type TestGame } from "testing";

const [DEPUTY, MEMBER, OUTSIDER, HOME_CLAN] = [10_000_002, 10_000_003, 10_000_004, 1002];
/**
 * Text that would change the display if it were read as markup. It is 16 characters long, which is
 * also all that the name box keeps in the founding test.
 */
const MARKUP = "<color=#f00><b>x";
const refuse = { code: 500, msg: "稍后再试" };

const clanOf = (game: TestGame) => game.world.part(Clans).of(game.uid);
const rows = (game: TestGame) => game.component<List>("List", "Team/rows").numItems;

/** As the client shows them, and as the server has them. */
async function diamonds(game: TestGame) {
  const { Account } = await import("client/Scripts/Store/Account");
  return [Account.getDiamond(), game.me.diamond];
}

/**
 * Looks up the member's place in the server's ranking and scrolls there first, as a long list need
 * not have a row for each member at once. The button is sought beside the name, so that no other
 * member's menu opens. Where the route is delayed, this returns before the answer has come.
 */
async function manage(game: TestGame, name: string, option: string): Promise<void> {
  const index = clanOf(game)!.ranked.findIndex(({ uid }) => game.world.players.get(uid).nickname === name);
  game.component<List>("List", "Team/rows").scrollTo(index, 0);
  await game.settle();
  await game.tap("manage", { in: game.find(name).parent! });
  await game.tap(option);
  await game.tap("确定");
}

test("a clan is founded and paid for once, renamed, and dismissed", async () => {
  const game = await play({ uid: OUTSIDER });
  await game.tap("menu/Team");
  await game.tap("创建战队");
  // Three submits fail at three different checks: no emblem, no name, and a name already in use.
  await game.tap("submit");
  await game.tap("CreateTeamAlert/emblem");
  await game.tap("icon3");
  await game.tap("底板");
  await game.tap("bg10");
  await game.tap("确定");
  await game.tap("submit");
  // The name is refused as taken in spite of the spaces around it, so they do not make it a new
  // one.
  await game.type("nameBox", " 龙之谷 ");
  await game.tap("submit");
  expect(game.toasts).toEqual(["请选择战队图标", "战队名不能为空", "战队名已被使用"]);

  // The last three characters do not fit and are cut off, which leaves exactly `MARKUP`.
  await game.type("nameBox", `${MARKUP}太长了`);
  await game.tap("无需审核");
  // The slow answer leaves time for a second tap on submit, which must neither found nor pay for
  // another clan.
  game.faults.plan("/team/create", { delay: 1500 });
  await game.tap("submit");
  game.faults.plan("/team/get_team_status", { refuse, times: 2 });
  await game.tap("submit");
  await game.until(() => game.top === "Team");
  // The icon joins the two choices made above, background first: `bg10` and `icon3` give 10-3.
  expect(clanOf(game)!.charter).toEqual({ name: MARKUP, icon: "10-3", applyType: 1 });
  expect([game.shows(MARKUP), await diamonds(game)]).toEqual([true, [400, 400]]);

  await game.tap("Team/menu");
  await game.tap("修改战队资料");
  await game.type("nameBox", "新的名字");
  // Two taps, one payment: 400 diamonds become 300, not 200. The way of joining chosen at the
  // founding stays as it was.
  await game.tap("submit", { times: 2 });
  expect([game.shows("新的名字"), clanOf(game)!.charter.applyType, await diamonds(game)]).toEqual([
    true,
    1,
    [300, 300],
  ]);
  await game.tap("Team/menu");
  await game.tap("解散战队");
  await game.tap("确定");
  expect([game.top, game.toasts.at(-1), clanOf(game)]).toEqual(["TabRoot", "解散成功", undefined]);
});

test("too few diamonds send nothing and lead to the store", async () => {
  // One diamond short of the 100 that a change of the clan's texts costs, and so too few for the
  // dearer handover as well.
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { diamond: 99 }) });
  await game.open("Team", { tid: HOME_CLAN });
  await manage(game, "糖果2", "移交战队");
  // The request count matters as much as the store: the client has to stop before it asks the
  // server.
  expect([game.toasts, game.top, game.asked("/team/manage")]).toEqual([["钻石不足"], "Store", 0]);
  game.services.uiManager.back();
  await game.tap("Team/menu");
  await game.tap("修改战队资料");
  await game.tap("submit");
  expect([game.top, game.asked("/team/change")]).toEqual(["Store", 0]);
});

test("a clan is found by its number and joined at once; who leaves must wait a day, and a bot then approves", async () => {
  const game = await play({ uid: OUTSIDER });
  await game.tap("menu/Team");
  await game.tap("换一批");
  expect(game.findAll("RecommendTeamListItem").length).toBe(2);
  await game.tap("换一批");
  await game.tap("RecommendTeam/search");
  await game.type("SearchAlert/box", "1003", { enter: true });
  expect([game.top, game.shows("SearchAlert"), game.findAll("TeamMemberCell").length]).toEqual([
    "Team",
    false,
    6,
  ]);
  // The captions that only a member of the clan sees: none before joining, both afterwards.
  const ownNumbers = () => ["我的周战力", "本周预计奖励"].filter((caption) => game.shows(caption));
  expect(ownNumbers()).toEqual([]);
  // The second tap must not bring a second request's message, hence the single toast below.
  await game.tap("加入战队", { times: 2 });
  expect(ownNumbers()).toHaveLength(2);
  expect([game.toasts, game.top, rows(game)]).toEqual([["加入成功"], "Team", 15]);
  // A new member has no rights over others or over the notice, and the bar for joining is gone.
  expect(["manage", "editNotice", "joinBar"].filter((name) => game.shows(name))).toEqual([]);
  await game.tap("Team/back");
  expect(game.top).toBe("TabRoot");
  await game.tap("menu/Team");

  await game.tap("Team/menu");
  await game.tap("退出战队");
  await game.tap("确定");
  expect(game.top).toBe("TabRoot");
  await game.tap("menu/Team");
  // This clan takes members by application, unlike the one just left. The wait after leaving holds
  // for applications too.
  await game.tap("星光拆弹队");
  await game.tap("申请加入");
  expect(game.toasts.at(-1)).toBe("退出战队24小时内不能加入新战队");
  // Moves the calendar past the day of waiting, so the same button now works without reopening the
  // page.
  game.world.calendar.endWeek();
  await game.tap("申请加入");
  // Applying does not make a member yet: the player stays on the list and has no clan until the
  // approval, which comes within the next three seconds.
  expect([game.toasts.at(-1), game.top, clanOf(game)]).toEqual(["申请成功", "RecommendTeam", undefined]);
  await game.advance(3000);
  expect(clanOf(game)?.tid).toBe(1001);
});

test.each<[way: string, walk: (game: TestGame) => Promise<unknown>]>([
  [
    "from the list",
    async (game) => {
      await game.tap("menu/Team");
      await game.tap("快乐摸鱼社");
    },
  ],
  ["by a shared card", (game) => game.reload({ query: { clanId: 1003 } })],
])("who comes %s and joins a clan stays on its page, which becomes a member's", async (_, walk) => {
  // With some latency the states between tap and answer really occur, so a page that closed and
  // opened again would show.
  const game = await play({ uid: OUTSIDER, latency: 100 });
  await walk(game);
  await game.until("加入战队");
  const page = game.component("Team");
  await game.tap("加入战队");
  await game.until("menu", { in: "Team" });
  await game.advance(1000);
  // Compares the component itself: the very same page must have changed, not a new one with the
  // same content.
  expect([game.component("Team") === page, game.top, rows(game)]).toEqual([true, "Team", 15]);
  expect(game.shows("我的周战力")).toBe(true);
});

test("the list of clans to join stays until the page of the founded one is there", async () => {
  const game = await play({ uid: OUTSIDER, latency: 100 });
  await game.tap("menu/Team");
  await game.tap("创建战队");
  await game.tap("CreateTeamAlert/emblem");
  await game.tap("确定");
  await game.type("nameBox", "月光骑士团");
  // Does not wait for the game to settle, since the moment between the success message and the new
  // page is what counts here.
  await game.tap("submit", { settle: false });
  await game.until("创建成功");
  expect(game.top).toBe("RecommendTeam");
  // Stops at the first page that is not the list, so anything flashing up in between would fail
  // the next line.
  await game.until(() => game.top !== "RecommendTeam");
  expect(game.top).toBe("Team");
  // `enterClan` has removed the list from the records, so the way back does not lead to it.
  await game.tap("Team/back");
  expect(game.top).toBe("TabRoot");
});

test("the rule that counts is that of the moment of joining, and a dismissed clan closes its page with its questions", async () => {
  const game = await play({ uid: OUTSIDER });
  const clan = game.world.part(Clans).get(1001);
  await game.open("Team", { tid: clan.tid });
  expect(game.shows("申请加入")).toBe(true);
  // Changed on the server behind the open page, whose button still offers an application. The
  // server joins the player at once, and the client has to follow the answer instead of its
  // button.
  clan.charter = { ...clan.charter, applyType: TeamApplyType.Uncheck };
  await game.tap("申请加入");
  expect([game.toasts, game.top, rows(game) > 0]).toEqual([["加入成功"], "Team", true]);
  await game.tap("Team/menu");
  await game.tap("退出战队");
  // The question is left open on purpose: the dismissal has to close it together with the page
  // beneath it.
  await game.until("Confirm");
  game.world.part(Clans).dismiss(clan);
  await game.advance(1000);
  expect([game.toasts.at(-1), game.top]).toEqual(["战队已解散", "TabRoot"]);
});

test("who goes on to a lobby before a slow exit from the clan is done stays there", async () => {
  const game = await play({ uid: MEMBER });
  await game.open("Team", { tid: HOME_CLAN });
  await game.tap("Team/menu");
  await game.tap("退出战队");
  // Leaving uses the same route as joining. The delay keeps the exit under way while the player
  // opens a lobby.
  game.faults.plan("/team/join", { delay: 4000, times: 1 });
  await game.tap("确定");
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(GamePlayType.Diru, MatchType.Team, 2));
  await game.until(() => game.toasts.includes("已退出"));
  // The late success must not close the page that the player has opened since. Going back from
  // there skips the clan page, as the player is no longer a member.
  expect([game.top, clanOf(game)]).toEqual(["Match", undefined]);
  await game.tap("Match/back");
  expect(game.top).toBe("TabRoot");
});

test("a notice that the server did not take is there when the captain edits again", async () => {
  const game = await play();
  await game.tap("menu/Team");
  game.faults.plan("/team/update_notice", { refuse, times: 1 });
  await game.tap("editNotice");
  await game.type("noticeBox", "今晚八点集合！");
  expect(game.toasts).toEqual([refuse.msg]);
  await game.tap("editNotice");
  // Nothing is typed this time: leaving the box is enough to send the text kept from the refused
  // attempt.
  game.engine.EditBox.focused!.blur();
  await game.settle();
  expect(clanOf(game)!.notice).toBe("今晚八点集合！");
});

test("the captain runs the clan: texts, applications, roles, a kick and the handover", async () => {
  const game = await play();
  const clan = clanOf(game)!;
  await game.tap("menu/Team");
  await game.tap("editNotice");
  await game.type("noticeBox", MARKUP);
  // The first three break one rule each: too short, a digit in front, a space inside. The last is
  // accepted without its outer spaces.
  for (const id of ["abcde", "1abcdef", "abc def", " fox_2026 "]) {
    await game.tap("editContact");
    await game.type("contactBox", id);
  }
  // The first toast belongs to the notice and is skipped. The inner slice keeps the four
  // characters that tell the three complaints apart.
  expect(game.toasts.slice(1, 4).map((text) => text.slice(3, 7))).toEqual([
    "长度必须",
    "必须以字",
    "只能包含",
  ]);
  await game.tap("board/copy");
  expect([game.shows(MARKUP), clan.notice, game.device.clipboard]).toEqual([true, MARKUP, "fox_2026"]);

  await game.tap("新队员申请");
  // Two taps approve one applicant, so 23 members become 24.
  await game.tap("approve", { nth: 0, times: 2 });
  // Refuses the other two. With the last application answered the dialog closes by itself.
  for (let left = 2; left; left--) await game.tap("refuse", { nth: 0 });
  expect([game.top, game.shows("新队员申请"), game.shows("24/28")]).toEqual(["Team", false, true]);

  await manage(game, "拆弹小能手", "设置为副队");
  expect(clan.members.get(40_000_006)!.role).toBe(TeamRoleType.SubCaptain);
  // A refused handover must leave the diamonds alone; the one that succeeds further down takes 200
  // of the 600.
  game.faults.plan("/team/manage", { refuse, times: 1 });
  await manage(game, "糖果2", "移交战队");
  expect(await diamonds(game)).toEqual([600, 600]);
  await manage(game, "橘子汽水", "踢出战队");
  await game.settle();
  // The kick brings the 24 members back to 23.
  expect([clan.members.size, game.shows("橘子汽水")]).toEqual([23, false]);
  await manage(game, "糖果2", "移交战队");
  // Having handed the clan over, the player no longer sees any menu.
  expect([clan.captain, await diamonds(game), game.shows("manage")]).toEqual([DEPUTY, [400, 400], false]);
});

test("of two members kicked in a row each leaves the list, though the answers come in the other order", async () => {
  const game = await play();
  await game.tap("menu/Team");
  // The player is left out, since nobody can kick themselves.
  const [first, second, third] = clanOf(game)!
    .ranked.filter(({ uid }) => uid !== game.uid)
    .map(({ uid }) => game.world.players.get(uid).nickname) as [string, string, string];
  // Holds back only the first request, so the second kick is answered earlier. Both may be under
  // way together because `awaited` blocks by member.
  game.faults.plan("/team/manage", { delay: 4000, times: 1 });
  await manage(game, second, "踢出战队");
  await manage(game, first, "踢出战队");
  await game.advance(5000);
  // The third name guards against removal by position: once one row is gone, an old index would
  // hit the wrong member.
  expect([first, second, third].map((name) => game.shows(name, { in: "Team/rows" }))).toEqual([
    false,
    false,
    true,
  ]);
});

test("the server lets nobody act above their role", async () => {
  const game = await play();
  const [deputy, member] = [await game.other(DEPUTY), await game.other(MEMBER)];
  // Posted directly as the other players, past the menus that would hide these choices, so that
  // the server's own checks are what is tested.
  const attempts = [
    () => member.post("/team/update_notice", { notice: "嗨" }),
    () => member.post("/team/get_apply_list", { offset: 0, limit: 20 }),
    () => member.post("/team/manage", { target_uid: DEPUTY, type: 5, role: 0 }),
    () => deputy.post("/team/manage", { target_uid: game.uid, type: 5, role: 0 }),
    () => deputy.post("/team/manage", { target_uid: MEMBER, type: 6, role: 2 }),
    () => deputy.post("/team/dismiss"),
  ];
  for (const attempt of attempts) await expect(attempt()).rejects.toThrow("没有权限");
});

test("a slow page of members is asked for once, and is dropped when the list starts anew", async () => {
  const game = await play();
  const { Emitter } = await import("client/Scripts/Utils/Emitter");
  await game.open("Team", { tid: HOME_CLAN });
  const { scrollView } = game.component<List>("List", "Team/rows");
  game.faults.plan("/team/get_members_info", { delay: 3000, times: 1 });
  scrollView!.scrollToBottom();
  for (let pull = 0; pull < 2; pull++) await game.drag("Team/rows", { by: { y: 300 } });
  // One request for the first page and one for both pulls together.
  expect(game.asked("/team/get_members_info")).toBe(2);
  // Starts the list anew while the slow page is still on its way.
  Emitter.fire("update_team_list_info");
  await game.advance(4000);
  // The clan has 23 members; a late page added to the new list would repeat some of them.
  expect(rows(game)).toBe(23);
});

test("matches and gifts earn power, and the week pays for it", async () => {
  const game = await play();
  const won = { mode: "classic", betLevel: 1, won: true, rank: 1 } as const;
  const win = (coins: number) =>
    game.world.report(game.uid, "played", {
      ...won,
      mates: [],
      opponents: [],
      companions: [],
      matchType: MatchType.Single,
      coins,
    });
  // Together these wins fill the week's allowance from matches, which stops at 400.
  for (const coins of [-400, 4000, 40_000]) win(coins);
  await game.open("Team", { tid: HOME_CLAN });
  await game.tap("我的周战力");
  expect(game.texts("TeamUserPowerAlert")).toEqual(expect.arrayContaining(["575", "本周400/400", "今日0/2"]));
  await game.tap("送礼");
  await game.tap("蛋糕");
  await game.tap("赠送");
  // A gift earns one power for each diamond spent: if the cake cost 50, 575 would become 625. The
  // sum is taken before the week ends, because the clan's power then starts again at 0.
  const power = 575 + 600 - game.me.diamond;
  expect([power > 575, game.shows(String(power), { in: "TeamUserPowerAlert" })]).toEqual([true, true]);

  game.world.calendar.endWeek();
  // A fifth of the power is paid in coins, rounded down, on top of the 800 at hand: 625 power
  // would give 125, so 925.
  expect([game.me.team_coin, clanOf(game)!.weekPower]).toEqual([800 + Math.floor(power / 5), 0]);
  expect(
    game.world
      .part(Mailboxes)
      .of(game.uid)
      .mails.some(({ content }) => content.includes(`${power}战力`)),
  ).toBe(true);
});
