import { component, Component, gameEvents, stage, type Prefab } from "engine";
import { CustomPopup } from "./CustomPopup";
import { ECustomPopupEvent, type CustomPopupOptions } from "./events";

/** Shows the main bundle's popups over whatever scene runs. */
@component("CustomPopupPersistHandler")
export class CustomPopupPersistHandler extends Component {
  popupPrefab!: Prefab<CustomPopup>;

  override onLoad(): void {
    this.listen(gameEvents, ECustomPopupEvent.SHOW, this.showCustomPopup);
    this.listen(stage.events, "resized", this.center);
    this.center();
  }

  override start(): void {
    stage.persist(this.node);
  }

  /** Each event makes a popup of its own, over the earlier ones. */
  showCustomPopup(options: CustomPopupOptions): void {
    const node = this.popupPrefab.create();
    this.node.append(node);
    node.need(CustomPopup).init(options);
  }

  private center(): void {
    this.node.place(stage.size.width / 2, stage.size.height / 2);
  }
}
