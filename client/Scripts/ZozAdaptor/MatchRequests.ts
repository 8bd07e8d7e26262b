import type { MessageName, Messages } from "client/Scripts/Service/protobuf";
import type { SocketAnswer, SocketRequest } from "./DataSerializer";

type Stem = {
  [Name in MessageName]: Name extends `kmatch.${infer S}Req` ? S : never;
}[MessageName];
type Param<S extends Stem> = Partial<Messages[`kmatch.${S}Req`]>;
type Answer<S extends Stem> = `kmatch.${S}Rsp` extends MessageName ? SocketAnswer<`kmatch.${S}Rsp`> : never;

/** The requests of the matching service. */
export abstract class MatchRequests {
  abstract send(request: SocketRequest): Promise<SocketAnswer>;

  syncTeam(tid: number) {
    return this.match("SyncTeam", { tid });
  }

  createMatch(gameType: number, matchType: number, betLevel: number) {
    return this.match("CreateTeam", { gameType, matchType, betLevel });
  }

  startMatch(tid: number) {
    return this.match("StartMatch", { tid });
  }

  cancelMatch(tid: number) {
    return this.match("CancelMatch", { tid });
  }

  exitTeam(tid: number) {
    return this.match("ExitTeam", { tid });
  }

  prepare(tid: number, isReady: boolean) {
    return this.match("Ready", { tid, isReady });
  }

  switchSeat(tid: number, seatNum: number) {
    return this.match("SwitchSeat", { tid, seatNum });
  }

  changeTeamType(tid: number, matchType: number) {
    return this.match("ChangeTeamType", { tid, matchType });
  }

  joinTeam(tid: number) {
    return this.match("JoinTeam", { tid });
  }

  inviteFriend(tid: number, targetUid: number) {
    return this.match("InviteFriend", { tid, targetUid });
  }

  acceptInvite(param: Param<"AcceptInvite">) {
    return this.match("AcceptInvite", param);
  }

  acceptSwitch(param: Param<"AcceptSwitch">) {
    return this.match("AcceptSwitch", param);
  }

  startGame(tid: number) {
    return this.match("StartGame", { tid });
  }

  kickUser(tid: number, kickUid: number) {
    return this.match("KickUser", { tid, kickUid });
  }

  sendMsg(param: Param<"SendMsg">) {
    return this.match("SendMsg", param);
  }

  private match<S extends Stem>(stem: S, param: Param<S>): Promise<Answer<S>> {
    const [typeUrl, action] = [`kmatch.${stem}Req`, `kmatch.${stem}Rsp`] as [MessageName, MessageName];
    return this.send({ cmd: "match", typeUrl, action, param }) as Promise<Answer<S>>;
  }
}
