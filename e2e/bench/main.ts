/*
 * Starts the engine on the page's canvas, runs the four measurements and logs each figure as it
 * comes.
 */
import { startGame } from "engine/web/boot";
import { instances } from "./instances";
import { flungList } from "./lists";
import type { Figure } from "./measure";
import { movingSprites } from "./moving";
import { stillScenes } from "./still";

const painter = await startGame({ canvas: document.querySelector("canvas")! });
const figures: Figure[] = [];
// One after the other, so that no measurement disturbs the next. Each is offered the painter,
// though instances takes no argument.
for (const measure of [instances, stillScenes, movingSprites, flungList]) {
  const figure = await measure(painter);
  figures.push(figure);
  console.log(`${figure.name}: ${figure.value} (goal: ${figure.goal})`);
}
// Set when all is measured: `npm run bench` prints it.
Object.assign(globalThis, { bench: figures });
