/*
 * Stages the music player for pictures: in a room of the player's own with three songs ordered, in
 * a room where music is already on, and by itself. `withMusic` builds the first kind and returns
 * once the card is on the screen.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { Jukebox } from "server/features/music/jukebox";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import type { Game } from "testing";
import { moments } from "testing/moments";

async function withMusic(game: Game, roomType?: number) {
  // Without a room type the key is left out entirely, so the default of `stageRoom` applies.
  const room = stageRoom(game.world, game.uid, { guests: 5, seated: 3, ...(roomType && { roomType }) });
  room.toggleMusicWidget(true);
  // Empty seats have uid 0 and are dropped, because each song below needs a seated person to order
  // it; at least three must remain.
  const seated = room.seats.map(({ uid }) => uid).filter(Boolean);
  ["seaside", "fishDance", "rain"].forEach((song, index) => room.part(Jukebox).choose(seated[index]!, song));
  await game.open("Party", { rid: room.rid });
  await game.until("PartyMusicWidget/card");
}

export default moments({
  async "party music"(game) {
    const room = game.world
      .part(Rooms)
      .list()
      .find(({ isMusicWidgetOpen }) => isMusicWidgetOpen)!;
    await game.open("Party", { rid: room.rid });
    await game.advance(6000);
  },

  "party music in a game": (game) => withMusic(game, tmproom.RoomType.RodUro),

  PartyMusicWidget: (game) => game.open("PartyMusicWidget"),

  async PartyMusic(game, picture) {
    await withMusic(game);
    await game.advance(12_000);
    await game.tap("PartyMusicWidget/card");
    // The second row's heart, so the list shows a favourite among others.
    await game.tap("song/fav", { nth: 1 });
    await picture("songs");
    await game.type("songs/search", "没有这首歌");
    await picture("nothing found");
    // The badge leads from the songs to the queue, which is pictured with the volume slider open.
    await game.tap("songs/badge");
    await game.tap("controls/volume");
    await picture("queue");
  },
});
