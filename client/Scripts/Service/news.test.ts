/*
 * Plays each story to check that news the player has not seen is told after a reload, and that
 * nothing is told after another reload once the taps have acknowledged it. A story supplies the
 * event on the server, the way to the place of telling, the text and the taps; its other members
 * go to `play` as options.
 */
import { expect, test } from "vitest";
import { enterLobby } from "client/home/Secondary/Scripts/Challenge/testing";
import { MatchType } from "client/Scripts/Service/Constant";
import { entrantOf } from "server/features/activities/programme";
import { ChipCollector } from "server/features/chips/activities";
import { CONTEST_NIGHT, stageRun } from "server/features/contests/testing";
import { stageGroup } from "server/features/weeklyGroups/testing";
import { play, type PlayOptions, type TestGame } from "testing";

interface Story extends PlayOptions {
  /** Makes the server tell the player something. */
  happens(game: TestGame): unknown;
  /** The way to where it is told, unless it comes by itself. */
  look?(game: TestGame): Promise<unknown>;
  reads: string;
  /** The taps by which the player takes note. */
  taps: string[];
}

const toContest = (game: TestGame) => enterLobby(game, MatchType.SingleChallenge);

const stories: Record<string, Story> = {
  "a contest that was lost": {
    date: CONTEST_NIGHT,
    happens(game) {
      stageRun(game.world, game.uid, MatchType.SingleChallenge, 1, 3);
      return game.open("ChallengeAlert", { matchType: MatchType.SingleChallenge });
    },
    look: toContest,
    reads: "本次挑战止步第二轮",
    taps: ["再接再厉"],
  },
  "a contest that was given up": {
    date: CONTEST_NIGHT,
    // Another session of the same uid gives up, so the game under test does not receive the answer
    // to that request itself.
    async happens(game) {
      stageRun(game.world, game.uid, MatchType.SingleChallenge, 1);
      const other = await game.other(game.uid);
      await other.post("/challenge_api/quit_challenge", {
        match_type: MatchType.SingleChallenge,
        game_type: 1,
      });
    },
    look: toContest,
    reads: "当前已挑战至第1轮，奖励为100金币",
    taps: ["领取奖励", "领取"],
  },
  "the week's end": {
    happens({ world, uid }) {
      stageGroup(world, uid, 9);
      world.calendar.endWeek();
    },
    reads: "上周排名",
    taps: ["确定", "点击屏幕继续"],
  },
  "a chip": {
    season: "may",
    happens: (game) => entrantOf(game, ChipCollector).claim(1),
    reads: "ActRewardPreviewer",
    taps: ["开心收下"],
  },
};

test.each(Object.entries(stories))(
  "%s is told again until the player has seen it, and then no more",
  async (_, { happens, look, reads, taps, ...options }) => {
    const game = await play(options);
    game.allowError(/^http\.error/);
    const { network } = game.device;
    // The hold of 60,000 outlasts the advance of 10,000 below, so the news is still untold when
    // the first reload starts.
    network.holdAnswers(60_000);
    await happens(game);
    await game.advance(10_000);
    expect(game.shows(reads)).toBe(false);
    network.holdAnswers(0);
    // The first pass must show the text and tap it away; the second goes the same way without taps
    // and must not meet it.
    for (const isNew of [true, false]) {
      // A story with `look` needs home loaded before it can walk on; the others are told without
      // any walking.
      await game.reload({ upTo: look ? "home" : "first" });
      await look?.(game);
      await game.until(() => game.scene === "Home");
      if (isNew) await game.until(reads);
      await game.advance(1000);
      // A new day has begun in some of these stories.
      if (game.shows("CheckIn/close")) await game.tap("CheckIn/close");
      for (const target of isNew ? taps : []) await game.tap(target);
      await game.advance(3000);
      // This closes both passes: after the taps the text is gone, and on the second pass it has
      // not come back.
      expect(game.shows(reads)).toBe(false);
    }
  },
);
