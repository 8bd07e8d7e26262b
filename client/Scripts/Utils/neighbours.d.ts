import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  /** What the loading overlay, scene changes and music need of the games, as far as these are there. */
  interface Services {
    rodUroAudioMgr: { readonly isOpenMusic: boolean };
    bannerAdUtil: { hide(): void };
    quarrowRecordMgr: { getGameSceneId(): number; getCardSkinUidList(): number[] };
    cardSkinMgr: { preload(uids: number | number[], recorded?: boolean): Promise<unknown> };
  }
}
