/*
 * Turns two flags into one state; a claim outranks unfinished progress.
 */
import { TaskState } from "client/Scripts/Service/Constant";

export function taskState(isDone: boolean, isClaimed: boolean): TaskState {
  if (isClaimed) return TaskState.CLAIMED;
  return isDone ? TaskState.FINISHED : TaskState.UNFINISHED;
}
