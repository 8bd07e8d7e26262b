/*
 * Draws one cell of the room list and opens or reports the room in it. `initShow` stores the room
 * it is given, and both taps act on that stored value, so they do nothing on the final cell. As a
 * cell can be filled again with other content, each call sets both panels and the background and
 * either draws a cover or ends the drawing.
 */
import { component, type Label, type Node, type Sprite } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawCover } from "client/Scripts/Component/drawPlayer";
import { roomSource } from "client/Scripts/Service/ConstantName";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Drawing } from "client/Scripts/Utils/drawing";
import { Util } from "client/Scripts/Utils/Util";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";

/** A row of the list: a room, or the final cell that offers to create one. */
export type RoomCell = { isLast: true; data?: undefined } | { isLast: false; data: tmproom.RoomListItem };

/** In wide characters. */
const NAME_LENGTH = 10;
/**
 * The text is compared with the `gameState` that comes with the room and must match it exactly.
 */
const WAITING = { text: "等待中", color: 0x8fe365 };
/**
 * Used for every state other than the waiting one, whatever its text.
 */
const PLAYING_COLOR = 0xffd760;

@component("PartyVEzevItem")
export class PartyVEzevItem extends ShowNode<RoomCell> {
  background!: Sprite;
  infoPanel!: Node;
  createPanel!: Node;
  roomName!: Label;
  userCount!: Label;
  state!: Label;
  typeIcon!: Sprite;
  cover!: AvatarComp;
  report!: Node;

  private room: tmproom.RoomListItem | undefined;
  private readonly owner = new Drawing(this);

  override onLoad(): void {
    // Set once for the cell, as it depends on the player and not on the room shown.
    this.report.active = ConfigStore.isReviewer;
  }

  initShow({ isLast, data }: RoomCell): void {
    // Stored for the final cell as well: without overwriting it with undefined, a tap there would
    // open the room shown before.
    this.room = data;
    this.createPanel.active = isLast;
    this.infoPanel.active = !isLast;
    this.background.enabled = !isLast;
    // No room means no cover, so the drawing begun for an earlier room is ended.
    if (!data) return this.owner.end();
    this.roomName.text = Util.strClamp(data.roomName, NAME_LENGTH);
    this.userCount.text = `${data.userCount}人`;
    this.state.text = data.gameState;
    this.state.node.color = data.gameState === WAITING.text ? WAITING.color : PLAYING_COLOR;
    AssetUtil.setSpriteFrame(this.typeIcon, `Texture/room_type_${data.roomType}`, "Party");
    this.owner.show(() => drawCover(data.owner, this.cover));
  }

  openRoom(): void {
    if (!this.room) return;
    const { rid, roomType, userCount } = this.room;
    const tap = { screen_name: "休闲模式", btn_name: "点击语音房", rid, user_num: userCount };
    thinkingDataUtil.track(TDEvent.AppClick, tap);
    // Comes after the tracking, so a tap on a room without a number is counted although it opens
    // nothing.
    if (!rid) return;
    const { owner, rid: ownRid } = PartyStore.roomInfo;
    // An owner may return to the own room but not enter another: the owner of room 7 can tap 7,
    // while 8 brings the toast.
    if (Account.isSelf(owner) && ownRid !== rid) {
      return uiManager.toast("你是房主，退出房间后才可进入其他房间");
    }
    // The room's number and type are stored before the page opens, so both are in place when it
    // starts.
    SocketParty.setRid(rid);
    PartyStore.setPartialRoomInfo({ roomType });
    uiManager.open(UI.Party, { ...this.room, source: roomSource[roomType] });
  }

  openReport(): void {
    // A shallow copy goes out, so fields set on it by the view do not change the room of this
    // cell.
    if (this.room) uiManager.open(UI.ReportParty, { ...this.room });
  }
}
