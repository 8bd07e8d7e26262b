/*
 * Runs the real-name check: it collects a name and an ID number, validates them, asks the player
 * to confirm and submits them. The typed text lives in a map, because the boxes themselves show
 * stars as soon as they lose focus. Callers open the view, take the promise from getDonePromise
 * and go on when it resolves; it is rejected when the player closes the dialog. Success is
 * announced to them after the account record has been fetched again.
 */
import { component, type EditBox } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut } from "client/Scripts/Utils/carriedOut";
import { SyncPromise } from "client/Scripts/Utils/SyncPromise";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { untilAnswered } from "client/Scripts/Utils/untilAnswered";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

/**
 * Month and day as four digits. It tests the shape and not the calendar: 1301 fails, while 0231
 * passes.
 */
const MONTH_AND_DAY = "(?:0\\d|1[0-2])(?:[0-2]\\d|3[01])";
/**
 * Accepts two lengths: 8 + 4 + 3 = 15 digits, or 6 + 4 + 4 + 3 + 1 = 18 characters, where the last
 * may be X in either case.
 */
const ID_CARD = new RegExp(
  `^(?:[1-9]\\d{7}${MONTH_AND_DAY}\\d{3}|[1-9]\\d{5}[1-9]\\d{3}${MONTH_AND_DAY}\\d{3}[\\dXx])$`,
);

/** Takes the player's legal name and ID number. Both show only while they are being typed. */
@component("Certification")
export class Certification extends UIView<string> {
  nameEditBox!: EditBox;
  idCardNumberEditBox!: EditBox;

  /**
   * The real text of each box. Submitting must read from here, since box.text may hold the masked
   * form.
   */
  private readonly values = new Map<EditBox, string>();
  private focusedEditBox: EditBox | null = null;
  private isSubmitting = false;
  private source = "自行实名认证";
  private donePromise = new SyncPromise();

  /**
   * Keeps the first character: "ABC" becomes "A**". An empty name stays empty, and a single
   * character stays readable. Neither mask method uses this, so both can be passed around detached
   * from the class.
   */
  static maskName(name: string): string {
    const [first = "", ...others] = name;
    return first + "*".repeat(others.length);
  }

  /**
   * Of 18 characters the first 3 and last 4 stay, with 11 stars between. At 7 or fewer those parts
   * would meet and reveal everything, so the whole is starred.
   */
  static maskIdCardNumber(id: string): string {
    if (id.length <= 7) return "*".repeat(id.length);
    return id.slice(0, 3) + "*".repeat(id.length - 7) + id.slice(-4);
  }

  /**
   * An empty source keeps the default. A new promise is made for each opening, so getDonePromise
   * has to be called after init; one taken earlier would never hear of this opening.
   */
  override init(source: string): void {
    if (source) this.source = source;
    thinkingDataUtil.track(TDEvent.AppViewScreen, { screen_name: "实名认证弹窗", source: this.source });
    this.donePromise = new SyncPromise();
    // The player may close the dialog before anybody listens.
    this.donePromise.promise.catch(() => {});
  }

  getDonePromise(): Promise<void> {
    return this.donePromise.promise;
  }

  /**
   * Puts the real text back in place of the stars, so that the player edits what was typed.
   */
  onEditBegan(box: EditBox): void {
    this.focusedEditBox = box;
    box.text = this.typedIn(box);
  }

  onEditChanged(box: EditBox): void {
    this.values.set(box, box.text);
  }

  onEditEnded(box: EditBox): void {
    // Focus may already have moved to the other box by the time this one ends, and that newer
    // focus must not be cleared.
    if (this.focusedEditBox === box) this.focusedEditBox = null;
    const mask = box === this.nameEditBox ? Certification.maskName : Certification.maskIdCardNumber;
    box.text = mask(this.typedIn(box).trim());
  }

  /**
   * Input errors return before the flag is set, so the player can correct them and press again.
   * The flag then covers both the question and the request, which keeps a second press from
   * submitting twice.
   */
  async onSubmitIdentity(): Promise<void> {
    if (this.isSubmitting) return;
    this.focusedEditBox?.blur();
    const name = this.typedIn(this.nameEditBox).trim();
    const id = this.typedIn(this.idCardNumberEditBox).trim();
    const complaint = complaintAbout(name, id);
    if (complaint) {
      uiManager.toast(complaint);
      return;
    }
    this.isSubmitting = true;
    try {
      if (await this.confirm(name, id)) await this.submit(name, id);
    } finally {
      // Runs after a refusal or a failure as well, or the button would stay dead for the rest of
      // the dialog.
      this.isSubmitting = false;
    }
  }

  /** Rejects the done promise, so that the caller does not go on unverified. */
  closeAlert(): void {
    this.donePromise.reject();
    this.close();
  }

  private typedIn(box: EditBox): string {
    return this.values.get(box) ?? "";
  }

  private async confirm(name: string, id: string): Promise<boolean> {
    const { maskName, maskIdCardNumber } = Certification;
    const desc = `姓名：${maskName(name)}\n身份证号：${maskIdCardNumber(id)}`;
    const question = { parent: this.node, modal: true, title: "确认提交吗？", desc };
    // The view may have gone while the question was open, so a yes counts only if the view is
    // still valid.
    return (await UIUtil.getInstance().showConfirm(question)) === true && this.valid;
  }

  /**
   * The order matters: the promise resolves only once the fresh record has arrived, so whoever
   * waits for it finds the account up to date. If the view goes away during the fetch,
   * untilAnswered is told through its second argument, and without an answer the promise is not
   * resolved here.
   */
  private async submit(name: string, id: string): Promise<void> {
    const request = withSpinner(Api.submitIdentity(name, id, this.source), 10_000);
    if (!(await carriedOut(request, { isDone: () => Account.isVerified() }))) return;
    uiManager.toast("实名认证成功");
    const fetchRecord = async () => (await Account.updateUserInfo())[1];
    if (!(await untilAnswered(fetchRecord, () => this.valid))) return;
    this.donePromise.resolve();
    this.close();
  }
}

/**
 * Expects trimmed input and returns the first complaint, or null if there is none. Testing for
 * empty fields first gives them their own message instead of the one about a wrong number.
 */
function complaintAbout(name: string, id: string): string | null {
  if (!name) return "请填写姓名";
  if (!id) return "请填写身份证";
  return ID_CARD.test(id) ? null : "请填写正确的身份证号";
}
