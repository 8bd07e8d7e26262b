import { services } from "client/FirstScene/scripts/services";
import { ask, type Param, type StemIn } from "./ask";
import { wrapSendWithInterceptor, zozSocket } from "./ZozSocket";

type Stem = StemIn<"tmproom">;
export type RoomParam<S extends Stem> = Param<`tmproom.${S}`>;

/** The room id travels in the envelope, so it is set on the socket before each request. */
const send = wrapSendWithInterceptor(({ param }) => {
  const { rid } = param as { rid?: number };
  zozSocket.rid = rid || services.partyStore.roomInfo.rid;
});

/** Any request of the room service, for the room that the player is in unless `rid` names another. */
export function askRoom<S extends Stem>(stem: S, param: RoomParam<S> & { rid?: number } = {}) {
  return ask({ send }, `tmproom.${stem}`, param);
}

/** The requests of party rooms. */
export const SocketParty = {
  getRoomList: (param: RoomParam<"GetRoomList">) => askRoom("GetRoomList", param),
  createRoom: (param: RoomParam<"CreateRoom">) => askRoom("CreateRoom", param),
  changeRoomInfo: (param: RoomParam<"ChangeRoomInfo">) => askRoom("ChangeRoomInfo", param),
  genRoomName: (param: RoomParam<"RandRoomName">) => askRoom("RandRoomName", param),
  syncRoom: (rid: number) => askRoom("SyncRoom", { rid }),
  enterRoom: (param: RoomParam<"EnterRoom"> & { rid: number }) => askRoom("EnterRoom", param),
  quickEnter: (param: RoomParam<"QuickEnter">) => askRoom("QuickEnter", param),
  exitRoom: () => askRoom("ExitRoom"),
  kickUser: (param: RoomParam<"KickUser">) => askRoom("KickUser", param),
  getRoomMembers: () => askRoom("GetRoomUser"),
  sendMsg: (param: RoomParam<"SendMsg">) => askRoom("SendMsg", param),
  sendEmoji: (param: RoomParam<"SendFaceAnim">) => askRoom("SendFaceAnim", param),
  toggleMusicWidget: (param: RoomParam<"OpenMusicWidget">) => askRoom("OpenMusicWidget", param),
  onBackground: () => askRoom("OnBackground"),
  startMatch: (param: RoomParam<"StartMatch">) => askRoom("StartMatch", param),
  cancelMatch: () => askRoom("CancelMatch"),
  uploadSpeakerChange: (param: RoomParam<"UploadSpeakerChange">) => askRoom("UploadSpeakerChange", param),
  setRid: (rid: number) => void (zozSocket.rid = rid),
  getRid: () => zozSocket.rid,
};

/** The requests about the seats of the room that the player is in. */
export const SocketSeat = {
  sit: (param: RoomParam<"Sit">) => askRoom("Sit", param),
  unSit: () => askRoom("UnSit"),
  forceUnSit: (param: RoomParam<"ForceUnSit">) => askRoom("ForceUnSit", param),
  forbidSpeak: (param: RoomParam<"ForbidSpeak">) => askRoom("ForbidSpeak", param),
  forbidSeat: (param: RoomParam<"ForbidSeat">) => askRoom("ForbidSeat", param),
  switchSeat: (param: RoomParam<"SwitchSeat">) => askRoom("SwitchSeat", param),
  acceptSwitchSeat: (param: RoomParam<"AcceptSwitch">) => askRoom("AcceptSwitch", param),
};
