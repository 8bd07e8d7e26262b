import type { Node } from "engine";
import type { TestGame } from "../play";
import { Screen, type Engine } from "../Screen";

/** An open view, a shown text or a scrolled list. */
interface Line {
  /** Where it stands in the tree. Equal rows of a list have one place. */
  place: string;
  says: string;
  isText?: boolean;
  /** It stands in a field that the player can write in. */
  isInput?: boolean;
}

export type Look = Line[];

const LOOK_SECONDS = 3;
/** "2026-03-08 09:41:07" and "09:41"; "3天 2小时" and "12s". */
const [CLOCK, SPAN] = [/(\d{4}-\d+-\d+ )?\d+([:：]\d+)+/g, /\d+(?=\s*(天|小时|时|分|秒|s\b))/g];

export function lookAt(game: TestGame): Look {
  const { engine, services } = game;
  const screen = new Screen(engine);
  const views = services.uiManager["stack"].records.map(({ name }) => ({ place: "view", says: name }));
  const shown = screen.nodes().flatMap((node) => {
    // A popup moves to the pages' layer when a page opens above it.
    const place = node.path.replace(/^.*Layer\/|\d/g, "");
    const text = screen.textOf(node).replace(CLOCK, "#:#").replace(SPAN, "#");
    const { x, y } = node.get(engine.ScrollView)?.offset ?? {};
    const isInput = !!node.get(engine.EditBox);
    return [
      ...(text && isInWindow(node, engine) ? [{ place, says: `"${text}"`, isText: true, isInput }] : []),
      ...(x === undefined ? [] : [{ place, says: `${node.name} at ${Math.round(x)}, ${Math.round(y!)}` }]),
    ];
  });
  return [...views, ...shown];
}

/** A list keeps rows that it has drawn once, also where nobody sees them. */
function isInWindow(node: Node, { ScrollView }: Engine): boolean {
  const text = node.worldBox;
  for (let at = node.parent; at; at = at.parent) {
    const window = at.get(ScrollView)?.window?.worldBox;
    if (window && (text.y >= window.y + window.height || text.y + text.height <= window.y)) return false;
  }
  return true;
}

/** Where something changes while nothing happens: clocks, tips, chats, a running game. */
export async function livelyPlaces(game: TestGame, seconds: number): Promise<Set<string>> {
  const lively = new Set<string>();
  let before = lookAt(game);
  for (let passed = 0; passed < seconds; passed += LOOK_SECONDS) {
    await game.advance(LOOK_SECONDS * 1000);
    const now = lookAt(game);
    for (const { place } of changes(before, now)) lively.add(place);
    before = now;
  }
  return lively;
}

/** What is on one of the two only. */
export function changes(before: Look, after: Look, keyOf = ({ place, says }: Line) => place + says): Look {
  const missing = (from: Look, among: Look, sign: string) => {
    const known = new Set(among.map(keyOf));
    return from
      .filter((line) => !known.has(keyOf(line)))
      .map((line) => ({ ...line, says: sign + line.says }));
  };
  return [...missing(before, after, "- "), ...missing(after, before, "+ ")];
}

/**
 * Which texts have come or gone, with the views and how far lists are scrolled. What a text says may be newer, and the
 * counts of what is new go when it has been seen.
 */
export function movements(before: Look, after: Look): Look {
  const lines = changes(before, after, ({ place, says, isText }) => (isText ? place : place + says));
  return lines.filter(({ says }) => !/^. "\d+"$/.test(says));
}
