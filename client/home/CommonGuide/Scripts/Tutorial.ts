/*
 * Runs the rules popup and its card close-up. `init` picks one of three page views by game and
 * match type, and from then on the page-turning event keeps the page count, the buttons and
 * `pageIndex` in step. Opened as help, the popup has a close button. Before a first game that
 * button is hidden, and the one on the last page closes the popup and goes on to create a team or
 * start the matching.
 */
import {
  component,
  tween,
  type Label,
  type Node,
  type PageView,
  type Prefab,
  type Sprite,
  type SpriteFrame,
  type TouchEvent,
} from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { BetLevel, CardType, GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import { createTeam, startMatching } from "client/Scripts/Store/teamLobby";
import { UIView } from "client/Scripts/UI2/UIView2";
import { TutorialTip } from "./TutorialTip";

/** In the order of the buttons on the card page. */
export const CardTypes = [
  CardType.Perspect,
  CardType.Prediction,
  CardType.Shuffle,
  CardType.BottomCard,
  CardType.Transfer,
  CardType.Skip,
  CardType.Reverse,
  CardType.Demand,
  CardType.Exchange,
];

const GROW_SECONDS = 0.15;

export interface TutorialParams {
  gameType: GamePlayType;
  /**
   * Matters only together with `Diru`, where `Team3v3` selects the team pages; left out, the
   * classic ones are shown.
   */
  matchType?: MatchType;
  /** Hides the close button; the last page's button then creates the team or starts the matching. */
  firstPlay?: boolean;
  /**
   * Used for the team that the last page creates; `Level2` if left out.
   */
  betLevel?: number;
}

/** The rules of a mode, page by page. */
@component("Tutorial")
export class Tutorial extends UIView<TutorialParams> {
  zadoSwiper!: PageView;
  angrySwiper!: PageView;
  zado3v3Swiper!: PageView;
  pageLabel!: Label;
  previousBtn!: Node;
  nextBtn!: Node;
  cardNode!: Node;
  cardSprite!: Sprite;
  cardTipNode!: Node;
  cardTipPrefab!: Prefab<TutorialTip>;
  /** In the order of the buttons on the card page. */
  cardSpriteFrames: SpriteFrame[] = [];
  okBtn!: Node;
  lastPageBtn!: Node;
  lastPageLabel!: Label;

  /**
   * Counts from 0. Set by `onPageChange`, so `onTurn` always starts from the page last reported.
   */
  pageIndex = 0;
  private gameType = GamePlayType.Diru;
  private matchType: MatchType | undefined;
  private betLevel: number = BetLevel.Level2;
  private firstPlay = false;

  override onEnable(): void {
    // Listens to all three, whichever is shown, so the choice made in `init` needs no change of
    // listeners.
    for (const swiper of this.swipers)
      this.whileEnabled.listen(swiper.node, "page-turning", this.onPageChange);
  }

  override init(params: TutorialParams): void {
    const { gameType, matchType, firstPlay = false, betLevel = BetLevel.Level2 } = params;
    // Must come first: `shown` and `is3v3`, used below, read these fields.
    Object.assign(this, { gameType, matchType, firstPlay, betLevel });
    for (const swiper of this.swipers) swiper.node.active = swiper === this.shown;
    this.okBtn.active = !firstPlay;
    // No page has been turned yet, so the count and buttons are set by a direct call. The page
    // view can stand in for the event because only its `page` and `pages` are read.
    this.onPageChange(this.shown);
    // Only the casual mode's rules are reported, on each opening.
    if (gameType !== GamePlayType.Angry) return;
    thinkingDataUtil.track(TDEvent.AppClick, {
      screen_name: "休闲模式",
      btn_name: `${ReportNames.Angry}规则`,
    });
  }

  private get swipers(): PageView[] {
    return [this.zadoSwiper, this.angrySwiper, this.zado3v3Swiper];
  }

  private get shown(): PageView {
    if (this.gameType === GamePlayType.Angry) return this.angrySwiper;
    return this.is3v3 ? this.zado3v3Swiper : this.zadoSwiper;
  }

  /**
   * Asks for `Diru` as well, so a casual game never gets the team pages or the team button,
   * whatever its match type.
   */
  private get is3v3(): boolean {
    return this.gameType === GamePlayType.Diru && this.matchType === MatchType.Team3v3;
  }

  /**
   * With 4 pages, page 0 reads "1/4" and hides the previous button; page 3 reads "4/4" and hides
   * next, with the last button in its place if this is a first play.
   */
  onPageChange({ page, pages }: PageView): void {
    this.pageIndex = page;
    this.pageLabel.text = `${page + 1}/${pages.length}`;
    this.previousBtn.active = page > 0;
    this.nextBtn.active = page < pages.length - 1;
    this.lastPageBtn.active = this.firstPlay && page === pages.length - 1;
    this.lastPageLabel.text = this.is3v3 ? "我知道了" : "开始游戏";
  }

  /** `by` is the number of pages to turn. */
  onTurn(_touch: TouchEvent, by: string): void {
    // The step arrives as text from the button's data: on page 2, "-1" turns to page 1. The range
    // is kept by `onPageChange`, which hides previous on the first page and next on the last.
    this.shown.turnTo(this.pageIndex + Number(by));
  }

  onClickCard(_touch: TouchEvent, index: string): void {
    this.cardNode.active = true;
    // An earlier showing has left the node opaque and the picture at full size, so both go back to
    // zero before they grow again.
    this.cardNode.opacity = 0;
    this.cardSprite.node.scale = 0;
    this.cardSprite.frame = this.cardSpriteFrames[Number(index)]!;
    // The tip is created on the first tap and stays under `cardTipNode`, so later taps find it and
    // only change its text.
    let tip = this.cardTipNode.first(TutorialTip);
    if (!tip) {
      const node = this.cardTipPrefab.create();
      this.cardTipNode.append(node);
      tip = node.need(TutorialTip);
    }
    // Only the type is read; `id` and `skin` merely complete the `Card`.
    tip.initCardTip({ id: 0, type: CardTypes[Number(index)]!, skin: 0 });
    tween(this.cardNode).to(GROW_SECONDS, { opacity: 255 }).start();
    tween(this.cardSprite.node).to(GROW_SECONDS, { scale: 1 }).start();
  }

  onCloseCard(): void {
    this.cardNode.active = false;
  }

  onLastPageBtnClick(): void {
    if (!this.firstPlay) return;
    // Closes before the team is asked for, so if that is refused the player is back on the screen
    // the tutorial was opened from.
    this.close();
    if (this.is3v3) this.enterLobby();
    else startMatching();
  }

  private async enterLobby(): Promise<void> {
    const isEntered = await createTeam(this.gameType, MatchType.Team3v3, this.betLevel);
    // Stored only once the team exists. After a refusal the mark stays unset, and the tutorial
    // comes again at the next try.
    if (isEntered) StorageUtil.setItem(StorageType.Zado3v3Played, true);
  }
}
