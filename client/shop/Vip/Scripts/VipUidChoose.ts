/*
 * Runs the choice of a short id. `numbers` fetches the offer and `offer` spreads it over the
 * cells; a tap goes through `choose`, which keeps `chosen` and the highlighted cell in step.
 * Refreshing costs coins and replaces the offer, while confirming sets the number and closes the
 * page. Searching merely reports on a number and leaves the choice alone.
 */
import { component, Component, type EditBox, type Label } from "engine";
import { ApiVip } from "client/Scripts/Service/ApiVip";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut, hasPaid } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";

/** Coins for other numbers. */
const REFRESH_PRICE = 5000;

/** Picks a short id out of those that the server holds for the player. The choice is final. */
@component("VipUidChoose")
export class VipUidChoose extends UIView {
  input!: EditBox;
  cells: VipUidItem[] = [];
  private chosen: VipUidItem | null = null;
  private readonly numbers = new Need(
    this,
    () => ApiVip.getRandShortUid(),
    ({ uid_array }) => this.offer(uid_array),
    { once: true },
  );

  override onLoad(): void {
    for (const cell of this.cells) this.listen(cell.node, "click", () => this.choose(cell));
  }

  @noRepeat()
  async onSearch(): Promise<void> {
    const { text } = this.input;
    // "0123" becomes "123" in the field and the player is told why; nothing is sent until he
    // searches again. A field of zeros ends up empty, which the NaN check below catches next time.
    if (text.startsWith("0")) {
      this.input.text = text.replace(/^0+/, "");
      return uiManager.toast("首数字不能为0");
    }
    const short_uid = Number.parseInt(text, 10);
    if (Number.isNaN(short_uid)) return uiManager.toast("请输入想要的靓号");
    const [error, answer] = await ApiVip.searchShortUid({ short_uid });
    uiManager.toast(error ? error.getMessage() : answer.msg);
  }

  @noRepeat()
  async onRefresh(): Promise<void> {
    if (!(await ask(`确认使用${REFRESH_PRICE}金币来换一批\n靓号吗？`))) return;
    // The promise is kept because it is used twice: carriedOut decides whether the refresh took
    // place, and the answer is read from it afterwards.
    const sent = ApiVip.refreshShortUid();
    if (!(await carriedOut(sent, { isDone: hasPaid("coin", REFRESH_PRICE) }))) return;
    const [, answer] = await sent;
    // The refresh may have been carried out although its answer was lost. The player has paid by
    // then, so the numbers are fetched anew instead of leaving the old ones on screen.
    if (answer) this.offer(answer.uid_array);
    else await this.numbers.ask();
    await Account.refreshBalances();
  }

  @noRepeat()
  async onConfirm(): Promise<void> {
    const short_uid = this.chosen?.uid;
    if (!short_uid) return uiManager.toast("请选择你的靓号");
    if (!(await ask(`确定选择${short_uid}这个号码吗？`))) return;
    // Tells carriedOut how to recognise success: the account already bears the chosen number.
    const isDone = () => Account.getShortUid() === short_uid;
    if (!(await carriedOut(ApiVip.setShortUid({ short_uid }), { isDone }))) return;
    Account.setShortUid(short_uid);
    uiManager.toast("设置成功");
    this.close();
  }

  private offer(numbers: readonly number[]): void {
    // The page may have been closed while a request was under way.
    if (!this.valid) return;
    // The uid is remembered rather than the cell, since the same number may return in another
    // place. It has to be read before setUid overwrites the cells.
    const chosen = this.chosen?.uid;
    this.chosen = null;
    // With fewer numbers than cells, the rest get 0: they appear blank and `choose` ignores them.
    for (const [index, cell] of this.cells.entries()) cell.setUid(numbers[index] ?? 0);
    // A new day brings the same numbers again.
    for (const cell of this.cells) if (cell.uid === chosen) this.choose(cell);
  }

  private choose(cell: VipUidItem): void {
    if (!cell.uid) return;
    // Deselecting comes first, so that a second tap on the chosen cell leaves it highlighted.
    this.chosen?.setSelected(false);
    this.chosen = cell;
    cell.setSelected(true);
  }
}

/**
 * Resolves to something falsy unless the player agrees, and callers treat null like a refusal.
 */
function ask(desc: string): Promise<boolean | null> {
  return uiManager.confirm({ desc, showCancel: true, closeOnModalTap: true });
}

/** A number on offer. */
@component("VipUidItem")
export class VipUidItem extends Component {
  label!: Label;
  /** 0 for none. */
  uid = 0;

  /**
   * A new number also clears the highlight, so `offer` has to choose again after filling the
   * cells.
   */
  setUid(uid: number): void {
    this.uid = uid;
    this.label.text = uid ? String(uid) : "";
    this.setSelected(false);
  }

  setSelected(on: boolean): void {
    this.node.color = on ? 0x31d197 : 0xdacdff;
    this.label.node.color = on ? 0xffffff : 0x333333;
  }
}
