/** The coins on each piece of the puzzle, by chip id from 1. */
export const CHIP_COINS = [50, 50, 200, 50, 100, 50, 100, 50, 200];
