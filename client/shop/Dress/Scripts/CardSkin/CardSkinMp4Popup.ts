/*
 * Plays a film in one of two ways: on WeChat in a player that the host lays over the game,
 * elsewhere in the engine's own player. Both paths end in `showMask`, which reveals the shade,
 * frame and hint.
 */
import { component, stage, type Node, type VideoPlayer } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Unit } from "client/Scripts/Utils/util/nodes";

/**
 * For the host's player only; the engine's player is looped by hand on "completed".
 */
const LOOPED_WITHOUT_CONTROLS = {
  autoplay: true,
  controls: false,
  showProgress: true,
  showProgressInControlMode: false,
  enableProgressGesture: false,
  enablePlayGesture: false,
  showCenterPlayBtn: false,
  obeyMuteSwitch: true,
  loop: true,
};

interface HostPlayer {
  play(): void;
  destroy(): void;
}

/** The size is in design units. */
interface Film {
  mp4Url: string;
  videoWidth?: number;
  videoHeight?: number;
}

/** Plays a card skin's preview over and over, until the player taps. */
@component("CardSkinMp4Popup")
export class CardSkinMp4Popup extends UIView<Film> {
  /** The mask is clear until the video is ready, so that both appear together. */
  mask!: Node;
  videoPlayer!: VideoPlayer;

  override init({ mp4Url, videoWidth = 594, videoHeight = 930 }: Film): void {
    this.videoPlayer.node.resize(videoWidth, videoHeight);
    if (platform.isWeChat) this.playOnHost(mp4Url, videoWidth, videoHeight);
    else this.play(mp4Url);
  }

  private play(url: string): void {
    const { videoPlayer: player } = this;
    // The listeners are set before the address, so that no early event is missed.
    this.listen(player.node, "ready-to-play", this.showMask);
    this.listen(player.node, "completed", () => player.play());
    this.listen(player.node, "failed", this.onFailed);
    player.url = url;
    player.play();
  }

  /** The host lays its own player over the game. */
  private playOnHost(src: string, width: number, height: number): void {
    // Centres the film in design units: on a stage of 750 by 1334, one of 594 by 930 starts at x
    // 78 and y 202. The host takes pixels, hence the conversion below.
    const [x, y] = [(stage.size.width - width) / 2, (stage.size.height - height) / 2];
    const place = { x: Unit.toPx(x), y: Unit.toPx(y), width: Unit.toPx(width), height: Unit.toPx(height) };
    const video = platform.createVideo({ src, ...place, ...LOOPED_WITHOUT_CONTROLS }) as
      | HostPlayer
      | undefined;
    if (Enviroment.dev) console.log("播放卡牌皮肤视频效果：", src, width, height, x, y, !!video);
    this.videoPlayer.node.active = false;
    // Without a host player the mask still appears, so the player sees the hint to tap.
    if (!video) return this.showMask();
    video.play();
    // No ready event is listened for on this path, so a short delay stands in for it.
    this.timeout(10, this.showMask);
    // The host's player isn't part of the scene and would outlive the popup if it weren't
    // destroyed here.
    this.atEnd(() => video.destroy());
  }

  private showMask(): void {
    this.mask.opacity = 255;
  }

  private onFailed(): void {
    uiManager.toast("预览失败");
    this.close();
  }
}
