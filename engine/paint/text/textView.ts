import type { Texture } from "pixi.js";
import { TextBlock, type TextContent, type TextPicture } from "../../draw/textBlock";
import { Light } from "../light";
import { Picture } from "../picture";
import { paints, screen, type View } from "../registry";
import { visibleIn } from "../spriteMesh";
import { bytesTexture, LARGEST } from "../textures";
import { drawingOf, type Drawing } from "./drawings";
import { inkBox } from "./drawText";
import { isDue } from "./later";
import { scaleOnScreen, sharpen, type Sharp } from "./sharpen";

/** Shows the letters of a text block as one picture, drawn as finely as the screen shows it. */
class TextView implements View, Sharp {
  pictures: readonly Picture[] = [];
  /** A view that opens by growing is drawn for its full size. */
  scale: number;
  private readonly letters = new Picture();
  private light: Light | null = null;
  /** What the texture shows: a band of light that moves must not draw it anew. */
  private shown: { content: TextContent; scale: number; drawing: Drawing } | null = null;
  private texture: Texture | null = null;
  private isStarted = false;

  constructor(readonly block: TextBlock) {
    this.letters.crisp = true;
    this.scale = Math.max(scaleOnScreen(block.node), 1);
    sharpen.add(this);
  }

  get node() {
    return this.block.node;
  }

  update(): void {
    this.isStarted ||= isDue(this.node);
    if (!this.isStarted) return;
    const { runs, pictures } = this.block.content;
    const own = pictures.map((picture) => this.place(picture));
    if (runs.some((run) => run.text.trim())) {
      this.draw();
      own.unshift(this.letters);
      const { band } = this.block;
      if (band.bandAt > -1 && (this.light ??= new Light()).shineOn(this.letters, this.node.box, band))
        own.push(this.light);
    }
    this.pictures = own;
  }

  destroy(): void {
    sharpen.delete(this);
    this.texture?.destroy(true);
    this.texture = this.shown = null;
  }

  private draw(): void {
    const { block, node } = this;
    const { content } = block;
    const ink = inkBox(content.runs, block.shade);
    const scale = Math.min(screen.density * this.scale, LARGEST / ink.width, LARGEST / ink.height);
    if (this.shown?.content !== content || this.shown.scale !== scale) {
      const drawing = drawingOf(block, ink, scale);
      if (drawing !== this.shown?.drawing) this.upload(drawing);
      this.shown = { content, scale, drawing };
    }
    const { width, height } = this.shown.drawing;
    const { box } = node;
    this.letters.fill({
      x: box.x + ink.x,
      y: box.y + box.height - ink.y - height / scale,
      width: width / scale,
      height: height / scale,
    });
  }

  /** The texture stays the same object, so that the pictures around it need not be batched anew. */
  private upload({ pixels, ...size }: Drawing): void {
    if (!this.texture) {
      this.texture = this.letters.texture = bytesTexture(pixels, size);
      return;
    }
    const { source } = this.texture;
    source.resource = pixels;
    // Another size uploads by itself.
    if (!source.resize(size.width, size.height)) source.update();
  }

  private place({ frame, x, y, width, height }: TextPicture): Picture {
    const { box } = this.node;
    const place = { x: box.x + x, y: box.y + box.height - y - height, width, height };
    return new Picture().show(frame).fill(visibleIn(place, frame));
  }
}

paints(TextBlock, (block) => new TextView(block));
