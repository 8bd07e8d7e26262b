/*
 * Shows a plain text; the label is fitted first, because the bubble takes its size from the
 * label's final width and height.
 */
import { component, type Label } from "engine";
import type { ShownMessage } from "../messages";
import { fitText, IMessageBase } from "./IMessageBase";

@component("IMsgText")
export class IMsgText extends IMessageBase {
  text!: Label;

  setData({ wire, chatBubbleConfig }: ShownMessage): void {
    fitText(this.text, wire.msgContent, chatBubbleConfig.textColor);
    this.node.resize(this.text.node.width, this.text.node.height);
  }
}
