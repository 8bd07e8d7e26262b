import { makeAutoObservable, observableShallow, observableStruct, reaction, runInAction } from "mobx";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { provide, services } from "client/FirstScene/scripts/services";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { tmproom } from "client/Scripts/Service/protobuf";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { sleep } from "client/Scripts/Utils/util/time";
import { DeviceState, voip } from "client/Scripts/Utils/Voip2";
import { genVoipRid, VoipScene, voipState } from "client/Scripts/Utils/VoipState";
import { reasonOf } from "client/Scripts/ZozAdaptor/SocketError";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { Account } from "./Account";
import { MsgType, type RoomMessage } from "./RoomMessage";
import { renewAtChange, UserCache } from "./UserCache";

const { RoomType } = tmproom;
/** The room types that hold a game. Each has its own lobby and its own list of rooms. */
export const gameRooms: readonly number[] = [RoomType.DiziVive, RoomType.RodUro];

/** A page of the list of all rooms with fewer of them is the last one. */
export const ROOM_PAGE_SIZE = 50;

/** The player's part in the room's game, as the server tells it. */
export interface SelfPartyState {
  rid: number;
  room_type?: number;
  in_game?: boolean;
}

/** What is read of a player of the room's game. */
interface PartyGamer {
  uid: number;
  /** Has left the game before its end. */
  isForceQuit?: boolean;
}

/** The party room that the player is in, and the lists of the open ones. */
class PartyStoreClass {
  /** One record for the whole run, changed in place. `rid` 0 is no room. */
  readonly roomInfo = this.getDefaultRoomInfo();
  /** Oldest first. */
  msgList: RoomMessage[] = [];
  partyList: tmproom.RoomListItem[] = [];
  selfPartyState: SelfPartyState | null = null;
  /** Until an entry is answered, `rid` names a room that the server may not have let the player into. */
  isEntering = false;
  private readonly partyRoomMap = new Map<number, tmproom.RoomListItem[]>();
  private readonly partyRoomGamers = new Map<number, readonly PartyGamer[]>();

  constructor() {
    makeAutoObservable<this, "partyRoomMap" | "partyRoomGamers">(this, {
      msgList: observableShallow,
      partyList: observableStruct,
      partyRoomGamers: false,
      getDefaultRoomInfo: false,
      isEntering: false,
      selfPartyState: false,
      partyRoomMap: false,
    });
    renewAtChange(() => this.roomInfo.seatList);
    reaction(
      () => this.isSit,
      () => this.followSeat(),
    );
    // A ban that ends must not open a microphone that the player has closed.
    reaction(
      () => this.isForbidSpeak,
      () => this.followBan(),
    );
  }

  /** `owner` is 0 until the room has been synchronised. */
  getDefaultRoomInfo(): tmproom.RoomInfo {
    return {
      rid: 0,
      owner: 0,
      roomType: RoomType.RT_Undefined,
      roomName: "未知",
      roomBg: "",
      userCount: 0,
      isGaming: false,
      seatList: [],
      isMusicWidgetOpen: false,
      startMatchTime: 0,
    };
  }

  get rid(): number {
    return this.roomInfo.rid;
  }

  get isSit(): boolean {
    return !!this.ownSeat;
  }

  get isForbidSpeak(): boolean {
    return !!this.ownSeat?.isForbidSpeak;
  }

  /** Whether the room's game runs and the player has a place in it. */
  get isPlaying(): boolean {
    return this.roomInfo.isGaming && !!this.ownSeat?.isJoinGame;
  }

  get isOwner(): boolean {
    return Account.isSelf(this.roomInfo.owner);
  }

  /** The room's name at the voice service. */
  get voipRid(): string {
    return genVoipRid(this.rid, VoipScene.Party);
  }

  private get ownSeat() {
    return this.roomInfo.seatList.find(({ uid }) => Account.isSelf(uid));
  }

  setRoomInfo(info: Partial<tmproom.RoomInfo>): void {
    SocketParty.setRid(info.rid ?? 0);
    const { roomName, ...others } = info;
    Object.assign(this.roomInfo, this.getDefaultRoomInfo(), others, roomName ? { roomName } : {});
  }

  /** Unlike `setRoomInfo`, this leaves the socket's room id alone. */
  setPartialRoomInfo(fields: Partial<tmproom.RoomInfo>): void {
    Object.assign(this.roomInfo, fields);
  }

  setSelfPartyState(state: SelfPartyState | null): void {
    this.selfPartyState = state;
  }

  clearRoomInfo(): void {
    this.setRoomInfo({});
    this.initMsgList();
    ZozEmitter.emit(CustomMessage.UpdateHangUp);
  }

  /** Does the client's side of leaving: after an exit, a kick or a dismissal. */
  leaveRoom(): void {
    voip.exitRoom(this.voipRid);
    this.setSelfPartyState(null);
    this.clearRoomInfo();
    this.resumeBgmOnExitParty();
  }

  /** The owner, the server or another device of the player's has ended his stay. */
  putOut(): void {
    voipState.putOut(this.voipRid);
    this.leaveRoom();
  }

  /**
   * Joins with the player's last microphone and speaker settings; without a seat the microphone is off. On the way to
   * another room nobody is joined: that room may refuse the player.
   */
  joinVoice(mic?: DeviceState, ear?: DeviceState): void {
    if (this.isEntering) return;
    const last = voipState.get(VoipScene.Party);
    voip.joinRoom(this.voipRid, this.isSit ? (mic ?? last.mic) : DeviceState.Off, ear ?? last.ear);
    this.followBan();
  }

