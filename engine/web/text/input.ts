/*
 * Keeps one HTML field over the canvas while an edit box is being edited. The stage's "editing"
 * event brings the box, or null, and first removes the field before it. Typed text goes to the
 * box, and what the box makes of it is written back; after every frame the field takes on the
 * box's text and place again.
 */
import type { EditBox } from "../../draw/editBox";
import { stage } from "../../core/stage";
import { naturalLineHeight } from "../../draw/textBlock";
import { cssColor, cssFamily } from "../../paint/text/fonts";

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Lays the browser's own input over the edit box that is being edited: it knows keyboards and Chinese input. */
export function startTextInput(canvas: HTMLCanvasElement): void {
  let end: (() => void) | null = null;
  stage.events.on("editing", (box: EditBox | null) => {
    end?.();
    end = box && edit(box, canvas);
  });
}

function edit(box: EditBox, canvas: HTMLCanvasElement): () => void {
  void import("./styles");
  const field = createField(box);
  let composing = false;
  const take = () => {
    // Text that an input method is still composing is not passed on.
    if (composing) return;
    box.enter(field.value);
    showText();
  };
  const showText = () => {
    // During a composition the field is ahead of the box, and writing back would wipe the
    // unfinished text.
    if (!composing && field.value !== box.text) field.value = box.text;
  };
  const follow = () => {
    showText();
    place(field, box, canvas);
  };
  const leave = () => box.blur();
  field.addEventListener("compositionstart", () => (composing = true));
  field.addEventListener("compositionend", () => {
    composing = false;
    // The composition's own inputs were skipped, so its result is passed on here, once the flag is
    // down.
    take();
  });
  field.addEventListener("input", take);
  field.addEventListener("blur", leave);
  (field as HTMLElement).addEventListener("keydown", (event) => {
    // Enter may also pick an input method's candidate or start a new line; neither confirms the
    // box.
    if (event.key !== "Enter" || event.isComposing || box.kind === "lines") return;
    event.preventDefault();
    box.confirm();
  });
  canvas.addEventListener("pointerdown", leave);
  stage.events.on("frame-end", follow);
  // Filled and placed before it is on the page, so that the caret can go behind the existing text.
  follow();
  document.body.append(field);
  field.focus({ preventScroll: true });
  field.setSelectionRange(field.value.length, field.value.length);
  return () => {
    // The canvas and the stage outlive the field, so their listeners must be taken off by hand.
    canvas.removeEventListener("pointerdown", leave);
    stage.events.off("frame-end", follow);
    field.remove();
  };
}

function createField(box: EditBox): Field {
  const field = document.createElement(box.kind === "lines" ? "textarea" : "input");
  if (box.kind === "password") (field as HTMLInputElement).type = "password";
  if (box.kind === "number") field.inputMode = "decimal";
  field.className = "text-input";
  field.autocomplete = "off";
  field.spellcheck = false;
  field.enterKeyHint = box.kind === "lines" ? "enter" : box.returnKind;
  field.placeholder = box.placeholder;
  return field;
}

function place(field: Field, box: EditBox, canvas: HTMLCanvasElement): void {
  const { node } = box;
  const page = canvas.getBoundingClientRect();
  const area = node.worldBox;
  const unit = page.width / stage.size.width;
  // A node 200 wide that covers 300 stage units, at 2 pixels a unit, gives 1.5 * 2 = 3: a font
  // size of 20 becomes 60 pixels. A width of 0 counts as 1.
  const scale = (area.width / (node.width || 1)) * unit;
  Object.assign(field.style, {
    left: `${page.left + area.x * unit}px`,
    top: `${page.top + (stage.size.height - area.y - area.height) * unit}px`,
    width: `${area.width * unit}px`,
    height: `${area.height * unit}px`,
    color: cssColor(node.color),
    fontFamily: cssFamily(box.family),
    fontSize: `${box.fontSize * scale}px`,
    lineHeight: `${(box.lineHeight || naturalLineHeight(box.fontSize)) * scale}px`,
    textAlign: box.align,
  });
  // Assigning a custom property as above would have no effect.
  field.style.setProperty("--placeholder", cssColor(box.placeholderColor));
}
