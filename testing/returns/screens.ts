import type { Moment, Moments } from "../moments";
import { perform } from "../perform";
import type { PhoneClock } from "../phoneDate";
import { play, type TestGame } from "../play";
import { isAwayFromLobby, isPlaying } from "../wander/whereabouts";

/** While the game starts there are no pages yet. */
const files = import.meta.glob<Moments>(["../../client/**/*.moments.ts", "!../../client/start/**"], {
  eager: true,
  import: "default",
});
const all = Object.values(files).flatMap(Object.entries) as [name: string, moment: Moment][];

export const screenCount = all.length;

interface Player {
  purse?: Partial<Record<"coin" | "diamond" | "team_coin", number>>;
  phone?: PhoneClock;
}

/** One screen of the client: the moment with that number, from 1 on. */
export function screenAt(seed: number): { name: string; open(player?: Player): Promise<TestGame> } {
  const [name, moment] = all[seed - 1]!;
  return {
    name,
    async open({ purse, phone } = {}) {
      const game = await play({
        ...moment,
        phone,
        async prepare(world, run) {
          if (purse) world.players.set(run.uid, purse);
          await moment.prepare?.(world, run);
        },
      });
      game.allowError("resume bgm failed:  false");
      await perform(game, name, moment);
      return game;
    },
  };
}

export function seedsOf(moments: string[]): number[] {
  return moments.map((moment) => all.findIndex(([name]) => name === moment) + 1);
}

/** A search leads to a game, a question runs out, and a game goes on: those need only be where the player is. */
export function isStill(game: TestGame, lively: Set<string>): boolean {
  return !lively.has("view") && !isPlaying(game) && !isAwayFromLobby(game);
}
