import { component, Component, stage, type Prefab } from "engine";
import { CustomPrivacyHandler } from "./CustomPrivacyHandler";

/** Over everything else that outlives a scene. */
const ORDER = 999;

/** The place over all scenes where the player is asked for consent, whatever is going on. */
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
