/*
 * Plays the activities for pairs from the client's pages against a simulated server, and checks
 * what the player reads, which requests go out and what the world then holds. `visit` stages the
 * world and opens a member's page; the tests then tap, let simulated time pass, and wait with
 * `until` for texts to appear. Several tables run one story over several activities, with the
 * winter adventure added where it shares the rule. Delayed or refused answers are planned just
 * before the tap that asks for them.
 */
import { expect, test, vi } from "vitest";
import type { Member } from "client/activities/Activity/testing";
import { BOTS } from "server/bots";
import { Wardrobes } from "server/economy";
import { Partners, Programme } from "server/features/activities/mechanics";
import { entrantOf } from "server/features/activities/programme";
import { comeBack, winGames } from "server/features/activities/testing";
import { Bonds } from "server/features/couples/bonds";
import { Courtship } from "server/features/couples/courtship";
import { Friends } from "server/features/friends/friends";
import { mailText } from "server/features/mail/testing";
import { Pair } from "server/features/teamUps/pair";
import { addPoints, MATE, pairUp } from "server/features/teamUps/testing";
import { play, type Game } from "testing";
import { getHalfWay, teamUps } from "./testing";

const { heartbeat, playPairs, walk, travel, music, lunar } = teamUps;
const winter: Member = { bundle: "ActWinterAdventure", id: 40, season: "winter" };
const STRANGER = 10_000_009;
const USERS = "/user/multi_get_user_info";

/**
 * `prepare` runs before the page is opened, so the page's first request already finds the staged
 * team, points or friends.
 */
async function visit(member: Member, prepare?: (game: Game) => void) {
  const game = await play({ season: member.season });
  prepare?.(game);
  await game.open("ActPage", { targetActId: member.id });
  return game;
}

test.each(Object.values(teamUps))(
  "$bundle follows the pair's progress whenever a popup closes",
  async (member) => {
    const game = await visit(member);
    // The music page has to be switched to its ranking first for the texts to follow the points.
    if (member === music) await game.tap("音乐榜单");
    const seen = [game.texts(member.bundle).join()];
    // The popup is opened before the points are added, so the page learns of them only when it
    // closes. With the first look there are three readings, and a set of size 3 means that both
    // steps changed the page.
    for (const points of [100, 20_000]) {
      await game.tap("rule", { in: member.bundle });
      getHalfWay(member, game, points);
      await game.closePopups();
      await game.settle();
      seen.push(game.texts(member.bundle).join());
    }
    expect(new Set(seen).size).toBe(3);
  },
);

// Goes through a whole team's life on one page: the invitation, the games, the prizes of the
// cities and the parting, each step building on the state that the last one left.
test("travel: a bot accepts, games count up to the day's cap, a city pays once, and parting clears", async () => {
  const game = await visit(travel);
  const { coin } = game.me;
  await game.tap("邀请组队");
  await game.tap("list/invite");
  // Gives the invited bot time to accept; the next line already needs the partner.
  await game.advance(2000);
  winGames(game.world, game.uid, 5, [game.world.part(Partners).of(game.uid)]);
  // Five games with the partner and one without still read 100, the most that games earn one
  // player in a day.
  winGames(game.world, game.uid, 1);
  await game.tap("我知道了");
  await game.until("游玩值：100");

  await game.tap("city2/claim");
  expect(game.toasts.at(-1)).toBe("任务未完成");
  // Two quick taps must pay once: the purse grows by 500 in all, and a further tap after the popup
  // is only told that the prize has been taken.
  await game.tap("city1/claim", { times: 2 });
  await game.tap("开心收下");
  await game.tap("city1/claim");
  expect([game.toasts.at(-1), game.me.coin - coin]).toEqual(["奖励已领取", 500]);

  await game.tap("toggle2", { in: travel.bundle });
  await game.until("own");
  expect(game.texts("own")).toContain("游玩值：100");
  await game.tap("toggle1", { in: travel.bundle });
  await game.tap("解除组队");
  await game.tap("确认解除");
  await game.until("游玩值：0");
  expect(game.shows("邀请组队")).toBe(true);
});

