/*
 * Plays the team lobby and the custom rooms from the player's screen against a server world in the
 * same process. Each test calls play() for the player's game, and most add another player with
 * game.other, who acts by sending requests to the server. Expectations read the screen, the pushes
 * that the other player got and the server's own state, so a test notices when these drift apart.
 */
import { expect, test, vi } from "vitest";
import { enterLobby } from "client/home/Secondary/Scripts/Challenge/testing";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { ClassicTables } from "server/features/classic/table";
import { CONTEST_NIGHT, stageRun } from "server/features/contests/testing";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import { play } from "testing";

/**
 * The uid of the second player. The room owner's test also takes the next one, 10000003, for a
 * third.
 */
const FRIEND = 10_000_002;

test("a host chooses a mode, is matched with a friend, and leaves the game for the lobby", async () => {
  // The friendship is made while the world is prepared, because the invite dialog is later
  // expected to list this friend.
  const game = await play({ prepare: (world, { uid }) => world.part(Friends).join(uid, FRIEND) });
  const friend = await game.other(FRIEND);
  await game.tap("ModeZado");
  await game.tap("mode2v2/stake2");
  await game.tap("group/seat1/empty");
  await game.tap("people/invite");
  // If no push came, the default makes teamInfo null, and the test fails at the tid in the next
  // request.
  const [{ teamInfo } = { teamInfo: null }] = friend.pushes("kmatch.PushInviteFriend");
  await friend.ask("kmatch.AcceptInviteReq", { tid: teamInfo!.tid, fromUid: game.uid, isAccept: true });
  await game.tap("InviteAlert/close");
  expect(game.shows("group/seat1/empty")).toBe(false);

  await game.tap("operation/start");
  await game.advance(2000);
  // Two seconds were advanced since the start, so the clock counts up from zero.
  expect(game.texts("matching/clock")).toEqual(["00:02"]);
  await game.until(() => game.scene === "Game");
  expect(friend.pushes("kmatch.PushMatchSuccess")).toHaveLength(1);

  // The friend is put at the table directly in the server's world, by the rid in its whereabouts.
  // The hand's cards are waited for only after that.
  game.world.part(ClassicTables).get(game.world.whereabouts(FRIEND).game_info.rid).enter(FRIEND);
  await game.until("HandCardArea/CardPrefab");
  await game.tap("NotRid");
  await game.tap("退出");
  await game.until(() => game.scene === "Home" && game.top === "Match");
  // Leaving the game keeps the team together, so the friend's seat is still filled. It takes the
  // lobby's own back button to leave the team, after which the server gives tid 0.
  expect(game.shows("group/seat1/empty"), "the team still stands").toBe(false);
  await game.tap("header/back");
  expect([game.top, game.world.whereabouts(game.uid).team_info.tid]).toEqual(["TabRoot", 0]);
});

test("a guest waits for the host, and takes over when the host leaves", async () => {
  const game = await play();
  const host = await game.other(FRIEND);
  const kind = { gameType: GamePlayType.Diru, matchType: MatchType.Team, betLevel: 2 };
  const { tid } = (await host.ask("kmatch.CreateTeamReq", kind)).teamInfo!;
  await host.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  await game.tap("同意");
  // A guest sees the waiting sign in place of the start button. That the button appears after the
  // host's exit shows that the ownership has passed on.
  expect([game.shows("operation/waiting"), game.shows("operation/start")]).toEqual([true, false]);
  await host.ask("kmatch.ExitTeamReq", { tid });
  await game.until("operation/start");
  await game.tap("Match/back");
  // The guest was the last one in the team, so leaving removes the team from the world.
  expect([game.top, game.world.part(Teams).all()]).toEqual(["TabRoot", []]);
});

test("who is matched alone is offered to invite friends before it, and not meanwhile", async () => {
  const game = await play();
  await game.tap("ModeZado");
  await game.tap("mode2v2/stake2");
  // Nobody is invited here, so the seat beside the player is empty both times. Only the start of
  // the matching takes the words away.
  const seen = [game.shows("邀请好友")];
  await game.tap("operation/start");
  seen.push(game.shows("邀请好友"));
  expect(seen).toEqual([true, false]);
});

test("the words under an empty seat invite as the seat does, also in teams of three and in contests", async () => {
  const { Team3v3, Team3v3Challenge } = MatchType;
  // The date must be a contest night and the run must be staged, because the second half enters
  // the contest's lobby.
  const game = await play({ date: CONTEST_NIGHT });
  stageRun(game.world, game.uid, Team3v3Challenge);
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(GamePlayType.Diru, Team3v3, 2));
  await game.settle();
  await game.tap("邀请好友");
  await game.tap("InviteAlert/close");
  await game.tap("Match/back");
  await enterLobby(game, Team3v3Challenge);
  await game.tap("邀请好友");
  // One dialog comes from the team of three and one from the contest, so a lobby whose words do
  // not react leaves the count at 1.
  expect(game.opened.filter(([view]) => view === "InviteAlert")).toHaveLength(2);
});

