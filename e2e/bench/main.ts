import { startGame } from "engine/web/boot";
import { instances } from "./instances";
import type { Figure } from "./measure";
import { movingSprites } from "./moving";
import { stillScenes } from "./still";

const painter = await startGame({ canvas: document.querySelector("canvas")! });
const figures: Figure[] = [instances(), stillScenes(painter), await movingSprites(painter)];
console.table(figures);
/** Set when all is measured: `npm run bench` prints it. */
Object.assign(globalThis, { bench: figures });
