/*
 * Keeps two switches in storage and lets the one for voice decide whether sounds are preloaded and
 * played. Both are read once, when the instance is made; after that the setters keep field and
 * storage in step. Changing the music switch does not start or stop any music by itself.
 */
import { storage } from "engine";
import { RodUroAudioList } from "./AudioName";
import { AudioUtil } from "./AudioUtil";
import { Singleton } from "./Singleton";

const [VOICE_KEY, MUSIC_KEY] = ["LIE_CAT_AUDIO_KEY", "LIE_CAT_MUSIC_KEY"];

/**
 * A missing or empty entry counts as on.
 */
const isOn = (key: string) => (storage.get(key) || "1") === "1";

/** RodUro has its own switches for sounds and music, whatever the account's settings say. */
export class RodUroAudioMgr extends Singleton<RodUroAudioMgr>() {
  private voice = isOn(VOICE_KEY);
  private music = isOn(MUSIC_KEY);

  get isOpenVoice(): boolean {
    return this.voice;
  }
  set isOpenVoice(on: boolean) {
    // Written only on a change. A sound that is already playing goes on.
    if (on !== this.voice) storage.set(VOICE_KEY, on ? "1" : "0");
    this.voice = on;
  }

  get isOpenMusic(): boolean {
    return this.music;
  }
  set isOpenMusic(on: boolean) {
    if (on !== this.music) storage.set(MUSIC_KEY, on ? "1" : "0");
    this.music = on;
  }

  async preloadAudioEffect(): Promise<void> {
    if (this.voice) await AudioUtil.preloadAudio(RodUroAudioList);
  }

  releaseAudioEffect(): void {
    // Does not ask the switch, which may have been turned off since the preload.
    AudioUtil.releaseAudioAssets(RodUroAudioList);
  }

  playAudio(file: string, loop = false, stopOthers = false): void {
    if (this.voice) AudioUtil.playAudio(file, loop, stopOthers, true);
  }

  stopAudio(file: string): void {
    AudioUtil.stopAudio(file);
  }

  /** Stops the music too. */
  stopAllAudio(): void {
    AudioUtil.stopAllAudio();
  }
}
