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

/** Changes with everything that moves the player. What the server said about him before that is outdated. */
export function movesSoFar(): number {
  return count;
}

/** True while such a request waits for its answer. */
export function isMoving(): boolean {
  return underWay > 0;
}

export function noteMove(): void {
  count++;
}

/** Milliseconds after which a server that has not answered has either carried out a request or lost it. */
const LATE = 5000;

/**
 * For each request. When one that moves the player fails, he may be elsewhere than the client believes: a server that
 * refuses may have a reason that the client missed, and one that does not answer may still carry it out.
 */
export async function watchMove(typeUrl: string, answer: Promise<unknown>): Promise<void> {
  if (!commands.has(typeUrl)) return;
  noteMove();
  underWay++;
  const failure = await answer.then(
    () => null,
    (refusal: unknown) => ({ refusal }),
  );
  underWay--;
  noteMove();
  if (!failure) return;
  // First the caller deals with it.
  for (const ms of isUnanswered(failure.refusal) ? [0, LATE] : [0])
    setTimeout(() => ZozEmitter.emit(NetStateEvents.MoveFailed), ms);
}

/** For an answer that nobody waits for any more: only now it is certain that the command has been carried out. */
export function noteLateAnswer(action: string): void {
  if (!commands.has(action.replace(/Rsp$/, "Req"))) return;
  noteMove();
  ZozEmitter.emit(NetStateEvents.MoveFailed);
}
