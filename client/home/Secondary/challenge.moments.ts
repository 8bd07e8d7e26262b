/*
 * Brings a game into the states in which the challenge views are to be pictured. Runs are staged
 * directly in the server's world before the lobby opens, so no earlier rounds have to be played.
 * Only the won round goes through a real table.
 */
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { MatchType } from "client/Scripts/Service/Constant";
import { CONTEST_NIGHT as date, stageRun } from "server/features/contests/testing";
import { moments, type Moment } from "testing/moments";
import { enterLobby } from "./Scripts/Challenge/testing";

const { SingleChallenge, Team3v3Challenge, Clan3v3 } = MatchType;

const after = (kind: MatchType, ...ranks: number[]): Moment => ({
  date,
  // The run must be staged before the lobby opens, so that the lobby finds it. The ranks decide
  // what shows: `1, 4` leads to the failure popup, six ranks without a 4 to the reward.
  run(game) {
    stageRun(game.world, game.uid, kind, ...ranks);
    return enterLobby(game, kind);
  },
});

export default moments({
  ChallengeListAlert: {
    date,
    async run(game) {
      await game.tap("ModeChallenge");
      await game.advance(3000);
    },
  },
  "ChallengeListAlert closed": (game) => game.tap("ModeChallenge"),
  "ChallengeAlert before signing up": { date, run: (game) => enterLobby(game, SingleChallenge) },
  "ChallengeAlert alone": after(SingleChallenge, 1, 2, 1, 1, 2),
  "ChallengeAlert in threes": {
    date,
    // Starts from the same staged lobby as the others. The mate needs a run of his own, then joins
    // the player's team and reports ready, all before the match is started.
    async run(game, picture) {
      await after(Team3v3Challenge, 1, 1).run(game, picture);
      const [mate, { tid }] = [await game.other(10_000_002), game.world.whereabouts(game.uid).team_info];
      stageRun(game.world, 10_000_002, Team3v3Challenge);
      await mate.ask("kmatch.JoinTeamReq", { tid });
      await mate.ask("kmatch.ReadyReq", { tid, isReady: true });
      await game.tap("开始匹配");
      await game.advance(2000);
    },
  },
  "ChallengeAlert for the clan": after(Clan3v3, 1, 1, 1, 1),
  "contest round won": {
    date,
    async run(game) {
      stageRun(game.world, game.uid, SingleChallenge, 1, 1);
      // The two staged rounds make this win the third, after which the reward shown is 700.
      await blowUp(game, await doomedTable(game, { matchType: SingleChallenge, betLevel: 0 }), 1, 2, 3, 4);
      await game.until("当前奖励700");
    },
  },
  ChallengeFailed: after(SingleChallenge, 1, 4),
  ChallengeRewardAlert: after(SingleChallenge, 1, 1, 2, 1, 1, 1),
  ChallengeSpecAlert: (game) => game.open("ChallengeSpecAlert", 1),
  VoipPermissionDenied: (game) => game.open("VoipPermissionDenied", {}),
  VoipPermissionApply: (game) => game.open("VoipPermissionApply", {}),
});
