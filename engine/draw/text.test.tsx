/*
 * Checks text from line breaking up to labels, rich text and edit boxes. The breaking cases call
 * `breakLines` directly; the label and rich text cases read `content`, which lays the text out on
 * demand, so layout needs no stage. Tapping and editing put their nodes on the shared `stage`.
 */
import { describe, expect, test } from "vitest";
import {
  Action,
  Component,
  copyNode,
  EditBox,
  Label,
  markup,
  Node,
  NodeEvent,
  PictureFont,
  RichText,
  setReporter,
  SpriteFrame,
  stage,
  Texture,
  type RichContent,
} from "engine";
import "../testing";
import { touches } from "../touch/touches";
import { breakLines } from "./textLayout";

/**
 * At this size the cases count on 10 for a Chinese letter and 5 for a Latin letter or digit:
 * "1234567" needs 35, so a width of 25 splits it after five digits.
 */
const font = { family: "text", size: 10, bold: false, italic: false };
const linesOf = (text: string, width: number) =>
  breakLines([{ text, font }], width).map((line) => line.parts.map((part) => part.text).join("|"));

test.each([
  ["Chinese breaks anywhere", "今天天气很好", 30, ["今天天", "气很好"]],
  ["but not within a common word", "甜心蝴蝶结头像框", 60, ["甜心蝴蝶结", "头像框"]],
  ["nor between a number and its unit", "每人每2小时", 40, ["每人每", "2小时"]],
  ["nor within a date", "将在3月4日发", 40, ["将在", "3月4日发"]],
  ["no closing sign starts a line", "今天天，好。", 30, ["今天", "天，", "好。"]],
  ["no opening sign ends a line", "今天“好的吧”", 30, ["今天", "“好的", "吧”"]],
  ["words stay whole, blanks between lines go", "to be or not", 30, ["to be", "or not"]],
  ["a word wider than the line is split", "a 1234567", 25, ["a", "12345", "67"]],
  ["given breaks and indents stay", "ab\n\n  cd\r\ne", 100, ["ab", "", "  cd", "e"]],
  ["joined characters stay whole", "👨‍👩‍👧👍🏽😀", 10, ["👨‍👩‍👧", "👍🏽", "😀"]],
  ["a blank that does not fit still parts two words", "abcdef i", 32, ["abcdef", "i"]],
])("%s", (_, text, width, lines) => {
  expect(linesOf(text, width)).toEqual(lines);
});

describe("a label", () => {
  const label = (width: number, height: number, values: Partial<Label>) => {
    const made = new Node().add(Label);
    made.node.resize(width, height);
    return Object.assign(made, { fontSize: 20, lineHeight: 30 }, values);
  };

  // At size 20 the four letters take 80. "grow" keeps the width of 50 and needs two lines of 30,
  // hence 60; "clamp" has room for only one of them in 40. The first "shrink" stays on one line at
  // 50 / 80 * 20 = 12.5.
  test.each([
    ["none", [50, 40], [80, 30], ["一二三四"], 20],
    ["grow", [50, 40], [50, 60], ["一二", "三四"], 20],
    ["clamp", [50, 40], [50, 40], ["一二"], 20],
    ["shrink", [50, 40], [50, 40], ["一二三四"], 12.5],
    ["shrink", [50, 48], [50, 48], ["一二", "三四"], 19.5],
    ["shrink", [36, 40], [36, 40], ["一二", "三四"], 16],
  ] as const)(
    "fits its node while detached: %s in %j",
    (overflow, [width, height], size, texts, fontSize) => {
      const made = label(width, height, { overflow, text: "一二三四" });
      expect([made.node.width, made.node.height]).toEqual(size);
      const { runs } = made.content;
      expect(runs.map((run) => run.text)).toEqual(texts);
      // The expected size is an upper limit; the fitted one may lie less than 1 below it.
      expect(runs[0]!.font.size).toBeGreaterThan(fontSize - 1);
      expect(runs[0]!.font.size).toBeLessThanOrEqual(fontSize);
    },
  );

  // A width of 90 holds four letters of 20, which leaves the fifth alone. Centred text evens this
  // out to three and two, still on two lines.
  test.each([
    ["center", ["一二三", "四五"]],
    ["left", ["一二三四", "五"]],
  ] as const)("leaves no single letter on the last line where it is centred: %s", (align, texts) => {
    const { runs } = label(90, 60, { overflow: "shrink", align, text: "一二三四五" }).content;
    expect(runs.map(({ text }) => text)).toEqual(texts);
  });

  // Seven letters fill the 140 and the full stop may not start a line, so 我。 would move down by
  // itself. The 好 after the given break may stand alone, being a paragraph of one line.
  test("takes another word along to the last line rather than leave one letter there", () => {
    const text = "好运都留给了我。\n好";
    const { runs } = label(140, 90, { overflow: "grow", align: "left", text }).content;
    expect(runs.map((run) => run.text)).toEqual(["好运都留给", "了我。", "好"]);
  });

  test("shrinks a long number on one line", () => {
    const { runs } = label(40, 40, { overflow: "shrink", text: "987654321" }).content;
    expect(runs.map(({ text, width }) => [text, Math.round(width)])).toEqual([["987654321", 40]]);
  });

  // Size 40 doubles pictures that are 20 high, so four of them take 4 * 20 = 80. The height of 40
  // is centred on a line of 30, hence y = (30 - 40) / 2 = -5.
  test("draws numbers with pictures", () => {
    const texture = new Texture("digits", null, { width: 10, height: 20 });
    const frame = SpriteFrame.whole("digit", texture);
    const digits = new PictureFont("font", new Map([..."0123456789x"].map((digit) => [digit, frame])), 20);
    const { node, content } = label(0, 0, { digits, fontSize: 40, text: "x128" });
    expect([node.width, content.pictures.at(-1)]).toEqual([
      80,
      { frame, x: 60, y: -5, width: 20, height: 40 },
    ]);
  });

  test("that grows follows the width of its node, also as a copy", () => {
    const copy = copyNode(label(50, 40, { overflow: "grow", text: "一二三四" }).node);
    // Room for one letter a line: four lines of 30 make 120.
    copy.width = 20;
    expect(copy.height).toBe(120);
  });
});