test("a new day begins without points from games, also while the player reads how to earn them", async () => {
  const game = await visit(travel, ({ world, uid }) => {
    pairUp(world, uid);
    winGames(world, uid, 5, [MATE]);
  });
  await game.tap("增加游玩值");
  // The `\D` keeps a longer number from matching. Without it `0/100` would be found inside
  // `100/100`, and the second wait would end before the day's points were gone.
  await game.until(/\D100\/100/);
  // The popup stays open while the day ends, so the new count has to reach it without a tap.
  game.world.calendar.endDay();
  await game.until(/\D0\/100/);
});

test("travel: without an invitation the list says so, also after the last one was refused", async () => {
  const game = await visit(travel);
  const { world, uid } = game;
  // Reads two things together, the notice of an empty list and the number of rows, since either
  // alone could be right by accident.
  const list = () => [game.shows("这里啥也没有～"), game.findAll("index").length];
  const { ApiAct } = await import("client/Scripts/Service/ApiAct");
  const [, answer] = await game.finish(ApiAct.getActUserInfo());
  // Another activity's record, with an invitation of its own, is put first. Inviters are looked up
  // by `act_id`, so the one in record 999 must not show up here.
  const another = { ...answer!.act_array[0], act_id: 999, special_act: { invite_uids: [10_000_005] } };
  game.faults.answer("/act_api/get_user_act_info", { act_array: [another, ...answer!.act_array] } as never);
  await game.tap("邀请信息");
  await game.advance(5000);
  expect(list(), "only another activity has an invitation").toEqual([true, 0]);

  // From here the server's real records count again, and the friend's invitation is the only one
  // in them.
  game.faults.clear();
  await game.closePopups();
  world.part(Friends).of(10_000_002).friends.add(uid);
  world.part(Partners).invite(10_000_002, uid);
  await game.tap("邀请信息");
  expect(list()).toEqual([false, 1]);
  await game.tap("委婉拒绝");
  await game.advance(5000);
  expect(list()).toEqual([true, 0]);
});

test("travel: one invitation is refused and the other accepted", async () => {
  const game = await play({ season: travel.season });
  const { world, uid } = game;
  for (const inviter of [10_000_002, 10_000_003]) {
    world.part(Friends).of(inviter).friends.add(uid);
    world.part(Partners).invite(inviter, uid);
  }
  // The anchor leads straight to the list of invitations, without a tap on the page.
  await game.open("ActPage", { targetActId: travel.id, anchor: "beinvite" });
  await game.tap("委婉拒绝");
  await game.until(() => game.findAll("index").length === 1);
  // The row that is left moves up and is numbered anew, from 2 to 1. Accepting it must team the
  // player with the second inviter, not with the one who was refused.
  expect(game.texts("index")).toEqual(["1"]);
  await game.tap("确认组队");
  await game.until("解除组队");
  expect(world.part(Partners).of(uid)).toBe(10_000_003);
});

test.each([
  { ...travel, taps: ["邀请组队", "invite", "我知道了"] },
  { ...winter, taps: ["奇遇同行", "邀请好友", "invite", "我知道了", "close"] },
])("$bundle: who has invited a friend sees on the page that he accepts", async ({ taps, ...member }) => {
  const game = await visit(member, ({ world, uid }) => {
    world.part(Friends).join(uid, 10_000_002);
    // The dearest friend comes first.
    world.part(Bonds).add(uid, 10_000_002, 1_000_000);
  });
  // The friend answers through a client of his own, so the player's page is not told by anything
  // it did itself.
  const friend = await game.other(10_000_002);
  for (const target of taps) await game.tap(target);
  await game.advance(5000);
  await friend.post("/act_api/act_10_deal_invite", { target_uid: game.uid, is_accept: true });
  // No push tells of the answer, so the page has to find out by asking again; it gets 31 seconds
  // of simulated time for that.
  await game.until(() => game.texts().includes("解除组队"), { within: 31_000 });
});

