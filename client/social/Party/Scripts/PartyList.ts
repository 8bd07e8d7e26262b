import { component, Component, stage } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { createPartyRoom } from "client/Scripts/BundleScripts/Party/createPartyRoom";
import { TAB_BAR_HEIGHT, tabBarLift } from "client/Scripts/Component/PageLayout";
import { Unit } from "client/Scripts/Utils/util/nodes";

/** The open party rooms, below the home page. */
@component("PartyList")
export class PartyList extends Component {
  override onLoad(): void {
    stage.events.on("resized", this.fillScreen, this);
    this.fillScreen();
  }

  override onDestroy(): void {
    stage.events.targetOff(this);
  }

  onCreatePartyRoom(): void {
    createPartyRoom();
  }

  /** However few there are, the page can be scrolled until nothing else is in view. */
  private fillScreen(): void {
    const { top, height } = services.platform.menuButton;
    this.node.height = stage.size.height - Unit.toRpx(top + height) - TAB_BAR_HEIGHT - tabBarLift();
  }
}
