import { deviceNow, type Label } from "engine";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";

/** A dialog with another player's request. It refuses by itself when its countdown ends. */
export abstract class RequestAlert<Params> extends UIView<Params> {
  rejectLabel!: Label;
  private isAnswering = false;
  /** When it refuses, in milliseconds since the epoch. */
  private refusesAt = 0;

  /** Seconds in which the player can answer, from when the request came. */
  protected abstract readonly patience: number;
  /** The refuse button's text for the seconds that are left. */
  protected abstract rejectText(seconds: number): string;
  /** Sends the answer, and rejects where the server does not take it. */
  protected abstract reply(isAccept: boolean): Promise<void>;

  /** Refused unseen when its time has run out during a change of scene, and over the page of a running party game. */
  override beforeEnter(): boolean {
    this.refusesAt = this.end;
    const isAtGame = PartyStore.isPlaying && !!uiManager.getUI(UI.Party);
    if (deviceNow() < this.end && !isAtGame) return true;
    this.answer(false);
    return false;
  }

  /** Uses a plain timer, so that the countdown ends in a hidden browser tab too. */
  override init(_params: Params): void {
    this.interval(1000, this.countDown);
    this.countDown();
  }

  private get end(): number {
    return this._context.askedAt + this.patience * 1000;
  }

  private countDown(): void {
    const now = deviceNow();
    this.rejectLabel.text = this.rejectText(Math.max(0, Math.ceil((this.end - now) / 1000)));
    if (now < this.refusesAt) return;
    // If the server does not take the refusal, the player can still answer, and it is sent again later.
    this.refusesAt = now + this.patience * 1000;
    this.answer(false);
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
    this.close();
    return true;
  }
}
