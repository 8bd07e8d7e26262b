import { askRoom, type RoomParam } from "client/Scripts/ZozAdaptor/SocketParty";

/** A success changes nothing by itself: the server's push does. */
export const SocketRodUro = {
  joinGame: () => askRoom("JoinGame"),
  gameReady: () => askRoom("GameReady"),
  gameUnReady: () => askRoom("GameUnReady"),
  startGame: () => askRoom("StartGame"),
  leaveGame: () => askRoom("LeaveGame"),
  syncGameInfo: () => askRoom("LCSyncGameInfo"),
  getSelfCardInfo: () => askRoom("LCSyncSelfCard"),
  playCard: (param: RoomParam<"LCPlayCard">) => askRoom("LCPlayCard", param),
  query: () => askRoom("LCQuery"),
  triggerZado: (param: RoomParam<"LCTriggerZado">) => askRoom("LCTriggerZado", param),
};
