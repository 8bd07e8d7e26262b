/*
 * Draws the current song, the volume, the mode and the progress from the music store, and turns
 * taps into calls on that store. The observers set up in `onLoad` redraw their part when the store
 * changes, so the handlers for play, next and mode do not touch the icons themselves. Volume runs
 * from 0 to 100 in the store and from 0 to 1 on the slider; the conversion happens here in both
 * directions.
 */
import { component, Component, type Label, type Node, type Slider, type Sprite } from "engine";
import { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { debounce } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { strClamp } from "client/Scripts/Utils/util/text";
import { partyMusicStore as store } from "./PartyMusicStore";
import { ownerOnly } from "./rights";

const { PM_InOrder, PM_Rand, PM_Single } = tmproom.MusicPlayMode;

/** In the order in which the button goes through them. */
const MODES = [
  { mode: PM_InOrder, icon: "icon_sort", name: "顺序播放" },
  { mode: PM_Rand, icon: "icon_random", name: "随机播放" },
  { mode: PM_Single, icon: "icon_loop_one", name: "单曲循环" },
];

/** The player at the foot of the music sheet. Everybody sees it; the room's owner works it. */
@component("PartyMusicCtrl")
export class PartyMusicCtrl extends Component {
  songName!: Label;
  singer!: Label;
  btnPlay!: Sprite;
  btnVolume!: Sprite;
  playMode!: Sprite;
  progressBar!: Sprite;
  volumeBar!: VolumeCtrl;
  /** Takes a tap beside the open slider, which closes it. */
  volumeBarMask!: Node;

  override onLoad(): void {
    observe(this, this.onPlayingStateChange);
    observe(this, () => showIcon(this.btnVolume, store.volume > 0 ? "icon_sound_on" : "icon_sound_off"));
    observe(this, this.renderModeUI);
    this.listen(this.volumeBar.volumeSlider.node, "slide", this.onVolumeChange);
    // The time played is worked out from the clock, which no observer notices, so the bar is
    // polled.
    this.every(0, this.renderProgress);
  }

  @ownerOnly
  onTogglePlay(): void {
    store.togglePlay();
  }

  @ownerOnly
  onPlayNext(): void {
    store.nextMusic();
  }

  @ownerOnly
  onToggleVolumeCtrl(): void {
    const isShown = !this.volumeBar.node.active;
    this.volumeBar.node.active = this.volumeBarMask.active = isShown;
    // The slider takes the store's value when it opens: a volume of 50 puts it at 0.5.
    if (isShown) this.volumeBar.setVolume(store.volume / 100);
  }

  @ownerOnly
  onChangeMode(): void {
    // From the last mode, index 2, (2 + 1) % 3 leads back to index 0. A mode that is not in the
    // table gives -1 and so also leads to index 0.
    const { mode, name } = MODES[(MODES.findIndex((row) => row.mode === store.playMode) + 1) % MODES.length]!;
    store.changePlayMode(mode).then((isDone) => isDone && uiManager.toast(`已切换至${name}`));
  }

  /**
   * A drag fires many slide events and each call sends a request, so the calls are held back until
   * the slider rests.
   */
  @debounce(200)
  private onVolumeChange(slider: Slider): void {
    store.changeVolume(100 * slider.progress);
  }

  private onPlayingStateChange(): void {
    // Keeps the last texts when the song is gone; the empty song would leave a bare dash as the
    // singer.
    if (!store.hasSong) return;
    this.songName.text = strClamp(store.curSong.songName, 6);
    this.singer.text = `- ${strClamp(store.curSong.singerName, 5)}`;
    showIcon(this.btnPlay, store.isPause ? "icon_paused" : "icon_play");
  }

  private renderModeUI(): void {
    const row = MODES.find(({ mode }) => mode === store.playMode);
    if (row) showIcon(this.playMode, row.icon);
  }

  private renderProgress(): void {
    const { durationMs } = store.curSong;
    // The empty song has a duration of 0, and 0 / 0 would be NaN. `playedMs` is capped at the
    // duration, so 50000 of 200000 ms gives 0.25 and the bar never passes 1.
    this.progressBar.fillRange = durationMs > 0 ? store.playedMs() / durationMs : 0;
  }
}

/** The upright slider over the volume button. */
@component("VolumeCtrl")
export class VolumeCtrl extends Component {
  volumeIcon!: Sprite;
  /** It fills its own track. */
  volumeSlider!: Slider;

  /** From 0 to 1. */
  setVolume(position: number): void {
    this.volumeSlider.progress = position;
    // Brings the icon in line with the new position without waiting for a slide.
    this.onVolumeChange();
  }

  onVolumeChange(): void {
    showIcon(this.volumeIcon, this.volumeSlider.progress ? "volume_on" : "volume_off");
  }
}

function showIcon(sprite: Sprite, name: string): void {
  AssetUtil.setSpriteFrame(sprite, `Texture/icon/${name}`, "Party");
}
