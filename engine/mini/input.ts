import type { Point } from "../core/geometry";
import { stage } from "../core/stage";
import type { EditBox } from "../draw/editBox";
import { isStray } from "../touch/doubleTap";
import { touches } from "../touch/touches";
import { ask, type Runtime, type Touches } from "./runtime";

/** The host wants a limit where the box has none. */
const LONGEST_TEXT = 1000;

/** Turns the fingers on the screen into touches in the world. */
export function listenToFingers(runtime: Runtime): void {
  const each = (act: (id: number, point: Point) => void) => (event: Touches) => {
    const scale = stage.size.width / stage.host.width;
    for (const { identifier, clientX, clientY } of event.changedTouches)
      act(identifier, { x: clientX * scale, y: stage.size.height - clientY * scale });
  };
  runtime.onTouchStart(each((id, point) => isStray(Date.now(), point) || touches.start(id, point)));
  runtime.onTouchMove(each((id, point) => touches.move(id, point)));
  runtime.onTouchEnd(each((id, point) => touches.end(id, point)));
  runtime.onTouchCancel(each((id) => touches.cancel(id)));
}

/** The host's keyboard has a line of its own, in which the player edits the text of the box. */
export function listenToKeyboard(runtime: Runtime): void {
  let edited: EditBox | null = null;
  stage.events.on("editing", (box: EditBox | null) => {
    edited = box;
    const change = box ? ask(runtime, "showKeyboard", keyboardFor(box)) : ask(runtime, "hideKeyboard", {});
    change.catch((failure: unknown) => {
      console.warn("The keyboard:", failure);
      box?.blur();
    });
  });
  runtime.onKeyboardInput(({ value }) => edited?.enter(value));
  runtime.onKeyboardConfirm(({ value }) => {
    edited?.enter(value);
    edited?.confirm();
  });
  runtime.onKeyboardComplete(() => edited?.blur());
}

function keyboardFor({ text, maxLength, kind, returnKind }: EditBox) {
  return {
    defaultValue: text,
    maxLength: maxLength || LONGEST_TEXT,
    multiple: kind === "lines",
    confirmHold: false,
    confirmType: returnKind,
  };
}
