/*
 * Turns each music action into one `askRoom` call, with `RoomParam` typing the parameters by the
 * request's name. Nothing here touches the store: `removeSong` in rights.ts, for one, unwraps the
 * answer with `answerOf` and passes its `musicWidget` to `updateStore`.
 */
import { askRoom, type RoomParam } from "client/Scripts/ZozAdaptor/SocketParty";

/** The requests about the music of the room that the player is in. */
export const SocketPartyMusic = {
  syncMusic: () => askRoom("SyncMusic"),
  // The request's name is shorter than the method's, so searching for one misses the other.
  getRecommendSong: () => askRoom("GetRecSong"),
  searchSong: (param: RoomParam<"SearchSong">) => askRoom("SearchSong", param),
  chooseSong: (param: RoomParam<"ChooseSong">) => askRoom("ChooseSong", param),
  nextSong: () => askRoom("NextSong"),
  removeSong: (param: RoomParam<"RemoveSong">) => askRoom("RemoveSong", param),
  pauseSong: (param: RoomParam<"PauseSong">) => askRoom("PauseSong", param),
  moveToTop: (param: RoomParam<"MoveToTop">) => askRoom("MoveToTop", param),
  changePlayMode: (param: RoomParam<"ChangePlayMode">) => askRoom("ChangePlayMode", param),
  changeVolume: (param: RoomParam<"ChangeVolume">) => askRoom("ChangeVolume", param),
  getFavoriteSong: () => askRoom("GetFavoriteSong"),
  doFavoriteSong: (param: RoomParam<"DoFavoriteSong">) => askRoom("DoFavoriteSong", param),
};
