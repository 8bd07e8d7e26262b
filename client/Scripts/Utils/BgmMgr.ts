import { gameEvents, music, SoundClip } from "engine";
import { hasLoaded, services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { hooks } from "client/Scripts/hooks";
import { Account } from "client/Scripts/Store/Account";
import { EAudioBgmName } from "./AudioName";

/** The one track in the background, under the player's music setting. It plays on over scene changes. */
export class BgmMgr {
  /** What plays, or played last and is still in memory. */
  private static currentBgm: { url: string; clip: SoundClip } | null = null;
  /** The track asked for last, while it loads. */
  private static coming = "";

  static register(): void {
    gameEvents.on("show", this.resumeBgm, this);
  }

  static async playBgm(url: string): Promise<void> {
    if (!this.checkBgmSetting(url) || this.coming === url) return;
    const isPlaying = this.currentBgm?.url === url && music.clip === this.currentBgm.clip;
    this.coming = isPlaying ? "" : url;
    if (isPlaying) return;
    const clip = await AssetsHandler.loadRemoteAsset(url);
    // Meanwhile another track may have been asked for, or silence.
    if (this.coming !== url) return;
    this.coming = "";
    if (!(clip instanceof SoundClip)) return;
    if (this.currentBgm?.clip !== clip) this.releaseCurrentBgm();
    this.currentBgm = { url, clip };
    music.play(clip);
  }

  /** Stops that track, or any track if none is named. A track that is still loading does not start. */
  static stopBgm(url = "", release = true): void {
    if (!url || this.coming === url) this.coming = "";
    if (url && this.currentBgm && this.currentBgm.url !== url) return;
    music.stop();
    if (release) this.releaseCurrentBgm();
  }

  static stopPartyBgm(release = true): void {
    this.stopBgm(EAudioBgmName.RodUroBgm, release);
  }

  static resumeBgm(): void {
    const { currentBgm } = this;
    if (!currentBgm?.clip.valid) console.error("resume bgm failed: ", !!currentBgm);
    else if (!this.checkBgmSetting(currentBgm.url)) return;
    else if (music.clip === currentBgm.clip) music.resume();
    else music.play(currentBgm.clip);
  }

  /** People talk in a party room, so only its own game has music there, also while they play elsewhere. */
  static checkBgmSetting(url: string): boolean {
    if (url === EAudioBgmName.RodUroBgm) return hooks.isRodUroMusicOn?.() ?? true;
    const isInRoom = hasLoaded("partyStore") && services.partyStore.rid > 0;
    return !isInRoom && Account.getUserSetting().isOpenMusic;
  }

  static releaseCurrentBgm(): void {
    if (!this.currentBgm) return;
    console.log("release bgm: ", this.currentBgm.url);
    this.currentBgm.clip.destroy();
    this.currentBgm = null;
  }
}
