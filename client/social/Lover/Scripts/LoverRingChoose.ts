/*
 * Lets the player pick a first ring and parts ways on confirming: a couple's nest carries the ring
 * on to the letter without using it, while a single nest uses it at once and goes straight to
 * Married. The choice itself is kept by RingShelf.
 */
import { component, type Node } from "engine";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { isSingle } from "./nest";
import { RingShelf } from "./RingShelf";

const SINGLE_TIP = "佩戴单身戒后开启独自精彩的小窝空间";

/** The first ring: it opens a single nest at once, or goes with a proposal. */
@component("LoverRingChoose")
export class LoverRingChoose extends RingShelf {
  help!: Node;

  override onLoad(): void {
    super.onLoad();
    this.help.active = isSingle(this.nest);
    if (isSingle(this.nest)) this.tip.text = SINGLE_TIP;
  }

  onOpenLoverExplain(): void {
    uiManager.open(UI.LoverExplain, { isSingle: isSingle(this.nest) });
  }

  @noRepeat()
  async onConfirm(): Promise<void> {
    const { nest, chosen: ringId } = this;
    if (!this.isReady) return uiManager.toast("请选择要使用的戒指");
    if (!isSingle(nest)) return nest.nextStage({ ...nest, ringId, stage: LoverStage.WriteProposal });
    // Without success the stage stays as it is, and the player can confirm again.
    if (!(await this.use(ringId, SINGLE_TIP))) return;
    uiManager.toast("使用成功, 恭喜获得单身小窝");
    nest.nextStage({ ...nest, ringId, stage: LoverStage.Married });
    // The player's record is updated because a ring has just been used.
    Account.updateUserInfo();
  }
}
