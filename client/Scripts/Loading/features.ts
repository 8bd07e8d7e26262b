import { guarded } from "engine";
import type { UserInfo } from "client/Scripts/Store/UserInfo";

/**
 * What features do on the way into the game and when the app comes and goes. A feature adds its steps when its
 * module loads:
 *
 *     entrySteps.signedIn.push(() => gmeUtil.gmeInit());
 */
export const entrySteps = {
  /** The Loading scene stands, nobody is signed in yet. */
  start: [] as (() => unknown)[],
  /** The player's record is there. */
  signedIn: [] as ((user: UserInfo) => unknown)[],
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
