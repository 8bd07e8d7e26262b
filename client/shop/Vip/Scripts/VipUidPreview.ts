/*
 * Fills the preview of the short id privilege according to two facts: whether the player has a
 * short id, and whether he may choose one now. Without the right, the button disappears and the
 * panel shrinks; with a number already set, the button becomes a plain "已设置" label. Otherwise the
 * button leads to the VipUidChoose page.
 */
import { component, Sprite, type Button, type Label, type Node } from "engine";
import { PrivilegeId } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { VipStore } from "client/Scripts/Store/VipStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";

const HEIGHT = { withButton: 542, without: 414 };
const EXAMPLE = 8888;

/** Shows the player's short id, or how to get one. */
@component("VipUidPreview")
export class VipUidPreview extends UIView {
  panel!: Node;
  idLabel!: Label;
  setButton!: Button;
  setLabel!: Label;

  override init(): void {
    const shortUid = Account.getShortUid();
    const mayChoose = VipStore.hasPrivilege(PrivilegeId.Uid);
    // Without a short id of his own, the player sees the example 8888.
    this.idLabel.text = `ID: ${shortUid || EXAMPLE}`;
    this.setButton.node.active = mayChoose;
    if (!mayChoose) this.shorten();
    if (!shortUid) return;
    // From here on the button is just a mark: no taps, no background, no outline.
    this.setButton.interactable = false;
    this.setButton.node.need(Sprite).frame = null;
    this.setLabel.text = "已设置";
    this.setLabel.outline = null;
    this.setLabel.node.color = 0x9c7cff;
  }

  onChooseShortUid(): void {
    this.close();
    uiManager.open(UI.VipUidChoose);
  }

  /** What is on the panel keeps its distance from the upper edge. */
  private shorten(): void {
    // Losing 128 units of height lowers the upper edge of a centred panel by 64, so the children
    // move down by 64 as well. The shift is relative to where they are, so a second call would
    // move them again.
    this.node.height = this.panel.height = HEIGHT.without;
    for (const child of this.panel.children) child.y -= (HEIGHT.withButton - HEIGHT.without) / 2;
  }
}
