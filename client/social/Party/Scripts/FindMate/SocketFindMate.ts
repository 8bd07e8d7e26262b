import { askRoom, type RoomParam } from "client/Scripts/ZozAdaptor/SocketParty";

/** The requests of the find-mate game in the room that the player is in. */
export const SocketFindMate = {
  syncGame: () => askRoom("FmSync"),
  nextStep: () => askRoom("FmNextStep"),
  fillCondition: (param: RoomParam<"FmFillCondition">) => askRoom("FmFillCondition", param),
  watcherSelect: () => askRoom("FmWatcherSelect"),
  bid: (param: RoomParam<"FmBid">) => askRoom("FmBid", param),
  guestSelect: (param: RoomParam<"FmGuestSelect">) => askRoom("FmGuestSelect", param),
};
