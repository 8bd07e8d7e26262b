/*
 * Lays out the days of three monthly pages in weekday columns and lets tabs or swipes slide
 * between them. Each record repositions the days and hands them their state. Tabs and swipes meet
 * in one move method, which ignores a month without a page and any move during a slide, then sets
 * the tab to match the month shown.
 */
import { component, type Node, type Toggle } from "engine";
import { dayOf, ServerDate, serverDay, startOfDay } from "client/Scripts/Service/serverTime";
import { getDistanceDay } from "client/Scripts/Utils/util/time";
import { ActCoinSummerDay } from "./ActCoinSummerDay";
import { PageTurner, type Way } from "./PageTurner";
import type { SummerRecord } from "./records";

const [JUNE, AUGUST] = [6, 8];
export const DAY_STEP = 90;
const SLIDE = { distance: 660, seconds: 0.3 };

/** June, July and August, with the days checked in and missed. */
@component("ActCoinSummerCalendarLayer")
export class ActCoinSummerCalendarLayer extends PageTurner {
  /** The pages and the tabs of the months, June first. */
  pages: Node[] = [];
  toggles: Toggle[] = [];

  private curMonth = -1;
  /** The month of today. It is looked at unless the player has chosen another. */
  private present = -1;

  refresh({ start_time_sec, special_act }: SummerRecord): void {
    const start = start_time_sec * 1000;
    const year = new ServerDate(start).getFullYear();
    const today = getDistanceDay(start_time_sec) + 1;
    for (const [index, page] of this.pages.entries()) {
      const first = dayOf(year, JUNE - 1 + index);
      for (const [date, slot] of page.children.entries()) {
        // Counted from the Sunday before. 1 July 2024 was a Monday, so it gets place 1, which
        // gives x = (1 - 3) * 90 = -180 in the top row.
        const place = new ServerDate(startOfDay(first)).getDay() + date;
        const day = first - serverDay(start) + date + 1;
        slot.place(((place % 7) - 3) * DAY_STEP, -Math.floor(place / 7) * DAY_STEP);
        slot.need(ActCoinSummerDay).show(day, today, !!special_act!.clock_info[day]);
      }
    }
    const month = new ServerDate().getMonth() + 1;
    // Compared before `present` changes. Both start at -1, so the first refresh opens today's
    // month.
    const isFollowed = this.curMonth === this.present;
    // A month without a page falls back to August: September gives index 3, which is empty.
    this.present = this.pages[month - JUNE] ? month : AUGUST;
    if (isFollowed) this.checkNow();
  }

  onGroupChange(toggle: Toggle): void {
    this.onMoveTo(JUNE + this.toggles.indexOf(toggle));
  }

  protected turn(way: Way): void {
    this.onMoveTo(this.curMonth + way);
  }

  private checkNow(): void {
    this.curMonth = this.present;
    for (const [index, page] of this.pages.entries()) page.active = JUNE + index === this.curMonth;
    this.checkTab();
  }

  private onMoveTo(month: number): void {
    const [from, to] = [this.pages[this.curMonth - JUNE]!, this.pages[month - JUNE]];
    if (to && to !== from && !this.isMoving) {
      // The sign keeps June to August a single slide of 660.
      this.slide(from, to, Math.sign(month - this.curMonth) * SLIDE.distance, SLIDE.seconds);
      this.curMonth = month;
    }
    this.checkTab();
  }

  private checkTab(): void {
    this.toggles[this.curMonth - JUNE]!.check(true);
  }
}
