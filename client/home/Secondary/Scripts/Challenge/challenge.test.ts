/*
 * Plays the contests from end to end: a client taps through the real lobby while the test reads
 * and arranges the state of a server world beside it. Most tests stage a run with `stageRun`,
 * enter the lobby, play rounds whose outcome is fixed by the order in which seats explode, and
 * then compare texts, coins and teams. Several of them delay, refuse or lose answers through
 * `game.faults` or the network, to see that nobody pays twice, loses a run or is left in a team.
 */
import { expect, test } from "vitest";
import { blowUp } from "client/games/Game/Scripts/Ending/testing";
import { CardType, MatchType } from "client/Scripts/Service/Constant";
import { GameState } from "client/Scripts/Service/Enums";
import { Clans } from "server/features/clans/clans";
import { tableOf, type ClassicTable } from "server/features/classic/table";
import { arrange } from "server/features/classic/testing";
import { Contests } from "server/features/contests/contests";
import { CONTEST_NIGHT as date, stageRun } from "server/features/contests/testing";
import { Mailboxes } from "server/features/mail/mailboxes";
import { Teams } from "server/features/match/teams";
import { LOOKED_AGAIN_MS, play, type Game } from "testing";
import { enterLobby } from "./testing";

const { SingleChallenge, Team3v3Challenge, Clan3v3 } = MatchType;
/**
 * Names under which the tests plan faults and count requests; one is a path, the other the name of
 * a message.
 */
const [SIGN_UP, CREATE_TEAM] = ["/challenge_api/sign_up", "kmatch.CreateTeamRsp"];

/** A real game at whose table the first to draw explodes. The player has seat 0. */
async function beginRound(game: Game): Promise<ClassicTable> {
  await game.tap("开始匹配");
  // The table can be looked up only once the player has been put into a room, and the search takes
  // a while.
  await game.until(() => game.world.whereabouts(game.uid).game_info.rid > 0);
  const table = tableOf(game.world, game.uid);
  // Six hands and six cards in the pile are enough for the contests in threes as well as for the
  // single one. Seat 1 begins, so the player in seat 0 is not the first who has to act.
  const hands = Array.from({ length: 6 }, () => [CardType.Skip]);
  arrange(table.state, {
    hands,
    pile: Array.from({ length: 6 }, () => CardType.Diru),
    puppets: true,
    first: 1,
  });
  // Cards are arranged before play starts, but the seats can act only in this phase, so callers
  // get the table no earlier.
  await game.until(() => table.state.phase === GameState.Play);
  await game.settle();
  return table;
}

/** These seats explode, and the player goes back to the lobby. */
async function playRound(game: Game, ...exploding: number[]): Promise<void> {
  // The order is the ranking from the bottom up: in the single contest 1, 2, 3, 4 leaves the
  // player first, and 1, 2, 3, 0 makes him second.
  await blowUp(game, await beginRound(game), ...exploding);
  await game.until("GameOver");
  await game.tap("返回");
  await game.until("Level1");
  // The lobby draws its track a second after the state has arrived, so the levels can't be checked
  // right away.
  await game.advance(2000);
}

test("a run is signed up for free, gains by real games, and is given up for its coins", async () => {
  const game = await play({ date });
  const [coins, clan] = [game.me.coin, game.world.part(Clans).of(game.uid)!];
  const power = clan.weekPower;
  await game.tap("ModeChallenge");
  await game.tap("个人挑战赛");
  await game.tap("我知道了");
  await game.until("每日首次限时免费");
  await game.tap("报名参赛");
  await playRound(game, 1, 2, 3, 4);
  await playRound(game, 1, 2, 3, 0);
  // The second round brings 100 for second place, where first place would have brought 200, so the
  // run stands at 100 + 100.
  expect(game.texts()).toEqual(expect.arrayContaining(["第一名+100", "第二名+100", "当前奖励200"]));
  // Rounds count from zero and levels from one: after two rounds the marker is at index 2, which
  // is the third level.
  expect(game.shows("Level3/Avatar")).toBe(true);
  // Winnings belong to the run and reach the player's coins only when he leaves it.
  expect(game.me.coin).toBe(coins);

  await game.tap("退出");
  await game.tap("确定");
  await game.until("200金币");
  expect([game.me.coin, clan.weekPower]).toEqual([coins + 200, power + 10]);
  expect(game.world.whereabouts(game.uid).team_info.tid).toBe(0);
});

