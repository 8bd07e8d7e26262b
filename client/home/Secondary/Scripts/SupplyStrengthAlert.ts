/*
 * Counts down to the next point of strength on a local copy of the record, and sells a pack for
 * diamonds. The opener's record and a later one both enter through the same method, which restarts
 * a tick of one second. The tick adds points to the copy by itself and stops when the stock is
 * full.
 */
import { component, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { serverNow } from "client/Scripts/Service/serverTime";
import { STRENGTH, type StrengthRecord } from "client/Scripts/Service/strength";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut, hasPaid } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";

/** Counts down to the next point of strength, and sells a pack of strength for diamonds. */
@component("SupplyStrengthAlert")
export class SupplyStrengthAlert extends UIView<StrengthRecord> {
  timeLabel!: Label;

  private stock = { strength: 0, last_get_time: 0 };
  /** The opener brings it. */
  private readonly record = new Need(this, () => Api.getUserStrength(), this.show, { known: true });

  override init(record: StrengthRecord): void {
    this.show(record);
  }

  private show({ strength_info }: StrengthRecord): void {
    // Copied because the tick writes to it; the record that was passed in stays as it came.
    this.stock = { ...strength_info };
    // Stops the old timer first, so a second record does not leave two ticks running.
    this.stopTimer(this.tick);
    this.every(1, this.tick);
    this.tick();
  }

  @noRepeat()
  async onBtnClick(): Promise<void> {
    const isDone = hasPaid("diamond", STRENGTH.packDiamonds);
    if (!(await carriedOut(Api.buyStrength(), { isDone, tell: UIView.checkApiError }))) return;
    void Account.refreshBalances();
    await this.replaceBy(UI.RewardAlert, { count: STRENGTH.pack, type: PRIZE_TYPE.STRENGTH });
  }

  private tick(): void {
    const { stock } = this;
    const now = Math.floor(serverNow() / 1000);
    // With a refill of 900 seconds and the last point 300 seconds ago, 600 are left. At zero the
    // copy gains a point and the next wait starts from the present second.
    const left = STRENGTH.refillSeconds - (now - stock.last_get_time);
    if (left <= 0) Object.assign(stock, { strength: stock.strength + 1, last_get_time: now });
    this.timeLabel.text = `${Util.formatSeconds(Math.max(0, left))}后恢复1个体力`;
    this.timeLabel.node.active = stock.strength < STRENGTH.most;
    if (!this.timeLabel.node.active) this.stopTimer(this.tick);
  }
}
