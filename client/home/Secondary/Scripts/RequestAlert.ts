import type { Label, Stop } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";

/** A dialog with another player's request. It refuses by itself when its countdown ends. */
export abstract class RequestAlert<Params> extends UIView<Params> {
  rejectLabel!: Label;
  private stopCountdown: Stop | undefined;
  private isAnswering = false;

  /** The refuse button's text for the seconds that are left. */
  protected abstract rejectText(seconds: number): string;
  /** Sends the answer, and rejects where the server does not take it. */
  protected abstract reply(isAccept: boolean): Promise<void>;

  /** Uses a plain timer, so that the countdown ends in a hidden browser tab too. */
  protected startCountdown(seconds: number): void {
    const end = Date.now() + seconds * 1000;
    const show = () => {
      const left = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      this.rejectLabel.text = this.rejectText(left);
      if (left) return;
      this.stopCountdown?.();
      this.answer(false);
    };
    this.stopCountdown = this.interval(1000, show);
    show();
  }

  /** Sends one answer at a time. If the server refuses it, the dialog stays and the result is false. */
  protected async answer(isAccept: boolean): Promise<boolean> {
    if (this.isAnswering) return false;
    this.isAnswering = true;
    try {
      await this.reply(isAccept);
    } catch (refusal) {
      showRefusal(refusal);
      return false;
    } finally {
      this.isAnswering = false;
    }
    this.stopCountdown?.();
    this.close();
    return true;
  }
}
