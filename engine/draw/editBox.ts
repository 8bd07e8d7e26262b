import type { Action } from "../prefab/wire";
import type { FontStyle } from "../host";
import { component } from "../core/registry";
import { stage } from "../core/stage";
import { measurer, type FontFamily } from "./font";
import {
  baseline,
  naturalLineHeight,
  roomBefore,
  styled,
  TextBlock,
  type Align,
  type TextContent,
} from "./textBlock";
import { breakLines } from "./textLayout";

export type InputKind = "any" | "number" | "password" | "lines";
export type ReturnKind = "done" | "send" | "search" | "next" | "go";

/**
 * A field for the player to type in. While it is being edited, the host lays its own input over it and hands
 * on what is typed by the same methods that a test calls: `focus`, `enter`, `confirm`, `blur`. The node tells
 * "editing-did-began", "text-changed", "editing-did-ended" and "editing-return"; text that is set from code
 * tells nothing.
 */
@component("EditBox")
export class EditBox extends TextBlock {
  static override readonly copied = [
    ..."text placeholder placeholderColor fontSize lineHeight family align maxLength".split(" "),
    ..."kind returnKind began changed ended returned".split(" "),
  ];

  declare text: string;
  declare placeholder: string;
  declare placeholderColor: number;
  declare fontSize: number;
  /** 0 takes what suits the font size. */
  declare lineHeight: number;
  declare family: FontFamily;
  declare align: Align;
  declare kind: InputKind;
  returnKind: ReturnKind = "done";
  /** In characters; 0 sets no limit. */
  maxLength = 0;

  began: Action | null = null;
  changed: Action | null = null;
  ended: Action | null = null;
  returned: Action | null = null;

  /** The one box that takes what is typed; the host hears "editing" on the stage when it changes. */
  static get focused(): EditBox | null {
    return focused;
  }

  get editing(): boolean {
    return focused === this;
  }

  override onEnable(): void {
    super.onEnable();
    this.node.on("touch-end", this.onTap, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.node.off("touch-end", this.onTap, this);
    this.blur();
  }

  private onTap(): void {
    if (this.editing) stage.events.emit("editing-tapped");
    else this.focus();
  }

  focus(): void {
    if (this.editing || !this.running) return;
    focused?.blur();
    this.setFocus(this);
    this.tell("editing-did-began", this.began);
  }

  /** As if the player had typed until the box held this text. */
  enter(text: string): void {
    this.focus();
    const accepted = this.accept(text);
    if (accepted === this.text) return;
    this.text = accepted;
    this.tell("text-changed", this.changed);
  }

  /** The return key. In a box with several lines it is a character like others. */
  confirm(): void {
    if (!this.editing) return;
    this.tell("editing-return", this.returned);
    this.blur();
  }

  blur(): void {
    if (!this.editing) return;
    this.setFocus(null);
    this.tell("editing-did-ended", this.ended);
  }

  /** Filters a typed text by the box's kind and maximum length. */
  accept(text: string): string {
    let accepted = text;
    if (this.kind !== "lines") accepted = accepted.replace(/\r?\n/g, "");
    if (this.kind === "number") accepted = accepted.replace(/[^\d.-]/g, "");
    return this.maxLength > 0 ? [...accepted].slice(0, this.maxLength).join("") : accepted;
  }

  /** Empty while the box is edited: the host's input shows the text then. */
  protected lay(): TextContent {
    if (this.editing) return { runs: [], pictures: [] };
    const { node, family, fontSize, kind } = this;
    const font = { family, size: fontSize, bold: false, italic: false };
    const color = this.text ? node.color : this.placeholderColor;
    const lineHeight = this.lineHeight || naturalLineHeight(fontSize);
    const written = kind === "password" ? "●".repeat([...this.text].length) : this.text;
    const shown = written || this.placeholder;
    const text = kind === "lines" ? shown : startWithin(node.width, shown, font);
    const room = kind === "lines" ? Math.max(1, Math.floor(node.height / lineHeight)) : 1;
    const top = kind === "lines" ? 0 : (node.height - lineHeight) / 2;
    const lines = breakLines([{ text, font }], kind === "lines" ? node.width : Infinity);
    const runs = lines.slice(0, room).flatMap((line, index) =>
      line.parts.map((part) => ({
        ...{ text: part.text, width: part.width, font, color, underline: false, outline: null },
        x: (node.width - line.width) * roomBefore[this.align] + part.x,
        y: baseline(top + index * lineHeight, lineHeight, fontSize),
      })),
    );
    return { runs, pictures: [] };
  }

  /** The box keeps its size whatever it holds. */
  fit(): void {}

  private setFocus(box: EditBox | null): void {
    focused = box;
    this.relayout();
    stage.events.emit("editing", box);
  }

  private tell(
    event: "editing-did-began" | "editing-did-ended" | "editing-return" | "text-changed",
    action: Action | null,
  ): void {
    action?.run(this);
    this.node.emit(event, this);
  }
}

styled(EditBox, {
  text: "",
  placeholder: "",
  placeholderColor: 0xb0a79c,
  fontSize: 28,
  lineHeight: 0,
  family: "text",
  align: "left",
  kind: "any",
});

/** As many characters as there is room for. */
function startWithin(room: number, text: string, font: FontStyle): string {
  const measure = measurer(font);
  let width = 0;
  let end = 0;
  for (const character of text) {
    width += measure(character);
    if (width > room) break;
    end += character.length;
  }
  return text.slice(0, end);
}

let focused: EditBox | null = null;

declare module "../core/eventTables" {
  interface NodeEvents {
    "editing-did-began": [EditBox];
    "editing-did-ended": [EditBox];
    "editing-return": [EditBox];
    "text-changed": [EditBox];
  }
  interface StageEvents {
    editing: [EditBox | null];
    /** The player taps the box that he is editing already. */
    "editing-tapped": [];
  }
}
