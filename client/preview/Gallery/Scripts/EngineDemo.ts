import {
  bundles,
  ClipPlayer,
  component,
  Component,
  SoundClip,
  sounds,
  tween,
  type Label,
  type Node,
  type Skeleton,
  type TouchEvent,
} from "engine";
import { swing } from "client/Common/Blocks/loops";

/** One scene with a bit of everything that the engine does, for tests and for whoever works on it. */
@component("EngineDemo")
export class EngineDemo extends Component {
  count!: Label;
  ball!: Node;
  star!: Node;
  badge!: Node;
  cat!: Skeleton;
  list!: Node;
  taps = 0;
  /** What the sound layer said: "played" once an effect has come to its end. */
  heard = "";

  override onLoad(): void {
    this.ball.on("touch-move", ({ delta }: TouchEvent) =>
      this.ball.place(this.ball.x + delta.x, this.ball.y + delta.y),
    );
    tween(this.star).by(2, { angle: 360 }).forever().start();
    const player = this.badge.add(ClipPlayer);
    const beat = swing("scale", { seconds: 1, from: 1, to: 1.25 });
    player.clips = { beat };
    player.play("beat");
  }

  async onTap(): Promise<void> {
    this.count.text = `点了${++this.taps}次`;
    this.cat.play("happy", { mix: 0.15 });
    const sound = await (await bundles.load("Common")).load("Sound/coin", SoundClip);
    sounds.play(sound, { onEnd: () => (this.heard = "played") });
  }
}
