import type { Node } from "../core/node";
import { Container, WebGLRenderer } from "pixi.js";
import "pixi.js/unsafe-eval";
import "./batcher";
import "./graphicsView";
import "./piecesView";
import "./splitSpriteView";
import "./spriteView";
import "./text/textView";
import { frameQueue } from "../core/frameQueue";
import { Mark } from "../core/marks";
import { reportOnce } from "../core/report";
import { stage } from "../core/stage";
import { openContext } from "./context";
import { PictureNode } from "./pictureNode";
import { screen } from "./registry";
import { isArriving, nextUpload } from "./textures";

/**
 * Keeps one display object for each node that is on screen, brings up to date what has changed since the last
 * painting, and leaves the screen alone when nothing has.
 */
export class Painter {
  readonly renderer = new WebGLRenderer<HTMLCanvasElement>();
  private readonly top = new Container();
  private stale = true;

  async start(canvas: HTMLCanvasElement): Promise<void> {
    const { width, height } = canvas;
    // PixiJS's further systems need a DOM, which not every host has; the engine handles touches itself.
    const options = { antialias: true, backgroundAlpha: 0, skipExtensionImports: true };
    await this.renderer.init({ canvas, context: openContext(canvas), width, height, ...options });
    canvas.addEventListener("webglcontextrestored", () => (this.stale = true));
    this.top.addChild(this.pictureOf(stage.root));
    stage.root.walkLive((node) => node.mark(Mark.all));
  }

  /** In device pixels. */
  resize(width: number, height: number): void {
    this.renderer.resize(width, height);
    const density = width / stage.size.width;
    this.top.scale.set(density, -density);
    this.top.y = height;
    this.stale = true;
    if (density === screen.density) return;
    screen.density = density;
    stage.root.walkLive((node) => node.mark(Mark.content));
  }

  paint(): void {
    if (this.renderer.context.isLost) return;
    const arrived = isArriving() ? null : nextUpload();
    if (arrived) this.renderer.texture.initSource(arrived.source);
    const { changed, hidden } = frameQueue;
    if (!changed.length && !hidden.length && !this.stale) return;
    this.stale = false;
    for (const node of hidden)
      if (!node.live || !node.valid) (node.picture as PictureNode | null)?.removeFromParent();
    hidden.length = 0;
    this.update(changed);
    changed.length = 0;
    this.renderer.render(this.top);
  }

  private update(changed: Node[]): void {
    const families = new Set<Node>();
    // The list may grow during the loop: updating one node can mark others as changed.
    for (let i = 0; i < changed.length; i++) {
      const node = changed[i]!;
      const { marks } = node;
      node.marks = 0;
      if (!node.live || !node.valid) continue;
      const picture = this.pictureOf(node);
      if (marks === Mark.place) {
        picture._onUpdate();
        continue;
      }
      if (!picture.parent && node.parent) families.add(node.parent);
      if (marks & Mark.children) families.add(node);
      try {
        picture.refresh(marks);
      } catch (error) {
        // One node's failure does not stop the others from being drawn.
        reportOnce(error, `picture of ${node.path}`);
      }
    }
    for (const node of families) {
      this.pictureOf(node).arrange(
        node.ordered.filter((child) => child.live).map((child) => this.pictureOf(child)),
      );
    }
  }

  private pictureOf(node: Node): PictureNode {
    return (node.picture as PictureNode | null) ?? this.newPicture(node);
  }

  private newPicture(node: Node): PictureNode {
    const picture = new PictureNode(node);
    node.picture = picture;
    node.whenGone(() => picture.dispose());
    return picture;
  }
}
