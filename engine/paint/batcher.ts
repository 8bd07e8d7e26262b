import type { BatcherOptions, Renderer, InstructionSet } from "pixi.js";
import type { Picture } from "./picture";
import type { SoftEdge, Surface } from "./surface";
import {
  Batcher,
  BatchGeometry,
  colorBitGl,
  compileHighShaderGlProgram,
  extensions,
  ExtensionType,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from "pixi.js";
import { clamp } from "../core/geometry";
import { screen } from "./registry";

/**
 * The ink travels where PixiJS keeps its flag for rounded positions, which are not used here: so grey, shining
 * and glowing pictures cost neither filters nor draw calls of their own. The bits above say how far a corner has
 * faded at an edge: 0 for not at all, else sixteenths of the way, counted from 1024.
 */
const inkBit = {
  name: "ink-bit",
  vertex: {
    header: "out vec4 vInk; out float vShown;",
    main: `
      vInk = mod(floor(vec4(aTextureIdAndRound.x) / vec4(2., 4., 8., 16.)), 2.);
      float height = floor(aTextureIdAndRound.x / 32.);
      vShown = height > 0. ? (height - 1024.) / 16. : 1.;
    `,
  },
  fragment: {
    header: "in vec4 vInk; in float vShown;",
    main: "outColor = mix(outColor, vec4(outColor.a), vInk.y);",
    end: `
      finalColor.rgb = mix(finalColor.rgb, vec3(dot(finalColor.rgb, vec3(0.299, 0.587, 0.114))), vInk.x);
      finalColor.a *= 1. - vInk.z;
      finalColor *= clamp(vShown, 0., 1.);
      if (vInk.w > 0.5 && outColor.a < 0.5) discard;
    `,
  },
};

function makeShader(maxTextures: number): Shader {
  return new Shader({
    glProgram: compileHighShaderGlProgram({
      name: "pictures",
      bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, inkBit],
    }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  });
}

/** The textures in one draw call, as on most phones. More make the shader slower to compile and run. */
const MOST_TEXTURES = 16;

let shared: Shader | null = null;

/** Writes the corners of all pictures into one buffer. */
export class PictureBatcher extends Batcher {
  static readonly extension = { type: [ExtensionType.Batcher], name: "pictures" } as const;
  name = "pictures";
  geometry = new BatchGeometry();
  shader: Shader;
  protected vertexSize = 6;

  constructor(options: BatcherOptions) {
    const maxTextures = Math.min(options.maxTextures, MOST_TEXTURES);
    super({ ...options, maxTextures });
    this.shader = shared ??= makeShader(maxTextures);
  }

  packAttributes(
    element: unknown,
    floats: Float32Array,
    words: Uint32Array,
    start: number,
    textureId: number,
  ): void {
    const picture = element as Picture;
    const { surface, positions, uvs } = picture;
    const { a, b, c, d } = surface.groupTransform;
    let { tx, ty } = surface.groupTransform;
    if (picture.crisp && !b && !c) {
      tx += offPixel(a * positions[0]! + tx);
      ty += offPixel(d * positions[1]! + ty);
    }
    const flags = (textureId << 16) | ((picture.ink | surface.ink) << 1);
    const color = word(picture.tint, surface.groupAlpha * picture.alpha);
    const { length } = positions;
    for (let i = 0, at = start; i < length; i += 2, at += 6) {
      const x = positions[i]!;
      const y = positions[i + 1]!;
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = uvs[i]!;
      floats[at + 3] = uvs[i + 1]!;
      words[at + 4] = color;
      words[at + 5] = flags;
    }
    if (picture.colors || picture.alphas) packColors(picture, words, start + 4);
    if (surface.edge) fadeOut(surface.edge, floats, words, start, start + length * 3);
  }

  packQuadAttributes(): void {
    throw new Error("Pictures are packed as triangles");
  }
}

/** The way from a place to the nearest whole pixel of the screen. */
function offPixel(place: number): number {
  return Math.round(place * screen.density) / screen.density - place;
}

function packColors(
  { surface, tint, alpha, colors, alphas, positions }: Picture,
  words: Uint32Array,
  start: number,
): void {
  const opacity = surface.groupAlpha * alpha;
  for (let corner = 0; corner < positions.length / 2; corner++) {
    const color = colors ? blend(colors[corner]!, tint) : tint;
    words[start + corner * 6] = word(color, opacity * (alphas ? alphas[corner]! : 1));
  }
}

/** Each corner's height between the edge, at 0, and where all shows, at 1. The graphics card does the rest. */
function fadeOut(edge: SoftEdge, floats: Float32Array, words: Uint32Array, start: number, end: number): void {
  const range = edge.between();
  if (!range) return;
  const [none, all] = range;
  for (let at = start; at < end; at += 6) {
    const height = (floats[at + 1]! - none) / (all - none);
    words[at + 5]! |= clamp(Math.round(height * 16) + 1024, 1, 2047) << 5;
  }
}

/** Red, green, blue and alpha as the four bytes that the graphics card reads. */
function word(color: number, alpha: number): number {
  return ((color & 0xff) << 16) | (color & 0xff00) | (color >> 16) | ((alpha * 255) << 24);
}

function blend(a: number, b: number): number {
  if (b === 0xffffff) return a;
  const red = ((a >> 16) * (b >> 16)) / 255;
  const green = (((a >> 8) & 0xff) * ((b >> 8) & 0xff)) / 255;
  const blue = ((a & 0xff) * (b & 0xff)) / 255;
  return (red << 16) | (green << 8) | blue;
}

/**
 * Hands the pictures of each node to the batcher, but for those without triangles: PixiJS takes a draw call of none
 * for one of the whole buffer.
 */
export class PicturePipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: "pictures" } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable(surface: Surface, instructions: InstructionSet): void {
    for (const picture of surface.pictures) {
      if (!picture.isEmpty) this.renderer.renderPipes.batch.addToBatch(picture, instructions);
      picture.laidOut();
    }
    surface.batchedNow();
  }

  updateRenderable(surface: Surface): void {
    const { pictures } = surface;
    for (let i = 0; i < pictures.length; i++) {
      const picture = pictures[i]!;
      if (!picture.isEmpty) picture._batcher.updateElement(picture);
    }
  }

  validateRenderable(surface: Surface): boolean {
    return surface.outgrown;
  }

  destroy(): void {}
}

extensions.add(PictureBatcher, PicturePipe);
