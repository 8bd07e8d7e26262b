/** The points of the tasks by id, and of the invitations by number; both count from 1. */
export const TaskScoreSingle = [10, 10, 10, 20, 100, 150, 150, 150];
export const InviteScore = [20, 20, 20, 20, 40, 40, 40, 40, 50, 60];

export const DRAW_PRICE = 20;

export const getTaskScore = (taskId: number): number => TaskScoreSingle[taskId - 1] ?? 0;
export const getInviteScore = (number: number): number => InviteScore[number - 1] ?? 0;
