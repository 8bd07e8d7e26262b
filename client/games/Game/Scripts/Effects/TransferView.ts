import { component, Component, tween } from "engine";
import { isAnimated, playOnce } from "../Manager/skins";

/** A pan hits the player. Some transfer skins carry it too. */
@component("TransferView")
export class TransferView extends Component {
  async playAnim(): Promise<void> {
    this.node.y = 260;
    if (!isAnimated(this.node)) return;
    await playOnce(this.node, "sg");
    await tween(this.node).to(0.5, { opacity: 0 }).promise();
    this.node.destroy();
  }
}
