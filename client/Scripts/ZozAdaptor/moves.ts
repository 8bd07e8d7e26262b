import type { MessageName } from "client/Scripts/Service/protobuf";
import { isUnanswered } from "./SocketError";
import { NetStateEvents, ZozEmitter } from "./ZozEmitter";

/** The requests that put the player into a team, search, room or game, or take him out. */
const commands: ReadonlySet<string> = new Set<MessageName>([
  "kmatch.AcceptInviteReq",
  "kmatch.CancelMatchReq",
  "kmatch.CreateTeamReq",
  "kmatch.ExitTeamReq",
  "kmatch.JoinTeamReq",
  "kmatch.StartGameReq",
  "kmatch.StartMatchReq",
  "tmproom.CancelMatchReq",
  "tmproom.CreateRoomReq",
  "tmproom.EnterRoomReq",
  "tmproom.ExitRoomReq",
  "tmproom.QuickEnterReq",
  "tmproom.StartMatchReq",
]);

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
 * missed; when it gets no answer, the server may still carry it out.
 */
export async function watchMove(typeUrl: string, answer: Promise<unknown>): Promise<void> {
  if (!commands.has(typeUrl)) return;
  noteMove();
  underWay++;
  const [outcome] = await Promise.allSettled([answer]);
  underWay--;
  noteMove();
  if (outcome.status === "fulfilled") return;
  doubtPlace();
  if (isUnanswered(outcome.reason)) doubtPlace(LATE);
}

/** For an answer that nobody waits for any more. Only now it is certain that the server has dealt with the request. */
export function noteLateAnswer(action: string): void {
  if (!commands.has(action.replace(/Rsp$/, "Req"))) return;
  noteMove();
  ZozEmitter.emit(NetStateEvents.MoveFailed);
}
