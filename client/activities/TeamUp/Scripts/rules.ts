/** What games can give one player a day. */
export const DAILY_GAME_POINTS = 100;

/** The ids of the two tasks for using a ring. */
export const RING_TASKS = [101, 102] as const;
