/*
 * Runs `enterGame` against a server living in the same process, so a test can write the player's
 * whereabouts straight into `server.world` and plan refusals in `server.faults`. Scene switches
 * are replaced by a list of names, `entered`, from which the tests read where the player ended up.
 * The server, its world and that list are shared by the tests, so each sets up the state it
 * depends on.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { signInAtServer } from "client/testing";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import type { GameServer } from "server/index";
import { Teams } from "server/features/match/teams";
import { enterGame } from "./enterGame";
import { entrySteps } from "./features";

const UID = 10_000_001;
/**
 * `vi.mock` is moved above the imports, so the array that its factory closes over comes from
 * `vi.hoisted`, which is moved up as well.
 */
const entered = vi.hoisted(() => [] as string[]);
vi.mock("client/Scripts/Utils/AssetUtil", () => ({
  AssetUtil: { switchScene: async (name: string) => entered.push(name) },
}));
vi.mock("client/Scripts/Component/TransitionUtil", () => ({ TransitionUtil: { getInstance: () => ({}) } }));

let server: GameServer;

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  server = await signInAtServer(UID);
  // `signIn` would fill this list from the server's settings, but it does not run here. Replacing
  // only `http` also suits a secure address: `https` becomes `wss`.
  zozSocket.wsHostList = [`${Enviroment.apiDomainList[0]!.replace("http", "ws")}/ws`];
});
beforeEach(() => {
  // Emptied in place, because the mock keeps pushing into this same array.
  entered.length = 0;
});
afterAll(() => server.close());

test("the player goes back to the team and the game that the server knows", async () => {
  const { tid } = server.world.part(Teams).create(UID, GamePlayType.Angry, MatchType.Team, 2);
  Object.assign(server.world.whereabouts(UID), {
    team_info: { tid },
    game_info: { rid: 77, game_type: GamePlayType.Angry },
  });
  const restored = vi.fn();
  entrySteps.restore.push(restored);
  await enterGame();
  expect(entered).toEqual(["Zoz"]);
  expect([TeamStore.teamInfo.tid, ZozStaticData.rid]).toEqual([tid, 77]);
  expect(restored).toHaveBeenCalledTimes(1);
});

test("a team that is gone does not keep the player out, nor does one failed question for the state", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  Object.assign(server.world.whereabouts(UID), { team_info: { tid: 999 }, game_info: { rid: 0 } });
  // Only the first question is refused; `askThrice` pauses and asks again, so the start goes on.
  server.faults.plan("/user_api/get_game_state_v2", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await enterGame();
  expect(entered).toEqual(["Home"]);
});

test("without the state no scene is entered", async () => {
  // Without `times` the refusal holds for all three attempts. `askThrice` then throws a
  // `LoginError` with the server's message and code, before any scene switch is reached.
  server.faults.plan("/user_api/get_game_state_v2", { refuse: { code: 500, msg: "忙" } });
  await expect(enterGame()).rejects.toMatchObject({ message: "忙", code: 500 });
  expect(entered).toEqual([]);
});
