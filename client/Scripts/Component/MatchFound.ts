import { component, Component, tween, type Node, type Particles, type SoundClip } from "engine";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** Shows a banner with confetti and a fanfare on the loading overlay when a match was just found. */
@component("MatchFound")
export class MatchFound extends Component {
  /** Shown instead of the banner during every other loading. */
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

  /** The push may arrive before or after the overlay is shown. */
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
