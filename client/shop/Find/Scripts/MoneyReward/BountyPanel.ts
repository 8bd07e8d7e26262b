/*
 * Draws a timed task with its price, bounty, progress and a single button whose look follows the
 * task's state. The state is not stored but worked out from the server's status and clock in
 * stateOf, and draw sets every part from it. While the task runs, an interval rewrites the
 * button's text as a countdown, and when the time is up it calls draw again, which shows the
 * failure without a new fetch.
 */
import {
  component,
  Component,
  Sprite,
  type Button,
  type Label,
  type Node,
  type SpriteFrame,
  type Stop,
} from "engine";
import { MoneyTaskStatus } from "client/Scripts/Service/Constant";
import { CurrencyType } from "client/Scripts/Service/Enums";
import type { Bounty } from "client/Scripts/Service/freeRewards";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Util } from "client/Scripts/Utils/Util";

export const PANEL_HEIGHT = { plain: 280, withProgress: 320 };

type Plate = "green" | "dark" | "grey" | "orange";

/**
 * The running text is empty because the countdown writes it.
 */
const looks = {
  offered: { text: "领取任务", plate: "green" },
  running: { text: "", plate: "dark" },
  failed: { text: "挑战失败", plate: "grey" },
  done: { text: "领取赏金", plate: "orange" },
  claimed: { text: "已领取", plate: "orange" },
} as const;

/**
 * The expiry is in seconds and the clock in milliseconds. An expire_time of 1000 is running at
 * 999999 and failed from 1000000 on. The clock matters only to a working task; a status that is
 * none of the three named here counts as claimed.
 */
export function stateOf({ status, expire_time }: Bounty): keyof typeof looks {
  if (status === MoneyTaskStatus.Pending) return "offered";
  if (status === MoneyTaskStatus.Working) return expire_time * 1000 > serverNow() ? "running" : "failed";
  return status === MoneyTaskStatus.Completed ? "done" : "claimed";
}

/** One of the two tasks, with its button. */
@component("BountyPanel")
export class BountyPanel extends Component {
  bounty!: Label;
  title!: Label;
  description!: Label;
  challengers!: Label;
  progress!: Label;
  priceIcon!: Sprite;
  price!: Label;
  button!: Button;
  action!: Label;
  finished!: Node;
  unfinished!: Node;
  plates!: [green: SpriteFrame, dark: SpriteFrame, grey: SpriteFrame, orange: SpriteFrame];
  currencies!: [coin: SpriteFrame, diamond: SpriteFrame];
  task: Bounty | null = null;
  /**
   * Ends the interval of the last running draw. Without it each redraw would leave another
   * countdown writing to the same label.
   */
  private stopCountdown: Stop | null = null;

  draw(task: Bounty): void {
    const state = stateOf((this.task = task));
    this.bounty.text = String(task.reward.amount);
    this.title.text = task.name;
    this.description.text = `${task.desc}(限时${task.time_limit}小时)`;
    this.challengers.text = `${task.challenges}人正在挑战`;
    this.price.text = String(task.price.amount);
    this.priceIcon.frame = this.currencies[task.price.currency_type === CurrencyType.Coin ? 0 : 1];
    this.price.node.active = this.priceIcon.node.active = state === "offered";
    this.progress.text = `已完成${task.process}/${task.cond}`;
    this.progress.node.active = state === "running";
    this.node.height = state === "running" ? PANEL_HEIGHT.withProgress : PANEL_HEIGHT.plain;
    this.finished.active = state === "done" || state === "claimed";
    this.unfinished.active = state === "failed";

    this.dress(looks[state], state === "running");
    // Only these two states have something to do on a click: accept the task or claim its bounty.
    this.button.interactable = state === "offered" || state === "done";
    this.button.node.opacity = state === "claimed" ? 122 : 255;
    this.button.node.active = true;
    // Comes before the return, so that a task which has left the running state loses its countdown
    // too.
    this.stopCountdown?.();
    if (state !== "running") return;
    // Called once directly, since the interval would leave the text empty for its first second.
    this.count(task);
    this.stopCountdown = this.interval(1000, () => this.count(task));
  }

  private dress({ text, plate }: { text: string; plate: Plate }, isClock: boolean): void {
    const [green, dark, grey, orange] = this.plates;
    // The tuple is turned into a lookup by name, so the frames must be in the order green, dark,
    // grey, orange.
    this.button.node.need(Sprite).frame = { green, dark, grey, orange }[plate];
    this.action.text = text;
    this.action.fontSize = isClock ? 40 : 28;
    this.action.node.color = isClock ? 0xffd93b : 0xffffff;
  }

  private count(task: Bounty): void {
    // At exactly 0 the redraw already finds the task failed, because stateOf asks for an expiry
    // strictly later than now.
    const left = task.expire_time * 1000 - serverNow();
    if (left > 0) this.action.text = Util.formatTime2(left);
    else this.draw(task);
  }
}
