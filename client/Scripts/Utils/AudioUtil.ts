import { music, SoundClip, sounds } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { Gender } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { AudioName } from "./AudioName";

/** Values are web addresses, or paths under the asset server. */
type SoundTable = Readonly<Record<string, string>>;

/** Sound effects, under the player's sound setting. */
export class AudioUtil {
  /** The clips of the preloaded tables, by address. */
  private static readonly audioAssetMap = new Map<string, SoundClip>();
  /** The id of the effect last started for each sound. */
  private static readonly audioUrlIdMap = new Map<string, number>();
  /** The sounds that are loading and have not been stopped meanwhile. */
  private static readonly loadingAudioMap = new Set<string>();

  /** `force` is for games with a sound setting of their own. */
  static async playAudio(
    reference: string | SoundClip | null | undefined,
    loop = false,
    stopOthers = false,
    force = false,
  ): Promise<void> {
    if (!reference) return;
    const allowed = () => force || Account.getUserSetting().isOpenVoice;
    if (!allowed() || stopOthers) this.stopAudio();
    if (!allowed()) return;
    if (typeof reference !== "string") {
      // A view's clips are released with it, which may be before the answer that is to play one.
      if (reference.sound) sounds.play(reference, { loop });
      return;
    }
    this.loadingAudioMap.add(reference);
    const clip = await loadSound(reference);
    // Its game may have ended and released it while it loaded.
    if (this.loadingAudioMap.delete(reference) && clip?.sound && allowed()) {
      this.audioUrlIdMap.set(reference, sounds.play(clip, { loop }));
    }
  }

  static stopAudio(reference?: string): void {
    if (reference === undefined) {
      sounds.stopAll();
      this.audioUrlIdMap.clear();
      this.loadingAudioMap.clear();
      return;
    }
    this.loadingAudioMap.delete(reference);
    sounds.stop(this.audioUrlIdMap.get(reference) ?? 0);
    this.audioUrlIdMap.delete(reference);
  }

  static stopAllAudio(): void {
    this.stopAudio();
    music.stop();
  }

  /** Keeps a game's sounds in memory, so that they start without a download. */
  static async preloadAudio(table: SoundTable): Promise<void> {
    const missing = new Set(Object.values(table).filter((url) => !this.audioAssetMap.has(url)));
    await Promise.all(
      [...missing].map(async (url) => {
        const clip = await loadSound(url);
        if (clip && !this.audioAssetMap.has(url)) this.audioAssetMap.set(url, clip.retain() as SoundClip);
      }),
    );
  }

  static releaseAudioAssets(table: SoundTable): void {
    for (const url of new Set(Object.values(table))) {
      this.audioAssetMap.get(url)?.release();
      this.audioAssetMap.delete(url);
    }
  }

  static playUseCard(uid: number): void {
    this.playVoiceLine(uid, "use");
  }

  static playBeUseCard(uid: number): void {
    this.playVoiceLine(uid, "be_use");
  }

  static playClickedAudio(): void {
    this.playAudio(AudioName.Click);
  }

  static getGenderByUid(uid: number): "male" | "female" {
    return (UserCache.getUserInfo(uid)?.gender ?? Gender.Male) === Gender.Male ? "male" : "female";
  }

  private static playVoiceLine(uid: number, line: "use" | "be_use"): void {
    const take = Math.floor(Math.random() * 3);
    this.playAudio(`audio/${this.getGenderByUid(uid)}_${line}_${take}.mp3`);
  }
}

async function loadSound(reference: string): Promise<SoundClip | null> {
  const asset = await AssetsHandler.loadRemoteAsset(reference);
  return asset instanceof SoundClip ? asset : null;
}
