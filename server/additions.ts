import type { HomeStatus, RedDots } from "client/Scripts/Service/routes/account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { World } from "./world";

/** The records that many features write in. */
export interface SharedRecords {
  homeStatus: HomeStatus;
  redDots: RedDots;
  /** For what is worked out, such as `is_my_friend`; what is stored goes through `players.set`. */
  userRecord: UserInfo;
}

interface Subject {
  world: World;
  /** Whose record it is. */
  uid: number;
  /** Who gets it; 0 where that is everybody. */
  viewer: number;
}

/** What a feature exports as `additions`, beside its `routes`: its own fields of those records. */
export type Additions = {
  [Name in keyof SharedRecords]?: (subject: Subject) => Partial<SharedRecords[Name]>;
};
