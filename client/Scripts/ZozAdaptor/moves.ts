import { doubt, noteDone, noteRefusal } from "client/Scripts/Service/doubts";
import type { MessageName } from "client/Scripts/Service/protobuf";
import { isUnanswered } from "./SocketError";
import { NetStateEvents, ZozEmitter } from "./ZozEmitter";

type Request = Extract<MessageName, `${string}Req`>;

/** What a request does. One that is not here takes, gives or changes something. */
const deeds: { readonly [Name in Request]?: "reads" | "moves" } = {
  // Those that only read, or report what the player has seen.
  "chat.ClearUnReadMsgCountReq": "reads",
  "chat.ConfirmMsgReq": "reads",
  "chat.GetUnReadMsgCountReq": "reads",
  "chat.SyncMsgReq": "reads",
  "connector.BindUserReq": "reads",
  "connector.HeartbeatReq": "reads",
  "group.SyncGroupReq": "reads",
  "kmatch.SyncTeamReq": "reads",
  "tmproom.BCSyncGameInfoReq": "reads",
  "tmproom.FmSyncReq": "reads",
  "tmproom.GetFavoriteSongReq": "reads",
  "tmproom.GetRecSongReq": "reads",
  "tmproom.GetRoomListReq": "reads",
  "tmproom.GetRoomUserReq": "reads",
  "tmproom.LCSyncGameInfoReq": "reads",
  "tmproom.LCSyncSelfCardReq": "reads",
  "tmproom.OnBackgroundReq": "reads",
  "tmproom.RandRoomNameReq": "reads",
  "tmproom.SearchSongReq": "reads",
  "tmproom.SyncMusicReq": "reads",
  "tmproom.SyncRoomReq": "reads",
  "tmproom.UploadSpeakerChangeReq": "reads",
  // Those that put the player into a team, search, room or game, or take him out.
  "kmatch.AcceptInviteReq": "moves",
  "kmatch.CancelMatchReq": "moves",
  "kmatch.CreateTeamReq": "moves",
  "kmatch.ExitTeamReq": "moves",
  "kmatch.JoinTeamReq": "moves",
  "kmatch.StartGameReq": "moves",
  "kmatch.StartMatchReq": "moves",
  "tmproom.CancelMatchReq": "moves",
  "tmproom.CreateRoomReq": "moves",
  "tmproom.EnterRoomReq": "moves",
  "tmproom.ExitRoomReq": "moves",
  "tmproom.QuickEnterReq": "moves",
  "tmproom.StartMatchReq": "moves",
};

/** What the request does that has this answer, such as "kmatch.SyncTeamRsp". */
export function deedOf(action: string): "reads" | "moves" | undefined {
  return deeds[action.replace(/Rsp$/, "Req") as Request];
}

let count = 0;
let underWay = 0;

/** Grows whenever the player moves. What the server has said about his place before a move is out of date. */
export function movesSoFar(): number {
  return count;
}

/** True while a request that moves the player waits for its answer. */
export function isMoving(): boolean {
  return underWay > 0;
}

export function noteMove(): void {
  count++;
}

/** Milliseconds after which a server that has not answered has either carried out a request or lost it. */
const LATE = 5000;

/**
 * The player may be elsewhere than the screen says, so the server is asked. Whoever has sent the request deals with its
 * failure first.
 */
export function doubtPlace(ms = 0): void {
  setTimeout(() => ZozEmitter.emit(NetStateEvents.MoveFailed), ms);
}

/**
 * Called for each request. When one that moves the player is refused, the server may know something that the client has
 * missed; when it gets no answer, the server may still carry it out. Any other may have been paid for, too.
 */
export async function watch(action: string, answer: Promise<unknown>): Promise<void> {
  const deed = deedOf(action);
  if (deed === "reads") return;
  const isMove = deed === "moves";
  if (isMove) noteMove();
  underWay += Number(isMove);
  const [outcome] = await Promise.allSettled([answer]);
  underWay -= Number(isMove);
  if (isMove) noteMove();
  if (outcome.status === "fulfilled") return noteDone();
  const isLost = isUnanswered(outcome.reason);
  if (isMove) doubtPlace();
  if (isMove && isLost) doubtPlace(LATE);
  if (isLost) await doubt(action);
  else noteRefusal(action);
}

/** For an answer that nobody waits for any more. Only now it is certain that the server has dealt with the request. */
export function noteLateAnswer(action: string): void {
  if (deedOf(action) !== "moves") return;
  noteMove();
  ZozEmitter.emit(NetStateEvents.MoveFailed);
}
