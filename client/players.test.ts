import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Teams } from "server/features/match/teams";
import { stageRoom } from "server/features/party/testing";
import { play, type TestGame } from "testing";

const FRIEND = 10_000_002;
const USERS = "/user/multi_get_user_info";
const busy = { refuse: { code: 500, msg: "服务器繁忙" }, times: 2 };

async function joinFriend(game: TestGame, matchType: MatchType): Promise<void> {
  const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Diru, matchType, 2);
  const { joinTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(joinTeam(tid));
}

async function visitFriend(game: TestGame, roomType?: number): Promise<void> {
  const room = stageRoom(game.world, FRIEND, roomType ? { roomType } : {});
  await game.open("Party", { rid: room.rid });
}

/** Where others are seen, and how the player comes there. */
const places: Record<string, [view: string, come: (game: TestGame) => Promise<unknown>]> = {
  "a lobby for two": ["Match", (game) => joinFriend(game, MatchType.Team)],
  "a lobby for three": ["Match", (game) => joinFriend(game, MatchType.Team3v3)],
  "a custom room": ["Room", (game) => joinFriend(game, MatchType.SingleRoom)],
  "a party room": ["PartySeatList", (game) => visitFriend(game)],
  "a room for finding mates": ["Party", (game) => visitFriend(game, tmproom.RoomType.FindMate)],
  "the members of a room": [
    "PartyMemberList",
    async (game) => {
      await visitFriend(game);
      await game.open("PartyMemberList");
    },
  ],
};

test.each(Object.entries(places))(
  "the name of a player in %s comes late, and comes",
  async (_, [view, come]) => {
    const game = await play();
    game.allowError(/服务器繁忙/);
    game.faults.plan(USERS, busy);
    await come(game);
    await game.advance(15_000);
    const name = game.world.players.get(FRIEND).nickname;
    expect(game.texts(view).some((text) => text.includes(name.slice(0, 2)))).toBe(true);
  },
);

test.each(Object.entries(places))(
  "who has taken another name is met under it in %s",
  async (_, [view, come]) => {
    const game = await play();
    const { UserCache } = await import("client/Scripts/Store/UserCache");
    await game.finish(UserCache.asyncGetUserInfo(FRIEND));
    game.world.players.get(FRIEND).nickname = "新名";
    await come(game);
    await game.advance(3000);
    expect(game.texts(view)).toContain("新名");
  },
);

const ownPlaces: typeof places = {
  "a lobby": places["a lobby for two"]!,
  "a room of his own": [
    "PartySeatList",
    (game) => game.open("Party", { rid: stageRoom(game.world, game.uid).rid }),
  ],
  "the leaderboard": ["TopListAlert", (game) => game.open("TopListAlert")],
};

test.each(Object.entries(ownPlaces))("the player's new name is his own in %s", async (_, [view, come]) => {
  const game = await play();
  await come(game);
  await game.open("Profile", game.uid);
  await game.tap("head/edit");
  await game.type("ProfileEdit/nickname", "本人");
  await game.tap("保存");
  await game.advance(3000);
  expect(game.texts(view)).toContain("本人");
});