test("an invitation shows, and once accepted leads to the lobby, although another page is just opening", async () => {
  const game = await play();
  const host = await game.other(FRIEND);
  const kind = { gameType: GamePlayType.Diru, matchType: MatchType.Team, betLevel: 2 };
  const { tid } = (await host.ask("kmatch.CreateTeamReq", kind)).teamInfo!;
  // With this answer held back for 2.5 seconds, the Backpack is still opening when the invitation
  // arrives.
  game.faults.plan("/prop/get_package", { delay: 2500 });
  await game.tap("menu/Backpack");
  await host.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  await game.until("同意");
  await game.tap("Backpack/close");
  // The reply to the acceptance takes 1.5 seconds, and meanwhile the Backpack is tapped again. The
  // 5 seconds advanced below outlast both delays, 1.5 and 2.5, so what is on top then is the final
  // state.
  game.faults.plan("kmatch.AcceptInviteRsp", { delay: 1500, times: 1 });
  await game.tap("同意");
  await game.tap("menu/Backpack");
  await game.advance(5000);
  expect(game.top).toBe("Match");
});

test("a player whose entry is carried out after it has timed out is brought into the lobby", async () => {
  const game = await play();
  const host = await game.other(FRIEND);
  const kind = { gameType: GamePlayType.Diru, matchType: MatchType.Team, betLevel: 2 };
  const { tid } = (await host.ask("kmatch.CreateTeamReq", kind)).teamInfo!;
  const { joinTeam } = await import("client/Scripts/Store/teamLobby");
  // The reply is held for 11 seconds, longer than the client waits. joinTeam therefore gives false
  // with a toast about the timeout, although the server has put the player into the team. The
  // lobby has to open by itself within the next 3 seconds.
  game.faults.plan("kmatch.JoinTeamRsp", { delay: 11_000, times: 1 });
  expect([await game.finish(joinTeam(tid)), game.toasts]).toEqual([false, ["连接超时"]]);
  await game.advance(3000);
  expect([game.top, game.world.whereabouts(game.uid).team_info.tid]).toEqual(["Match", tid]);
});

test.each([
  ["a team's lobby", MatchType.Team],
  ["a custom room", MatchType.SingleRoom],
])("a newcomer from WeChat is asked for name and picture in %s", async (_, matchType) => {
  const createUserInfoButton = vi.fn(() => ({ onTap() {}, offTap() {}, destroy() {} }));
  // An empty authSetting means that the player has granted nothing yet, which makes this one a
  // newcomer.
  const getSetting = async () => ({ authSetting: {} });
  const host = { isWeChat: true, hasPermissionSystem: true, getSetting, createUserInfoButton };
  const game = await play({ host });
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  // Forgets the calls made during the start of the game, so that the count below covers the lobby
  // alone.
  createUserInfoButton.mockClear();
  await game.finish(createTeam(GamePlayType.Diru, matchType, 2));
  await game.settle();
  expect(createUserInfoButton).toHaveBeenCalledOnce();
});

test("a guest enters a room by its number, changes seats, gets ready and is sent away", async () => {
  const game = await play();
  const host = await game.other(FRIEND);
  const kind = { gameType: GamePlayType.Diru, matchType: MatchType.SingleRoom };
  const { tid } = (await host.ask("kmatch.CreateTeamReq", kind)).teamInfo!;
  await game.tap("ModeFriendGame");
  await game.tap("加入房间");
  // Types the number digit by digit: a tid of 305 would tap key3, key0 and key5.
  for (const digit of String(tid)) await game.tap(`key${digit}`);
  await game.tap("JoinRoomAlert/join");
  // The guest asks for the host's seat. Once the host accepts, the owner's mark is on seat1 and
  // the guest's ready mark appears on seat0.
  await game.tap("single/seat0/exchange");
  await host.ask("kmatch.AcceptSwitchReq", { tid, fromUid: game.uid, isAccept: true });
  await game.until("single/seat1/owner");
  await game.tap("footer/ready");
  await game.until("single/seat0/ready");
  await host.ask("kmatch.KickUserReq", { tid, kickUid: game.uid });
  await game.settle();
  expect([game.shows("Room"), game.toasts.at(-1)]).toEqual([false, "你被房主踢出房间"]);
});

test("the owner of a room sends one guest away, and starts once the other is ready", async () => {
  const game = await play();
  await game.tap("ModeFriendGame");
  await game.tap("创建房间");
  await game.tap("panel/classic");
  const { tid } = game.world.whereabouts(game.uid).team_info;
  const [guest, stranger] = [await game.other(FRIEND), await game.other(FRIEND + 1)];
  for (const one of [guest, stranger]) await one.ask("kmatch.JoinTeamReq", { tid });
  // The two guests joined one after the other, so seat2 holds the stranger, which the push below
  // confirms.
  await game.tap("single/seat2/kick");
  expect(stranger.pushes("kmatch.PushKickUser")).toHaveLength(1);
  // This start is refused because the remaining guest is not ready. After ReadyReq the same button
  // leads into the game, with just two players in the room.
  await game.tap("footer/start");
  expect(game.toasts).toEqual(["还有玩家没有准备"]);
  await guest.ask("kmatch.ReadyReq", { tid, isReady: true });
  await game.tap("footer/start");
  await game.until(() => game.scene === "Game");
});
