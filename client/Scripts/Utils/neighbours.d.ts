import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What the loading overlay, scene changes and music need of the games, as far as these are there. */
  interface Services {
    rodUroAudioMgr: { readonly isOpenMusic: boolean };
    bannerAdUtil: { hide(): void };
    gameStore: {
      readonly isWatcher: boolean;
      readonly isRecording: boolean;
      /** Nobody is to know who plays. */
      readonly isAnonymousMode: boolean;
      readonly match_type: number;
      getGamer(): { uid: number }[];
      /** As the viewer sees them sit. */
      getGamerSeat(): { uid: number }[];
      getRid(): number;
      setRid(rid: number): void;
    };
    quarrowRecordMgr: { getGameSceneId(): number; getCardSkinUidList(): number[] };
    cardSkinMgr: { preload(uids: number | number[], recorded?: boolean): Promise<unknown> };
  }
}
