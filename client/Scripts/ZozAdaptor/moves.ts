import { isUnanswered } from "client/Scripts/Service/ApiError";
import { noteRefusal } from "client/Scripts/Service/doubts";
import type { MessageName } from "client/Scripts/Service/protobuf";
import { NetStateEvents, ZozEmitter } from "./ZozEmitter";

type Request = Extract<MessageName, `${string}Req`>;

/** Those that put the player into a team, search, room or game, or take him out. */
const moves: ReadonlySet<MessageName> = new Set<Request>([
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
const underWay: MessageName[] = [];

/** Grows whenever the player moves. What the server has said about his place before a move is out of date. */
export function movesSoFar(): number {
  return count;
}

/** True while a request that moves the player waits for its answer. */
export function isMoving(): boolean {
  return underWay.length > 0;
}

/** The same for a request that lets him into a team or out of it. */
export function isChangingTeam(): boolean {
  return underWay.some((request) => request.startsWith("kmatch."));
}

export function noteMove(): void {
  count++;
}

/**
 * The player may be elsewhere than the screen says, so the server is asked. Whoever has sent the request deals with its
 * failure first.
 */
export function doubtPlace(): void {
  setTimeout(() => ZozEmitter.emit(NetStateEvents.MoveFailed));
}

/**
 * Called for each request. When one that moves the player has failed, the server may know better where he is; that look
 * brings the purse up to date too.
 */
export async function watch(request: MessageName, answer: Promise<unknown>): Promise<void> {
  if (!moves.has(request)) return;
  noteMove();
  underWay.push(request);
  const [outcome] = await Promise.allSettled([answer]);
  underWay.splice(underWay.indexOf(request), 1);
  noteMove();
  if (outcome.status === "fulfilled") return;
  doubtPlace();
  if (!isUnanswered(outcome.reason)) noteRefusal(request);
}
