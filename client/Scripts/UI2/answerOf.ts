import type { Node } from "engine";
import { ConfirmEvent } from "client/Scripts/Service/Enums";

/** For each dialog: ends its question, as not answered. */
const dismissals = new WeakMap<Node, () => void>();

/** True and false are the dialog's two buttons; null means that it has gone, or asks something else. */
export function answerOf(dialog: Node): Promise<boolean | null> {
  // The dialog may still have asked something else. One tap must not answer both questions.
  dismissals.get(dialog)?.();
  return new Promise((resolve) => {
    dismissals.set(dialog, () => resolve(null));
    dialog.once(ConfirmEvent.CONFIRM, () => resolve(true));
    dialog.once(ConfirmEvent.CANCEL, () => resolve(false));
    dialog.whenGone(() => resolve(null));
  });
}
