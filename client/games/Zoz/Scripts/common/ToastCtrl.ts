import { component, Component, stopTweens, tween, type Label } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

const PADDING = 72;

/** The table's own line for short news. A new text replaces the one before. */
@component("ToastCtrl")
export class ToastCtrl extends Component {
  contentLabel!: Label;

  override onLoad(): void {
    this.listen(ZozEmitter, "GameToast", this.show);
  }

  private show(text: string): void {
    const { node } = this;
    this.contentLabel.text = text;
    node.width = this.contentLabel.node.width + PADDING;
    node.opacity = 0;
    stopTweens(node);
    tween(node).to(0.5, { opacity: 255 }).delay(3).to(0.5, { opacity: 0 }).start();
  }
}
