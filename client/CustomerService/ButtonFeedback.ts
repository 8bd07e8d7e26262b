/*
 * Opens customer service on a tap, one request at a time, and passes along a check that turns
 * false once the button has been disabled since that tap.
 */
import { component, Component } from "engine";
import { openCustomerService } from "./CustomerService";

/** Takes the player to customer service. */
@component("ButtonFeedback")
export class ButtonFeedback extends Component {
  private customerServiceOpening = false;
  /** Tells whether the button has been away since. */
  private customerServiceVersion = 0;

  override onDisable(): void {
    this.customerServiceVersion++;
  }

  async onTap(): Promise<void> {
    if (this.customerServiceOpening) return;
    this.customerServiceOpening = true;
    const asked = this.customerServiceVersion;
    try {
      await openCustomerService({}, () => this.running && asked === this.customerServiceVersion);
    } finally {
      // Also reached when the opening fails, so the next tap can try again.
      this.customerServiceOpening = false;
    }
  }
}
