import { TextBlock, type TextContent, type TextPicture } from "../../draw/textBlock";
import { newPen } from "../canvases";
import { Light } from "../light";
import { Picture } from "../picture";
import { paints, screen, type View } from "../registry";
import { canvasTexture } from "../textures";
import { drawText, inkBox } from "./drawText";
import { scaleOnScreen, sharpen, type Sharp } from "./sharpen";

/** No graphics card takes less. */
const LARGEST = 4096;
/** Canvases come in steps of this size, so that most new texts fit the one of the text before. */
const STEP = 32;

/** Shows the letters of a text block as one picture, drawn as finely as the screen shows it. */
class TextView implements View, Sharp {
  pictures: readonly Picture[] = [];
  /** A view that opens by growing is drawn for its full size. */
  scale: number;
  private readonly letters = new Picture();
  private light: Light | null = null;
  /** What the canvas shows: a band of light that moves must not draw it anew. */
  private shown: { content: TextContent; scale: number } | null = null;
  private pen: CanvasRenderingContext2D | null = null;

  constructor(readonly block: TextBlock) {
    this.letters.crisp = true;
    this.scale = Math.max(scaleOnScreen(block.node), 1);
    sharpen.add(this);
  }

  get node() {
    return this.block.node;
  }

  update(): void {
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
    if (this.pen) this.letters.texture.destroy(true);
    this.pen = this.shown = null;
  }

  private draw(): void {
    const { block, node } = this;
    const { content } = block;
    const ink = inkBox(content.runs, block.shade);
    const scale = Math.min(screen.density * this.scale, LARGEST / ink.width, LARGEST / ink.height);
    const width = Math.ceil(ink.width * scale);
    const height = Math.ceil(ink.height * scale);
    if (this.shown?.content !== content || this.shown.scale !== scale) {
      this.shown = { content, scale };
      const pen = this.penFor(width, height);
      pen.setTransform(scale, 0, 0, scale, -ink.x * scale, -ink.y * scale);
      drawText(pen, block, scale);
      const [right, bottom] = [width / pen.canvas.width, height / pen.canvas.height];
      this.letters.uvs = [0, 0, right, 0, right, bottom, 0, bottom];
      this.letters.texture.source.update();
    }
    const { box } = node;
    this.letters.fill({
      x: box.x + ink.x,
      y: box.y + box.height - ink.y - height / scale,
      width: width / scale,
      height: height / scale,
    });
  }

  /** An empty canvas with at least this much room. */
  private penFor(width: number, height: number): CanvasRenderingContext2D {
    const present = this.pen?.canvas;
    if (this.pen && present && present.width >= width && present.height >= height) {
      this.pen.resetTransform();
      this.pen.clearRect(0, 0, present.width, present.height);
      return this.pen;
    }
    if (this.pen) this.letters.texture.destroy(true);
    const size = { width: Math.ceil(width / STEP) * STEP, height: Math.ceil(height / STEP) * STEP };
    this.pen = newPen(size, { willReadFrequently: true });
    this.letters.texture = canvasTexture(this.pen.canvas);
    return this.pen;
  }

  private place({ frame, x, y, width, height }: TextPicture): Picture {
    const { box } = this.node;
    const { data, size } = frame;
    const [across, up] = [width / size.width, height / size.height];
    return new Picture().show(frame).fill({
      x: box.x + x + data.trimX * across,
      y: box.y + box.height - y - (data.trimY + data.height) * up,
      width: data.width * across,
      height: data.height * up,
    });
  }
}

paints(TextBlock, (block) => new TextView(block));
