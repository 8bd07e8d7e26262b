/*
 * Lays out one kind's packs as cards, and on iOS looks for a pack that was paid for elsewhere.
 * `render` replaces the packs, and the buy event makes `takeSnapshot` store how many of each were
 * left. A later `render` compares the new counts with that stored list, so the check works even
 * after the view has been built anew.
 */
import { component, Component, type Label, type Node } from "engine";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { contentOf, type GiftPack } from "client/Scripts/Service/giftPacks";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { ActGiftPack } from "./ActGiftPack";
import { ActGiftPackEventBus, ActGiftPackEventType } from "./ActGiftPackEventBus";
import type { Kind } from "./kinds";

export interface Shelf {
  kind: Kind;
  list: GiftPack[];
  end_time_sec?: number;
}

type Snapshot = { pack_id: number; remain_count: number }[];

/**
 * Gives 1 or 0, so that two packs can be subtracted in the sort.
 */
const isSoldOut = ({ remain_count }: GiftPack) => Number(remain_count <= 0);

/** The packs of one kind. */
@component("ActGiftPackView")
export class ActGiftPackView extends Component {
  /** Its first child is the card that the others are copied from. */
  cards!: Node;
  actEndTime: Label | null = null;

  private kind!: Kind;
  private packs: GiftPack[] = [];

  override onEnable(): void {
    this.whileEnabled.listen(ActGiftPackEventBus, ActGiftPackEventType.BUY_GIFT_PACK, this.takeSnapshot);
  }

  render({ kind, list, end_time_sec }: Shelf): void {
    this.kind = kind;
    // Packs still on sale come first, each group by rising price: a sold out pack at 6 with others
    // at 68 and 30 gives 30, 68, 6. `toSorted` copies, so the caller's list keeps its order.
    this.packs = list.toSorted(
      (a, b) => isSoldOut(a) - isSoldOut(b) || a.pack_config.price - b.pack_config.price,
    );
    if (this.actEndTime && end_time_sec)
      this.actEndTime.text = DateUtil.formatDate(end_time_sec, "礼包上线至YYYY年MM月DD日24时");
    showRows(this.cards, ActGiftPack, this.packs, (card, pack) => card.setData(pack, kind));
    if (platform.isIOSSystem) this.checkReward();
  }

  private takeSnapshot(): void {
    const snapshot: Snapshot = this.packs.map(({ pack_config: { pack_id }, remain_count }) => ({
      pack_id,
      remain_count,
    }));
    StorageUtil.setItem(this.kind.snapshotKey, snapshot);
  }

  /** A pack of which fewer are left than after the last attempt was paid for outside the game. */
  private checkReward(): void {
    // Without a snapshot the list is empty and nothing opens. A pack stored with 1 left that now
    // has 0 counts as bought. If several match, the first in snapshot order is shown.
    const [bought] = (StorageUtil.getItem<Snapshot>(this.kind.snapshotKey) ?? []).flatMap((before) =>
      this.packs.filter(
        ({ pack_config, remain_count }) =>
          pack_config.pack_id === before.pack_id && remain_count < before.remain_count,
      ),
    );
    if (bought) uiManager.openInQueue(this.kind.preview, { rewardList: contentOf(bought) });
  }
}
