import { unchecked } from "client/preview/unchecked";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import type { Game } from "./index";
import { firstWord, type Moment, type TakePicture } from "./moments";
import { isView, scrollToEnds } from "./views";

/** Long enough for a view's answers to arrive and for its opening to end. */
const REST_MS = 800;
/** What a text says when its data is not what the view expects, or its tags stand outside a `markup` template. */
export const GARBLED = /\b(undefined|null|NaN)\b|\[object |<\/(c|color)>|<img /;

/** Letters of this height, in the design's units, are eight pixels high on the narrowest phones. */
const LEGIBLE = 16;

/** Runs a moment's script, and calls `expose` for each of its pictures; the label of a lone picture is empty. */
export async function perform(
  game: Game,
  name: string,
  moment: Moment,
  expose: (label: string) => Promise<void> = async () => {},
): Promise<void> {
  const view = firstWord(name);
  let pictures = 0;
  let isPromiseKept = !isView(view);

  const picture: TakePicture = async (label, { toEnd } = {}) => {
    pictures++;
    isPromiseKept ||= isView(view) && game.services.uiManager.isUIActive(view);
    const garbled = game.texts().filter((text) => GARBLED.test(text));
    if (garbled.length) throw new Error(`The screen says ${JSON.stringify(garbled)}`);
    const tiny = game.textsBelow(LEGIBLE);
    if (tiny.length) throw new Error(`These are too small to read: ${JSON.stringify(tiny)}`);
    await expose(label);
    if (!toEnd) return;
    scrollToEnds(game);
    await game.advance(REST_MS);
    await picture(`${label} end`.trim());
  };

  await moment.run(game, picture);
  if (!pictures) {
    await game.advance(REST_MS);
    await picture("", moment);
  }
  if (!isPromiseKept) throw new Error(`${view} is not open; the top view is ${game.top}`);
}

/** The moment of a view that has none of its own. */
export function plainly(view: UIName, params?: unknown): Moment {
  return { run: (game) => game.open(view, unchecked(params)) };
}
