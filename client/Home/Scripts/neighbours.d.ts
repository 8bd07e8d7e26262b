import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What the home scene needs of party rooms. */
  interface PartyStore {
    readonly roomInfo: {
      readonly rid: number;
      /** 0 until the room has been synchronised. */
      readonly owner: number;
      readonly roomType: number;
    };
    /** The player has a seat. */
    readonly isSit: boolean;
    /** The rooms under the home page. */
    readonly partyList: readonly object[];
    /** False where the player is no longer in that room. */
    syncRoomInfo(rid?: number): Promise<boolean>;
    /** Both reject when the request fails. */
    refreshPartyList(): Promise<unknown>;
    loadPartyList(page: number): Promise<readonly object[]>;
  }

  /** What the home scene needs of features, as far as these are there. */
  interface Services {
    partyMatchMgr: { isSelfMatching(): boolean; getMatchType(): number };
    auth: {
      /** Whether the player has decided about that permission. */
      isAuth(scope: string): Promise<boolean>;
      checkAuth(key: string, onSuccess: () => void): void;
      clearButton(key: string): void;
    };
    pushChat: { register(): void; unregister(): void; getUnReadMsg(): Promise<unknown> };
    pushGroup: { register(): void; unregister(): void };
    /** The player's conversations. */
    cvsStore: { getReddotCount(): number; updateMailUnReadNum(count: number): void };
    battlePass: {
      readonly battleInfo: object | null;
      openBattlePass(): Promise<boolean>;
      /** Without a record it fetches one. */
      hasRedPoint(info?: object | null): Promise<boolean>;
    };
  }
}
