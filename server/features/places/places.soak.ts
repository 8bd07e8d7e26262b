import { afterEach, beforeEach, expect, vi } from "vitest";
import { MATCH_COST } from "client/Scripts/Service/GameConfig";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Games } from "server/features/match/games";
import { seatOf, Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { Searches } from "server/features/party/searches";
import { soak } from "testing/soak";
import { Crowd } from "./crowd";

const STEPS = 400;
const WAITS = [1, 4, 10, 40, 80];
const GAMES = [
  "kmatch.PushMatchSuccess",
  "kmatch.PushStartGame",
  "tmproom.PushMatchSuccess",
  "tmproom.PushLCGameOver",
];

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What teams, tables, rooms and searches know of a player must agree, and lead to one game. */
function faultsOf({ world, games }: Crowd, uid: number): string[] {
  const { team_info, game_info, party_info, match_info } = world.whereabouts(uid);
  const teams = world
    .part(Teams)
    .all()
    .filter((one) => seatOf(one, uid));
  const rooms = world
    .part(Rooms)
    .list()
    .filter(({ members }) => members.has(uid));
  const tables = [...games].flatMap((rid) => world.part(Games).find(rid) ?? []).filter((one) => one.has(uid));
  const [[team], [room], [table]] = [teams, rooms, tables];

  const playing = [...tables, ...rooms].filter((one) => one.isPlaying(uid)).length;
  const isTeamSearching = team?.teamState === kmatch.TeamState.Matching;
  const isSearching = world.part(Searches).has(uid);
  const isAtPartyGame = !!room?.seatOf(uid)?.isJoinGame;
  const claims: Record<string, boolean> = {
    "is in several places of a kind": Math.max(teams.length, rooms.length, tables.length) > 1,
    "has several games or searches": playing + Number(isTeamSearching) + Number(isSearching) > 1,
    "waits at a party game while at a table or in a team's search":
      isAtPartyGame && (isTeamSearching || !!table?.isPlaying(uid)),
    "is not where the server says":
      (team?.tid ?? 0) !== team_info.tid ||
      (room?.rid ?? 0) !== party_info.rid ||
      (table?.seating.rid ?? 0) !== game_info.rid ||
      isAtPartyGame !== !!party_info.in_game,
    "plays otherwise than the team knows":
      !!team && (seatOf(team, uid)!.state === kmatch.UserState.UserGaming) !== game_info.rid > 0,
    "searches otherwise than the server says":
      isSearching !== (!!match_info || (isAtPartyGame && !!room?.startMatchTime)),
  };
  return Object.keys(claims)
    .filter((claim) => claims[claim])
    .map((claim) => `${uid % 100} ${claim}`);
}

soak(
  "wherever players go, they have one game, and pay for no other",
  (seed, meta) => {
    const crowd = new Crowd(seed);
    const { world, people, trail, chance, winnings } = crowd;
    const errors = vi.spyOn(console, "error").mockImplementation(() => {});
    const lookAt = (uid: number) => ({
      coin: world.players.get(uid).coin,
      isAtTable: world.whereabouts(uid).game_info.rid > 0,
    });
    for (let step = 0; step < STEPS; step++) {
      const before = people.map(lookAt);
      winnings.clear();
      if (chance.happens(0.3)) {
        const seconds = chance.weighted(WAITS, (wait) => 1 / Math.sqrt(wait));
        trail.push(`${seconds} s`);
        vi.advanceTimersByTime(seconds * 1000);
      } else crowd.act();

      const faults = people.flatMap((uid, index) => {
        const [was, is] = [before[index]!, lookAt(uid)];
        // Besides what is won and lost, only a match costs something, which comes back if it never begins.
        const cost = Math.abs(is.coin - was.coin - (winnings.get(uid) ?? 0));
        const isFair = !cost || (Object.values(MATCH_COST).includes(cost) && (was.isAtTable || is.isAtTable));
        return [...faultsOf(crowd, uid), ...(isFair ? [] : [`${uid % 100} pays ${cost} for no game`])];
      });
      expect([faults, errors.mock.calls], trail.slice(-25).join("\n")).toEqual([[], []]);
    }
    meta.cases = { wanted: GAMES, met: GAMES.filter((name) => crowd.heard.has(name)) };

    crowd.vanish();
    vi.advanceTimersByTime(3_600_000);
    const stuck = people.filter((uid) => lookAt(uid).isAtTable || world.whereabouts(uid).party_info.rid);
    expect([stuck, vi.getTimerCount()], trail.join("\n")).toEqual([[], 0]);
  },
  { seeds: 400 },
);