test("a lost round is told once, and the next run costs its price and keeps the team", async () => {
  const game = await play({ date, isPlain: false });
  const coins = game.me.coin;
  // The numbers after the contest are the places taken in rounds already played. A single 1 is a
  // won first round, so the next round is the second.
  stageRun(game.world, game.uid, SingleChallenge, 1);
  await enterLobby(game, SingleChallenge);
  // The player goes out second, which is too low a place to stay in the contest.
  await playRound(game, 1, 0, 2, 3);
  await game.until("本次挑战止步第二轮");
  await game.tap("再接再厉");
  await game.tap("ChallengeAlert/back");
  // The second visit must open straight on the lobby. If the result were told again, its popup
  // would be on top instead.
  await enterLobby(game, SingleChallenge);
  expect([game.top, game.shows("消耗500")]).toEqual(["ChallengeAlert", true]);

  const teams = game.asked(CREATE_TEAM);
  // The team is created before the sign-up is asked for, so the refused attempt leaves one behind.
  // The second tap has to use it: one more team in all, and 500 coins paid once.
  game.faults.plan(SIGN_UP, { refuse: { code: 500, msg: "金币不足" }, times: 1 });
  await game.tap("报名参赛");
  await game.tap("报名参赛");
  await game.until("当前奖励500");
  expect([game.me.coin, game.asked(CREATE_TEAM)]).toEqual([coins - 500, teams + 1]);
});

test("who has left a round that his team then loses can sign up again, once he has read the result", async () => {
  const game = await play({ date });
  stageRun(game.world, game.uid, Team3v3Challenge, 1);
  await enterLobby(game, Team3v3Challenge);
  const table = await beginRound(game);
  // The player explodes first and leaves while his two team-mates play on, so at this point the
  // round is still undecided and the run keeps its 100 coins.
  await blowUp(game, table, 0);
  await game.tap("BtnLeave");
  await game.until("当前奖励100");
  // With seats 1 and 2 gone the whole team is out. The lobby is open already and learns of it at a
  // later look, hence the long wait.
  await blowUp(game, table, 1, 2);
  await game.until("对局结果", { within: 60_000 });
  await game.tap("我知道了");
  await game.until("报名参赛", { within: 5000 });
});

test("a server that numbers no results has the last one told once for each visit", async () => {
  const game = await play({ date, isPlain: true });
  stageRun(game.world, game.uid, SingleChallenge, 1).isDefeat = true;
  // Without a number the lobby can't tell an old result from a new one, so it goes by its own
  // memory, which starts afresh with each visit.
  for (let visits = 0; visits < 2; visits++) {
    await enterLobby(game, SingleChallenge);
    await game.until("本次挑战止步第二轮");
    await game.tap("再接再厉");
    // Long enough for the lobby to ask again. The server repeats the result, but the player is no
    // longer signed up in the lobby's eyes, so no popup may cover it.
    await game.advance(LOOKED_AGAIN_MS);
    expect(game.top).toBe("ChallengeAlert");
    await game.tap("ChallengeAlert/back");
  }
});

test("the sixth round pays the run and a share of the pool, once", async () => {
  const game = await play({ date });
  const coins = game.me.coin;
  stageRun(game.world, game.uid, SingleChallenge, 1, 1, 1, 1, 1);
  await enterLobby(game, SingleChallenge);
  await playRound(game, 1, 2, 3, 4);
  // The total of 6000 is shown with its two parts, 3900 and 2100.
  expect(game.texts("ChallengeRewardAlert")).toEqual(expect.arrayContaining(["6000", "3900", "2100"]));
  // Tapped twice on purpose: the balance below must rise by 6000 and not by 12000, on the server
  // and in the client's account alike.
  await game.tap("领取", { times: 2 });
  await game.until(() => game.top === "ChallengeAlert");
  expect([game.me.coin, game.services.account.getCoin()]).toEqual([coins + 6000, coins + 6000]);
});

test("a run that the day has overtaken is paid out", async () => {
  const game = await play({ date });
  const coins = game.me.coin;
  stageRun(game.world, game.uid, SingleChallenge, 1, 1);
  game.world.calendar.endDay();
  await enterLobby(game, SingleChallenge);
  await game.until("当前已挑战至第2轮，奖励为300金币");
  // The coins have arrived before the button is tapped, so the payment doesn't depend on the tap.
  await game.until(() => game.services.account.getCoin() === coins + 300);
  await game.tap("领取奖励");
  await game.until("300金币");
  expect(game.me.coin).toBe(coins + 300);
});

