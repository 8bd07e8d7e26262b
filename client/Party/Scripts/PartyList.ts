import { component, Component, stage } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { createPartyRoom } from "client/Home/Scripts/createPartyRoom";
import { Unit } from "client/Scripts/Utils/util/nodes";

const TAB_BAR = 110;
const MOST_SAFE_AREA = 32;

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
    const tabBar = TAB_BAR + Math.min(services.platform.getBottomSafeAreaHeight(), MOST_SAFE_AREA);
    this.node.height = stage.size.height - Unit.toRpx(top + height) - tabBar;
  }
}
