import { deviceNow, gameEvents, Music, music as background, SoundClip } from "engine";
import { autorun } from "mobx";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { voip } from "client/Scripts/Utils/Voip2";
import { partyMusicStore as store } from "./PartyMusicStore";

/** A song that is less than this out of step with the room plays on without a jump. */
const DRIFT_MS = 1000;

/** Makes the room's song heard, from where the room is in it, wherever the room's voices are heard. */
export class SongPlayer {
  private readonly track = new Music();
  private readonly download = new Latest({ valid: true });
  /** Only the last song stays in memory. */
  private clip: SoundClip | null = null;
  /** When the song that is heard would have begun, by the wall clock. */
  private begunAt = 0;
  private isRoomHeard = true;

  /** Follows the store for the rest of the run. `isInRoom` must read observable state. */
  follow(isInRoom: () => boolean): void {
    voip.onStateChange(({ rid, isEarOn, isEarDisabled }) => {
      this.isRoomHeard = rid === PartyStore.voipRid && isEarOn && !isEarDisabled;
      this.setVolume();
    });
    autorun(() => this.setVolume());
    const keepStep = () => {
      if (!isInRoom() || !store.hasSong) this.unload();
      else if (store.isPause) this.stop();
      else if (!this.isHeardAt(store.curSong.audioUrl, store.playedMs())) this.play(store.curSong.audioUrl);
    };
    autorun(keepStep);
    // The sound stood still while the app was hidden, and the room went on.
    gameEvents.on("show", () => {
      this.begunAt = 0;
      keepStep();
    });
  }

  private isHeardAt(url: string, playedMs: number): boolean {
    return this.track.clip?.address === url && Math.abs(deviceNow() - this.begunAt - playedMs) < DRIFT_MS;
  }

  private async play(url: string): Promise<void> {
    this.stop();
    const clip = await this.download.of(AssetsHandler.loadRemoteAsset(url));
    if (clip === GONE || !(clip instanceof SoundClip)) return;
    clip.retain();
    this.clip?.release();
    this.clip = clip;
    const playedMs = store.playedMs();
    this.begunAt = deviceNow() - playedMs;
    this.track.play(clip, playedMs / 1000);
    // A game's own theme would clash with the song.
    background.volume = 0;
  }

  private stop(): void {
    this.download.drop();
    this.track.stop();
    background.volume = 1;
  }

  private unload(): void {
    this.stop();
    this.clip?.release();
    this.clip = null;
  }

  private setVolume(): void {
    this.track.volume = (store.volume / 100) * Number(this.isRoomHeard);
  }
}
