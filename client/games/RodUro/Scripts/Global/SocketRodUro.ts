import { askRoom, type RoomParam } from "client/Scripts/ZozAdaptor/SocketParty";

/** The game's requests. A granted one changes nothing on screen; the push that follows does. */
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
