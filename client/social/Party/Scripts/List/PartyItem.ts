/*
 * Draws one room from its record, and opens or reports that room on a tap. PartyList reuses its
 * rows, so `setData` must come first and overwrites what the last room left. `openRoom` and
 * `openReport` act on the record it kept.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawCover } from "client/Scripts/Component/drawPlayer";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Drawing } from "client/Scripts/Utils/drawing";

/** One open room in the list. */
@component("PartyItem")
export class PartyItem extends Component {
  roomName!: Label;
  memberCount!: Label;
  roomType!: Sprite;
  roomCover!: AvatarComp;
  reportBtn!: Node;
  private data!: tmproom.RoomListItem;
  private readonly owner = new Drawing(this);

  override onLoad(): void {
    // Settled once on load; a later change of `isReviewer` does not reach a row that exists.
    this.reportBtn.active = ConfigStore.isReviewer;
  }

  setData(room: tmproom.RoomListItem): void {
    this.data = room;
    this.roomName.text = room.roomName;
    this.memberCount.text = `${room.userCount}人`;
    AssetUtil.setSpriteFrame(this.roomType, `Texture/room_type_${room.roomType}`, "Party");
    this.owner.show(() => drawCover(room.owner, this.roomCover));
  }

  openRoom(): void {
    const { rid, userCount } = this.data;
    const tap = { screen_name: "语音房列表页", btn_name: "点击语音房", rid, user_num: userCount };
    // Tracked before the checks, so taps that open nothing count too.
    thinkingDataUtil.track(TDEvent.AppClick, tap);
    if (!rid) return;
    // The owner of room 12 may tap 12 to go back in, while a tap on 15 gives only the toast.
    if (PartyStore.isOwner && rid !== PartyStore.rid) uiManager.toast("你是房主，退出房间后才可进入其他房间");
    else uiManager.open(UI.Party, { rid, source: "语音房列表" });
  }

  openReport(): void {
    uiManager.open(UI.ReportParty, { ...this.data });
  }
}
