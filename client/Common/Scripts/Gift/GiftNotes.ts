/*
 * Shows the selected gift's description picture, the VIP level that unlocks it and the week's
 * counts for a weekly gift. `preload` fetches the pictures for a list of gifts, and `show` then
 * sets every note anew for one of them.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import type { ShownGift } from "./GiftListItem";

/** What stands above the gift panel about the selected gift. */
@component("GiftNotes")
export class GiftNotes extends Component {
  description!: Sprite;
  vipTip!: Node;
  vipLabel!: Label;
  weeklyNote!: Node;
  sendCount!: Label;
  hitCount!: Label;
  hitMark!: Node;

  /** Loads the descriptions ahead, so that a selection shows its picture at once. The loader logs failures. */
  preload(gifts: readonly ShownGift[]): void {
    // Gifts without a description picture add nothing to the list.
    const pictures = gifts.flatMap(({ desc_img }) => desc_img || []);
    Promise.allSettled(pictures.map((url) => AssetsHandler.loadRemoteSpriteFrame(url, this.node)));
  }

  show({ desc_img, locked = false, vip_level = 0, isWeeklyGift = false }: ShownGift): void {
    this.description.node.active = !!desc_img;
    if (desc_img) this.describe(desc_img);
    // A gift locked for another reason than the VIP level gets no tip.
    this.vipTip.active = locked && vip_level > 0;
    this.vipLabel.text = `达到V${vip_level}即可解锁专属礼物`;
    const { sendCount, hitCount, hitCountMax } = Account.getUserWeeklyGiftInfo();
    this.weeklyNote.active = isWeeklyGift;
    this.sendCount.text = `本周已送礼物：${sendCount}`;
    this.hitCount.text = `已暴击：${hitCount}/${hitCountMax}`;
    // With 2 of 3 hits the mark is on, with 3 of 3 it is off.
    this.hitMark.active = hitCount < hitCountMax;
  }

  onOpenVip(): void {
    uiManager.open(UI.Vip);
  }

  onShowWeeklyGiftRule(): void {
    uiManager.open(UI.GiftWeeklyRule);
  }

  private async describe(url: string): Promise<void> {
    await AssetUtil.setRemoteSpriteFrame(this.description, url, { objectFit: AssetUtil.ObjectFit.FitWidth });
    const { node, frame } = this.description;
    // The node may be gone once the picture has loaded. The width stays and the height follows the
    // picture: 600 wide with a frame of 300 by 100 gives 200.
    if (node.valid && frame) node.height = (node.width * frame.size.height) / frame.size.width;
  }
}
