/*
 * Runs the prize wheel: a tap asks the server for a draw, the paw then travels to the prize
 * already decided, and only afterwards is the reward announced. Records may arrive at any time.
 * They update the number of chances at once, but the prizes stay as they are while the paw is out,
 * so the animation marks the won prize itself when it ends.
 */
import {
  component,
  Component,
  stopTweens,
  tween,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { bringIntoView } from "client/activities/Activity/Scripts/bringIntoView";
import { ActRedDotEvent } from "client/activities/Activity/Scripts/events";
import { whileSeen } from "client/activities/Activity/Scripts/whileSeen";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showReceived } from "client/Scripts/Utils/showReceived";
import type { ChipRewardItem } from "./ChipRewardItem";
import type { ChipPrize, ChipRecord } from "./records";

/** A pentagon, clockwise from the top. */
export const RewardPosArray = [
  { x: 0, y: 203 },
  { x: 205, y: 42 },
  { x: 135, y: -196 },
  { x: -135, y: -196 },
  { x: -202, y: 42 },
];

/** Seconds. */
const FADE = 0.1;
/**
 * How long a place stays lit, between two fades of 0.1. A fast step thus takes 0.25 in all, a slow
 * one 0.4 and one of the approach 0.5.
 */
const HOLD = { fast: 0.05, slow: 0.2, approach: 0.3, blink: 0.2 };

/** Five prizes, each to be won once. A paw runs round those that are left. */
@component("ChipLottery")
export class ChipLottery extends Component {
  highlightBg!: Node;
  catclaw!: Node;
  /**
   * Cell, prize and entry of `RewardPosArray` belong together by index.
   */
  cells: ChipRewardItem[] = [];
  lotteryCountLabel!: Label;
  lotteryBtn!: Sprite;
  /** The button's pictures without a chance and with one. */
  lotteryBtnSpriteFrame: SpriteFrame[] = [];

  private actId = 0;
  private prizes: ChipPrize[] = [];
  private count = 0;

  render({ act_id, combine_cat_act }: ChipRecord): void {
    this.actId = act_id;
    this.showCount(combine_cat_act?.lottery_count ?? 0);
    // The new record would give away where the paw is going to stop.
    if (this.catclaw.active) return;
    this.prizes = combine_cat_act?.lottery_rewards ?? [];
    for (const [index, prize] of this.prizes.entries()) this.cells[index]?.showPrize(prize);
  }

  /**
   * The guard lasts until the animation is over, so a second draw cannot start under a running
   * paw. If the page is closed meanwhile, the animation is left out but the reward is still
   * announced.
   */
  @noRepeat()
  async onLottery(): Promise<void> {
    if (this.count <= 0) return uiManager.toast("没有本命招财猫,请通过九命合体获得");
    const answer = await granted(ApiAct.doLottery(this.actId));
    if (!answer) return;
    const { reward_info: reward, remain_lottery_count = 0, red_dot_num } = answer;
    if (this.valid) {
      this.showCount(remain_lottery_count);
      ActRedDotEvent.dispatchEvent(this.node, this.actId, red_dot_num);
      if (reward) await this.playLotteryAnimation(reward);
    }
    if (reward) showReceived([reward]);
  }

  /** There is no animation for a prize that is not on the wheel. */
  private async playLotteryAnimation({ type, id }: ActReward): Promise<void> {
    const { catclaw, highlightBg, prizes } = this;
    const won = prizes.findIndex((prize) => prize.type === type && prize.id === id);
    if (!RewardPosArray[won]) return;
    // Places whose prize is still to be won; the paw skips the others.
    const open = [...RewardPosArray.keys()].filter((at) => prizes[at] && !prizes[at].receive_count);
    const pass = (places: number[], hold: number) => places.map((at) => ({ at, hold }));
    // Three fast rounds, a slow one, then a last one that stops at the prize. With places 0, 2 and
    // 3 open and 2 won, the last round is 0, 2.
    const run = [
      ...pass([...open, ...open, ...open], HOLD.fast),
      ...pass(open, HOLD.slow),
      ...pass(open.slice(0, open.indexOf(won) + 1), HOLD.approach),
    ];
    // Made transparent before they are shown, or they would flash up where they last stood.
    catclaw.opacity = highlightBg.opacity = 0;
    catclaw.active = highlightBg.active = true;
    bringIntoView(this.node);
    // Takes the same steps as the paw, then stays lit on the prize while the paw blinks there
    // three times.
    walk(highlightBg, run).set(RewardPosArray[won]).to(FADE, { opacity: 255 }).start();
    const tick = () => AudioUtil.playAudio(AudioName.ActLottery);
    await whileSeen(this, walk(catclaw, [...run, ...pass([won, won, won], HOLD.blink)], tick).promise());
    if (!this.valid) return;
    for (const light of [catclaw, highlightBg]) {
      stopTweens(light);
      light.active = false;
    }
    // A record that came during the run was not applied to the prizes, so the win is noted here.
    prizes[won]!.receive_count = 1;
    this.cells[won]!.showPrize(prizes[won]!);
  }

  private showCount(count: number): void {
    this.count = count;
    this.lotteryCountLabel.text = `本命招财猫: ${count}`;
    // Index 0 without a chance, 1 with at least one.
    this.lotteryBtn.frame = this.lotteryBtnSpriteFrame[Number(count > 0)]!;
  }
}

/** A tween that shows the node at one place after the other. The caller starts it. */
function walk(node: Node, steps: readonly { at: number; hold: number }[], onStep = (): unknown => null) {
  // `onStep` runs at each place once the node is fully visible.
  const moves = tween(node);
  for (const { at, hold } of steps)
    moves
      .set(RewardPosArray[at]!)
      .to(FADE, { opacity: 255 })
      .call(onStep)
      .delay(hold)
      .to(FADE, { opacity: 0 });
  return moves;
}
