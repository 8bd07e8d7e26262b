/*
 * Pops up a signed number, holds it and shrinks it into the gauge. One tween on contentNode
 * carries the whole sequence; for the first card it also starts side tweens on the times-ten sign
 * and on the label. These run on nodes of their own, so clearAddScore has to stop all three before
 * a new number begins.
 */
import { component, Component, stopTweens, tween, type Label, type Node, type Sprite } from "engine";
import { paced } from "../App";
import { CardType } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { ORIGIN, setSpriteLocalUrl } from "../ZozUtils";
import { ScoreCtrl } from "./ScoreCtrl";

/** Shows what a card does to the anger, and flies into the gauge. A new one cuts the one before short. */
@component("AddScoreEffect")
export class AddScoreEffect extends Component {
  contentNode!: Node;
  scoreLabel!: Label;
  bgSprite!: Sprite;
  /** The times-ten sign. */
  numValueNode!: Node;

  /** `timesTen` is for the first card, whose number counts tenfold. */
  playAddScore(value: number, timesTen = false): void {
    this.clearAddScore();
    this.write(value);
    setSpriteLocalUrl(this.bgSprite, value >= 0 ? "ui/game/score_add" : "ui/game/score_sub");
    if (value < 0) audioUtils.playSound(`card_type_${CardType.CardTypeReduce}`);
    else if (!timesTen) audioUtils.playSound(`card_num_${value}`);
    Object.assign(this.contentNode, { ...ORIGIN, scale: 0.5, opacity: 0, active: true });
    const popUp = tween(this.contentNode)
      .to(paced(0.2), { scale: 1.2, opacity: 255 })
      .to(paced(0.08), { scale: 1 })
      .delay(paced(0.7));
    // Before pacing, the sign sets out at 0.98 seconds and the number changes at 1.58, just before
    // the sign fades out on it at 1.68. A 7 thus stands as +7, then as +70, and leaves for the
    // gauge at 2.38.
    if (timesTen) {
      popUp.call(() => this.playNumEffect()).delay(paced(0.6));
      popUp.call(() => this.playScoreEffect(value * 10)).delay(paced(0.8));
    }
    popUp
      .to(paced(0.3), { scale: 1.2 })
      .to(paced(0.3), { ...this.node.toLocal(ScoreCtrl.scoreTargetPosition), scale: 0.2, opacity: 0 })
      .set({ active: false })
      .start();
  }

  clearAddScore(): void {
    for (const node of [this.contentNode, this.numValueNode, this.scoreLabel.node]) stopTweens(node);
    this.contentNode.active = this.numValueNode.active = false;
    // A cut during playScoreEffect leaves the label small and faint, and a plain number does not
    // animate the label, so its look is restored here.
    Object.assign(this.scoreLabel.node, { scale: 1, opacity: 255 });
  }

  private write(value: number): void {
    // A negative number brings its own sign; zero is written as +0.
    this.scoreLabel.text = value >= 0 ? `+${value}` : String(value);
  }

  private playNumEffect(): void {
    tween(Object.assign(this.numValueNode, { x: 250, y: 250, scale: 0, opacity: 0, active: true }))
      .to(paced(0.2), { scale: 1, opacity: 255 })
      .delay(paced(0.3))
      .to(paced(0.2), { ...ORIGIN, opacity: 0 })
      .call(() => audioUtils.playSound("x10"))
      .start();
  }

  private playScoreEffect(value: number): void {
    this.write(value);
    tween(Object.assign(this.scoreLabel.node, { scale: 0.5, opacity: 0 }))
      .to(paced(0.2), { scale: 1.1, opacity: 255 })
      .to(paced(0.1), { scale: 1 })
      .start();
  }
}
