/*
 * Turns calls about teams and matches into named `kmatch` requests with their parameters. Each
 * method hands itself to `ask`, together with a name that has no `Req` or `Rsp` ending, and
 * returns what `ask` gives back. Nothing is stored here: callers such as `fetchTeam` take the
 * answer into the stores themselves.
 */
import { ask, type Param } from "./ask";
import type { SocketAnswer, SocketRequest } from "./DataSerializer";

/** The requests of the matching service. */
export abstract class MatchRequests {
  /**
   * Left to the subclass that has the connection, so the methods below work with whatever does the
   * sending.
   */
  abstract send(request: SocketRequest): Promise<SocketAnswer>;

  /**
   * Callers have to expect a rejection: `followTeam` catches it and reports that the team could
   * not be fetched.
   */
  syncTeam(tid: number) {
    return ask(this, "kmatch.SyncTeam", { tid });
  }

  createMatch(gameType: number, matchType: number, betLevel: number) {
    return ask(this, "kmatch.CreateTeam", { gameType, matchType, betLevel });
  }

  startMatch(tid: number) {
    return ask(this, "kmatch.StartMatch", { tid });
  }

  cancelMatch(tid: number) {
    return ask(this, "kmatch.CancelMatch", { tid });
  }

  exitTeam(tid: number) {
    return ask(this, "kmatch.ExitTeam", { tid });
  }

  prepare(tid: number, isReady: boolean) {
    return ask(this, "kmatch.Ready", { tid, isReady });
  }

  switchSeat(tid: number, seatNum: number) {
    return ask(this, "kmatch.SwitchSeat", { tid, seatNum });
  }

  changeTeamType(tid: number, matchType: number) {
    return ask(this, "kmatch.ChangeTeamType", { tid, matchType });
  }

  joinTeam(tid: number) {
    return ask(this, "kmatch.JoinTeam", { tid });
  }

  inviteFriend(tid: number, targetUid: number) {
    return ask(this, "kmatch.InviteFriend", { tid, targetUid });
  }

  acceptInvite(param: Param<"kmatch.AcceptInvite">) {
    return ask(this, "kmatch.AcceptInvite", param);
  }

  acceptSwitch(param: Param<"kmatch.AcceptSwitch">) {
    return ask(this, "kmatch.AcceptSwitch", param);
  }

  startGame(tid: number) {
    return ask(this, "kmatch.StartGame", { tid });
  }

  kickUser(tid: number, kickUid: number) {
    return ask(this, "kmatch.KickUser", { tid, kickUid });
  }

  sendMsg(param: Param<"kmatch.SendMsg">) {
    return ask(this, "kmatch.SendMsg", param);
  }
}
