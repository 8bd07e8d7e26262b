import type { MessageName } from "client/Scripts/Service/protobuf";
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

/**
 * For each request. When one that moves the player fails, he may be elsewhere than the client believes: a server that
 * does not answer may have carried it out all the same, and one that refuses may have a reason that the client missed.
 */
export async function watchMove(typeUrl: string, answer: Promise<unknown>): Promise<void> {
  if (!commands.has(typeUrl)) return;
  noteMove();
  underWay++;
  const isDone = await answer.then(
    () => true,
    () => false,
  );
  underWay--;
  noteMove();
  // First the caller deals with it.
  if (!isDone) setTimeout(() => ZozEmitter.emit(NetStateEvents.MoveFailed), 0);
}

/** For an answer that nobody waits for any more: only now it is certain that the command has been carried out. */
export function noteLateAnswer(action: string): void {
  if (!commands.has(action.replace(/Rsp$/, "Req"))) return;
  noteMove();
  ZozEmitter.emit(NetStateEvents.MoveFailed);
}
