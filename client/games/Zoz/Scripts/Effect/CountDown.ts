/*
 * Shows the remaining time and switches the clock, the music and the tips to the faster pace. Each
 * "UpdateTotalTime" event overwrites the local count, which `update` then lowers frame by frame
 * while the game runs. `setPace` alone changes the pace flag, so flag, labels and clock animation
 * change together.
 */
import { component, Component, type Label, type Skeleton } from "engine";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { Util } from "client/Scripts/Utils/Util";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { audioUtils } from "../support/audioUtils";
import { playAndStay, playOnce, putAway } from "../ZozUtils";

/** The time that the game has left, and the news of its sped-up end. */
@component("ZozCountDown")
export class CountDown extends Component {
  /** The clock, with one label for each pace. */
  spine!: Skeleton;
  timeLabel!: Label;
  speedLabel!: Label;
  speedUpSpine!: Skeleton;
  /** Stays for as long as turns are shorter. */
  timeLessen!: Skeleton;

  /** Seconds. */
  private time = 0;
  private isSpeed = false;

  override onLoad(): void {
    this.listen(ZozEmitter, "UpdateTotalTime", this.onTotalTime);
    this.listen(ZozEmitter, "GameStart", this.onGameStart);
  }

  override update(dt: number): void {
    if (this.time > 0 && app.gameData.isRunning) this.updateTime(Math.max(0, this.time - dt));
  }

  private onGameStart(): void {
    BgmMgr.playBgm(EAudioBgmName.ZozNormalBgm);
    this.setPace(false);
  }

  private onTotalTime(leftMs: number, isSpeedUp: boolean): void {
    this.spine.node.active = leftMs > 0;
    // Milliseconds become seconds here: 65,400 is kept as 65.4, and the labels get the time for
    // 65.
    this.updateTime(Math.max(0, leftMs / 1000));
    // Repeated totals of the same pace stop here, so they neither restart the clock's loop nor
    // repeat the news.
    if (isSpeedUp === this.isSpeed) return;
    this.setPace(isSpeedUp);
    // Has to follow `setPace`, which puts both tips away and would otherwise hide the news it has
    // just started.
    if (isSpeedUp && app.gameData.isRunning) this.announceSpeedUp();
  }

  private updateTime(seconds: number): void {
    this.time = seconds;
    this.timeLabel.text = this.speedLabel.text = Util.formatSeconds(Math.floor(seconds));
  }

  private setPace(isSpeedUp: boolean): void {
    this.isSpeed = this.speedLabel.node.active = isSpeedUp;
    this.timeLabel.node.active = !isSpeedUp;
    this.spine.speed = app.gameData.getSpineSpeed();
    this.spine.play(isSpeedUp ? "Anim_Time" : "Anim_Kong", { loop: true });
    putAway(this.speedUpSpine);
    putAway(this.timeLessen);
  }

  private async announceSpeedUp(): Promise<void> {
    BgmMgr.playBgm(EAudioBgmName.ZozSpeedUpBgm);
    audioUtils.playSound("speedUpEffect");
    if (await playOnce(this.speedUpSpine, "Anim_SpeedTips")) playAndStay(this.timeLessen, "Anim_TimeLessen");
  }
}
