/*
 * Draws a given anger as number, colour, fill level and size. `updateScore` sets the counted
 * value, while `playChangeSpine` swells the gauge once for a change and then picks the calm or the
 * boiling loop. Both end in `resize`, which multiplies the size band by the current pulse, so
 * counting and swelling can overlap.
 */
import { component, Component, stopTweens, tween } from "engine";
import type { Label, Node, Skeleton, Sprite } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { MAX_ANGER } from "../net/wire";

type Bands = readonly (readonly [from: number, value: number])[];

// oxfmt-ignore
const COLORS: Bands = [[0, 0x2deff1], [25, 0x20ddff], [50, 0xf89d59], [75, 0xff843b], [92, 0xf8643c], [100, 0xff504f]];
// oxfmt-ignore
const SIZES: Bands = [[0, 0.7], [60, 0.8], [70, 0.9], [90, 1]];
const FULL_SCALE = 1.2;
/** From this anger on the gauge rattles and smokes. */
const BOILING = 93;

/**
 * Takes the last band whose start is reached, so the tables must ascend. In `SIZES` an anger of 59
 * gives 0.7 and 60 gives 0.8; a value below the first start falls back to the first band.
 */
const bandOf = (bands: Bands, anger: number) => (bands.findLast(([from]) => anger >= from) ?? bands[0]!)[1];

/** The thermometer that shows the anger. It grows and reddens with it. */
@component("ScoreTemSpineCtrl")
export class ScoreTemSpineCtrl extends Component {
  spine!: Skeleton;
  scoreLabel!: Label;
  /** The liquid; half of it is the bulb. */
  bgSprite!: Sprite;
  /** Shown at 100. */
  highScoreNode!: Node;
  scoreTipsNode!: Node;

  /** A factor on the gauge's size, which swells briefly when the anger changes. */
  pulse = 1;
  private score = 0;

  override onLoad(): void {
    this.listen(ZozEmitter, "ScoreTemTips", this.onClickListener);
    this.playAnimation(false);
    this.updateScore(0);
  }

  updateScore(anger: number): void {
    // Stored first, because `resize` reads it at the end of this method.
    this.score = anger;
    this.scoreLabel.text = String(anger);
    this.bgSprite.node.color = bandOf(COLORS, anger);
    // Anger 0 fills half, which is the bulb alone; half of `MAX_ANGER` gives 0.75 and the maximum
    // 1.
    this.bgSprite.fillRange = 0.5 + anger / (2 * MAX_ANGER);
    this.highScoreNode.active = anger >= MAX_ANGER;
    this.showSlot("Bone_Fire", anger >= MAX_ANGER);
    this.resize();
  }

  playChangeSpine(anger: number, then: () => void): void {
    // Two changes in quick succession share `pulse`, so the earlier tween has to end before the
    // next one writes it.
    stopTweens(this);
    tween<ScoreTemSpineCtrl>(this)
      .to(0.3, { pulse: 1.2 })
      .onStep(() => this.resize())
      .to(0.15, { pulse: 1 })
      .onStep(() => this.resize())
      .call(() => this.playAnimation(anger >= BOILING))
      .call(then)
      .start();
  }

  playAnimation(isBoiling: boolean): void {
    this.spine.speed = app.gameData.getSpineSpeed();
    this.spine.play(isBoiling ? "Anim_Anger" : "Anim_Kong", { loop: true });
    this.showSlot("bone_Smoke", isBoiling);
  }

  /** Says what the gauge means. */
  onClickListener(): void {
    stopTweens(this.scoreTipsNode);
    this.scoreTipsNode.opacity = 0;
    tween(this.scoreTipsNode).to(0.1, { opacity: 255 }).delay(1.5).to(0.1, { opacity: 0 }).start();
  }

  private resize(): void {
    const size = bandOf(SIZES, this.score);
    const root = this.spine.bone("root");
    // At anger 60 and the top of the swell this is 1.2 * 0.8 * 1.2 = 1.152.
    if (root) root.scaleX = root.scaleY = FULL_SCALE * size * this.pulse;
    this.scoreTipsNode.scale = size;
  }

  private showSlot(name: string, isShown: boolean): void {
    const slot = this.spine.slot(name);
    if (slot) slot.alpha = isShown ? 1 : 0;
  }
}
