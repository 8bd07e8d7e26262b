/*
 * Hands its options to the `Question` panel, reports the answer, and destroys its node after that
 * or once `until` settles.
 */
import { component, Component } from "engine";
import type { CustomPopupOptions } from "./events";
import type { Question } from "./Question";

/** The popup of the main bundle, for when nothing else has loaded. */
@component("CustomPopup")
export class CustomPopup extends Component {
  question!: Question;

  init(options: CustomPopupOptions): void {
    this.question.ask(options);
    this.question.onAnswer = (yes) => {
      options.success?.(yes ? { confirm: true } : { cancel: true });
      if (options.autoClose ?? true) this.close();
    };
    const close = () => this.close();
    // `close` stands for both outcomes, so a rejected promise also removes the popup.
    options.until?.then(close, close);
  }

  close(): void {
    this.node.destroy();
  }
}
