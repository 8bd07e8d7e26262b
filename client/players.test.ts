/*
 * These tests run the whole game against a test world and check under which name a player is
 * shown. Two tables pair each place with the view to read and the steps that lead there, so one
 * test body covers them by turns. The tests refuse requests for user info, or rename someone
 * straight in the world, then advance the clock and read the texts of the view. Further tests
 * cover the player's own name, and what stands in for a name that does not come.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { chat, tmproom } from "client/Scripts/Service/protobuf";
import { HOME_CLAN } from "server/features/clans/seed";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { Teams } from "server/features/match/teams";
import { stageRoom } from "server/features/party/testing";
import { LOOKED_AGAIN_MS, play, type TestGame } from "testing";

/**
 * Confirm must name him after a tap on the first "manage" button of HOME_CLAN, so the clan's seed
 * has to keep him in that place.
 */
const FRIEND = 10_000_002;
const USERS = "/user/multi_get_user_info";
/**
 * Two refusals and then an answer: a client that asks just once or twice stays without the name.
 * The message is what allowError has to match.
 */
const busy = { refuse: { code: 500, msg: "服务器繁忙" }, times: 2 };

/**
 * The team is made in the world with FRIEND as its creator, so the player comes as a guest and
 * FRIEND's name has to be fetched. Needs a running game, as it uses the world that play() made.
 */
async function joinFriend(game: TestGame, matchType: MatchType): Promise<void> {
  const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Diru, matchType, 2);
  const { joinTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(joinTeam(tid));
}

/**
 * Without a room type the options stay empty, which leaves the choice to stageRoom. A type of 0
 * counts as none here.
 */
async function visitFriend(game: TestGame, roomType?: number): Promise<void> {
  const room = stageRoom(game.world, FRIEND, roomType ? { roomType } : {});
  await game.open("Party", { rid: room.rid });
}

/**
 * The key completes the test's title at %s, and the view is the one whose texts are read once
 * `come` has resolved.
 */
type Places = Record<string, [view: string, come: (game: TestGame) => Promise<unknown>]>;

/** Where people gather, and how the player comes there. */
const places: Places = {
  "a lobby for two": ["Match", (game) => joinFriend(game, MatchType.Team)],
  "a lobby for three": ["Match", (game) => joinFriend(game, MatchType.Team3v3)],
  "a custom room": ["Room", (game) => joinFriend(game, MatchType.SingleRoom)],
  "a party room": ["PartySeatList", (game) => visitFriend(game)],
  "a room for finding mates": ["Party", (game) => visitFriend(game, tmproom.RoomType.FindMate)],
  "the members of a room": [
    "PartyMemberList",
    async (game) => {
      // The member list is opened without parameters, so the room has to be entered before it.
      await visitFriend(game);
      await game.open("PartyMemberList");
    },
  ],
  "a Duver Izu table": [
    "Seats",
    async (game) => {
      // Nothing is opened here: both are seated in the world, and the game has to bring up the
      // table by itself.
      stageDuverIzu(game.world, [game.uid, FRIEND]);
      await game.until("Seats");
    },
  ],
};

/** Where they are only told of. */
const mentions: Places = {
  "the list of chats": [
    "conversations",
    async (game) => {
      // FRIEND acts as a client of his own and sends the message himself, so that the chat reaches
      // the player through the server.
      const friend = await game.other(FRIEND);
      await friend.ask("chat.SendMsgReq", {
        recvUid: game.uid,
        msgType: chat.MsgType.Text,
        msgContent: "在吗",
      });
      await game.tap("消息");
    },
  ],
  "a proposal": [
    "LoverProposeMarriage",
    (game) => {
      // Counted from the world's calendar, not the machine's clock, so that the proposal lies an
      // hour ahead in the game's own time.
      const expire_time = game.world.calendar.seconds + 3600;
      const proposal = {
        propose_id: 1,
        send_uid: FRIEND,
        msg: "一起住吧",
        ring_id: 1,
        expire_time,
        state: 1,
      };
      return game.open("LoverProposeMarriage", proposal);
    },
  ],
};

/**
 * The titles must differ between the two tables, as a repeated one would replace the place of the
 * same title.
 */
