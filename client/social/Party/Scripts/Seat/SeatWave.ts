import { component, Component, type Node, type Stop } from "engine";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** Milliseconds that the wave stays after the player was last heard. */
const WAVE_MS = 2000;

/** The wave behind the avatar of a player who speaks. */
@component("SeatWave")
export class SeatWave extends Component {
  wave!: Node;
  private stopWave: Stop | null = null;

  /** From now on shows the wave whenever the player whom `shown` names speaks. */
  follow(shown: () => number): void {
    this.listen(ZozEmitter, CustomMessage.SpeakerChange, (uid) => {
      if (!uid || uid !== shown()) return;
      this.stopWave?.();
      this.wave.active = true;
      this.stopWave = this.timeout(WAVE_MS, () => this.hide());
    });
  }

  hide(): void {
    this.stopWave?.();
    this.wave.active = false;
  }
}