test("a round that was looked for in time counts, though the contest closes during the search", async () => {
  // Four seconds before 23:00, so the search starts in time and ends after the hour. The win adds
  // 400 to the staged 100 + 200, which makes 700.
  const game = await play({ date: "2026-03-07T22:59:56" });
  stageRun(game.world, game.uid, SingleChallenge, 1, 1);
  await enterLobby(game, SingleChallenge);
  await playRound(game, 1, 2, 3, 4);
  await game.until("当前已挑战至第3轮，奖励为700金币");
});

test("the clans' contest that closes over its lobby offers no more rounds", async () => {
  const game = await play({ date: "2026-03-07T21:59" });
  await enterLobby(game, Clan3v3);
  await game.tap("报名参赛");
  await game.until("开始匹配");
  // Takes the clock from 21:59 past 22:00 while the lobby stays open, so the button has to vanish
  // without a new visit.
  await game.advance(90_000);
  expect(game.shows("开始匹配")).toBe(false);
});

test("a signed-up player without a team gets one, and does not sign up again; a lost team closes the lobby", async () => {
  const game = await play({ date });
  stageRun(game.world, game.uid, SingleChallenge, 1);
  // Entering the lobby already tries to create a team for a signed-up player. With two refusals
  // planned, he is first left without one, and the tap on the main button has to deal with that.
  game.faults.plan(CREATE_TEAM, { refuse: { code: 500, msg: "稍后再试" }, times: 2 });
  await enterLobby(game, SingleChallenge);
  await game.tap("notStart/plate");
  await game.until("开始匹配");
  // No sign-up was sent: the main button gathers a team and then stops if the run exists already.
  expect([game.asked(SIGN_UP), game.shows("当前奖励100")]).toEqual([0, true]);

  const teams = game.world.part(Teams);
  // The player is taken out of the team while the connection is down, so the client can learn of
  // it only after reconnecting.
  game.cut();
  teams.leave(teams.all()[0]!, game.uid);
  await game.mend();
  await game.until(() => game.top === "TabRoot");
});

test("a sign-up counts although its answer is late", async () => {
  const game = await play({ date });
  await enterLobby(game, SingleChallenge);
  // Whether the late answer is used or given up, the lobby must end up signed up: when `signUp`
  // yields nothing, it asks for the state instead.
  game.faults.plan(SIGN_UP, { delay: 5500, times: 1 });
  await game.tap("报名参赛");
  await game.until("开始匹配");
});

test("who has left a run is told so, and can begin another, although the answer was lost", async () => {
  const game = await play({ date });
  game.allowError(/^http\.error/);
  const coins = game.me.coin;
  stageRun(game.world, game.uid, SingleChallenge, 1, 1);
  await enterLobby(game, SingleChallenge);
  // Requests still reach the server, so the run is ended and paid there while the client hears
  // nothing of it.
  game.device.network.lose("answers");
  await game.tap("退出");
  await game.tap("确定");
  await game.advance(16_000);
  game.device.network.lose(null);
  // Once the network is back, the next look at the contest brings the result: two rounds won, 100
  // + 200 = 300 coins.
  await game.until("当前已挑战至第2轮，奖励为300金币", { within: 30_000 });
  await game.tap("领取奖励");
  await game.closePopups();
  expect([game.me.coin, game.shows("报名参赛")]).toEqual([coins + 300, true]);
});

test.each([SingleChallenge, Team3v3Challenge])(
  "who closes the lobby of contest %i while it learns what has come of a lost answer can still leave the run",
  async (kind) => {
    const game = await play({ date });
    const looks = () => game.asked("/challenge_api/get_my_challenge_status");
    stageRun(game.world, game.uid, kind, 1, 2, 1);
    await enterLobby(game, kind);
    game.faults.plan("/challenge_api/quit_challenge", { drop: true, times: 1 });
    await game.tap("退出");
    // Counted before the confirmation, so that a higher number proves the lobby has begun to ask
    // what became of the lost answer. Leaving earlier would miss the moment that is tested.
    const before = looks();
    await game.tap("确定");
    await game.until(() => looks() > before);
    await game.tap("ChallengeAlert/back");
    await game.advance(10_000);
    await enterLobby(game, kind);
    await game.tap("退出");
    await game.tap("确定");
    await game.until("恭喜获得");
  },
);

