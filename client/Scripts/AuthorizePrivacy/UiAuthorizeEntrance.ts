import { component, Component, stage, type Prefab } from "engine";
import { CustomPrivacyHandler } from "./CustomPrivacyHandler";

/** The drawing order, above all other nodes that outlive a scene. */
const ORDER = 999;

/** Holds the consent views above all scenes. */
@component("UiAuthorizeEntrance")
export class UiAuthorizeEntrance extends Component {
  AuthorizeView!: Prefab;

  override onLoad(): void {
    CustomPrivacyHandler.ins.registerPrivacyPopup(() => this.showCustomView(), this.node);
  }

  override start(): void {
    this.node.zIndex = ORDER;
    stage.persist(this.node);
    this.listen(stage.events, "resized", this.center);
    this.center();
  }

  showCustomView(): void {
    if (this.valid) CustomPrivacyHandler.ins.addPrivacyView(this.AuthorizeView);
    else console.warn("页面已经销毁");
  }

  private center(): void {
    const { width, height } = stage.size;
    this.node.worldPosition = { x: width / 2, y: height / 2 };
  }
}
