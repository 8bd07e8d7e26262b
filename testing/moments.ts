import type { Game, PlayOptions } from "./index";

export interface PictureOptions {
  /** Takes a second picture, with the lists of the top view scrolled to their ends. */
  toEnd?: boolean;
}

/** Takes a picture on the way, so that one run shows several stages of a game. */
export type TakePicture = (label: string, options?: PictureOptions) => Promise<void>;

/** Brings a player who has just signed in to a screen. Unless it takes pictures itself, one is taken at its end. */
export type Script = (game: Game, picture: TakePicture) => unknown;

export interface Moment extends Omit<PlayOptions, "screen">, PictureOptions {
  run: Script;
}

export type Moments = Record<string, Moment>;

/**
 * What a file `*.moments.ts` exports: screens worth looking at, by name. Each runs as a test without a screen, and
 * in a browser for `npm run shot`. A name that begins with a view's name, as "Mode poor", promises that view.
 */
export function moments(table: Record<string, Script | Moment>): Moments {
  return Object.fromEntries(
    Object.entries(table).map(([name, moment]) => [name, "run" in moment ? moment : { run: moment }]),
  );
}

export function firstWord(name: string): string {
  return name.split(" ", 1)[0]!;
}
