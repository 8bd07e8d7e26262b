import type { HomeStatus, RedDots } from "client/Scripts/Service/routes/account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { World } from "./world";

/** The records to which many features add fields. */
export interface SharedRecords {
  homeStatus: HomeStatus;
  redDots: RedDots;
  /** For computed fields, such as `is_my_friend`; stored fields go through `players.set`. */
  userRecord: UserInfo;
}

interface Subject {
  world: World;
  /** Whose record it is. */
  uid: number;
  /** The player who receives the record; 0 when it is sent to everybody. */
  viewer: number;
}

/** What a feature exports as `additions`, beside its `routes`: its own fields of those records. */
export type Additions = {
  [Name in keyof SharedRecords]?: (subject: Subject) => Partial<SharedRecords[Name]>;
};
