/*
 * Marks the Button beside it as quiet and plays the click through RodUroAudioMgr when a touch
 * ends.
 */
import { Button, component, Component } from "engine";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";

/** The game's own click, under its own sound switch. */
@component("RodUroButtonAudio")
export class RodUroButtonAudio extends Component {
  /**
   * A node without a Button is fine and still gets the sound.
   */
  override onLoad(): void {
    const button = this.node.get(Button);
    if (button) button.quiet = true;
  }

  override onEnable(): void {
    this.whileEnabled.listen(this.node, "touch-end", () =>
      RodUroAudioMgr.ins.playAudio(RodUroAudioList.click),
    );
  }
}
