import { reaction } from "mobx";
import { entrySteps, type GameState } from "client/Scripts/Loading/features";
import { Api } from "client/Scripts/Service/Api";
import { BetLevel } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore, type SelfPartyState } from "client/Scripts/Store/PartyStore";
import { Singleton } from "client/Scripts/Utils/Singleton";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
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

/** The player's own search for a party game, outside of rooms. */
interface MatchInfo {
  game_type?: number;
  bet_level?: number;
  /** When the search began, in seconds since the epoch; 0 without a search. */
  update_time?: number;
}

/** Whether the player, or the player's room, waits for others to play a party game with. */
export class PartyMatchMgr extends Singleton<PartyMatchMgr>() {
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

  private get isGamer(): boolean {
    return !!PartyStore.selfPartyState?.in_game;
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

  /** The search may have ended while the connection was lost, with a room or without. */
  catchUp(state: GameState): void {
    if (!this.isSelfMatching()) return void PartyStore.recoverRoom(state.party_info?.rid ?? 0);
    const rid = this.adopt(state);
    if (rid > 0 && rid !== PartyStore.rid) ZozEmitter.emit(EPartyMatchEvent.PartyMatchSuccess, rid);
    else ZozEmitter.emit(EPartyMatchEvent.PartyMatchStateChange);
  }

  private adopt(state: GameState): number {
    const party = (state.party_info ?? null) as SelfPartyState | null;
    PartyStore.setSelfPartyState(party);
    this.setMatchInfo((state.match_info ?? null) as MatchInfo | null);
    return party?.rid ?? 0;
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
    this.end();
    ZozEmitter.emit(EPartyMatchEvent.PartyMatchSuccess, body.rid);
  }

  private end(): void {
    this.setMatchInfo(null);
    PartyStore.setPartialRoomInfo({ startMatchTime: 0 });
  }
}

entrySteps.start.push(() => PartyMatchMgr.ins.register());

entrySteps.reconnected.push((state) => PartyMatchMgr.ins.catchUp(state));

entrySteps.restore.push(({ party_info, match_info }) => {
  if (party_info && party_info.rid > 0) {
    PartyStore.setPartialRoomInfo({ rid: party_info.rid });
    PartyStore.setSelfPartyState(party_info);
    PartyStore.followStakes(PartyStore.selfPartyState?.room_type);
  }
  PartyMatchMgr.ins.setMatchInfo(match_info ?? null);
});