test.each([
  { ...travel, way: [], info: "邀请信息" },
  { ...winter, way: ["奇遇同行"], info: "组队信息" },
])(
  "$bundle: an open page leads to an invitation that has just come, and says of none only what it knows",
  async ({ way, info, ...member }) => {
    const game = await visit(member, ({ world, uid }) => world.part(Friends).join(uid, 10_000_002));
    for (const target of way) await game.tap(target);
    // The invitation is sent only after the page has its records, which therefore still tell of
    // nobody.
    await game.advance(5000);
    game.world.part(Partners).invite(10_000_002, game.uid);
    const records = "/act_api/get_user_act_info";
    // A request that fails says nothing about invitations: the player reads the server's message
    // and stays on the page, instead of being shown an empty list.
    game.faults.plan(records, { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
    await game.tap(info);
    expect([game.top, game.toasts.at(-1)]).toEqual(["ActPage", "服务器繁忙"]);
    game.faults.plan(records, { delay: 2000 });
    await game.tap(info);
    // While the answer is on its way the page stays on top; the popup comes with the answer, two
    // seconds later.
    expect(game.top).toBe("ActPage");
    await game.until("确认组队", { within: 3000 });
  },
);

// `framesOn` is when the frames are due. With 0 that moment is 1970 and long past, so title and
// frame come together; a date makes the frame wait until then.
test.each([
  { ...heartbeat, least: 520, title: 10029, frame: 3254, framesOn: 0 },
  { ...travel, least: 999, title: 10250, frame: 3250, framesOn: "2025-10-15T12:00" },
  { ...winter, least: 888, title: 10247, frame: 3246, framesOn: 0 },
  { ...music, least: 999, title: 10253, frame: 3258, framesOn: "2026-01-09T12:00" },
  { ...lunar, least: 520, title: 10178, frame: 3262, framesOn: "2026-03-04T00:00" },
])(
  "$bundle lets couples form from $least on, and pays its rank when its rules say",
  async ({ id, season, least, title, frame, framesOn }) => {
    const game = await play({ season });
    const { world, uid } = game;
    const isCandidate = () => world.part(Courtship).isClose(uid, STRANGER);
    world.part(Friends).of(uid).friends.add(STRANGER);
    world.part(Bonds).add(uid, STRANGER, least);
    // The bond must be greater than `least`, not equal: for heartbeat 520 is refused, and the one
    // point added next makes 521, which is enough.
    expect(isCandidate()).toBe(false);
    world.part(Bonds).add(uid, STRANGER, 1);
    await game.open("LoverTypeChoose");
    await game.tap("携手同行");
    expect([isCandidate(), game.shows(`仅可邀请守护值大于${least}的用户`)]).toEqual([true, true]);

    pairUp(world, uid);
    // So many points put the pair first, which the frame of the first place and the mail's text
    // depend on.
    addPoints(world, uid, id, 200_000);
    const prizes = () => [title, frame].map((prize) => !!world.part(Wardrobes).of(uid).find(prize));
    // On the season's last day nothing has been paid yet. One day later the title is there, the
    // frame only if its moment has come, and the stranger is no candidate any more.
    comeBack(world, uid, world.part(Programme).lastDay - world.calendar.today);
    expect(prizes()).toEqual([false, false]);
    comeBack(world, uid, 1);
    const promised = new Date(framesOn).getTime();
    expect([...prizes(), isCandidate()]).toEqual([true, world.calendar.now >= promised, false]);
    // Whole days are skipped while the next one begins no later than the promised moment. For a
    // frame due at noon this stops at that day's start, and the timers below run the other twelve
    // hours and a second. A frame due at midnight is reached by the days alone, as the comparison
    // includes equality.
    while (1000 * world.calendar.startOf(world.calendar.today + 1) <= promised) world.calendar.endDay();
    // Half a day without a frame.
    await vi.advanceTimersByTimeAsync(Math.max(0, promised - world.calendar.now) + 1000);
    expect(prizes()).toEqual([true, true]);
    expect(mailText(world, uid)).toContain("第1名");
  },
);

test("a rank grows by ten places a tap, keeps them over a redraw, and fetches its players in one request", async () => {
  // Fifteen pairs get neighbouring ids and from 100 to 114 points, so no two of them are tied.
  const game = await visit(travel, ({ world }) => {
    for (let pair = 0; pair < 15; pair++) {
      const one = 20_000_000 + pair * 2;
      world.part(Partners).pair(one, one + 1);
      addPoints(world, one, travel.id, 100 + pair);
    }
  });
  // The first three places stand on the podium and are not among the `places/rank` rows: seven
  // rows mean ten places.
  const places = () => 3 + game.findAll("places/rank").length;
  const asked = game.asked(USERS);
  await game.tap("旅行榜单");
  await game.until("own");
  // All the players of the ranking come with one request, not one for each row or star. The player
  // has no pair, so his own line says that he is not ranked.
  expect([places(), game.shows("未上榜", { in: "own" }), game.asked(USERS) - asked]).toEqual([10, true, 1]);
  await game.tap("查看更多");
  // Opening and closing the rules redraws the page; the twenty places must still be there, not the
  // first ten.
  await game.tap("rule", { in: travel.bundle });
  await game.closePopups();
  expect(places()).toBe(20);
  await game.tap("查看更多");
  // A last tap brings the five places that remain, and with nothing left to show the button goes.
  expect([places(), game.shows("查看更多")]).toEqual([25, false]);
});

test.each([
  { ...heartbeat, place: "150" },
  { ...travel, place: "150" },
  { ...music, place: "150" },
  { ...winter, place: "未上榜" },
  { ...lunar, place: "未上榜" },
])("$bundle: a pair that is 150th reads $place", async ({ place, ...member }) => {
  const game = await visit(member, (it) => {
    // The real answer is taken once and only the player's own rank in it is replaced. This must
    // happen before the page opens, since the page reads the ranking from this object.
    const pair = entrantOf(it, Pair);
    const { rank_array, self_rank } = pair.getActRank();
    pair.getActRank = () => ({ rank_array, self_rank: { ...self_rank, rank: 150 } });
  });
  // The heartbeat page shows the player's line at once; the others have it on the second tab.
  if (member.id !== heartbeat.id) await game.tap("toggle2", { in: member.bundle });
  await game.until("own");
  expect(game.texts("own")).toContain(place);
});

test.each([
  { season: "newYear", popup: "ActNewYearMusicRewardPopup" },
  { season: "qixi", popup: "ActLoveActionRewardPreview" },
] as const)("in $season three blessings a day are rewarded, in $popup", async ({ season, popup }) => {
  const game = await play({ season });
  // Chance is made certain, so that only the limit of a day can keep a blessing from its reward.
  game.world.chance.happens = () => true;
  await game.open("LoverHome", { uid: BOTS[0]! });
  const seen = [];
  for (let blessing = 0; blessing < 4; blessing++) {
    await game.tap("点击祝福");
    // Notes the name of the popup on top if the blessing was rewarded, and `false` if not. The
    // fourth blessing is to give `false`.
    seen.push(game.shows("成功触发") && game.top);
    await game.closePopups();
  }
  expect(seen).toEqual([popup, popup, popup, false]);
});

test("the page shows that a team has parted, though the question was closed before the answer came", async () => {
  const game = await visit(travel, ({ world, uid }) => pairUp(world, uid));
  // The answer comes two seconds late, after the question has been closed. The page must take it
  // up although the popup that asked is gone.
  game.faults.plan("/act_api/act_10_exit_team", { delay: 2000 });
  await game.tap("解除组队");
  await game.tap("确认解除");
  await game.closePopups();
  await game.until("邀请组队");
});

test("a prize is shown even if the page was closed before the answer came", async () => {
  const game = await visit(playPairs, ({ world, uid }) => addPoints(world, uid, playPairs.id, 20));
  game.faults.plan("/act_api/do_lottery", { delay: 2000 });
  // Without settling, the tap returns before the delayed answer, which leaves time to close the
  // page first.
  await game.tap("点击抽取", { settle: false });
  game.services.uiManager.close("ActPage");
  await game.until("恭喜获得");
});

test("heartbeat: a ring reward's heartbeats raise the couple's value", async () => {
  const game = await visit(heartbeat, (it) => getHalfWay(heartbeat, it, 1000));
  await game.until("心动值：1399");
  await game.tap("点击领取");
  expect(game.asked("/act_api/recv_reward")).toBe(1);
  await game.tap("开心收下");
  // The claim raises the value by 5200, from 1399 to 6599, and the page shows it once the prize
  // has been closed.
  await game.until("心动值：6599");
});

test("play pairs: a couple earns a fifth more, and spends it on a draw", async () => {
  const game = await visit(playPairs, ({ world, uid }) => {
    pairUp(world, uid);
    winGames(world, uid, 20);
  });
  await game.tap("点击抽取");
  // With too few points the draw is refused on the spot: a toast, and no request to the server.
  expect([game.toasts.at(-1), game.asked("/act_api/do_lottery")]).toEqual(["积分不足", 0]);
  await game.tap("更多积分");
  await game.tap(game.findAll("btn_receive").at(-1)!);
  await game.until("x150");
  await game.tap("开心收下");
  // The reward reads 150, and the fifth more for a couple makes it 180.
  await game.until("个人积分：180");

  await game.tap("作战商店");
  // Two quick taps cost one draw. Of 180 points, 20 go for the draw and 100 for the exchange,
  // which leaves the 60 expected below.
  await game.tap("点击抽取", { times: 2 });
  await game.tap("开心收下");
  await game.tap("100积分兑换");
  await game.tap("确认兑换");
  await game.tap("开心收下");
  await game.until("个人积分：60");
  expect(game.texts("shop").join()).toMatch(/已兑\s*1\/3次/);
});

test("love walk: a task's tokens unlock the first event, and a jump closes the list", async () => {
  const game = await visit(walk, ({ world, uid }) => {
    pairUp(world, uid);
    winGames(world, uid, 1, [MATE]);
  });
  await game.tap("获取信物");
  await game.tap("task/state", { nth: 1 });
  await game.tap("开心收下");
  await game.tap("task/state", { nth: 3 });
  // This task leads to another screen. Back from there the page must be in sight again, without
  // the list over it.
  expect(game.top).toBe("Mode");
  await game.tap("Mode/back");
  await game.until("共计获得信物：20");
  const { coin } = game.me;
  await game.tap("event1/state");
  await game.tap("开心收下");
  expect(game.me.coin - coin).toBe(300);
  await game.tap("信物明细");
  // The summary counts each partner's tokens apart: 20 from the player, none from the mate.
  expect(game.texts("summary").join()).toMatch(/: 20个\s+爱吃鱼的猫: 0个/);
});

test("music: a task pays a ticket, and the balls tumble inside the glass and come back", async () => {
  const game = await visit(music, ({ world, uid }) => comeBack(world, uid, 1));
  // The balls' places are read anew at each call, so rest, tumbling and return can be compared.
  const balls = () => game.find("balls").children.map(({ x, y }) => [x, y]);
  const atRest = balls();
  await game.tap("新年任务");
  await game.tap("task/btn_task");
  await game.closePopups();
  await game.until("新年抽奖券：1");

  await game.tap("draw");
  await game.advance(300);
  expect(balls()).not.toEqual(atRest);
  // Neither coordinate of a ball may go beyond 130 from the middle, to either side.
  expect(Math.max(...balls().flat().map(Math.abs))).toBeLessThanOrEqual(130);
  await game.advance(2000);
  await game.tap("开心收下");
  await game.until("新年抽奖券：0");
  // The balls must end exactly where they began, or the next draw would start from a different
  // heap.
  expect(balls()).toEqual(atRest);
});

test("lunar love: it opens on the tier ahead, and an earlier box can still be claimed", async () => {
  const game = await visit(lunar, (it) => getHalfWay(lunar, it, 4000));
  const { coin } = game.me;
  // With 4060 points the tier of 1314 is passed, so the page opens on the next one, 5200. Its
  // first box needs 4433 and can only be looked at.
  await game.until("(4060/5200)");
  await game.tap("box1/state");
  await game.until("累计达到4433心动值可领取该礼盒");
  await game.tap("我知道了");
  await game.tap("mark0");
  // Back on the earlier tier the box is ready, and two quick taps still pay its 500 coins once.
  await game.tap("box1/state", { times: 2 });
  await game.tap("开心收下");
  expect([game.me.coin - coin, game.shows("(4060/1314)")]).toEqual([500, true]);
});
