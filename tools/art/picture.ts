/** A picture as words: SVG markup in a box of design units, drawn when the bundle is built. */
export interface Picture {
  width: number;
  height: number;
  svg: string;
  /** Borders that stay whole when the picture is stretched: left, top, right, bottom. */
  border?: Border;
}

export type Border = [left: number, top: number, right: number, bottom: number];

/** What an art.ts exports: pictures by path, as "Texture/star". */
export type Art = Record<string, Picture>;

export function picture(width: number, height: number, svg: string, border?: Border): Picture {
  return border ? { width, height, svg, border } : { width, height, svg };
}

/** Lays pictures over each other, centred on the first one, whose size and borders the result has. */
export function stack(base: Picture, ...above: Picture[]): Picture {
  const layers = above.map(
    (layer) =>
      `<g transform="translate(${(base.width - layer.width) / 2} ${(base.height - layer.height) / 2})">${layer.svg}</g>`,
  );
  return { ...base, svg: base.svg + layers.join("") };
}

/** Moves a layer of a stack away from the centre: right and down. */
export function at(x: number, y: number, layer: Picture): Picture {
  return { ...layer, svg: `<g transform="translate(${x} ${y})">${layer.svg}</g>` };
}

export function turned(degrees: number, layer: Picture): Picture {
  return {
    ...layer,
    svg: `<g transform="rotate(${degrees} ${layer.width / 2} ${layer.height / 2})">${layer.svg}</g>`,
  };
}

export function mirrored(layer: Picture): Picture {
  return { ...layer, svg: `<g transform="translate(${layer.width} 0) scale(-1 1)">${layer.svg}</g>` };
}

export function faded(opacity: number, layer: Picture): Picture {
  return { ...layer, svg: `<g opacity="${opacity}">${layer.svg}</g>` };
}

/** Without its colours, for what is locked or missed. */
export function grey(layer: Picture): Picture {
  // The filter covers exactly the picture: the renderer crashes when its region reaches beyond the edge.
  const region = `filterUnits="userSpaceOnUse" x="0" y="0" width="${layer.width}" height="${layer.height}"`;
  const filter = `<filter id="grey" ${region}><feColorMatrix type="saturate" values="0.08"/></filter>`;
  return { ...layer, svg: `${filter}<g filter="url(#grey)">${layer.svg}</g>` };
}

/** The same picture in another size; outlines grow and shrink with it. */
export function resized(width: number, layer: Picture): Picture {
  const factor = width / layer.width;
  const border = layer.border?.map((part) => Math.round(part * factor)) as Border | undefined;
  return picture(
    width,
    Math.round(layer.height * factor),
    `<g transform="scale(${factor})">${layer.svg}</g>`,
    border,
  );
}

/** An empty box, to give a stack more room than its first layer has. */
export function room(width: number, height: number): Picture {
  return picture(width, height, "");
}
