/*
 * Asks the player two questions during a game: whether to move although cards can no longer be
 * played, and whom to take as a partner. Both popups get a callback through their route params, so
 * the code that opens them decides what a confirmation does. The partner popup fills its items
 * with the other players, remembers the uid touched last, and hands that uid to the callback.
 */
import { component, Component, type Label, type Node, type Toggle } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { BCGameMgr } from "../Global/BCGameMgr";
import { setSeatNodeColor } from "../Global/BCResMgr";

/** Warns that no card can be played after the move. */
@component("VEzevMoveTipPopup")
export class VEzevMoveTipPopup extends UIView<{ onConfirm(): void }> {
  toggle!: Toggle;

  onTouchConfirm(): void {
    // The tick is stored on confirmation, before the callback runs, so a callback that reads the
    // setting finds the new value.
    StorageUtil.setItem(StorageType.VEzevGamerMoveTipClose, this.toggle.checked);
    this.route.params.onConfirm();
    this.close();
  }
}

/** A player who can be chosen as a partner. */
@component("VEzevBindItem")
export class VEzevBindItem extends Component {
  avatar!: AvatarComp;
  avatarEdge!: Node;
  labNickname!: Label;
  sprSelect!: Node;

  show(uid: number): void {
    // Picture and name are read inside the observer, whereas the seat colour below is set once for
    // each call.
    observe(this, () => {
      this.avatar.init(BCGameMgr.ins.getAvatar(uid));
      this.labNickname.text = BCGameMgr.ins.getNickName(uid);
    });
    setSeatNodeColor(this.avatarEdge, BCGameMgr.ins.getSeatNumOfUid(uid));
  }
}

/** The choice of a partner. It closes once the server has granted the choice. */
@component("VEzevBindPopup")
export class VEzevBindPopup extends UIView<{ selectCallback(uid: number): Promise<boolean> }> {
  items: VEzevBindItem[] = [];
  private selectUid = 0;

  override init(): void {
    // The user cannot be their own partner. In a game of four this leaves three players.
    const others = BCGameMgr.ins.getPlayGamers().filter(({ uid }) => !Account.isSelf(uid));
    for (const [index, item] of this.items.entries()) {
      // Items beyond the last player get no uid; they are hidden and get no listener.
      const uid = others[index]?.uid;
      item.node.active = !!uid;
      if (!uid) continue;
      item.show(uid);
      this.listen(item.node, "touch-start", () => this.select(item, uid));
    }
  }

  @clickInterval(200)
  async onTouchConfirm(): Promise<void> {
    // Zero means that nobody is chosen yet, and then the touch does nothing. If the callback
    // yields false, the popup stays open for another choice.
    if (this.selectUid && (await this.route.params.selectCallback(this.selectUid))) this.close();
  }

  private select(chosen: VEzevBindItem, uid: number): void {
    this.selectUid = uid;
    for (const item of this.items) item.sprSelect.active = item === chosen;
  }
}
