import type { Rect } from "../core/geometry";
import type { Node } from "../core/node";
import { nameOf } from "../core/registry";
import { stage } from "../core/stage";

/** The running game as the browser's console and browser tests see it. */
export class Client {
  readonly stage = stage;
  /** Set when the first screen stands. */
  ready = false;

  constructor(private readonly canvas: HTMLCanvasElement) {}

  /** By path from the scene on: "Canvas/menu/start". */
  find(path: string): Node | null {
    return stage.root.find(path);
  }

  /** In page pixels; null when the node is missing or hidden. */
  place(path: string): Rect | null {
    const node = this.find(path);
    if (!node?.live) return null;
    const box = node.worldBox;
    const canvas = this.canvas.getBoundingClientRect();
    const scale = canvas.width / stage.size.width;
    return {
      x: canvas.left + box.x * scale,
      y: canvas.bottom - (box.y + box.height) * scale,
      width: box.width * scale,
      height: box.height * scale,
    };
  }

  tap(path: string): void {
    const place = this.place(path);
    if (!place) throw new Error(`${path} is not on screen`);
    const at = {
      bubbles: true,
      button: 0,
      isPrimary: true,
      pointerId: 1,
      clientX: place.x + place.width / 2,
      clientY: place.y + place.height / 2,
    };
    this.canvas.dispatchEvent(new PointerEvent("pointerdown", { ...at, buttons: 1 }));
    this.canvas.dispatchEvent(new PointerEvent("pointerup", at));
  }

  /** The names of all nodes with their components, hidden ones in brackets. */
  tree(from: Node | string = stage.root): string {
    const start = typeof from === "string" ? this.find(from) : from;
    const lines: string[] = [];
    const list = (node: Node, depth: number) => {
      const components = node.components.map((component) => nameOf(component.constructor)).join(" ");
      const name = node.live ? node.name || "?" : `(${node.name || "?"})`;
      lines.push(`${"  ".repeat(depth)}${name} ${components}`.trimEnd());
      for (const child of node.ordered) list(child, depth + 1);
    };
    if (start) list(start, 0);
    return lines.join("\n");
  }
}

export function exposeClient(canvas: HTMLCanvasElement): Client {
  const client = new Client(canvas);
  Object.assign(globalThis, { client });
  return client;
}

/** For browser tests. Layouts settle within a frame, fonts and pictures within a few. */
export async function tellReady(): Promise<void> {
  await import("./text/styles");
  for (let frames = 0; frames < 10; frames++) await stage.nextFrameEnd();
  await document.fonts.ready;
  for (let frames = 0; frames < 5; frames++) await stage.nextFrameEnd();
  (globalThis as unknown as { client: Client }).client.ready = true;
}
