import type { Point } from "../core/geometry";
import { gameEvents, stage } from "../core/stage";
import { elapsedMs } from "../portable";
import type { EditBox } from "../draw/editBox";
import { isStray } from "../touch/doubleTap";
import { touches } from "../touch/touches";
import { ask, type Runtime, type Touches } from "./runtime";

/** The host wants a limit where the box has none. */
const LONGEST_TEXT = 1000;
/** A keyboard that has not told its end by then has gone without a word. */
const LATEST_END_MS = 1000;
const SOONEST_END_MS = 400;

/** Turns the fingers on the screen into touches in the world. */
export function listenToFingers(runtime: Runtime): void {
  const each = (act: (id: number, point: Point) => void) => (event: Touches) => {
    const scale = stage.size.width / stage.host.width;
    for (const { identifier, clientX, clientY } of event.changedTouches)
      act(identifier, { x: clientX * scale, y: stage.size.height - clientY * scale });
  };
  runtime.onTouchStart(each((id, point) => isStray(elapsedMs(), point) || touches.start(id, point)));
  runtime.onTouchMove(each((id, point) => touches.move(id, point)));
  runtime.onTouchEnd(each((id, point) => touches.end(id, point)));
  runtime.onTouchCancel(each((id) => touches.cancel(id)));
}

/**
 * The host's keyboard has a line of its own, in which the player edits the text of the box. It tells its end late and
 * without a name, so the keyboard of the next box comes after it.
 */
export function listenToKeyboard(runtime: Runtime): void {
  let wanted: Keyboard | null = null;
  let open: Keyboard | null = null;
  let openedAt = 0;
  let giveUp: ReturnType<typeof setTimeout> | undefined;

  const bring = ({ box }: Keyboard, failed = () => {}) =>
    ask(runtime, "showKeyboard", keyboardFor(box)).catch((failure: unknown) => {
      console.warn("The keyboard:", failure);
      failed();
    });
  const show = (keyboard: Keyboard) => {
    open = keyboard;
    openedAt = elapsedMs();
    bring(keyboard, () => open === keyboard && ended());
  };
  const ended = () => {
    clearTimeout(giveUp);
    const last = open;
    open = null;
    if (last && last === wanted) last.box.blur();
    else if (wanted) show(wanted);
  };
  stage.events.on("editing", (box: EditBox | null) => {
    wanted = box && { box };
    if (wanted && !open) show(wanted);
    if (wanted || !open) return;
    ask(runtime, "hideKeyboard", {}).catch((failure: unknown) => console.warn("The keyboard:", failure));
    clearTimeout(giveUp);
    giveUp = setTimeout(ended, LATEST_END_MS);
  });
  // The keyboard may have gone without a word. One that is still there refuses.
  stage.events.on("editing-tapped", () => void (wanted && open === wanted && bring(wanted)));
  // Not every host tells that it has closed the keyboard of a hidden game.
  gameEvents.on("hide", () => wanted?.box.blur());
  const edited = () => (open === wanted ? wanted?.box : undefined);
  runtime.onKeyboardInput(({ value }) => edited()?.enter(value));
  runtime.onKeyboardConfirm(({ value }) => {
    const box = edited();
    box?.enter(value);
    box?.confirm();
  });
  runtime.onKeyboardComplete(() => {
    // Nobody closes a keyboard while it still comes up: this is one more word of the one before.
    if (open !== wanted || elapsedMs() - openedAt >= SOONEST_END_MS) ended();
  });
}

interface Keyboard {
  box: EditBox;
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