  /** For a room that the player is in already: joins unless they talk to their team. */
  rejoinVoice(): void {
    if (this.rid && this.roomInfo.owner && !voip.getCurrentRid()) this.joinVoice();
  }

  private followSeat(): void {
    if (!this.rid) return;
    if (this.isSit) voip.micOn(this.voipRid);
    else voip.micOff(this.voipRid);
    this.followBan();
  }

  private followBan(): void {
    if (!this.rid) return;
    if (this.isForbidSpeak) voip.micDisabled(this.voipRid);
    else voip.micEnable(this.voipRid);
  }

  /** A line with a sender waits for that player's latest record. If the server is too busy, one that is known will do. */
  async pushMsg(message: RoomMessage): Promise<void> {
    const { rid } = this;
    const uid = message.sendUid;
    if (!uid) return this.append(message);
    const latest = await UserCache.asyncGetUserInfo(uid, true);
    if (!latest) aliLogger.log(LogScope.ERROR, { msg: "pushMsg userInfo is null", data: { uid } });
    const sendUserInfo = latest ?? (await UserCache.whenKnown(uid));
    if (rid === this.rid) this.append({ ...message, sendUserInfo });
  }

  /** A system line that only this player sees. */
  pushHint(msgContent: string): void {
    this.append({ msgType: MsgType.MSG_SYS, msgContent });
  }

  private append(message: RoomMessage): void {
    this.msgList.push(message);
    ZozEmitter.emit(CustomMessage.PartySendMsg, message);
  }

  initMsgList(): void {
    this.msgList = [];
  }

  /** Resolves to false when the room is gone or the request fails. */
  async syncRoomInfo(rid = this.rid): Promise<boolean> {
    if (!rid || this.isEntering) return false;
    try {
      const { body } = await SocketParty.syncRoom(rid);
      // A late answer must not bring back a room that the player has left.
      if (rid !== this.rid) return false;
      const isRestored = !this.roomInfo.owner;
      this.setRoomInfo(body.roomInfo ?? {});
      if (isRestored) this.rejoinVoice();
      return true;
    } catch (refusal) {
      if (rid === this.rid && reasonOf(refusal).includes("房间")) this.thrownOut();
      return false;
    }
  }

  /** Adopts a room that the server has put the player in, after the entry's answer was lost. */
  async recoverRoom(rid: number): Promise<void> {
    if (!rid || this.rid) return;
    this.setPartialRoomInfo({ rid });
    // The next reconnect tries again, which it does only for a player without a room.
    if (!(await this.syncRoomInfo()) && this.rid === rid) this.setPartialRoomInfo({ rid: 0 });
    ZozEmitter.emit(CustomMessage.UpdateHangUp);
  }

  private thrownOut(): void {
    // Nobody throws an owner out.
    services.uiManager.toast(this.isOwner ? "房间已解散" : "您已被踢出房间");
    this.putOut();
  }

  async resumeBgmOnExitParty(): Promise<void> {
    if (Account.getUserSetting().isOpenMusic) {
      await sleep(500);
      // The player may be in the next room already.
      if (this.rid) return;
      if (AssetUtil.curScene === "Home") return BgmMgr.playBgm(EAudioBgmName.MainBgm);
    }
    BgmMgr.stopPartyBgm();
  }

  /** This and `loadPartyList` reject when the request fails, and leave the lists unchanged. */
  async refreshPartyList(): Promise<void> {
    await this.loadPartyList(1);
  }

  /** With room type 0 a later page is appended to the list of all rooms. */
  async loadPartyList(page: number, roomType = 0): Promise<tmproom.RoomListItem[]> {
    const { body } = await SocketParty.getRoomList({ page, roomType });
    const rooms = body.roomList;
    runInAction(() => {
      if (roomType) this.partyRoomMap.set(roomType, rooms);
      else this.partyList = page === 1 ? rooms : [...this.partyList, ...rooms];
    });
    UserCache.renew(rooms.map(({ owner }) => owner));
    return rooms;
  }

  getRoomList(roomType: number): tmproom.RoomListItem[] {
    return gameRooms.includes(roomType) ? (this.partyRoomMap.get(roomType) ?? []) : this.partyList;
  }

  /** A party game reports its players with every change, and null when its view goes. */
  setPartyGamer(roomType: number, gamers: readonly PartyGamer[] | null | undefined): void {
    if (gamers?.length) this.partyRoomGamers.set(roomType, gamers);
    else this.partyRoomGamers.delete(roomType);
  }

  /** Whether that user plays a party game and has not left it. */
  isPartyGamer(uid = Account.getUid()): boolean {
    return [...this.partyRoomGamers.values()].flat().some((gamer) => gamer.uid === uid && !gamer.isForceQuit);
  }

  /** True also for a player who has left that game. */
  isRoomTypeGamer(roomType: number, uid = Account.getUid()): boolean {
    return !!this.partyRoomGamers.get(roomType)?.some((gamer) => gamer.uid === uid);
  }
}

export const PartyStore = new PartyStoreClass();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    partyStore: PartyStoreClass;
  }
}
provide("partyStore", PartyStore);
