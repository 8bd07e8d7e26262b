import { component, Component, tween, type Node, type Particles, type SoundClip } from "engine";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** On the loading overlay: the way to a game that was just found begins with a fanfare. */
@component("MatchFound")
export class MatchFound extends Component {
  /** What stands there at all other times. */
  logo!: Node;
  banner!: Node;
  confetti!: Particles;
  fanfare!: SoundClip;
  private isNews = false;

  override onLoad(): void {
    this.listen(ZozEmitter, "kmatch.PushMatchSuccess", this.onMatchSuccess);
  }

  override onEnable(): void {
    this.show();
  }

  /** The overlay may come before or after it. */
  private onMatchSuccess(): void {
    this.isNews = true;
    if (this.running) this.show();
  }

  private show(): void {
    const { isNews, banner } = this;
    this.isNews = false;
    this.logo.active = !isNews;
    banner.active = isNews;
    if (!isNews) return;
    AudioUtil.playAudio(this.fanfare);
    this.confetti.play();
    banner.scale = 0.3;
    tween(banner).to(0.45, { scale: 1 }, { easing: "backOut" }).start();
  }
}
