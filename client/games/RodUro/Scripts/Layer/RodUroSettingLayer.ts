/*
 * Shows one of two layouts and keeps the sound and music switches in step with the settings held
 * by RodUroAudioMgr. initLayer chooses the layout by state and sets the switches; a tap writes the
 * setting back and then loads or releases the audio that belongs to it. A switch is disabled while
 * its audio loads.
 */
import { component, Component, type Node } from "engine";
import type { SpriteToggle } from "client/Scripts/Component/SpriteToggle";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { fadeIn, fadeOut, setShown } from "../Component/fades";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";
import { RodUroSkinAudioMgr } from "../Global/skins";

/** The switches for sounds and music and the way to the rules: once for the lobby, once for the table. */
@component("RodUroSettingLayer")
export class RodUroSettingLayer extends Component {
  layout1!: Node;
  layout2!: Node;
  voiceToggles: SpriteToggle[] = [];
  musicToggles: SpriteToggle[] = [];
  /**
   * "none" equals neither real state, so the first initLayer call always gets past its early
   * return.
   */
  private state = "none";

  initLayer(state: "pending" | "playing", animate = false): void {
    if (state === this.state) return;
    this.state = state;
    // The switches are read again only when the state changes, which also brings those of the
    // other layout up to date after a tap.
    for (const toggle of this.voiceToggles) toggle.setToggle(RodUroAudioMgr.ins.isOpenVoice);
    for (const toggle of this.musicToggles) toggle.setToggle(RodUroAudioMgr.ins.isOpenMusic);
    const [coming, going] = state === "pending" ? [this.layout1, this.layout2] : [this.layout2, this.layout1];
    setShown(coming, true);
    if (!animate) return setShown(going, false);
    fadeIn(coming, 0.067);
    fadeOut(going);
  }

  async onTouchToggleVoice(on: boolean, toggle: SpriteToggle): Promise<void> {
    const [effects, voices] = [RodUroAudioMgr.ins, RodUroSkinAudioMgr.ins];
    effects.isOpenVoice = on;
    if (!on) {
      effects.releaseAudioEffect();
      return voices.releaseAudioEffect();
    }
    await lockedDuring(toggle, effects.preloadAudioEffect());
    // The layer may have gone during the wait above, so it is checked again. In the lobby the skin
    // voices are not loaded.
    if (this.valid && !RodUroStateMgr.ins.isBeforeStart())
      await lockedDuring(toggle, voices.preloadAudioEffect());
  }

  async onTouchToggleMusic(on: boolean, toggle: SpriteToggle): Promise<void> {
    RodUroAudioMgr.ins.isOpenMusic = on;
    if (on) await lockedDuring(toggle, BgmMgr.playBgm(EAudioBgmName.RodUroBgm));
    else BgmMgr.stopBgm(EAudioBgmName.RodUroBgm);
  }

  onTouchRule(): void {
    uiManager.open(UI.RodUroGuidePopup);
  }
}

function lockedDuring(toggle: SpriteToggle, loading: Promise<void>): Promise<void> {
  toggle.enabled = false;
  // Using finally frees the switch after a failed load too, and the failure still reaches the
  // caller.
  return loading.finally(() => (toggle.enabled = true));
}
