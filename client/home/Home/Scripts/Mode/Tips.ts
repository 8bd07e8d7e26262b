/*
 * Two labels take turns in one slot: one rests at y 0, and every three seconds both roll upwards
 * together. The first list of tips from the store starts the cycle. A label that has rolled out at
 * the top is put back below and given the next text, so it is ready for its next turn.
 */
import { component, Component, stopTweens, tween, type Label } from "engine";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { react } from "client/Scripts/Utils/observe";

const SHOWN_SECONDS = 3;
const ROLL_SECONDS = 0.5;
const ABOVE = 70;
const BELOW = -59;

/** Advice from the server, one line after the other, rolling upwards. */
@component("Tips")
export class Tips extends Component {
  tip1!: Label;
  tip2!: Label;
  private tips: string[] = [];
  private next = 0;

  override start(): void {
    react(this, () => ConfigStore.getTips(), this.begin);
  }

  /** On a slow line the advice comes after the page. */
  private begin(tips: string[]): void {
    // A second start would add another timer, so later lists are ignored; an empty list leaves the
    // start open for a fuller one.
    if (this.tips.length || !tips.length) return;
    this.tips = tips;
    this.next = Math.floor(Math.random() * this.tips.length);
    this.load(this.tip1);
    this.load(this.tip2);
    this.every(SHOWN_SECONDS, this.switchTips);
  }

  private load(label: Label): void {
    label.text = this.tips[this.next]!;
    // With three tips and a start at 2 the order is 2, 0, 1. A single tip lands in both labels.
    this.next = (this.next + 1) % this.tips.length;
  }

  private switchTips(): void {
    const [leaving, coming] = [this.tip1, this.tip2];
    [this.tip1, this.tip2] = [coming, leaving];
    stopTweens(coming.node);
    stopTweens(leaving.node);
    tween(coming.node).to(ROLL_SECONDS, { y: 0 }).start();
    tween(leaving.node)
      .to(ROLL_SECONDS, { y: ABOVE })
      .call(() => {
        leaving.node.y = BELOW;
        this.load(leaving);
      })
      .start();
  }
}
