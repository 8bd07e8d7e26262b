/** The most points that one player can earn from games in a day. */
export const DAILY_GAME_POINTS = 100;

/** The ids of the two tasks for using a ring. */
export const RING_TASKS = [101, 102] as const;

/**
 * By activity: the title that every ranked pair wins, and the frame of the first place. The next three frame ids are
 * those of the second place, the third, and the rest of the first ten.
 */
export const RANK_PRIZES = {
  16: { title: 10029, firstFrame: 3254 },
  31: { title: 10250, firstFrame: 3250 },
  40: { title: 10247, firstFrame: 3246 },
  45: { title: 10253, firstFrame: 3258 },
  50: { title: 10178, firstFrame: 3262 },
};

export type RankedActivity = keyof typeof RANK_PRIZES;
