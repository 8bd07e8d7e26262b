import type { Node, Point } from "engine";
import type * as Exported from "engine";
import type { isStray } from "engine/touch/doubleTap";
import type { isOn, listenersAt } from "engine/touch/find";
import type { parseMarkup } from "engine/draw/richTextMarkup";

/** The engine's modules as the running client has them. */
export type Engine = typeof Exported & {
  isOn: typeof isOn;
  isStray: typeof isStray;
  listenersAt: typeof listenersAt;
  parseMarkup: typeof parseMarkup;
};

/** A whole shown text, else a node's name or path ("Mode/back": names between may be left out), else part of a text. */
export type Target = string | RegExp | Node;

export interface Where {
  /** Only at or below this node. */
  in?: Target;
  /** Among several, from 0 in drawing order; -1 is the last. */
  nth?: number;
}

/** Where a finger tries a node, in parts of its box: the middle first. */
const SPOTS = [0.5, 0.3, 0.7, 0.1, 0.9].flatMap((y, _, all) => all.map((x) => ({ x, y })));

/** What the player can see and reach. */
export class Screen {
  constructor(private readonly engine: Engine) {}

  /** The nodes that are switched on and not faded out, in drawing order. Those scrolled out of sight count. */
  nodes(from = this.engine.stage.root): Node[] {
    const found: Node[] = [];
    const visit = (node: Node) => {
      if (!node.live || !node.valid || !node.scaleX || !node.scaleY) return;
      if (node.opacity <= 0 && !node.get(this.engine.Button)) return;
      found.push(node);
      if (node.opacity > 0) for (const child of node.ordered) visit(child);
    };
    visit(from);
    return found;
  }

  texts(under?: Target): string[] {
    const roots = under === undefined ? [undefined] : this.matches(under).slice(0, 1);
    return roots.flatMap((root) => this.nodes(root).map((node) => this.textOf(node))).filter(Boolean);
  }

  /** Without markup and line breaks. */
  textOf(node: Node): string {
    const { Label, RichText, EditBox, parseMarkup } = this.engine;
    let text = "";
    for (const one of node.components) {
      if (!one.enabled) continue;
      if (one instanceof Label) text += one.text;
      else if (one instanceof EditBox) text += one.text || one.placeholder;
      else if (one instanceof RichText)
        for (const part of parseMarkup(one.text)) text += "text" in part ? part.text : "";
    }
    return text.replaceAll("\n", "").trim();
  }

  /** The texts with letters lower than `height`, in the design's units. */
  textsBelow(height: number): string[] {
    const { Label, RichText } = this.engine;
    return this.nodes().flatMap((node) => {
      const { a, b } = node.worldMatrix;
      const limit = height / Math.hypot(a, b);
      const blocks = node.components.filter((one) => one instanceof Label || one instanceof RichText);
      const runs = blocks.flatMap((block) => (block.enabled ? block.content.runs : []));
      return runs.some(({ text, font }) => font.size < limit && text.trim()) ? this.textOf(node) : [];
    });
  }

  matches(target: Target, where: Where = {}): Node[] {
    const roots = where.in === undefined ? [undefined] : this.matches(where.in);
    const nodes = [...new Set(roots.flatMap((root) => this.nodes(root)))];
    for (const fits of this.readings(target)) {
      const found = nodes.filter(fits);
      if (!found.length) continue;
      const picked = where.nth === undefined ? null : found.at(where.nth);
      return picked === null ? found : picked ? [picked] : [];
    }
    return [];
  }

  /** A point at which a finger gets the node, or why there is none. */
  reach(node: Node): Point | string {
    const { x, y, width, height } = node.worldBox;
    let firstReason = "";
    for (const spot of SPOTS) {
      const point = { x: x + width * spot.x, y: y + height * spot.y };
      const reason = this.obstacle(node, point);
      if (!reason) return point;
      firstReason ||= reason;
    }
    return `${node.path} ${firstReason}`;
  }

  /** To the middle of every window that it lies in. False where nothing scrolls. */
  scrollIntoView(node: Node): boolean {
    let scrolled = false;
    for (let at = node.parent; at; at = at.parent) {
      const view = at.get(this.engine.ScrollView);
      if (!view?.running || !view.window || !view.content || !isWithin(node, view.content)) continue;
      if (view instanceof this.engine.PageView) continue;
      const here = view.window.toLocal(centreOf(node));
      const middle = view.window.toLocal(centreOf(view.window));
      view.scrollTo({ x: view.offset.x + here.x - middle.x, y: view.offset.y + middle.y - here.y });
      scrolled = true;
    }
    return scrolled;
  }

  /** Covered by nothing that takes touches, wherever it is scrolled to. */
  isInFront(node: Node): boolean {
    for (let at: Node | null = node; at; at = at.parent) {
      if (at.get(this.engine.ScrollView)) return typeof this.reach(at) !== "string";
    }
    return true;
  }

  /** For failure messages. */
  describe(): string {
    const { Button } = this.engine;
    const buttons = this.nodes().filter((node) => node.get(Button) && typeof this.reach(node) !== "string");
    const names = buttons.map((node) => node.path.split("/").slice(-2).join("/"));
    return `Texts: ${this.texts().join(" | ")}\nButtons within reach: ${names.join(", ")}`;
  }

  private readings(target: Target): ((node: Node) => boolean)[] {
    if (target instanceof RegExp) return [(node) => target.test(this.textOf(node) || "\0")];
    if (typeof target !== "string") return [(node) => node === target];
    const text = target.replaceAll("\n", "");
    const names = target.split("/");
    return [
      (node) => this.textOf(node) === text,
      (node) => hasPath(node, names),
      (node) => this.textOf(node).includes(text),
    ];
  }

  private obstacle(node: Node, point: Point): string {
    const { stage, contains, listenersAt, isOn, Button, BlockInput, ScrollView } = this.engine;
    if (!contains(stage.root.box, point) || (node.width && node.height && !isOn(node, point)))
      return "is out of sight";
    const holder = listenersAt(stage.root, point)[0];
    if (!holder) return "takes no touches";
    if (isWithin(holder, node)) return "";
    if (!isWithin(node, holder)) {
      const order = this.nodes();
      if (!order.includes(holder) || order.indexOf(holder) > order.indexOf(node))
        return `is covered by ${holder.path}`;
    }
    const isBackdrop = !holder.get(Button) && (holder.get(BlockInput) || holder.get(ScrollView));
    return isBackdrop ? `takes no touches: they go to ${holder.path}` : "";
  }
}

export function centreOf(node: Node): Point {
  const { x, y, width, height } = node.worldBox;
  return { x: x + width / 2, y: y + height / 2 };
}

export function isWithin(node: Node | null, ancestor: Node): boolean {
  return !!node && (node === ancestor || isWithin(node.parent, ancestor));
}

function hasPath(node: Node, names: string[]): boolean {
  let left = names.length - 1;
  if (node.name !== names[left]) return false;
  for (let at = node.parent; at && left; at = at.parent) if (at.name === names[left - 1]) left--;
  return !left;
}
