/*
 * Checks who the invitation panel offers, how long somebody stays marked as invited, and what the
 * host platform changes. The server's lists have different lengths, 2 friends, 3 members and 1 for
 * clan matches, so the number of rows tells which list is on screen. Some tests open the panel
 * directly; those that send invitations reach it through a team's empty seat, because they need a
 * team. Delays and steps of the clock bring out late answers and marks that run out.
 */
import { expect, test } from "vitest";
import { FriendState, MatchType } from "client/Scripts/Service/Constant";
import { play, type TestGame } from "testing";
import type { InviteParams } from "./InviteAlert";

const FRIENDS = "/friend_api/get_not_in_team_friend";
const MEMBERS = "/team/get_team_member_status";
const refuse = { code: 500, msg: "稍后再试" };

/** Two friends, three members of the clan, and one of those for matches between clans. */
function start(hasClan = true): Promise<TestGame> {
  return play({
    prepare({ players }, { faults }) {
      // Built on players the world knows, so that `game.other` can act as one of them.
      const people = (...uids: number[]) =>
        uids.map((uid) => ({ ...players.seen(uid), status: FriendState.Online }));
      faults.answer(FRIENDS, { friend_array: people(1, 2) });
      faults.answer(MEMBERS, { status_infos: people(3, 4, 5) });
      faults.answer("/friend_api/get_clan_3v3_invite_user", { user_array: people(6) });
      faults.answer("/team/get_team_status", {
        team_info: hasClan ? { tid: 1, name: "狐狸窝", icon: "", level: 1, role: 0 } : null,
      });
    },
  });
}

const rows = (game: TestGame) => game.findAll("people/row").length;

// After the name come the parameters, whether the player has a clan, the parts on show and the
// rows of the first tab. The share button depends on "WeChat" being among the visible tabs, which
// it is by default.
test.each<[string, InviteParams | undefined, boolean, string[], number]>([
  ["anywhere", undefined, true, ["Friend", "Team", "share"], 2],
  ["without a clan", undefined, false, ["Friend", "share"], 2],
  ["for a match between clans", { visibleTabs: ["Team"], matchType: MatchType.Clan3v3 }, true, ["Team"], 1],
  [
    "for another contest",
    { visibleTabs: ["Friend"], matchType: MatchType.Team3v3Challenge },
    true,
    ["Friend"],
    2,
  ],
])("who can be invited: %s", async (_, params, hasClan, offers, count) => {
  const game = await start(hasClan);
  await game.open("InviteAlert", params);
  expect(["Friend", "Team", "share"].filter((name) => game.shows(`InviteAlert/${name}`))).toEqual(offers);
  expect(rows(game)).toBe(count);
});

test("an answer fills its own tab only, and without one a tab keeps what it had", async () => {
  const game = await start();
  await game.open("InviteAlert");
  const choose = async (tab: string) => {
    await game.tap(`InviteAlert/tabs/${tab}`);
    return rows(game);
  };
  // Each route refuses once, after the friends have been loaded by the opening. Team is refused
  // with nothing stored and shows 0, Friend is refused and keeps its 2, and Team is then answered
  // with 3.
  for (const route of [FRIENDS, MEMBERS]) game.faults.plan(route, { refuse, times: 1 });
  expect([await choose("Team"), await choose("Friend"), await choose("Team")]).toEqual([0, 2, 3]);
  // The friends' answer arrives when Team is open again. It must be stored for its own tab and
  // leave the 3 members on screen.
  game.faults.plan(FRIENDS, { delay: 2000 });
  await choose("Friend");
  await choose("Team");
  await game.advance(2000);
  expect(rows(game)).toBe(3);
});

test.each(["Friend", "Team"])(
  "who declines can be asked again from the tab %s, the others stay asked",
  async (tab) => {
    const game = await start();
    // Whoever declines stands second in the list: 2 among the friends 1 and 2, or 4 among the
    // members 3, 4 and 5.
    const friend = await game.other(tab === "Friend" ? 2 : 4);
    await game.tap("ModeZado");
    await game.tap("mode2v2/stake2");
    await game.tap("group/seat1/empty");
    await game.tap(`InviteAlert/tabs/${tab}`);
    for (let nth = 0; nth < 2; nth++) await game.tap("people/invite", { nth });
    const { tid } = game.world.whereabouts(game.uid).team_info as { tid: number };
    await friend.ask("kmatch.AcceptInviteReq", { tid, fromUid: game.uid, isAccept: false });
    await game.settle();
    // Two were asked and one declined, so the other's mark must survive.
    expect(game.findAll("已邀请")).toHaveLength(1);
    await game.tap("people/invite", { nth: 1 });
    // The second push shows that the renewed invitation really went out, not just that the row was
    // marked.
    expect([friend.pushes("kmatch.PushInviteFriend").length, game.findAll("已邀请").length]).toEqual([2, 2]);
  },
);

