import { services } from "client/FirstScene/scripts/services";
import type { MessageName, Messages } from "client/Scripts/Service/protobuf";
import type { SocketAnswer } from "./DataSerializer";
import { wrapSendWithInterceptor, zozSocket } from "./ZozSocket";

type Stem = {
  [Name in MessageName]: Name extends `tmproom.${infer S}Req` ? S : never;
}[MessageName];
type Param<S extends Stem> = Partial<Messages[`tmproom.${S}Req`]>;
type Answer<S extends Stem> = `tmproom.${S}Rsp` extends MessageName ? SocketAnswer<`tmproom.${S}Rsp`> : never;

/** The room is told by the connection, not by the message. */
const send = wrapSendWithInterceptor(({ param }) => {
  const { rid } = param as { rid?: number };
  zozSocket.rid = rid || services.partyStore.roomInfo.rid;
});

function ask<S extends Stem>(stem: S, param: Param<S> & { rid?: number } = {}): Promise<Answer<S>> {
  const [typeUrl, action] = [`tmproom.${stem}Req`, `tmproom.${stem}Rsp`] as [MessageName, MessageName];
  return send({ cmd: "tmproom", typeUrl, action, param }) as Promise<Answer<S>>;
}

/** The requests of party rooms. */
export const SocketParty = {
  getRoomList: (param: Param<"GetRoomList">) => ask("GetRoomList", param),
  syncRoom: (rid: number) => ask("SyncRoom", { rid }),
  quickEnter: (param: Param<"QuickEnter">) => ask("QuickEnter", param),
  startMatch: (param: Param<"StartMatch">) => ask("StartMatch", param),
  cancelMatch: () => ask("CancelMatch"),
  uploadSpeakerChange: (param: Param<"UploadSpeakerChange">) => ask("UploadSpeakerChange", param),
  setRid: (rid: number) => void (zozSocket.rid = rid),
  getRid: () => zozSocket.rid,
};
