/*
 * Leads from the owner's sheet to the room's edit view, and switches the room's music widget on or
 * off. The switch is kept in PartyStore alone: a tap writes there once the request succeeds, and
 * the label follows through `observe`.
 */
import { component, type Label } from "engine";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";

/** The owner's tools. */
@component("PartySetting")
export class PartySetting extends UIView {
  musicOpenStatus!: Label;

  override onLoad(): void {
    observe(this, this.render);
  }

  onOpenSetting(): void {
    uiManager.open(UI.PartyCreate, { isEdit: true });
  }

  @noRepeat()
  async onOpenMusicList(): Promise<void> {
    // Fixed before the request, so that what is sent and what is stored agree even if the store
    // changes meanwhile.
    const isOpen = !PartyStore.roomInfo.isMusicWidgetOpen;
    try {
      await SocketParty.toggleMusicWidget({ isOpen });
    } catch (refusal) {
      return showRefusal(refusal, "操作失败");
    }
    PartyStore.setPartialRoomInfo({ isMusicWidgetOpen: isOpen });
    // The sheet may have gone during the wait. After switching off it stays open.
    if (!this.valid || !isOpen) return;
    this.close();
    uiManager.open(UI.PartyMusic);
  }

  private render(): void {
    this.musicOpenStatus.text = PartyStore.roomInfo.isMusicWidgetOpen ? "关闭音乐" : "音乐";
  }
}
