import type { TaskMeta } from "vitest";
import type { Chance } from "server/chance";
import type { TestGame } from "testing";
import type { RoomGameView } from "./Scripts/RoomGameView";

/**
 * Notes in a soak's `meta` every push that the view plays and every center that it opens, so that `npm run soak` can
 * tell whether all of them have occurred. `more` adds cases of the game's own: their names, and those that a push shows.
 */
export function noteCases<Push>(
  view: RoomGameView<{ rid: number }>,
  meta: TaskMeta,
  more?: { wanted: string[]; of(push: Push): string[] },
): void {
  const met = new Set<string>();
  const centers = view.centerLayer;
  const handlers = Object.entries(view.mode.handlers) as [string, { handle?(...args: unknown[]): unknown }][];
  const wanted = [
    ...handlers.map(([name]) => name),
    ...Object.keys(centers.prefabs),
    ...(more?.wanted ?? []),
  ];
  const note = (...names: string[]) => {
    for (const name of names) met.add(name);
    meta.cases = { wanted, met: [...met] };
  };
  const open = centers.open.bind(centers);
  centers.open = (name, param) => {
    note(name);
    return open(name, param);
  };
  for (const [name, handler] of handlers) {
    const handle = handler.handle?.bind(handler);
    handler.handle = (push, steps) => {
      note(name, ...(more?.of(push as Push) ?? []));
      return handle?.(push, steps);
    };
  }
}

/** Cuts the connection, hides the tab or covers the room with a page, for so many milliseconds. */
export async function beAway(game: TestGame, chance: Chance, ms: number): Promise<void> {
  const way = chance.pick(["cut", "hidden", "covered"]);
  if (way === "cut") game.cut();
  else if (way === "hidden") game.hide();
  else await game.open("Vip");
  await game.advance(ms);
  if (way === "cut") await game.mend();
  else if (way === "hidden") await game.show();
  else await game.tap("Vip/back");
}

/** From the casual lobby's page of a game into a new room of the user's. */
export async function createRoom(game: TestGame, roomType: number): Promise<void> {
  await game.open("VEzevMatch", { roomType });
  await game.tap("创建房间");
  await game.tap("确定");
}
