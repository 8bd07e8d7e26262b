/** The coins that a player must hold to start a match, by bet level. */
export const GAME_RATE_COIN: Readonly<Record<number, number>> = { 1: 100, 2: 200, 3: 800, 4: 2000 };
/** What a match at each stake takes from everybody who plays it. */
export const MATCH_COST: Readonly<Record<number, number>> = { 1: 12, 2: 24, 3: 96, 4: 240 };

/** The prop id of the card recorder, for the stakes that have one. */
export const CARD_RECORDERS: Readonly<Record<number, number>> = { 1: 1204, 2: 1205 };
/** So many recorders a day are given for a share. */
export const RECORDER_SHARES_A_DAY = 3;
