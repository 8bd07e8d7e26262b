export type { Game } from "./Game";
export type { Other } from "./Other";
export { LOOKED_AGAIN_MS, play, type PlayOptions, type TestGame } from "./play";
export type { Target } from "./Screen";
