/*
 * Builds the song catalogue once at load from the scores, taking the duration from the arranged
 * loop, in seconds, times 1000.
 */
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Refusal } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import { arrange } from "tools/sound/kit";
import { scores } from "./scores";

/** The catalogue. A song gets its `uid` when somebody orders it. */
export const songs: tmproom.SongInfo[] = Object.entries(scores).map(([songId, score]) => ({
  songId,
  uid: 0,
  songName: score.name,
  singerName: score.singer,
  audioUrl: `/files/song/${songId}.mp3`,
  lycInfo: "",
  durationMs: Math.round(arrange(score).loop! * 1000),
}));

export function songOf(id: string | undefined): tmproom.SongInfo {
  // An undefined or unknown id finds nothing and is refused.
  const song = songs.find(({ songId }) => songId === id);
  if (!song) throw new Refusal(500, "歌曲不存在");
  return song;
}

/** Oldest first. */
export class FavoriteSongs extends PerPlayer<Set<tmproom.SongInfo>> {
  /**
   * The set compares songs by object identity, so add the catalogue's own objects, as `songOf`
   * returns them.
   */
  protected create() {
    return new Set<tmproom.SongInfo>();
  }
}
