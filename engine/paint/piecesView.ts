/*
 * Turns each piece of the source component into a picture whose corners are its rectangle put
 * through its matrix. The picture at an index is reused on later updates, so the pool only grows,
 * and its leading part is what gets shown.
 */
import type { View } from "./registry";
import { Pieces } from "../draw/pieces";
import { Ink, Picture } from "./picture";
import { paints } from "./registry";

class PiecesView implements View {
  pictures: readonly Picture[] = [];
  private readonly pool: Picture[] = [];

  constructor(private readonly source: Pieces) {}

  update(): void {
    const { source, pool } = this;
    const { pieces } = source;
    for (const [index, piece] of pieces.entries()) {
      const picture = (pool[index] ??= new Picture());
      const { a, b, c, d, tx, ty } = piece.matrix;
      const across = piece.width / 2;
      const up = piece.height / 2;
      picture.show(piece.frame);
      // Corners go round from the upper left in the piece's own axes, with its centre at `tx`,
      // `ty`.
      picture.positions = [
        tx - a * across + c * up,
        ty - b * across + d * up,
        tx + a * across + c * up,
        ty + b * across + d * up,
        tx + a * across - c * up,
        ty + b * across - d * up,
        tx - a * across - c * up,
        ty - b * across - d * up,
      ];
      picture.tint = piece.color;
      picture.alpha = piece.alpha;
      picture.ink = piece.additive ? Ink.light : Ink.plain;
    }
    // Pool entries keep their index, so an equal count means the same pictures.
    if (pieces.length !== this.pictures.length) this.pictures = pool.slice(0, pieces.length);
  }
}

paints(Pieces, (source) => new PiecesView(source));
