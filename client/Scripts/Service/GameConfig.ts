/** The coins that a player must hold to start a match, by bet level. */
export const GAME_RATE_COIN: Readonly<Record<number, number>> = { 1: 100, 2: 200, 3: 800, 4: 2000 };
