import { report } from "engine";
import type { UserInfo } from "client/Scripts/Store/UserInfo";

// Where features join in with the start, the scenes and the sign-in. Each fills in its part when its module or its
// boot.ts loads, so an empty place means that there is no such feature, never that it is still loading.

/** Occasions at which any number of features act, and what each step is given. */
interface Occasions {
  /** The Loading scene stands, nobody is signed in yet. */
  started: [];
  /** The player's record is there. */
  signedIn: [user: UserInfo];
  /** The sign-in has ended, or the player is banned. */
  signedOut: [];
  /** The app is back in front; voice needs both microphone and camera. */
  appShown: [voiceAllowed: boolean];
  appHidden: [];
  /** The home scene has loaded. */
  homeEntered: [];
  /** Fetches what came while the player was away. The home scene waits for it before it rejoins a party room. */
  homeStarted: [];
  homeLeft: [];
  /** A game table has loaded: its end screens will want the banner advertisement. */
  gameEntered: [];
  /** The connection is back and the party room is up to date; its widgets fetch their state. */
  partyResynced: [];
  /** Views have left the stack without a scene change; once for all that went together. */
  viewsClosed: [];
  /**
   * The server knows better than the screen: a command was refused, its answer was lost, the clock was wrong, or a game
   * has ended without the player. Whoever shows something asks again.
   */
  outdated: [];
  /** A scene change or the matching begins, and no advertisement may stay over it. */
  hideBanners: [];
}

/** Questions that one feature answers. */
interface Questions {
  /** The clan whose chat is open, 0 for none. */
  openGroupId?: () => number;
  /** Loads the card skins of these players, or the ones they had in the recorded game. */
  preloadCardSkins?: (uids: number[], recorded?: boolean) => Promise<unknown>;
  /** An advertisement at the foot of the screen, until the `hideBanners` hooks run. */
  showBanner?: () => void;
  /** The party game has a music switch of its own. */
  isRodUroMusicOn?: () => boolean;
}

type Occasion = keyof Occasions;
type Steps = { [Name in Occasion]: ((...args: Occasions[Name]) => unknown)[] };

export const hooks: Steps & Questions = {
  started: [],
  signedIn: [],
  signedOut: [],
  appShown: [],
  appHidden: [],
  homeEntered: [],
  homeStarted: [],
  homeLeft: [],
  gameEntered: [],
  partyResynced: [],
  viewsClosed: [],
  outdated: [],
  hideBanners: [],
};

/** Runs the steps side by side. One that fails is reported, and the others go on. */
export async function runHooks<Name extends Occasion>(name: Name, ...args: Occasions[Name]): Promise<void> {
  const steps: Steps = hooks;
  const runs = steps[name].map(async (step) => step(...args));
  await Promise.all(runs.map((run) => run.catch((error: unknown) => report(error, name))));
}
