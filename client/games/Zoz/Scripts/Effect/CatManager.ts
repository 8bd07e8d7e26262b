import { component, Component, type Skeleton } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { GameState } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { putAway } from "../ZozUtils";

/** The highest anger of each of the seven stages. */
const STAGES = [25, 50, 69, 79, 88, 95, 99];
/** No cat is shown: the explosion or the settlement has its place. */
const NONE = 0;

function stageOf(anger: number): number {
  return STAGES.findIndex((highest) => anger <= highest) + 1;
}

/** The cat in the middle of the table, from calm to furious. */
@component("CatManager")
export class CatManager extends Component {
  catAnimation!: Skeleton;
  /** Plays while the cat calms down. */
  subScoreSpine!: Skeleton;

  currentState = NONE;

  override onLoad(): void {
    this.listen(ZozEmitter, "UpdateCatScore", (anger) => this.updateState(stageOf(anger)));
    this.listen(ZozEmitter, "GameStart", () => this.playIdle(1));
    this.listen(ZozEmitter, "InGameOver", this.hide);
    this.listen(ZozEmitter, "onShow", this.onShow);
    this.playIdle(1);
  }

  private onShow(): void {
    this.hide();
    if (app.gameData.state !== GameState.Over) this.updateState(stageOf(app.gameData.currScore));
  }

  /** Goes through every stage between. A newer change takes the skeleton over, which ends this one. */
  private async updateState(target: number): Promise<void> {
    const from = this.currentState;
    if (target === from) return;
    if (target === NONE) return this.hide();
    if (from === NONE) return this.playIdle(target);
    this.currentState = target;
    this.subScoreSpine.node.active = target < from;
    for (let stage = from; stage !== target; stage += Math.sign(target - from)) {
      audioUtils.playCatUp(stage, target);
      const step = target > from ? `Anim_0${stage}to0${stage + 1}` : `Anim_Un_0${stage - 1}to0${stage}`;
      if (!(await this.catAnimation.play(step))) return;
    }
    this.playIdle(target);
  }

  private playIdle(stage: number): void {
    this.currentState = stage;
    this.subScoreSpine.node.active = false;
    this.catAnimation.play(`Anim_Loop_0${stage}`, { loop: true });
    this.catAnimation.node.active = true;
    audioUtils.playCatIdle(stage);
  }

  private hide(): void {
    this.currentState = NONE;
    this.subScoreSpine.node.active = false;
    putAway(this.catAnimation);
    audioUtils.stopCatIdle();
  }
}
