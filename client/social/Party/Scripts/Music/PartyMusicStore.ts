import { deviceNow } from "engine";
import { makeAutoObservable, observableRef } from "mobx";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { tmproom } from "client/Scripts/Service/protobuf";
import { logRefusal, showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketPartyMusic } from "./SocketPartyMusic";

export type Song = tmproom.SongInfo;
type WholeState = tmproom.SyncMusicRsp["musicWidget"];

export const EMPTY_SONG: Song = {
  songId: "",
  uid: 0,
  songName: "",
  singerName: "",
  audioUrl: "",
  lycInfo: "",
  durationMs: 0,
};

/** The music of the room that the player is in, as the server tells it, and the player's favourite songs. */
class PartyMusicStore {
  /** The queue. It holds the current song too. */
  songArray: Song[] = [];
  curSong = EMPTY_SONG;
  playMode: number = tmproom.MusicPlayMode.PM_InOrder;
  isPause = false;
  /** How much of the current song had been played at `markedAt`. */
  playDuration_ms = 0;
  /** 0 to 100 */
  volume = 50;
  /** Newest first. */
  favSongArray: Song[] = [];
  private markedAt = 0;

  constructor() {
    makeAutoObservable(this, {
      songArray: observableRef,
      curSong: observableRef,
      favSongArray: observableRef,
    });
  }

  get hasSong(): boolean {
    return !!this.curSong.songId;
  }

  get isPlaying(): boolean {
    return this.hasSong && !this.isPause;
  }

  get choosedMusicIds(): string[] {
    return this.songArray.map(({ songId }) => songId);
  }

  /** The milliseconds of the current song that have been played by now. */
  playedMs(): number {
    const since = this.isPlaying ? deviceNow() - this.markedAt : 0;
    return Math.min(this.playDuration_ms + since, this.curSong.durationMs);
  }

  isMusicChoosed(songId: string): boolean {
    return this.choosedMusicIds.includes(songId);
  }

  isMusicFav(id: string): boolean {
    return this.favSongArray.some(({ songId }) => songId === id);
  }

  /** Without `info` the store is emptied, as for a room without music. */
  updateStore(info?: WholeState): void {
    this.songArray = info?.songArray ?? [];
    this.curSong = info?.curSong ?? EMPTY_SONG;
    this.playMode = info?.playMode ?? tmproom.MusicPlayMode.PM_Undefined;
    this.volume = info?.volume ?? 0;
    this.mark(info?.playDurationMs ?? 0, !!info?.isPause);
  }

  updateStorePartial(fields: { volume: number } | { playMode: number }): void {
    Object.assign(this, fields);
  }

  setPaused(isPause: boolean): void {
    this.mark(this.playedMs(), isPause);
  }

  /** The first song of a queue begins at once. */
  addSong(song: Song): void {
    if (this.isMusicChoosed(song.songId)) return;
    if (!this.songArray.length) {
      this.curSong = song;
      this.mark(0, false);
    }
    this.songArray = [...this.songArray, song];
  }

  setFavSongArray(songs: Song[]): void {
    this.favSongArray = songs;
  }

  /** After a failure the last state stays. */
  async syncMusic(): Promise<void> {
    await SocketPartyMusic.syncMusic().then(({ body }) => this.updateStore(body.musicWidget), logRefusal);
  }

  chooseSong(songId: string): Promise<void> {
    return this.adopt(SocketPartyMusic.chooseSong({ songId }));
  }

  togglePlay(): Promise<void> {
    return this.adopt(SocketPartyMusic.pauseSong({ isPause: !this.isPause }));
  }

  nextMusic(): Promise<void> {
    return this.adopt(SocketPartyMusic.nextSong());
  }

  moveToTop(songId: string): Promise<void> {
    return this.adopt(SocketPartyMusic.moveToTop({ songId }));
  }

  /** The volume changes on this client at once, and stays even if the server refuses it. */
  changeVolume(volume: number): void {
    this.volume = volume;
    answerOf(SocketPartyMusic.changeVolume({ volume: Math.trunc(volume) }));
  }

  /** Answers whether the server agreed. The mode itself comes with its push. */
  async changePlayMode(playMode: number): Promise<boolean> {
    return !!(await answerOf(SocketPartyMusic.changePlayMode({ playMode })));
  }

  addFavSong(song: Song): Promise<void> {
    return this.changeFavourites(song, true);
  }

  removeFavSong(song: Song): Promise<void> {
    return this.changeFavourites(song, false);
  }

  private async changeFavourites(song: Song, isAdd: boolean): Promise<void> {
    const tap = { screen_name: "语音房音乐控件弹窗", btn_name: isAdd ? "收藏" : "取消收藏" };
    thinkingDataUtil.track(TDEvent.AppClick, { ...tap, song_id: song.songId });
    if (!(await answerOf(SocketPartyMusic.doFavoriteSong({ songInfo: song, isAdd })))) return;
    const others = this.favSongArray.filter(({ songId }) => songId !== song.songId);
    this.setFavSongArray(isAdd ? [song, ...others] : others);
  }

  private async adopt(request: Promise<{ body: tmproom.SyncMusicRsp }>): Promise<void> {
    const answer = await answerOf(request);
    if (answer) this.updateStore(answer.musicWidget);
  }

  private mark(playedMs: number, isPause: boolean): void {
    this.playDuration_ms = playedMs;
    this.markedAt = deviceNow();
    this.isPause = isPause;
  }
}

/** The answer's body. A refusal is shown as a toast and resolves to undefined. */
export function answerOf<Body>(request: Promise<{ body: Body }>): Promise<Body | void> {
  return request.then(
    ({ body }) => body,
    (refusal: unknown) => showRefusal(refusal, "操作失败"),
  );
}

export const partyMusicStore = new PartyMusicStore();
