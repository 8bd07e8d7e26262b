/*
 * Draws the week's progress as a path past five stages. The groove is drawn once in full, and
 * render() then updates total, slots and path from each WeekPoints it is given. Slots, goals and
 * stages belong together by index.
 */
import { Button, clamp, component, Component, type Graphics, type Label } from "engine";
import { DailyStatus, type WeekPoints } from "client/Scripts/Service/dailyRewards";
import type { DailyRewardSlot } from "./DailyRewardSlot";

/** Where the five stages stand. The path begins at the origin. */
export const STOPS = [
  [240, 0],
  [460, 0],
  [460, -168],
  [240, -168],
  [0, -168],
] as const;

/** The week's activity points, as a path that winds past five rewards. */
@component("PointTrack")
export class PointTrack extends Component {
  total!: Label;
  groove!: Graphics;
  path!: Graphics;
  slots: DailyRewardSlot[] = [];
  goals: Label[] = [];

  override onLoad(): void {
    drawPath(this.groove, [1, 1, 1, 1, 1]);
  }

  render({ total, stage }: WeekPoints): void {
    this.total.text = String(total);
    for (const [index, slot] of this.slots.entries()) {
      // A missing stage yields undefined fields: its slot is hidden, its goal is blank and its
      // button is off.
      const { reward, points, status } = stage[index] ?? {};
      slot.show(reward?.[0], ({ num }) => `x${num}`);
      this.goals[index]!.text = String(points ?? "");
      slot.node.need(Button).interactable = status === DailyStatus.Claimable;
      slot.node.find("dot")!.active = status === DailyStatus.Claimable;
      slot.node.find("tick")!.active = status === DailyStatus.Claimed;
      slot.icon.node.opacity = status === DailyStatus.Claimed ? 122 : 255;
    }
    const starts = [0, ...stage.map(({ points }) => points)];
    // Gives the done share of each run between neighbouring stages. With goals 20 and 50 and a
    // total of 35 the starts are 0, 20 and 50, and the parts are 1 and 15 / 30 = 0.5. The goals
    // must rise strictly, or the divisor becomes 0.
    const parts = stage.map(({ points }, run) =>
      clamp((total - starts[run]!) / (points - starts[run]!), 0, 1),
    );
    drawPath(this.path, parts);
  }
}

/** `parts` says how much of the run to each stage is done, from 0 to 1. */
function drawPath(pen: Graphics, parts: number[]): void {
  const [first = 0, second = 0, bend = 0, fourth = 0, last = 0] = parts;
  pen.clear();
  if (!first) return;
  // A run stays at 0 until the one before is full, so the lengths can be added: parts 1 and 0.5
  // end at 240 + 110 = 350.
  pen.move(0, 0).line(240 * first + 220 * second, 0);
  // The third run turns downwards. At 0.5 its straight piece ends at -20 - 64 = -84; the lower
  // bend and the way back to the left follow only at 1.
  if (bend) pen.arc(531, -20, 20, 90, 0, true).line(551, -20 - 128 * bend);
  if (bend === 1) pen.arc(531, -148, 20, 0, -90, true).line(460 - 220 * fourth - 240 * last, -168);
  pen.stroke();
}
