/*
 * Connects the music requests to the song list, the favorites and the Jukebox of the room.
 * Ordering and removing use roomOf, and Jukebox itself decides who may do so; skipping, pausing,
 * reordering, mode and volume use ownRoomOf.
 */
import type { Handlers } from "server/feature";
import { roomWidgets } from "server/features/party/parts";
import type { Room } from "server/features/party/room";
import { ownRoomOf, roomOf } from "server/features/party/rooms";
import { Jukebox } from "./jukebox";
import { FavoriteSongs, songOf, songs } from "./songs";

// Runs on import, so loading this module is what adds the Jukebox to the room widgets.
roomWidgets.push(Jukebox);

const music: Handlers = {
  "tmproom.GetRecSongRsp": () => ({ songArray: songs }),
  "tmproom.SearchSongRsp": ({ message }) => {
    const keyword = message.keyword.trim();
    // Matches a part of the title or the singer, with case counting. A blank keyword finds every
    // song.
    return { songArray: songs.filter((song) => `${song.songName} ${song.singerName}`.includes(keyword)) };
  },
  "tmproom.GetFavoriteSongRsp": ({ world, uid }) => ({
    songArray: [...world.part(FavoriteSongs).of(uid)].toReversed(),
  }),
  "tmproom.DoFavoriteSongRsp": ({ world, uid, message: { songInfo, isAdd } }) => {
    // Only the id is taken from the client's songInfo; the song that is stored or removed comes
    // from songOf.
    const [favorites, song] = [world.part(FavoriteSongs).of(uid), songOf(songInfo?.songId)];
    if (isAdd) favorites.add(song);
    else favorites.delete(song);
  },

  "tmproom.SyncMusicRsp": (ask) => ({ musicWidget: roomOf(ask).part(Jukebox).info }),
  "tmproom.ChooseSongRsp": (ask) => changed(roomOf(ask), (box) => box.choose(ask.uid, ask.message.songId)),
  "tmproom.RemoveSongRsp": (ask) => changed(roomOf(ask), (box) => box.remove(ask.uid, ask.message.songId)),

  "tmproom.NextSongRsp": (ask) => changed(ownRoomOf(ask), (box) => box.next(ask.uid)),
  "tmproom.PauseSongRsp": (ask) => changed(ownRoomOf(ask), (box) => box.pause(ask.message.isPause)),
  "tmproom.MoveToTopRsp": (ask) => changed(ownRoomOf(ask), (box) => box.moveToTop(ask.message.songId)),
  "tmproom.ChangePlayModeRsp": (ask) => ownRoomOf(ask).part(Jukebox).setMode(ask.message.playMode),
  "tmproom.ChangeVolumeRsp": (ask) => ownRoomOf(ask).part(Jukebox).setVolume(ask.message.volume),
};

export const requests = { tmproom: music };

/**
 * Reads info after the change, so the answer shows the new queue. If the change throws, no widget
 * is answered.
 */
function changed(room: Room, change: (jukebox: Jukebox) => void) {
  const jukebox = room.part(Jukebox);
  change(jukebox);
  return { musicWidget: jukebox.info };
}
