export enum NoviceTaskStatus {
  UnFinish = 0,
  Finish = 1,
  Receive = 2,
}

/** Where an ad stands; each host has its own ad unit for it. */
export enum AdType {
  Banner = 1,
  Sign = 2,
  FlipCard = 3,
  FreePoint = 4,
  Strength = 5,
  FreeProp = 6,
  Task = 7,
}

export enum TaskLevel {
  Simple = 1,
  Hard = 2,
}

export enum MoneyTaskStatus {
  Pending = 0,
  Working = 1,
  Completed = 2,
  Received = 3,
}

/** Of an activity's or a newbie's task. */
export enum TaskState {
  UNFINISHED = 1,
  FINISHED = 2,
  CLAIMED = 3,
}
