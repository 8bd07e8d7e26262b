import { report } from "engine";

// Where features join in with what the start, the home scene and scene changes do. Each feature fills in its part
// from its boot.ts, so an empty place means that there is no such feature, never that it is still loading.

type Step = () => unknown;

export const hooks = {
  /** The home scene has loaded. */
  homeEntered: [] as Step[],
  /** Fetches what came while the player was away. The home scene waits for it before it rejoins a party room. */
  homeStarted: [] as Step[],
  homeLeft: [] as Step[],
  /** A game table has loaded: its end screens will want the banner advertisement. */
  gameEntered: [] as Step[],
  /** The connection is back and the party room is up to date; its widgets fetch their state. */
  partyResynced: [] as Step[],
  /** Views have left the stack without a scene change; once for all that went together. */
  viewsClosed: [] as Step[],
  /** A scene change or the matching begins, and no advertisement may stay over it. */
  hideBanners: [] as Step[],
};

/** Runs the steps side by side. One that fails is reported, and the others go on. */
export async function runHooks(name: keyof typeof hooks): Promise<void> {
  const runs = hooks[name].map(async (step) => step());
  await Promise.all(runs.map((run) => run.catch((error: unknown) => report(error, name))));
}

interface Slots {
  /** The clan whose chat is open, 0 for none. */
  openGroupId?: () => number;
  /** Loads the card skins of these players, or the ones they had in the recorded game. */
  preloadCardSkins?: (uids: number[], recorded?: boolean) => Promise<unknown>;
  /** An advertisement at the foot of the screen, until the `hideBanners` hooks run. */
  showBanner?: () => void;
  /** The party game has a music switch of its own. */
  isRodUroMusicOn?: () => boolean;
}

/** Questions that one feature answers. */
export const slots: Slots = {};