test("a friend is invited once; a refusal leaves the way open", async () => {
  const game = await start();
  const friend = await game.other(1);
  await game.tap("ModeZado");
  await game.tap("mode2v2/stake2");
  await game.tap("group/seat1/empty");
  // Only the first invitation is refused, so the next taps meet a working server.
  game.faults.plan("kmatch.InviteFriendRsp", { refuse, times: 1 });
  await game.tap("people/invite");
  expect([game.toasts, game.shows("已邀请")]).toEqual([[refuse.msg], false]);
  // Two taps in a row must send a single invitation.
  await game.tap("people/invite", { times: 2 });
  expect([game.findAll("已邀请").length, friend.pushes("kmatch.PushInviteFriend").length]).toEqual([1, 1]);
  // The same two friends in reverse order: the mark has to follow the uid, not the place in the
  // list.
  const friend_array = [2, 1].map((uid) => ({ ...game.world.players.seen(uid), status: FriendState.Online }));
  game.faults.answer(FRIENDS, { friend_array });
  // 16 s lie within the 20 s for which somebody stays invited; the 5 s added below make 21 and
  // pass the limit.
  await game.advance(16_000);
  expect(game.findAll("已邀请").length, "also when the list comes in another order").toBe(1);
  await game.advance(5000);
  expect(game.shows("已邀请"), "he has not been reached, or has come and left").toBe(false);

  // The reply to this invitation comes after the change to the other tab, where the first row
  // belongs to a clan member who was not asked.
  game.faults.plan("kmatch.InviteFriendRsp", { delay: 2000 });
  await game.tap("people/invite", { nth: 0 });
  await game.tap("InviteAlert/tabs/Team");
  await game.advance(2000);
  expect(game.shows("已邀请"), "the row shows somebody else").toBe(false);
});

test("WeChat is prepared once, and draws the player's friends only while their tab is open", async () => {
  const told: { command: string; data?: object }[] = [];
  const game = await start();
  await game.tap("ModeZado");
  await game.tap("mode2v2/stake2");
  // Replaced before the panel opens, because it reads the platform while it loads and when it
  // decides on its tabs.
  Object.defineProperties(game.services.platform, {
    isWeChat: { value: true },
    getOpenDataContext: { value: () => ({ postMessage: (message: never) => told.push(message) }) },
  });
  await game.tap("group/seat1/empty");
  for (const tab of ["WeChat", "Friend", "WeChat"]) {
    await game.tap(`InviteAlert/tabs/${tab}`);
    // WeChat draws its friends itself, so the panel's own list is empty there.
    expect([game.shows("hostFriends"), rows(game)]).toEqual(tab === "WeChat" ? [true, 0] : [false, 2]);
  }
  const { tid } = game.world.whereabouts(game.uid).team_info;
  // The request to draw carries the team's id, taken from the server's view of the player.
  expect(told.at(-1)!.data).toMatchObject({ type: "team", payload: { tid }, isRoom: false });
  await game.tap("InviteAlert/close");
  // Opening on Friend hides, the first visit to WeChat prepares and shows, Friend hides, the
  // second visit shows without preparing, and closing hides.
  expect(told.map(({ command }) => command.split("_")[0]).join(" ")).toBe("hide pre show hide show hide");
});

test("on OPPO the panel is lower, and the list keeps its margins", async () => {
  // A preview would show the share button, and with it the wide lower margin, so `isPreview` is
  // off.
  const game = await play({ host: { isOPPO: true, isPreview: false } });
  await game.open("InviteAlert");
  const [panel, well] = ["panel", "well"].map((name) => game.find(`InviteAlert/${name}`).worldBox);
  // 882 is 980 less the cut of 98. The list's frame begins 44 above the panel's lower edge, the
  // margin without a share button, and its height of 700 leaves 138 above it.
  expect([panel!.height, well!.height, well!.y - panel!.y]).toEqual([882, 700, 44]);
});
