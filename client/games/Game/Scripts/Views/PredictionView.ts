import { ClipPlayer, component, Component, Label } from "engine";
import { GuideTips } from "../Guide/GuideTips";
import { enterSkin, PEEK_SECONDS } from "./peekSkin";

/** Where in the draw pile the next bomb lies. */
@component("PredictionView")
export class PredictionView extends Component {
  /** Both show the position; one of them pulses. */
  labels: Label[] = [];

  init(position: number, seconds = PEEK_SECONDS): void {
    for (const label of this.labels) label.text = `第${position}张`;
    this.after(seconds, () => this.hide());
  }

  /** The prefab's second clip is its loop. */
  onEnterAnimationCompleted(): void {
    const player = this.node.get(ClipPlayer);
    const [, loop] = Object.keys(player?.clips ?? {});
    if (loop) player?.play(loop);
    GuideTips.show("zado_position");
  }

  hide(): void {
    GuideTips.hide("zado_position");
    this.node.destroy();
  }
}

/** The same on the prefab of a skin, whose parts it finds by their names. */
@component("PredictionSkinView")
export class PredictionSkinView extends PredictionView {
  override async onLoad(): Promise<void> {
    const labelIn = (name: string) => this.node.find(`CrystalBall/${name}/lab_position`)?.get(Label) ?? [];
    this.labels = ["Number", "Number_anim"].flatMap(labelIn);
    enterSkin(this.node, { mask: 0.19, button: { delay: 0, seconds: 0.28, above: -71 } }, () => this.hide());
    if (await this.node.get(ClipPlayer)?.play()) this.onEnterAnimationCompleted();
  }
}
