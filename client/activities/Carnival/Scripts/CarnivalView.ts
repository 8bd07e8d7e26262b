import { component, type Label, type Node, type NodeEvent } from "engine";
import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import { ActView, untilText } from "client/activities/Activity/Scripts/ActView";
import { announce } from "client/activities/Activity/Scripts/announce";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import type { Cell, TrackRow } from "./CarnivalItem";
import type { TrackPack } from "./packs";

export interface SignInTrack {
  /** The days on which the player has come. */
  login_count: number;
  checkin_array: TaskItem[];
  checkin_array_pack: TaskItem[];
  unlock_pack: boolean;
}

export const ROW_SIZE = { width: 700, height: 214 };
/** Day n has the task id n for its free reward, and n + `PAID_IDS` for its paid one. */
const PAID_IDS = 100;

/** A track of rows, each with a free reward and one for those who have bought the pack. */
export abstract class TrackView<Item extends ActivityItem> extends ActView<Item> {
  loopList!: LoopList<TrackRow>;
  loopPrefab!: Node;
  btnBuy!: Node;
  pack!: TrackPack;
  rewardPopup!: UINameFor<Rewards>;

  override onLoad(): void {
    this.listen(this.node, "TrackCellClaim", this.onClaim);
  }

  protected showRows(rows: TrackRow[]): void {
    this.loopList.initData(rows, this.loopPrefab, ROW_SIZE);
  }

  @noRepeat(HOST_MS)
  async onTouchBuy(): Promise<void> {
    const { goodsId, yuan, name } = this.pack;
    if (!(await BuyHandler.tryBuy(goodsId, yuan * HOST_UNITS_PER_YUAN, name))) return;
    uiManager.toast("购买成功");
    await this.refresh();
  }

  protected async onClaim({ data: cell }: NodeEvent<Cell>): Promise<void> {
    if (!(await this.claim(cell.task_id))) return;
    announce(this.rewardPopup, cell.reward_array?.[0]);
    await this.refresh();
  }
}

/** The track of a festival: a row for each day on which the player comes. */
@component("CarnivalView")
export class CarnivalView extends TrackView<ActivityItem & { login_act: SignInTrack }> {
  labTime: Label | null = null;

  protected draw(record: this["actData"]): void {
    const {
      login_count,
      checkin_array: free = [],
      checkin_array_pack: paid = [],
      unlock_pack,
    } = record.login_act;
    const count = Math.max(free.length, paid.length);
    this.btnBuy.active = !unlock_pack;
    if (this.labTime) this.labTime.text = untilText(record, "YYYY年MM月DD日");
    this.showRows(
      Array.from({ length: count }, (_, at) => ({
        index: at + 1,
        isLast: at + 1 === count,
        curLevel: login_count,
        leftData: free.find(({ task_id }) => task_id === at + 1),
        rightData: paid.find(({ task_id }) => task_id === at + 1 + PAID_IDS),
        unlockpack: unlock_pack,
      })),
    );
  }
}
