/*
 * Keeps two numbers: `targetScore` jumps to the new anger, and `currentScore` follows it a few
 * points per frame and feeds the gauge. A score below the maximum goes on to the cat at once; one
 * that reaches it lights a fuse, and both the cat's score and "CatZado" wait for its end. Any
 * newer score puts the fuse out first.
 */
import { clamp, component, Component, type Point } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { MAX_ANGER } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { ORIGIN } from "../ZozUtils";
import type { ScoreTemSpineCtrl } from "./ScoreTemSpineCtrl";

/**
 * From 20 to 30 the gauge shows 23, 26, 29 and 30, because the last step is clamped to the gap.
 */
const COUNT_PER_FRAME = 3;
/** The time from a full gauge to the explosion. */
const FUSE_MS = 1100;
/** The anger at which a new player is warned, and the most warnings in one game. */
const [WARNING_FROM, WARNINGS] = [90, 2];

/** Counts the gauge to the anger, tells the cat, and lights the fuse. */
@component("ScoreCtrl")
export class ScoreCtrl extends Component {
  private static instance: ScoreCtrl | null = null;

  scoreTemSpineCtrl!: ScoreTemSpineCtrl;

  private currentScore = 0;
  private targetScore = 0;
  /**
   * Holds what `timeout` returned for the latest fuse. The empty default lets it be called before
   * one was lit.
   */
  private stopFuse = () => {};

  /** Where pop-ups fly to, in the world. */
  static get scoreTargetPosition(): Point {
    return this.instance?.node.worldPosition ?? ORIGIN;
  }

  override onLoad(): void {
    ScoreCtrl.instance = this;
    // The default score is read when the event arrives, so a delayed change keeps the anger of
    // that moment.
    this.listen(ZozEmitter, "UpdateScore", (delay = 0, score = app.gameData.currScore) =>
      this.setScore(score, delay),
    );
    this.listen(ZozEmitter, "onShow", this.onShow);
    this.listen(ZozEmitter, "InGameOver", () => (this.scoreTemSpineCtrl.node.active = false));
  }

  override onDestroy(): void {
    ScoreCtrl.instance = null;
  }

  override update(): void {
    const gap = this.targetScore - this.currentScore;
    if (!gap) return;
    this.currentScore += clamp(gap, -COUNT_PER_FRAME, COUNT_PER_FRAME);
    this.scoreTemSpineCtrl.updateScore(this.currentScore);
  }

  /** `delay` is in seconds. A delayed change comes with a sound. */
  setScore(score: number, delay = 0): void {
    if (delay <= 0) return this.updateScore(score);
    this.after(paced(delay), () => {
      // Compares with the gauge as it stands after the delay, not as it stood when the change was
      // announced.
      if (score !== this.currentScore)
        audioUtils.playSound(score > this.currentScore ? "scoreAdd" : "scoreSub");
      this.updateScore(score);
    });
  }

  resetSore(): void {
    this.stopTimer();
    this.stopFuse();
    this.currentScore = this.targetScore = 0;
    this.scoreTemSpineCtrl.node.active = true;
    this.scoreTemSpineCtrl.updateScore(0);
    this.scoreTemSpineCtrl.playAnimation(false);
  }

  private onShow(): void {
    // Goes straight to the stored anger and sends no cat score, since the cat listens to "onShow"
    // itself.
    this.stopTimer();
    this.stopFuse();
    this.aimAt(app.gameData.currScore);
  }

  private updateScore(score: number): void {
    this.aimAt(score);
    this.stopFuse();
    if (score < MAX_ANGER) return ZozEmitter.emit("UpdateCatScore", score);
    this.stopFuse = this.timeout(FUSE_MS, () => {
      ZozEmitter.emit("UpdateCatScore", score);
      ZozEmitter.emit("CatZado");
    });
  }

  private aimAt(score: number): void {
    const { gameData } = app;
    // Must be read before the target is overwritten. Going from 85 to 92 counts as becoming
    // dangerous, from 92 to 96 does not.
    const becomesDangerous = this.targetScore < WARNING_FROM && score >= WARNING_FROM;
    this.targetScore = score;
    this.scoreTemSpineCtrl.playChangeSpine(score, () => {
      if (!becomesDangerous || !gameData.isNewUser || gameData.userGuideTipsCount >= WARNINGS) return;
      gameData.userGuideTipsCount++;
      ZozEmitter.emit("ScoreTemTips");
    });
  }
}
