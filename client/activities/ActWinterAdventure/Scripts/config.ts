export const ACT_ID = 40;

/** How adventure value looks among rewards. */
export const POINTS = { name: "奇遇值", img: "ActWinterAdventure|Texture/snow_3" };
