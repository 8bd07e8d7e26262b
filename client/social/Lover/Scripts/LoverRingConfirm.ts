/*
 * Puts a question about a ring and gives the answer as an event on its own node, CONFIRM or
 * CANCEL. The opener has to listen on that node, as no value is returned.
 */
import { component, type Label, type Node } from "engine";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";
import { liningOf, renderRing } from "client/Scripts/Utils/PropUtil";

interface RingQuestion {
  title: string;
  desc: string;
  ringId: number;
}

/** Asks before a ring is used up. */
@component("LoverRingConfirm")
export class LoverRingConfirm extends UIView<RingQuestion> {
  title!: Label;
  description!: Label;
  box!: Node;
  ring!: Node;

  override init({ title, desc, ringId }: RingQuestion): void {
    this.title.text = title;
    this.description.text = desc;
    this.box.color = liningOf(ringId);
    renderRing(ringId, this.ring);
  }

  onCancel(): void {
    this.close();
    this.node.emit(ConfirmEvent.CANCEL);
  }

  onConfirm(): void {
    // Closing comes first, so listeners run after the view was told to close.
    this.close();
    this.node.emit(ConfirmEvent.CONFIRM);
  }
}
