import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What scene changes and music need of the games, as far as these are there. */
  interface Services {
    rodUroAudioMgr: { readonly isOpenMusic: boolean };
    bannerAdUtil: { hide(): void };
    gameStore: {
      readonly isWatcher: boolean;
      readonly isRecording: boolean;
      readonly match_type: number;
      getGamer(): { uid: number }[];
    };
    quarrowRecordMgr: { getGameSceneId(): number; getCardSkinUidList(): number[] };
    cardSkinMgr: { preload(uids: number | number[], recorded?: boolean): Promise<unknown> };
  }
}
