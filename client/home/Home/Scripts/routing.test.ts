import { beforeEach, expect, test, vi } from "vitest";
import "client/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { kmatch } from "client/Scripts/Service/protobuf";
import { MatchType } from "client/Scripts/Service/Constant";
import { AppContext } from "client/Scripts/Store/AppContext";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { Auth } from "client/Scripts/Utils/Auth";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { goWherePlayerBelongs } from "./routing";

type Query = Record<string, string | number | undefined>;

const open = vi.fn(async () => null);
const openInQueue = vi.fn();
const toast = vi.fn();
const platform = { launchOptions: { scene: 0, query: {} as Query } };
const checkAuth = vi.spyOn(Auth, "checkAuth").mockResolvedValue();
provide("uiManager", { open, openInQueue, toast, findRecord: () => undefined } as Partial<
  Services["uiManager"]
> as Services["uiManager"]);
provide("uiUtil", { showLoading() {}, hideLoading() {} } as Partial<
  Services["uiUtil"]
> as Services["uiUtil"]);
provide("platform", platform as Services["platform"]);

const join = vi.spyOn(zozSocket, "joinTeam");

function teamOf(tid: number, matchType: number): kmatch.TeamInfo {
  const teamState = kmatch.TeamState.Default;
  return { tid, owner: 7, gameType: 1, matchType, betLevel: 1, userArray: [], teamState };
}

beforeEach(() => {
  vi.clearAllMocks();
  TeamStore.update({ tid: 0 });
  AppContext.pageToShow = null;
});

const joined = (matchType: number) =>
  join.mockImplementation(async (tid) => ({ body: { teamInfo: teamOf(tid, matchType) } }) as never);

test.each<[string, Query, matchType: number, unknown[] | null]>([
  ["a team", { tid: "77" }, MatchType.Single, ["Match"]],
  ["a custom room", { tid: "77", matchType: "1" }, MatchType.SingleRoom, ["Room"]],
  ["a contest team", { tid: "77" }, MatchType.SingleChallenge, ["ChallengeAlert", { matchType: 5 }]],
  ["a party room", { type: "PartyShare", inviter: "5", rid: "123" }, 0, ["Party", { rid: 123 }]],
  ["a party room without a number", { type: "PartyShare", inviter: "5", rid: "abc" }, 0, null],
  ["no team", { tid: "x" }, 0, null],
  ["no team either", { tid: "0" }, 0, null],
])("a link to %s is followed once", async (_, query, matchType, view) => {
  joined(matchType);
  platform.launchOptions.query = query;
  await goWherePlayerBelongs(() => {});
  expect(open.mock.calls).toEqual(view ? [view] : []);
  expect(checkAuth).toHaveBeenCalledTimes(view ? 0 : 1);
  open.mockClear();
  TeamStore.update({ tid: 0 });
  await goWherePlayerBelongs(() => {});
  expect(open).not.toHaveBeenCalled();
});

test("whoever is refused by one team goes back to the own one", async () => {
  join.mockRejectedValue({ code: 500, desc: "队伍不存在" });
  platform.launchOptions.query = { tid: "77" };
  TeamStore.update(teamOf(12, MatchType.Team));
  await goWherePlayerBelongs(() => {});
  expect(toast).toHaveBeenCalledWith("队伍不存在");
  expect(open.mock.calls).toEqual([["Match"]]);
});

test("a page that an earlier scene asked for comes before links", async () => {
  AppContext.pageToShow = { uiName: "ChallengeListAlert", params: { from: 1 } };
  platform.launchOptions.query = { tid: "77" };
  await goWherePlayerBelongs(() => {});
  expect(openInQueue.mock.calls).toEqual([["ChallengeListAlert", { from: 1 }]]);
  expect(join).not.toHaveBeenCalled();
  expect(platform.launchOptions.query["tid"]).toBe("77");
});
