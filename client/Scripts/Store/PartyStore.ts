import { makeAutoObservable, runInAction } from "mobx";
import { provide, services } from "client/FirstScene/scripts/services";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { tmproom } from "client/Scripts/Service/protobuf";
import { UI } from "client/Scripts/UI2/UIOptions";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { sleep } from "client/Scripts/Utils/util/time";
import { voip } from "client/Scripts/Utils/Voip2";
import { genVoipRid, VoipScene } from "client/Scripts/Utils/VoipState";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { Account } from "./Account";

const { RoomType } = tmproom;
/** These have a lobby of their own, with a list of their own. */
const gameRooms: readonly number[] = [RoomType.DiziVive, RoomType.RodUro];

/** The player's part in the room's game, as the server tells it. */
export interface SelfPartyState {
  rid: number;
  room_type?: number;
  in_game?: boolean;
}

/** The party room that the player is in, and the lists of the open ones. */
class PartyStoreClass {
  /** One record for the whole run, changed in place. `rid` 0 is no room. */
  readonly roomInfo = this.getDefaultRoomInfo();
  partyList: tmproom.RoomListItem[] = [];
  selfPartyState: SelfPartyState | null = null;
  private readonly partyRoomMap = new Map<number, tmproom.RoomListItem[]>();

  constructor() {
    makeAutoObservable<this, "partyRoomMap">(this, {
      getDefaultRoomInfo: false,
      selfPartyState: false,
      partyRoomMap: false,
    });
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

  private get ownSeat() {
    return this.roomInfo.seatList.find(({ uid }) => Account.isSelf(uid));
  }

  setRoomInfo(info: Partial<tmproom.RoomInfo>): void {
    SocketParty.setRid(info.rid ?? 0);
    const { roomName, ...others } = info;
    Object.assign(this.roomInfo, this.getDefaultRoomInfo(), others, roomName ? { roomName } : {});
  }

  /** The connection stays in its room. */
  setPartialRoomInfo(fields: Partial<tmproom.RoomInfo>): void {
    Object.assign(this.roomInfo, fields);
  }

  setSelfPartyState(state: SelfPartyState | null): void {
    this.selfPartyState = state;
  }

  clearRoomInfo(): void {
    this.setRoomInfo({});
    ZozEmitter.emit(CustomMessage.UpdateHangUp);
  }

  /** False where there is no such room, or no answer. */
  async syncRoomInfo(rid = this.rid): Promise<boolean> {
    if (!rid) return false;
    try {
      const { body } = await SocketParty.syncRoom(rid);
      this.setRoomInfo(body.roomInfo ?? {});
      return true;
    } catch (refusal) {
      if ((refusal as SocketAnswer).desc?.includes("房间")) this.thrownOut(rid);
      return false;
    }
  }

  private thrownOut(rid: number): void {
    services.uiManager.close(UI.Party);
    voip.exitRoom(genVoipRid(rid, VoipScene.Party));
    services.uiManager.toast("您已被踢出房间");
    this.clearRoomInfo();
    this.resumeBgmOnExitParty();
  }

  async resumeBgmOnExitParty(): Promise<void> {
    if (Account.getUserSetting().isOpenMusic) {
      await sleep(500);
      if (AssetUtil.curScene === "Home") return BgmMgr.playBgm(EAudioBgmName.MainBgm);
    }
    BgmMgr.stopPartyBgm();
  }

  /** Rejects when the request fails, as the next one does; the lists then stay. */
  async refreshPartyList(): Promise<void> {
    await this.loadPartyList(1);
  }

  /** Without a type, the page joins the list of all rooms. */
  async loadPartyList(page: number, roomType = 0): Promise<tmproom.RoomListItem[]> {
    const { body } = await SocketParty.getRoomList({ page, roomType });
    const rooms = body.roomList;
    runInAction(() => {
      if (roomType) this.partyRoomMap.set(roomType, rooms);
      else this.partyList = page === 1 ? rooms : [...this.partyList, ...rooms];
    });
    return rooms;
  }

  getRoomList(roomType: number): tmproom.RoomListItem[] {
    return gameRooms.includes(roomType) ? (this.partyRoomMap.get(roomType) ?? []) : this.partyList;
  }
}

export const PartyStore = new PartyStoreClass();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    partyStore: PartyStoreClass;
  }
}
provide("partyStore", PartyStore);
