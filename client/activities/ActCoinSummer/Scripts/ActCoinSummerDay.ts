/*
 * Turns a day's number, today's number and the check-in flag into the look of one calendar cell.
 * It keeps no state between calls, so every call sets all the marks again.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";

/** One day of the calendar. */
@component("ActCoinSummerDay")
export class ActCoinSummerDay extends Component {
  ground!: Node;
  circle!: Node;
  todayMark!: Node;
  veil!: Node;
  paw!: Node;
  stamp!: Sprite;
  number!: Label;
  clockedSpriteFrame: SpriteFrame | null = null;
  unclockedSpriteFrame: SpriteFrame | null = null;

  /** `day` and `today` count from the activity's first day, which is 1. */
  show(day: number, today: number, isClocked: boolean): void {
    const isBefore = day < 1;
    // With today at 9, an unchecked day 7 gets veil and stamp, a checked day 8 the stamp alone,
    // and day 10 neither.
    const isMissed = !isBefore && day < today && !isClocked;
    this.paw.active = isBefore;
    this.circle.active = !isBefore;
    this.ground.color = isBefore ? 0xf0f0f0 : 0xffffff;
    this.number.node.color = isBefore ? 0xc0c0c0 : 0x429ee5;
    this.todayMark.active = !isBefore && day === today;
    this.veil.active = isMissed;
    this.stamp.node.active = isMissed || (isClocked && day <= today);
    this.stamp.frame = isClocked ? this.clockedSpriteFrame : this.unclockedSpriteFrame;
  }
}
