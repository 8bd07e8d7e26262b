/*
 * Sends the game's requests to the room through askRoom and hands its result back to the caller.
 * It also ties the shared toast helpers to this game by turning their text into a ShowToast event.
 */
import { toasts } from "client/games/RoomGame/Scripts/toasts";
import { askRoom, type RoomParam } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinCustomEvents } from "../Define/VEzevEnum";

/** The game's requests. A granted one changes nothing on screen; the push that follows does. */
export const SocketVEzev = {
  joinGame: (param: RoomParam<"JoinGame"> = {}) => askRoom("JoinGame", param),
  gameReady: () => askRoom("GameReady"),
  gameUnReady: () => askRoom("GameUnReady"),
  startGame: () => askRoom("StartGame"),
  leaveGame: () => askRoom("LeaveGame"),
  // The command's name stands twice, in RoomParam for the type of the argument and in askRoom for
  // the request, so both must change together.
  modWinCondition: (param: RoomParam<"BCModWinCondition">) => askRoom("BCModWinCondition", param),
  syncGameInfo: () => askRoom("BCSyncGameInfo"),
  playCard: (param: RoomParam<"BCPlayCard">) => askRoom("BCPlayCard", param),
  // No roll is sent along; the value of the die arrives as randValue in the push.
  playerMove: () => askRoom("BCMove"),
  randZadoCound: () => askRoom("BCRandZadoCount"),
  randZadoPosition: () => askRoom("BCRandZadoPosition"),
  chooseBindUser: (param: RoomParam<"BCChooseBindUser">) => askRoom("BCChooseBindUser", param),
  gatherCoin: () => askRoom("BCGatherCoin"),
  upgradeBase: (param: RoomParam<"BCDealUpgradeBase">) => askRoom("BCDealUpgradeBase", param),
  dealZado: (param: RoomParam<"BCDealZado">) => askRoom("BCDealZado", param),
};

/** Its toasts appear in the middle of the board. */
export const { showToast, toastRefusal, toastIfUnseated } = toasts((text) =>
  ZozEmitter.emit(EBCoinCustomEvents.ShowToast, text),
);
