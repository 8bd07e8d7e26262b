import { guarded } from "engine";
import type { UserInfo } from "client/Scripts/Store/UserInfo";

/** Where the server says the player is. A zero or a missing part means: not there. */
export interface GameState {
  team_info?: { tid: number };
  /** `game_type` is a `GamePlayType`. */
  game_info?: { rid: number; game_type: number };
  party_info?: { rid: number; [field: string]: unknown };
  match_info?: object;
}

/**
 * What features do on the way into the game and when the app comes and goes. A feature adds its steps when its
 * module loads:
 *
 *     entrySteps.restore.push(({ party_info }) => PartyStore.restore(party_info));
 */
export const entrySteps = {
  /** The Loading scene stands, nobody is signed in yet. */
  start: [] as (() => unknown)[],
  /** The player's record is there. */
  signedIn: [] as ((user: UserInfo) => unknown)[],
  /** Restores the player's room or match before the first scene change. These steps are not awaited. */
  restore: [] as ((state: GameState) => unknown)[],
  /** The socket is bound again; the pushes of the time between are lost. `reconnect.ts` follows game and team. */
  reconnected: [] as ((state: GameState) => unknown)[],
  /** The app is back in front; voice needs both microphone and camera. */
  shown: [] as ((voiceAllowed: boolean) => unknown)[],
  hidden: [] as (() => unknown)[],
};

/** A step that fails is logged; neither the sign-in nor the other steps suffer. */
export function runSteps<Args extends unknown[]>(steps: ((...args: Args) => unknown)[], ...args: Args): void {
  for (const step of steps) {
    guarded(
      () => "entry step",
      () => step(...args),
    );
  }
}
