export const ACT_ID = 40;

/** How adventure value looks among rewards. */
export const POINTS = { name: "奇遇值", img: "ActWinterAdventure|Texture/snow_3" };

/** Every ranked pair wins the title. The first ten win a frame too; the frames' ids follow each other. */
export const RANK_TITLE = 10247;
export const FIRST_RANK_FRAME = 3246;
