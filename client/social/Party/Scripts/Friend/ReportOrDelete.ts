import { component, Layout, type Node } from "engine";
import { CVSStore } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { Api } from "client/Scripts/Service/Api";
import { FriendOperation } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { AppContext } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";

/** What may be done about the player whose card is open. */
@component("ReportOrDelete")
export class ReportOrDelete extends UIView<number> {
  deleteButton!: Node;
  private readonly user = new Need(
    this,
    () => Api.getUserProfile(this.route.params, 1),
    ({ is_my_friend }) => (this.deleteButton.active = !!is_my_friend),
  );

  /** Before the sheet slides in by its height. Without an answer it offers everything. */
  override async beforeEnter(): Promise<void> {
    await this.user.ask();
    this.node.need(Layout).arrange();
  }

  onOpenReport(): void {
    const targetUser = this.user.answer ?? { uid: this.route.params, nickname: "", avatar: "" };
    uiManager.open(UI.Report, { targetUser });
  }

  @noRepeat()
  async onDeleteFriend(): Promise<void> {
    const uid = this.route.params;
    const request = Api.operateFriend(FriendOperation.Delete, uid, AppContext.scene);
    const isDone = async () => (await Api.getUserProfile(uid, 1))[1]?.is_my_friend === false;
    if (!(await carriedOut(request, { isDone }))) return;
    Emitter.fire(CustomMessage.DealFriendRelation, this.user.answer ?? { uid }, FriendOperation.Delete);
    CVSStore.delConversation(uid);
    uiManager.toast("删除成功");
    if (!this.valid) return;
    // The sheet and the card close. The chat with that player has closed itself.
    this.close();
    const card = this.routeFrom;
    // It may have gone before the sheet came.
    if (card.name === UI.Profile) card.node?.get(UIView)?.close();
  }

  onClose(): void {
    this.close();
  }
}