const everywhere = Object.entries({ ...places, ...mentions });

// Just the first two characters are compared, so a view that cuts a long name short still passes.
// The 15 seconds have to cover both refusals and the request that succeeds.
test.each(everywhere)("the name of a player in %s comes late, and comes", async (_, [view, come]) => {
  const game = await play();
  game.allowError(/服务器繁忙/);
  game.faults.plan(USERS, busy);
  await come(game);
  await game.advance(15_000);
  const name = game.world.players.get(FRIEND).nickname;
  expect(game.texts(view).some((text) => text.includes(name.slice(0, 2)))).toBe(true);
});

// Checks that a name fetched earlier does not outlive a change once the player meets its owner
// again.
test.each(Object.entries(places))(
  "who has taken another name is met under it in %s",
  async (_, [view, come]) => {
    const game = await play();
    const { UserCache } = await import("client/Scripts/Store/UserCache");
    // The old name must be fetched before the change. The other way round, the client would know
    // the new name from the start and the test would prove nothing.
    await game.finish(UserCache.asyncGetUserInfo(FRIEND));
    game.world.players.get(FRIEND).nickname = "新名";
    await come(game);
    await game.advance(3000);
    expect(game.texts(view).join()).toContain("新名");
  },
);

// Here the change comes after the place has been open for three seconds, so the view has to look
// again without being reopened.
test.each(everywhere)(
  "who takes another name while he is seen in %s is soon shown under it",
  async (_, [view, come]) => {
    const game = await play();
    await come(game);
    await game.advance(3000);
    game.world.players.get(FRIEND).nickname = "新名";
    await game.advance(LOOKED_AGAIN_MS);
    expect(game.texts(view).join()).toContain("新名");
  },
);

/**
 * Places where the player's own name stands. The lobby is FRIEND's, with the player as the second
 * member.
 */
const ownPlaces: Places = {
  "a lobby": places["a lobby for two"]!,
  "a room of his own": [
    "PartySeatList",
    (game) => game.open("Party", { rid: stageRoom(game.world, game.uid).rid }),
  ],
  "the leaderboard": ["TopListAlert", (game) => game.open("TopListAlert")],
};

test.each(Object.entries(ownPlaces))(
  "a name that the player has taken on another device shows in %s",
  async (_, [view, come]) => {
    const game = await play();
    await come(game);
    // The world changes without a request from this client, as it would through another device.
    // The check is on the list of texts, so the name must be a whole text and not part of a longer
    // one.
    game.me.nickname = "本人";
    await game.advance(LOOKED_AGAIN_MS);
    expect(game.texts(view)).toContain("本人");
  },
);

test("whoever has no name yet is called by his number in questions and notes", async () => {
  const game = await play();
  game.allowError(/服务器繁忙/);
  // Overrides the two refusals of `busy`, so no name arrives however often the client asks.
  game.faults.plan(USERS, { ...busy, times: Infinity });
  await game.open("Team", { tid: HOME_CLAN });
  await game.tap("Team/manage", { nth: 0 });
  await game.tap("踢出战队");
  expect(game.texts("Confirm")).toContain(`确定踢出ID：${FRIEND}吗？`);
  // Cancelled, so the clan keeps its member and the way back to the lobby is free.
  await game.tap("取消", { in: "Confirm" });
  await game.tap("Team/back");
  await joinFriend(game, MatchType.SingleRoom);
  await game.settle();
  await game.tap("Room/exchange");
  // Compares the whole list, so a toast from any earlier step would fail the test too.
  expect(game.toasts).toEqual([`你向ID：${FRIEND}申请了换座`]);
});

test.each(Object.entries(ownPlaces))("the player's new name is his own in %s", async (_, [view, come]) => {
  const game = await play();
  await come(game);
  // The profile opens while the place is still there, and the test does not close it: the view
  // read at the end has to take the new name without being entered anew.
  await game.open("Profile", game.uid);
  await game.tap("head/edit");
  await game.type("ProfileEdit/nickname", "本人");
  await game.tap("保存");
  await game.advance(3000);
  expect(game.texts(view)).toContain("本人");
});
