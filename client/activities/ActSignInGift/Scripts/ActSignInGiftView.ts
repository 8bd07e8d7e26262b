/*
 * Turns the sign-in record into one row per day and handles the claims. The view pairs the free
 * and paid cells by index and works out the current day, and each item then lights its cells from
 * that row. A claim waits for the server, queues the prize popup and refreshes the page.
 */
import { component, type Node, type NodeEvent } from "engine";
import { CarnivalItem, type Cell, type TrackRow } from "client/activities/Carnival/Scripts/CarnivalItem";
import { TrackView, type SignInTrack } from "client/activities/Carnival/Scripts/CarnivalView";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { initTransformChilds } from "client/Scripts/Utils/util/nodes";

/** Seven days, each with coins for everybody and a gift for those who have bought the pack. */
@component("ActSignInGiftView")
export class ActSignInGiftView extends TrackView<
  ActivityItem & { login_act: Omit<SignInTrack, "login_count"> }
> {
  btnUnlocked!: Node;

  protected draw({ login_act }: this["actData"]): void {
    const { checkin_array: free, checkin_array_pack: paid, unlock_pack: unlockpack } = login_act;
    // Indexes count from 0 and days from 1, so the first unfinished index equals the last day
    // reached: with days 1 to 3 reached it is 3. If no day is unfinished, the last day is current.
    const firstAhead = free.findIndex(({ state }) => state === TaskState.UNFINISHED);
    const curDay = firstAhead < 0 ? free.length : firstAhead;
    this.btnBuy.active = !unlockpack;
    this.btnUnlocked.active = unlockpack;
    this.showRows(
      free.map((leftData, at) => ({
        index: at + 1,
        isLast: at + 1 === free.length,
        curLevel: curDay,
        leftData,
        rightData: paid[at],
        unlockpack,
      })),
    );
  }

  onTouchUnlocked(): void {
    uiManager.toast("已解锁");
  }

  @noRepeat()
  protected override async onClaim({ data: cell }: NodeEvent<Cell>): Promise<void> {
    // Without an answer there is no popup and no refresh.
    if (!(await this.send(ApiAct.receiveActReward(this.actData.act_id, cell.task_id)))) return;
    uiManager.openInQueue(UI.ActSignInGiftRewardPopup, cell.reward_array?.[0]);
    await this.refresh();
  }
}

/** A day. Its pile of coins grows every second day, and only today is lit. */
@component("ActSignInGiftItem")
export class ActSignInGiftItem extends CarnivalItem {
  override initShow(row: TrackRow): void {
    super.initShow(row);
    // The free cell comes first, the paid one second.
    const [free, paid] = this.cells;
    const isToday = row.index === row.curLevel;
    // Days 1 and 2 show one coin, days 3 and 4 two, day 7 four.
    initTransformChilds(free!.coinLayout, Math.ceil(row.index / 2));
    free!.glow.active = isToday;
    paid!.glow.active = isToday && row.unlockpack;
  }
}
