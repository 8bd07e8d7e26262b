import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What the home scene needs of features, as far as these are there. */
  interface Services {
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
