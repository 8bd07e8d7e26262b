/*
 * Draws the seven steps of the newbie path and handles a tap on one. The server's states come in
 * through a Need, show passes them down the row of steps, and each NoviceStep turns its state into
 * a look. A tap either claims a finished step or leads to the place where the step is done. After
 * a claim the states are asked for again, so the row ends up following the server's record.
 */
import {
  component,
  Component,
  type Button,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { startTutorial } from "client/Scripts/Loading/tutorial";
import { RewardType } from "client/Scripts/Service/ActReward";
import { Api } from "client/Scripts/Service/Api";
import {
  BetLevel,
  GamePlayType,
  MatchType,
  NoviceTaskStatus,
  PRIZE_TYPE,
} from "client/Scripts/Service/Constant";
import { noviceSteps } from "client/Scripts/Service/dailyRewards";
import { Account } from "client/Scripts/Store/Account";
import { createTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";

const { UnFinish, Finish, Receive } = NoviceTaskStatus;

/**
 * Returns a function and not a team, so that nothing is created until the step is tapped.
 */
const match = (type: MatchType) => () => createTeam(GamePlayType.Diru, type, BetLevel.Level1);

/** Where each step is done. */
const targets: (() => unknown)[] = [
  () => startTutorial("Example"),
  match(MatchType.Single),
  match(MatchType.Single),
  match(MatchType.Team),
  match(MatchType.Single),
  () => uiManager.open(UI.ChallengeListAlert),
  () => uiManager.open(UI.RecommendTeam),
];

/**
 * Only these rewards get the popup; a type that is missing here is told by a toast in claim.
 */
const announced: { [type in RewardType]?: PRIZE_TYPE } = {
  [RewardType.Coin]: PRIZE_TYPE.COIN,
  [RewardType.Diamond]: PRIZE_TYPE.DIAMOND,
};

/** The newbie path: seven steps that open one after another. */
@component("NoviceTask")
export class NoviceTask extends UIView {
  /**
   * In the order of the path. The same index picks the state, the entry of targets and the entry
   * of noviceSteps, so the four orders must agree.
   */
  steps: NoviceStep[] = [];
  private readonly states = new Need(this, () => Account.updateUserNoviceTaskInfo(), this.show, {
    spins: true,
  });

  /**
   * Goes from first to last, since a step counts as open only while the one before it is finished
   * or claimed. With Finish, UnFinish, Finish the third step is still drawn as unfinished.
   */
  private show({ sub_status: states = [] }: { sub_status?: NoviceTaskStatus[] }): void {
    let isOpen = true;
    for (const [index, step] of this.steps.entries()) {
      // The record may be shorter than the row; a missing state counts as unfinished and so closes
      // what follows.
      const state: NoviceTaskStatus = isOpen ? (states[index] ?? UnFinish) : UnFinish;
      step.render(state);
      isOpen = state !== UnFinish;
    }
  }

  @noRepeat()
  async onClickBtn(_touch: unknown, data: string): Promise<void> {
    // The button hands over its step as text, "0" for the first. Until the record is there a tap
    // does nothing, since a finished step could not be told from an open one.
    const [step, states] = [Number(data), Account.getUserNoviceTaskInfo()?.sub_status];
    if (!states) return;
    if (states[step] === Finish) return this.claim(step);
    // Step 0 changes the scene, which closes the popup anyway.
    if (step > 0) this.close();
    await targets[step]!();
  }

  private async claim(step: number): Promise<void> {
    // The server counts the steps from 1, so step 0 is claimed as 1.
    const answer = await granted(Api.getNoviceTaskReward(step + 1));
    if (!answer) return;
    const type = announced[noviceSteps[step]!.reward.type];
    if (type) uiManager.openWhenFree(UI.RewardAlert, { count: answer.reward.num, type });
    else uiManager.toast("奖励已领取~");
    // The popup may have been closed while the answer was on its way. The button is greyed at
    // once, without waiting for the new record.
    if (this.valid) this.steps[step]!.render(Receive);
    await this.states.ask();
  }
}

/**
 * One row of the path. It keeps no state of its own, so render sets everything that depends on it.
 */
@component("NoviceStep")
export class NoviceStep extends Component {
  doneMark!: Node;
  button!: Button;
  plate!: Sprite;
  label!: Label;
  openPlate!: SpriteFrame;
  donePlate!: SpriteFrame;

  render(state: NoviceTaskStatus): void {
    // A finished step carries the mark even before its reward is claimed.
    this.doneMark.active = state !== UnFinish;
    this.plate.frame = state === UnFinish ? this.openPlate : this.donePlate;
    this.label.text = { [UnFinish]: "前往", [Finish]: "领取", [Receive]: "已领取" }[state];
    // Only a claimed step is dead: an unfinished one leads on, a finished one is claimed.
    this.button.interactable = state !== Receive;
    this.button.node.opacity = state === Receive ? 122 : 255;
  }
}
