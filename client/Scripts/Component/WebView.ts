/*
 * Fits its node and background to the screen on loading, passes address and title on to its parts,
 * and closes by destroying its own node.
 */
import { component, Component, stage, type Label, type Node, type WebFrame } from "engine";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";

/** A page of the web across the whole screen, under a title. */
@component("WebView")
export class WebView extends Component {
  bgNode!: Node;
  webview!: WebFrame;
  titleLabel!: Label;

  override onLoad(): void {
    const { width, height } = stage.size;
    for (const node of [this.node, this.bgNode]) node.resize(width, height);
    // The height stays as the prefab has it.
    this.webview.node.width = width;
  }

  init(url: string, title: string = DisplayNames.product): void {
    this.webview.url = url;
    this.titleLabel.text = title;
  }

  close(): void {
    // Closing a view that is already gone does nothing.
    if (this.valid) this.node.destroy();
  }
}
