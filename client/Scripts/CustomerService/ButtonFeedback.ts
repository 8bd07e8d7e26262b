import { component, Component, gameEvents } from "engine";
import { ECustomPopupEvent, type CustomPopupOptions } from "client/FirstScene/scripts/UI/events";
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
      if (!(await openCustomerService({}, isWanted)) && isWanted()) this.sayNone();
    } finally {
      this.customerServiceOpening = false;
    }
  }

  /** Uses the first scene's popup, because toasts have not loaded yet. */
  private sayNone(): void {
    const popup: CustomPopupOptions = {
      desc: "暂时无法联系客服，请稍后再试",
      showCancel: false,
      modal: true,
    };
    gameEvents.emit(ECustomPopupEvent.SHOW, popup);
  }
}
