/*
 * Puts a question to the player and passes the answer on as an event of its own node. Whoever
 * opened it listens on that node, while the question's wording and buttons stay with Question.
 */
import { component } from "engine";
import type { Question, QuestionOptions } from "client/FirstScene/scripts/UI/Question";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";

export interface ConfirmOptions extends QuestionOptions {
  closeOnModalTap?: boolean;
  /** See `UIOption`. */
  isMessage?: boolean;
}

/** Asks the player a question with one or two answers, which its node tells as `ConfirmEvent`s. */
@component("Confirm")
export class Confirm extends UIView<ConfirmOptions> {
  question!: Question;
  options!: ConfirmOptions;

  override init(options: ConfirmOptions): void {
    this.options = options;
    this.question.ask(options);
    this.question.onAnswer = (yes) => {
      this.node.emit(yes ? ConfirmEvent.CONFIRM : ConfirmEvent.CANCEL);
      // Closes after the event has gone out. An autoClose that is left unset counts as true; with
      // false the view stays open after an answer.
      if (options.autoClose ?? true) this.close();
    };
  }
}

declare module "engine" {
  interface NodeEvents {
    [ConfirmEvent.CONFIRM]: [];
    [ConfirmEvent.CANCEL]: [];
  }
}
