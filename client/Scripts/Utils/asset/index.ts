export * from "./pictures";
export * from "./scenes";
export { preloadCardSkin } from "./skins";