describe("rich text", () => {
  const rich = (text: RichContent) => Object.assign(new Node().add(RichText), { fontSize: 20, text });

  // Only the template's own text and inserted `markup` are parsed; inserted strings and plain
  // strings show their tags as letters.
  test.each([
    ["nested tags", markup`<color=#ff0000>a<b>b</b></c>c`, ["a ff0000", "b ff0000 bold", "c ffffff"]],
    ["loose colours", markup`<color=FEF4CC>a<color=#33333>b</c>c`, ["a fef4cc", "b 333333", "c fef4cc"]],
    ["no proper tags", markup`1 < 2 <b <what> </b> <color=no>`, ["1 < 2 <b <what> </b> <color=no> ffffff"]],
    ["an inserted string", markup`<b>${"<i>&amp;'\"</i>"}</b>`, ["<i>&amp;'\"</i> ffffff bold"]],
    ["inserted markup", markup`${[markup`<b>${1}</b>`, "<b>"]}`, ["1 ffffff bold", "<b> ffffff"]],
    ["a plain string", "<color=#f00><b>x&lt;", ["<color=#f00><b>x&lt; ffffff"]],
  ])("%s", (_, text, runs) => {
    // Hex digits come without leading zeros, so a colour below 0x100000 would read shorter here.
    const described = rich(text).content.runs.map((run) =>
      [run.text, run.color.toString(16), run.font.bold && "bold"].filter(Boolean).join(" "),
    );
    expect(described).toEqual(runs);
  });

  test("calls the method that a tapped span names, with its parameter, and nothing that it may not", () => {
    const calls: unknown[] = [];
    const faults: string[] = [];
    const reporter = setReporter((error) => faults.push(String(error)));
    class Opener extends Component {
      open(_event: NodeEvent, param: string) {
        calls.push(param);
      }
    }
    const { node } = rich(
      markup`ab<color=#fff click='open' param='${"it's"}'>cd</color><on click='destroy'>ef</on>`,
    );
    node.add(Opener);
    stage.root.append(node);
    stage.frame(0);
    // Six letters of 10 take 60 about the node's middle, so the taps hit "ab", "cd" and "ef" in
    // turn.
    for (const x of [-20, 0, 20]) {
      const place = node.toWorld({ x, y: 0 });
      touches.start(1, place);
      touches.end(1, place);
    }
    // Put back before the checks, so that a failed one does not leave this reporter in place.
    setReporter(reporter);
    expect(calls).toEqual(["it's"]);
    expect(faults).toEqual([expect.stringContaining("no method destroy to call")]);
  });
});

test("an edit box tells what the player does and nothing of what code sets", () => {
  const calls: string[] = [];
  class Form extends Component {
    onInput(box: EditBox, event: string) {
      calls.push(`${event} ${box.text}`);
    }
  }
  const form = new Node().add(Form);
  stage.root.append(form.node);
  const box = form.node.add(EditBox);
  // Each action passes its own event name, so one method records the order of all four.
  for (const name of ["began", "changed", "ended", "returned"] as const) {
    box[name] = new Action(form, "onInput", name);
  }
  box.maxLength = 3;
  // Longer than `maxLength`, yet kept whole and without a "changed": the limit is expected to bind
  // only what is entered.
  box.text = "by code";
  box.focus();
  // The emoji counts as one of the three characters, though it is two UTF-16 units; 四 and the line
  // break are dropped.
  box.enter("一二😀四\n");
  box.confirm();
  expect(calls).toEqual(["began by code", "changed 一二😀", "returned 一二😀", "ended 一二😀"]);
  box.focus();
  // Deactivating the node must end the editing without a `confirm`.
  box.node.active = false;
  expect(box.editing).toBe(false);
});
