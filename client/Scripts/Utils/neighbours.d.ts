import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What the loading overlay, scene changes and music need of the games, as far as these are there. */
  interface Services {
    /** Answers whether a channel was opened for a caller that still wanted it. */
    openCustomerService(
      options?: { user?: object | null },
      isWanted?: () => boolean,
      getAuth?: () => object | null,
    ): Promise<boolean>;
    rodUroAudioMgr: { readonly isOpenMusic: boolean };
    bannerAdUtil: { hide(): void };
    gameStore: {
      readonly isWatcher: boolean;
      readonly isRecording: boolean;
      readonly match_type: number;
      getGamer(): { uid: number }[];
      getRid(): number;
      setRid(rid: number): void;
    };
    gameSceneUtil: { load(sceneId: number): Promise<unknown> };
    quarrowRecordMgr: { getGameSceneId(): number; getCardSkinUidList(): number[] };
    cardSkinMgr: { preload(uids: number | number[], recorded?: boolean): Promise<unknown> };
  }
}
