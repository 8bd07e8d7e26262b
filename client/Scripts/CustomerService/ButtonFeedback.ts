import { component, Component } from "engine";
import { openCustomerService } from "./CustomerService";

/** Takes the player to customer service. */
@component("ButtonFeedback")
export class ButtonFeedback extends Component {
  private customerServiceOpening = false;
  /** Counts the times the button was disabled; a request made before that is dropped. */
  private customerServiceVersion = 0;

  override onDisable(): void {
    this.customerServiceVersion++;
  }

  async onTap(): Promise<void> {
    if (this.customerServiceOpening) return;
    this.customerServiceOpening = true;
    const asked = this.customerServiceVersion;
    try {
      const isWanted = () => this.running && asked === this.customerServiceVersion;
      await openCustomerService({}, isWanted);
    } finally {
      this.customerServiceOpening = false;
    }
  }
}
