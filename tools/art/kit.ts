export * from "./picture";
export * from "./kit/cards";
export * from "./kit/controls";
export * from "./kit/icon";
export { ink, tones, type Color } from "./kit/palette";
export * from "./kit/scenery";
export * from "./kit/surfaces";
export * from "./kit/treasures";
export * from "./kit/words";
