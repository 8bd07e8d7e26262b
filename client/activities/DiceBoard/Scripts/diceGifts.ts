/** The gift that earns coloured dice on each board. */
export const DICE_GIFTS = { lunarYear: 2010, winter: 2004 };
/** So many of these gifts earn one coloured die. */
export const GIFTS_A_DIE = 5;