test("late answers leave no team behind, and take the player out of no other", async () => {
  const game = await play({ date });
  await enterLobby(game, SingleChallenge);
  // The lobby is closed while the team is still being created. When it comes, `gather` finds the
  // lobby gone, gives the team up and returns false, so no sign-up follows either.
  game.faults.plan(CREATE_TEAM, { delay: 2000, times: 1 });
  await game.tap("报名参赛");
  await game.tap("ChallengeAlert/back");
  await game.advance(3000);
  expect([game.world.part(Teams).all(), game.asked(SIGN_UP)]).toEqual([[], 0]);

  await enterLobby(game, SingleChallenge);
  await game.tap("报名参赛");
  // By the time this answer arrives the player is in a 2v2 match. `back` does nothing in a lobby
  // that is closed already; otherwise it might take him out of his new team.
  game.faults.plan("/challenge_api/quit_challenge", { delay: 4000 });
  await game.tap("退出");
  await game.tap("确定");
  await game.tap("ChallengeAlert/back");
  await game.open("Mode");
  await game.tap("mode2v2/stake2");
  await game.advance(5000);
  expect([game.top, game.world.part(Teams).all().length]).toEqual(["Match", 1]);
});

test("a guest signs up in the host's team, gets ready, and is unready after stopping the matching", async () => {
  const game = await play({ date });
  const host = await game.other(10_000_002);
  // Without places the host is signed up but has played no round.
  stageRun(game.world, host.uid, Team3v3Challenge);
  const { teamInfo } = await host.ask("kmatch.CreateTeamReq", { gameType: 1, matchType: Team3v3Challenge });
  const { tid } = teamInfo!;
  const start = () => host.ask("kmatch.StartMatchReq", { tid });
  await host.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  await game.tap(/^(接受|同意|加入)/);
  await game.tap("我知道了");
  // The server names the obstacles one by one: first the guest's missing sign-up, then that he
  // isn't ready. The third start succeeds.
  await expect(start()).rejects.toThrow("还没有报名");
  await game.tap("报名参赛");
  await expect(start()).rejects.toThrow("还没有准备");
  await game.tap("准备");
  expect(game.shows("seat1/ready")).toBe(true);
  await start();
  await game.until("00:01");
  // Stops the matching for the guest and also takes back his readiness, so he would have to get
  // ready again.
  await game.tap("取消准备");
  await game.until("准备");
  expect(game.shows("seat1/ready")).toBe(false);
});

test("a round for the clan scores in its ranking, once a day, and the week rewards it", async () => {
  const game = await play({ date });
  const coins = game.me.coin;
  await enterLobby(game, Clan3v3);
  await game.until("荣誉之战，报名无需金币");
  await game.tap("报名参赛");
  // Seats 0 to 2 are the player's side. When 3, 4 and 5 explode it wins, which brings one point
  // and no coins.
  await playRound(game, 3, 4, 5);
  expect(game.texts()).toEqual(expect.arrayContaining(["积分+1", "已获得1积分"]));
  expect(game.me.coin).toBe(coins);

  const asked = game.asked("/challenge_api/get_clan_rank");
  await game.tap("战队排行");
  await game.tap("toggle");
  expect(game.texts("members/self")).toContain("1分");
  // Unfolding the members must use the ranking that is already there, without another request.
  expect(game.asked("/challenge_api/get_clan_rank")).toBe(asked);
  await game.tap("上周");
  await game.until("上周排行");
  expect(game.shows("lastWeek")).toBe(false);
  await game.tap("header/back");
  await game.tap("header/back");

  // Ends the run on the server so that the lobby offers the sign-up again. The refusal that
  // follows is then due to the day and not to a run still going.
  game.world.part(Contests).runOf(game.uid, Clan3v3)!.isDefeat = true;
  await game.tap("header/back");
  await enterLobby(game, Clan3v3);
  await game.tap("报名参赛");
  expect(game.toasts).toContain("今天已经参加过了");
  game.world.calendar.endWeek();
  expect(
    game.world
      .part(Mailboxes)
      .of(game.uid)
      .mails.map(({ title }) => title),
  ).toContain("战队挑战赛奖励已发放");
});

test("without a clan there is no own line and no members' ranking", async () => {
  const game = await play({ uid: 10_000_004 });
  // This player has no clan, so the toggle answers with a toast, and there is no line of his own
  // among the clans.
  await game.open("ClanChallengeRankView");
  await game.tap("toggle");
  expect([game.toasts, game.shows("clans/self")]).toEqual([["暂未加入任何战队"], false]);
});

test("a notice about voice tells its opener that it was confirmed", async () => {
  const game = await play();
  // The promise stays open until the notice is answered, so it is kept here and awaited after the
  // tap.
  const answer = game.services.uiManager.confirm({}, "VoipPermissionDenied");
  await game.tap("去设置");
  expect([await answer, game.top]).toEqual([true, "TabRoot"]);
});
