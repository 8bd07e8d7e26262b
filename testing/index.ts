export type { Game } from "./Game";
export type { Other } from "./Other";
export { play, type PlayOptions, type TestGame } from "./play";
export type { Target } from "./Screen";
