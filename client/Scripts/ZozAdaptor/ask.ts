import type { CommandMark } from "client/Scripts/Service/http";
import type { MessageName, Messages } from "client/Scripts/Service/protobuf";
import { DataSerializer, type SocketAnswer, type SocketRequest } from "./DataSerializer";
import { NetStateEvents, ZozEmitter } from "./ZozEmitter";

/** A request's full name without its ending, such as "kmatch.StartMatch". */
type Stem = { [Name in MessageName]: Name extends `${infer S}Req` ? S : never }[MessageName];
/** The same without its package, such as "StartMatch". */
export type StemIn<Package extends string> = Stem extends infer S
  ? S extends `${Package}.${infer Rest}`
    ? Rest
    : never
  : never;
export type Param<S extends Stem> = Partial<Messages[`${S}Req` & MessageName]>;
export type Answer<S extends Stem> = SocketAnswer<`${S}Rsp` & MessageName>;

/** Requests that only read, or report what the player has seen. All others take, give or change something. */
const reads = [
  "chat.ClearUnReadMsgCountReq",
  "chat.ConfirmMsgReq",
  "chat.GetUnReadMsgCountReq",
  "chat.SyncMsgReq",
  "connector.BindUserReq",
  "connector.HeartbeatReq",
  "group.SyncGroupReq",
  "kmatch.SyncTeamReq",
  "tmproom.BCSyncGameInfoReq",
  "tmproom.FmSyncReq",
  "tmproom.GetFavoriteSongReq",
  "tmproom.GetRecSongReq",
  "tmproom.GetRoomListReq",
  "tmproom.GetRoomUserReq",
  "tmproom.LCSyncGameInfoReq",
  "tmproom.LCSyncSelfCardReq",
  "tmproom.OnBackgroundReq",
  "tmproom.RandRoomNameReq",
  "tmproom.SearchSongReq",
  "tmproom.SyncMusicReq",
  "tmproom.SyncRoomReq",
  "tmproom.UploadSpeakerChangeReq",
] as const satisfies readonly `${Stem}Req`[];

type MarkOf<Name extends string> = Name extends (typeof reads)[number] ? unknown : CommandMark;

export function onlyReads(request: string): boolean {
  return (reads as readonly string[]).includes(request);
}

interface Sender {
  send(request: SocketRequest): Promise<SocketAnswer>;
}

/** The service that handles the messages of a package. */
const SERVICES = {
  chat: "chat",
  connector: "conn",
  group: "group",
  kmatch: "match",
  tmproom: "tmproom",
} as const;

/** Sends any request of the protocol but the orders at a table. */
export function ask<S extends Stem>(
  socket: Sender,
  stem: S,
  param: Param<S>,
): Promise<Answer<S>> & MarkOf<`${S}Req`> {
  const cmd = SERVICES[stem.split(".")[0] as keyof typeof SERVICES];
  const [typeUrl, action] = [`${stem}Req`, `${stem}Rsp`] as [MessageName, MessageName];
  return socket.send({ cmd, typeUrl, action, param }) as Promise<Answer<S>> & MarkOf<`${S}Req`>;
}

/** Milliseconds that a move at a table may take before the table looks what has come of it. */
const LATE = 3000;

/** For an order by which the player makes a choice, for which he has ten seconds. A new connection looks by itself. */
export async function asMove<Answer>(order: Promise<Answer>): Promise<Answer> {
  const timer = setTimeout(() => ZozEmitter.emit(NetStateEvents.TableOutdated), LATE);
  const stop = () => clearTimeout(timer);
  ZozEmitter.on(NetStateEvents.ReconnectSuccess, stop);
  try {
    return await order;
  } finally {
    stop();
    ZozEmitter.off(NetStateEvents.ReconnectSuccess, stop);
  }
}

/** Sends an order to a table of the classic game or of Duver Izu, and answers the game's own record. */
export async function askGame<Record>(
  socket: Sender,
  cmd: "quarrow" | "angry_cat",
  order: { uid: number; rid: number; command: string | number },
): Promise<Record | undefined> {
  const data = DataSerializer.obj2Buffer({ param: order, command: order.command });
  const [typeUrl, action] = ["cgame.GameActionReq", "cgame.GameActionRsp"] as const;
  const { body } = await socket.send({ cmd, typeUrl, action, param: { data } });
  return (body as { data?: { message?: Record } }).data?.message;
}
