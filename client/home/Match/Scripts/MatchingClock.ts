import { component, Component, deviceNow, Label } from "engine";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { react } from "client/Scripts/Utils/observe";
import { Util } from "client/Scripts/Utils/Util";

/** Shorter than a second, so that the label skips none. */
const REDRAW_SECONDS = 0.2;

/** Shows in its node's label for how long the player's team has been matching. */
@component("MatchingClock", { requires: [Label] })
export class MatchingClock extends Component {
  /** Milliseconds since the epoch. Frames are not counted, since they pause while the page is hidden. */
  private since = 0;

  override onLoad(): void {
    react(this, () => TeamStore.isMatching, this.restart);
    this.every(REDRAW_SECONDS, this.draw);
  }

  private restart(): void {
    this.since = deviceNow();
    this.draw();
  }

  private draw(): void {
    this.node.need(Label).text = Util.formatSeconds(Math.floor((deviceNow() - this.since) / 1000));
  }
}
