/*
 * Shows the winners of one day at a time and slides to the day before or after. Buttons and swipes
 * both end in the same turn, which swaps the two pages, loads the new day into the incoming one
 * and updates date and arrows. The day is chosen on the first refresh only; later ones reload the
 * day being looked at.
 */
import { component, type Label, type Node } from "engine";
import { serverNow } from "client/Scripts/Service/serverTime";
import { DAY_MS, formatDate3, getDistanceDay } from "client/Scripts/Utils/util/time";
import type { ActCoinSummerLuckyPage } from "./ActCoinSummerLuckyPage";
import { PageTurner, type Way } from "./PageTurner";
import type { SummerRecord } from "./records";

const SLIDE = { distance: 640, seconds: 0.25 };

/** The lucky players, day by day. */
@component("ActCoinSummerLuckyLayer")
export class ActCoinSummerLuckyLayer extends PageTurner {
  labDay!: Label;
  btnLeft!: Node;
  btnRight!: Node;
  /** The shown one first; the two trade places with each turn. */
  pages: ActCoinSummerLuckyPage[] = [];

  private actData!: SummerRecord;
  private showDay = -1;

  refresh(record: SummerRecord): void {
    this.actData = record;
    // Before noon of the first day no whole day has begun.
    if (this.showDay < 0)
      this.showDay = Math.max(1, Math.floor((serverNow() - record.start_time_sec * 1000) / DAY_MS) + 1);
    this.pages[0]!.show(this.showDay);
    this.refreshContent();
  }

  onTouchLeft(): void {
    this.turn(-1);
  }

  onTouchRight(): void {
    this.turn(1);
  }

  protected turn(way: Way): void {
    if (this.isMoving || !this.checkCanMove(way)) return;
    const [from, to] = this.pages;
    // Swapped before the slide ends, so a refresh meanwhile reaches the incoming page.
    this.pages = this.pages.toReversed();
    this.showDay += way;
    to!.show(this.showDay);
    this.slide(from!.node, to!.node, way * SLIDE.distance, SLIDE.seconds);
    this.refreshContent();
  }

  private refreshContent(): void {
    this.labDay.text = formatDate3(this.actData.start_time_sec + ((this.showDay - 1) * DAY_MS) / 1000);
    this.btnLeft.active = this.checkCanMove(-1);
    this.btnRight.active = this.checkCanMove(1);
  }

  private checkCanMove(way: Way): boolean {
    const { start_time_sec, special_act } = this.actData;
    if (way < 0) return this.showDay > 1;
    // The distance is one less than today's number, so today is the last day within reach. On day
    // 9 it is 8: day 8 can still move on, day 9 cannot.
    return this.showDay < special_act!.total_clock_count && this.showDay <= getDistanceDay(start_time_sec);
  }
}
