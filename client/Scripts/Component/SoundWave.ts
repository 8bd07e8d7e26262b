import { component, Component, Graphics, type Point } from "engine";

/** How far a wave grows, by the width of its node. */
const REACH = 1.4;

/** A disc that swells and pales behind somebody who speaks, again and again. Its owner shows and hides the node. */
@component("SoundWave", { requires: [Graphics] })
export class SoundWave extends Component {
  /** Seconds of one wave. */
  duration = 2;
  startColor = { rgb: 0xffffff, alpha: 120 };
  endColor = { rgb: 0xffffff, alpha: 50 };
  private elapsed = 0;
  private centre: Point | null = { x: 0, y: 0 };

  playAnimation(centre: Point = { x: 0, y: 0 }): void {
    this.elapsed = 0;
    this.centre = centre;
  }

  stopAnimation(): void {
    this.centre = null;
    this.node.need(Graphics).clear();
  }

  override update(dt: number): void {
    if (!this.centre) return;
    this.elapsed += dt;
    const part = (this.elapsed % this.duration) / this.duration;
    const between = (from: number, to: number) => from + (to - from) * part;
    const { startColor: from, endColor: to } = this;
    const channel = (shift: number) =>
      Math.round(between((from.rgb >> shift) & 255, (to.rgb >> shift) & 255)) << shift;
    const pen = this.node.need(Graphics).clear();
    pen.fillColor = channel(16) | channel(8) | channel(0);
    pen.fillAlpha = between(from.alpha, to.alpha) / 255;
    pen.circle(this.centre.x, this.centre.y, (between(1, REACH) * this.node.width) / 2).fill();
  }
}
