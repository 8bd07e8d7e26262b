/*
 * Presents one ring from the config with its texts, lining and animation, and lets the player buy
 * it or put it to use. `init` looks the ring up and keeps it, and a tap on the button reads the
 * operation from the route again to pick the path. A purchase ends in an event to which the ring
 * tab listens. Putting a ring to use first asks the server for the player's marriage state, since
 * that decides which stage of the lovers' home opens, or whether only a toast appears.
 */
import { component, Layout, systemEvents, type Label, type Node } from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { Api } from "client/Scripts/Service/Api";
import { PropAccess } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { MarryState, StoreRingSubTab } from "client/Scripts/Service/Enums";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore, type RingConfig } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { liningOf, renderSvga } from "client/Scripts/Utils/PropUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { buyRing } from "./buying";

interface RingPreview {
  ringId: number;
  /** What the button does; "null" shows the ring without one. */
  operation?: "purchase" | "use" | "null";
}

const OBTAIN = { leastWidth: 280, margins: 48 };

/** A ring in its box, with its story. */
@component("RingItemPreview")
export class RingItemPreview extends UIView<RingPreview> {
  nameLabel!: Label;
  motto!: Label;
  story!: Label;
  effect!: Label;
  lining!: Node;
  animation!: Node;
  footer!: Node;
  price!: Price;
  /** Its parent is the plate behind it. */
  obtain!: Label;
  private ring: RingConfig | undefined;

  override init({ ringId, operation = "purchase" }: RingPreview): void {
    const ring = (this.ring = ConfigStore.getRingConfig(ringId));
    this.footer.active = !!ring && operation !== "null";
    // Comes after the footer is switched on or off, so that the layout arranges what will really
    // be seen, also for an unknown ring.
    this.node.need(Layout).arrange();
    if (!ring) return;
    this.nameLabel.text = ring.name;
    this.motto.text = ring.desc_1 ?? "";
    this.story.text = ring.desc_2 ?? "";
    this.effect.text = `使用后可增加被求婚者魅力值${ring.charm ?? 0}、守护值${ring.care_value ?? 0}`;
    this.lining.color = liningOf(ringId);
    renderSvga(ring.svga, this.animation);
    // Nothing is paid for a ring that is put to use, so the price widget carries the button's
    // words instead.
    if (operation === "use") this.price.write("去使用");
    else this.showOffer(ring);
  }

  private showOffer(ring: RingConfig): void {
    this.price.show(ring);
    const plate = this.obtain.node.parent!;
    plate.active = ring.access === PropAccess.Activity;
    this.obtain.text = ring.access_desc || "活动获取";
    // The plate follows its text but keeps a least width: a label 200 wide gives 248 and so 280,
    // one 300 wide gives 348.
    plate.width = Math.max(OBTAIN.leastWidth, this.obtain.node.width + OBTAIN.margins);
  }

  onRingBtnClick(): unknown {
    if (!this.ring) return undefined;
    // A route without an operation counts as a purchase, in line with the default in `init`.
    return this.route.params.operation === "use" ? this.onUse(this.ring) : this.onPurchase(this.ring);
  }

  @noRepeat()
  private async onPurchase(ring: RingConfig): Promise<void> {
    // A false from `buyRing` means a cancelled dialog as well as a failed purchase; either way no
    // event goes out.
    if (!(await buyRing(ring)) || !(await withSpinner(Account.refreshBackpack()))) return;
    const subTab = ring.is_single_ring ? StoreRingSubTab.Single : StoreRingSubTab.Married;
    // The `true` has the rows drawn again even if that sub-tab is already open.
    systemEvents.emit(CustomMessage.UpdateStoreRing, subTab, true);
  }

  @noRepeat()
  private async onUse({ is_single_ring: isSingle = false }: RingConfig): Promise<void> {
    const self = Account.getUid();
    const nest = await granted(Api.getMarriageInfo({ target_uid: self }));
    if (!nest) return;
    const { state, uid, mate_uid: mateUid, ring_list: ringList, cur_ring: ringId } = nest.marry_info;
    if (state === MarryState.Default) {
      // With a single ring the player is their own mate, so no candidate has to be chosen;
      // otherwise the mate stays 0 for now.
      const stage = isSingle ? LoverStage.ChooseRing : LoverStage.ChooseCandidate;
      uiManager.open(UI.LoverHome, { uid: self, mateUid: isSingle ? self : 0, stage });
    } else if (state === MarryState.Proposing) {
      uiManager.toast("您正在求婚中，请通过后再试");
    } else if (state === MarryState.Married) {
      // Equal uids mean that the player married themselves. A single ring with uids 7 and 9
      // compares true with false, so it does not fit and the toast tells why.
      const fits = !!isSingle === (uid === mateUid);
      const home = { uid, mateUid, ringList, ringId, bannerUrl: nest.marry_info.bg_img };
      if (fits) uiManager.open(UI.LoverHome, { ...home, stage: LoverStage.AddRing });
      else uiManager.toast(isSingle ? "非单身状态无法使用单身戒" : "非情侣状态无法使用婚戒");
    }
  }
}
