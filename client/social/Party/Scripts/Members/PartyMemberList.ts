/*
 * Asks the server for the uids in the room, shows one row for each, and lets the owner switch the
 * rows to selection and send the chosen uids off in one request. A change of the room's user count
 * asks again. The answer goes to `show`, which sets `members` before the row count, because
 * `onRenderMember` takes its uid from there by index. Choices are kept in `selectedUids`, apart
 * from the rows, so a redraw does not lose them.
 */
import { component, type Label, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { react } from "client/Scripts/Utils/observe";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { PartyMemberItem } from "./PartyMemberItem";

/** Who is in the room. The owner can choose some of them and throw them out. */
@component("PartyMemberList")
export class PartyMemberList extends UIView {
  title!: Label;
  list!: List;
  btnManage!: Node;
  btnKick!: Node;
  btnComplete!: Node;
  private members: number[] = [];
  /** In the order in which they were chosen. */
  private readonly selectedUids = new Set<number>();
  protected readonly need = new Need(this, () => resultOf(SocketParty.getRoomMembers()), this.show, {
    spins: true,
  });

  override onLoad(): void {
    this.listen(this.node, "toggleRadio", ({ data: { uid, selected } }) => {
      if (selected) this.selectedUids.add(uid);
      else this.selectedUids.delete(uid);
    });
    react(
      this,
      () => PartyStore.roomInfo.userCount,
      () => this.need.ask(),
      { atOnce: false },
    );
  }

  private show({ body: { uidList } }: SocketAnswer<"tmproom.GetRoomUserRsp">): void {
    this.members = uidList;
    UserCache.renew(uidList);
    this.title.text = `房间成员（${uidList.length}人）`;
    // The kick button being active doubles as the flag for selection. A refresh in the middle of
    // choosing therefore does not bring the manage button back.
    this.btnManage.active = PartyStore.isOwner && !this.btnKick.active;
    this.list.numItems = uidList.length;
  }

  onRenderMember(row: Node, index: number): void {
    const [item, uid] = [row.need(PartyMemberItem), this.members[index]!];
    item.setUid(uid);
    // The radio takes its state from the set and not from the row, so a uid keeps its mark when a
    // new answer moves it to another index.
    if (this.btnKick.active) item.showRadio(this.selectedUids.has(uid));
  }

  onManage(): void {
    this.btnManage.active = false;
    this.btnComplete.active = this.btnKick.active = true;
    // The number of rows has not changed, so they are redrawn explicitly to get their radios.
    this.list.updateAll();
  }

  @noRepeat()
  async onKick(): Promise<void> {
    if (!this.selectedUids.size) return uiManager.toast("请先选择成员");
    try {
      await SocketParty.kickUser({ uidList: [...this.selectedUids] });
      uiManager.toast("操作成功");
      this.close();
    } catch (refusal) {
      showRefusal(refusal, "操作失败");
    }
  }
}
