import { reaction } from "mobx";
import { hooks } from "client/Scripts/hooks";
import { Api } from "client/Scripts/Service/Api";
import { BetLevel } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import type { GameState } from "client/Scripts/Service/routes/game";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { Singleton } from "client/Scripts/Utils/Singleton";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { isOpen, sendExit } from "client/Scripts/ZozAdaptor/exits";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

export const EPartyMatchPushEvent = {
  StartMatch: "tmproom.PushStartMatch",
  CancelMatch: "tmproom.PushCancelMatch",
  MatchSuccess: "tmproom.PushMatchSuccess",
} as const;

export const EPartyMatchEvent = {
  PartyMatchStateChange: "PartyMatchStateChange",
  PartyMatchSuccess: "PartyMatchSuccess",
} as const;

declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    [EPartyMatchEvent.PartyMatchStateChange]: [];
    [EPartyMatchEvent.PartyMatchSuccess]: [rid: number];
  }
}

type MatchInfo = NonNullable<GameState["match_info"]>;

/** Whether the player, or the player's room, waits for others to play a party game with. */
export class PartyMatchMgr extends Singleton<PartyMatchMgr>() {
  /** The player's own search, outside of rooms. */
  private matchInfo: MatchInfo | null = null;

  register(): void {
    ZozEmitter.on(EPartyMatchPushEvent.StartMatch, this.startMatch, this);
    ZozEmitter.on(EPartyMatchPushEvent.CancelMatch, this.cancelMatch, this);
    ZozEmitter.on(EPartyMatchPushEvent.MatchSuccess, this.matchSuccess, this);
    // A member who leaves a room during its search gets no push when that search ends.
    reaction(
      () => PartyStore.roomInfo.startMatchTime,
      (since) => since || this.setMatchInfo(null),
    );
  }

  isSelfMatching(): boolean {
    if (PartyStore.roomInfo.startMatchTime) return this.isGamer;
    return !!this.matchInfo?.update_time;
  }

  isRoomMatching(): boolean {
    return this.getStartMatchTime() > 0;
  }

  isInRoomMatching(): boolean {
    const { rid, startMatchTime } = PartyStore.roomInfo;
    return rid > 0 && startMatchTime > 0 && this.isGamer;
  }

  /** Whether the player has a part in the game of the party room. Until the room is known, the last state tells. */
  get isGamer(): boolean {
    const { owner, seatList } = PartyStore.roomInfo;
    if (!owner) return !!PartyStore.selfPartyState?.in_game;
    return seatList.some(({ uid, isJoinGame }) => isJoinGame && Account.isSelf(uid));
  }

  getMatchType(): number {
    return this.matchInfo?.game_type || tmproom.RoomType.RodUro;
  }

  /** In seconds since the epoch; 0 without a search. */
  getStartMatchTime(): number {
    return PartyStore.roomInfo.startMatchTime || this.matchInfo?.update_time || 0;
  }

  setMatchInfo(info: MatchInfo | null): void {
    this.matchInfo = info;
  }

  /** Asks the server. Gives the party room that the player is in, 0 for none, -1 without an answer. */
  async asyncMatchInfo(): Promise<number> {
    const [error, state] = await Api.getUserGameState({ uid: Account.getUid() });
    return error ? -1 : this.adopt(state);
  }

  /** Takes over what the server says. Gives the party room that the player is in, 0 for none. */
  adopt({ party_info = undefined, match_info = undefined }: GameState): number {
    PartyStore.setSelfPartyState(party_info ?? null);
    this.setMatchInfo(match_info ?? null);
    ZozEmitter.emit(EPartyMatchEvent.PartyMatchStateChange);
    return party_info?.rid ?? 0;
  }

  /** Ends the player's own search. That of a party room goes on. */
  giveUp(): void {
    if (!this.isSelfMatching() || this.isInRoomMatching()) return;
    this.setMatchInfo(null);
    sendExit(SocketParty.cancelMatch).catch(showRefusal);
  }

  private startMatch({ body }: SocketAnswer<"tmproom.PushStartMatch">): void {
    const startMatchTime = Number(body.startMatchTime);
    if (Number.isSafeInteger(startMatchTime)) {
      const [bet_level, game_type] = [BetLevel.Level2, tmproom.RoomType.RodUro];
      this.setMatchInfo({ bet_level, game_type, update_time: startMatchTime });
      if (PartyStore.rid) PartyStore.setPartialRoomInfo({ startMatchTime });
    }
    ZozEmitter.emit(EPartyMatchEvent.PartyMatchStateChange);
  }

  private cancelMatch(): void {
    this.end();
    ZozEmitter.emit(EPartyMatchEvent.PartyMatchStateChange);
  }

  private matchSuccess({ body }: SocketAnswer<"tmproom.PushMatchSuccess">): void {
    // The player has given the search up, and the server takes him out of what it has found.
    if (isOpen(SocketParty.cancelMatch)) return this.cancelMatch();
    this.end();
    ZozEmitter.emit(EPartyMatchEvent.PartyMatchSuccess, body.rid);
  }

  private end(): void {
    this.setMatchInfo(null);
    PartyStore.setPartialRoomInfo({ startMatchTime: 0 });
  }
}

hooks.started.push(() => PartyMatchMgr.ins.register());
