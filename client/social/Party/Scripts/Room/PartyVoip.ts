import { Button, component, Component, Sprite, type Node, type SpriteFrame } from "engine";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { DeviceState, voip, type VoiceWishes } from "client/Scripts/Utils/Voip2";
import { checkVoipPermission } from "client/Scripts/Utils/voipPermission";

const TAP_GAP_MS = 200;

/** The microphone and speaker buttons of a party room. */
@component("PartyVoip")
export class PartyVoip extends Component {
  mic!: Node;
  ear!: Node;
  /** On, off, on and pressed, off and pressed, disabled. */
  micFrames: SpriteFrame[] = [];
  earFrames: SpriteFrame[] = [];

  override onLoad(): void {
    this.atEnd(voip.onStateChange((state) => this.render(state)).unsubscribe);
    observe(this, () => (this.mic.active = PartyStore.isSit));
  }

  @clickInterval(TAP_GAP_MS)
  async onToggleMic(): Promise<void> {
    const channel = PartyStore.voipRid;
    if (!voip.isConnected(channel)) {
      await connect(channel);
    } else if (!PartyStore.isSit) {
      uiManager.toast("您不在麦位上");
      voip.micOff(channel);
    } else if (PartyStore.isForbidSpeak) {
      uiManager.toast("您已被房主禁言");
      voip.micDisabled(channel);
    } else {
      voip.toggleMic(channel);
    }
  }

  @clickInterval(TAP_GAP_MS)
  async onToggleEar(): Promise<void> {
    const channel = PartyStore.voipRid;
    if (voip.isConnected(channel)) return voip.toggleEar(channel);
    if (!(await connect(channel))) voip.allow(false);
  }

  /** While the player talks to his team, the room neither hears him nor is heard. */
  private render({ rid, isMicOn, isMicDisabled, isEarOn, isEarDisabled }: VoiceWishes): void {
    const isOpen = rid === PartyStore.voipRid;
    draw(this.mic, this.micFrames, isOpen && isMicOn, isMicDisabled);
    draw(this.ear, this.earFrames, isOpen && isEarOn, isEarDisabled);
  }
}

/** Joins the voice channel. False when the player refuses the permission. */
async function connect(channel: string): Promise<boolean> {
  if (!(await checkVoipPermission())) return false;
  // The player may have left the room while the host's settings page was open.
  if (channel === PartyStore.voipRid) PartyStore.joinVoice(DeviceState.Off, DeviceState.On);
  return true;
}

function draw(button: Node, frames: SpriteFrame[], isOn: boolean, isDisabled: boolean): void {
  const [on, off, onPressed, offPressed, disabled] = frames;
  const [normal, pressed] = isDisabled ? [disabled, disabled] : isOn ? [on, onPressed] : [off, offPressed];
  button.need(Sprite).frame = normal ?? null;
  button.need(Button).pressedFrame = pressed ?? null;
}
