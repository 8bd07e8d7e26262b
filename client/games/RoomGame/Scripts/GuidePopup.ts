import type { Label, PageView, Toggle } from "engine";
import type { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { UIView } from "client/Scripts/UI2/UIView2";

/** A game's rules, page by page. */
export abstract class GuidePopup<Params = undefined> extends UIView<Params> {
  pageView!: PageView;
  /** The dots under the pages, one for each. */
  dots: Toggle[] = [];
  buttonLabel!: Label;
  /** Opened at one page during a game, it is a reference: the button closes it from there. */
  protected isReference = false;
  /** Remembers that the player has seen the rules. */
  protected abstract readonly seenKey: (typeof StorageType)["VEzevModeGuidePopup" | "RodUroModeGuidePopup"];
  /** The `btn_name` that the statistics get when the guide opens. */
  protected abstract readonly buttonName: string;

  override onLoad(): void {
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "休闲模式", btn_name: this.buttonName });
    StorageUtil.setItem(this.seenKey, true);
    this.listen(this.pageView.node, "page-turning", this.markPage);
    this.markPage();
  }

  onTouchDot(_touch: unknown, page: string): void {
    this.pageView.turnTo(Number(page));
    this.markPage();
  }

  /** Turns the page, until the player has seen the last one. */
  onTapButton(): void {
    if (this.isAtEnd) return this.close();
    this.pageView.turnTo(this.pageView.page + 1);
    this.markPage();
  }

  protected markPage(): void {
    for (const [page, dot] of this.dots.entries()) dot.checked = page === this.pageView.page;
    this.buttonLabel.text = this.isAtEnd ? "我知道了" : "下一页";
  }

  private get isAtEnd(): boolean {
    return this.isReference || this.pageView.page >= this.dots.length - 1;
  }
}
