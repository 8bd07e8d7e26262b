/*
 * Draws a sprite whose colour and opacity lie in two separate parts of one texture, which a custom
 * shader joins. Each update binds the frame's texture, passes both parts as uniforms and stretches
 * a single quad over the node's box. The view listens to the bound texture and falls back to
 * PixiJS's white one when it is destroyed, so the shader does not keep a dead source.
 */
import type { Rect } from "../core/geometry";
import type { View } from "./registry";
import {
  compileHighShaderGlProgram,
  localUniformBitGl,
  Mesh,
  MeshGeometry,
  roundPixelsBitGl,
  Shader,
  Texture,
  type TextureSource,
} from "pixi.js";
import { SplitSprite } from "../draw/splitSprite";
import { paints } from "./registry";
import { textureOf } from "./textures";

/**
 * The mean of the second part's red, green and blue becomes the opacity. It multiplies the colour
 * too, since PixiJS blends premultiplied colours: a grey of 0.5 gives half the colour and an alpha
 * of 0.5.
 */
const splitBit = {
  name: "split-bit",
  fragment: {
    header: `
      uniform sampler2D uTexture;
      uniform vec4 uColorPart;
      uniform vec4 uOpacityPart;
    `,
    main: `
      vec3 color = texture(uTexture, uColorPart.xy + vUV * uColorPart.zw).rgb;
      vec3 grey = texture(uTexture, uOpacityPart.xy + vUV * uOpacityPart.zw).rgb;
      outColor = vec4(color, 1.) * dot(grey, vec3(1. / 3.));
    `,
  },
};

const numbers = ({ x, y, width, height }: Rect) => new Float32Array([x, y, width, height]);

class SplitSpriteView implements View {
  private readonly parts = {
    uColorPart: { value: new Float32Array(4), type: "vec4<f32>" },
    uOpacityPart: { value: new Float32Array(4), type: "vec4<f32>" },
  } as const;
  private readonly shader = new Shader({
    glProgram: compileHighShaderGlProgram({
      name: "split",
      bits: [localUniformBitGl, roundPixelsBitGl, splitBit],
    }),
    resources: { uTexture: Texture.WHITE.source, uSampler: Texture.WHITE.source.style, parts: this.parts },
  });
  /**
   * These run from 0 to 1 over the quad; the shader maps them into each part, so they stay the
   * same when the parts change.
   */
  private readonly geometry = new MeshGeometry({
    positions: new Float32Array(8),
    uvs: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]),
    indices: new Uint32Array([0, 1, 2, 0, 2, 3]),
  });
  readonly display = new Mesh({ geometry: this.geometry, shader: this.shader });

  constructor(private readonly sprite: SplitSprite) {}

  update(): void {
    const { frame, node, colorPart, opacityPart } = this.sprite;
    this.display.visible = !!frame?.texture.image;
    if (!frame?.texture.image) return;
    this.bind(textureOf(frame).source);
    const { uniforms } = this.shader.resources["parts"];
    uniforms.uColorPart = numbers(colorPart);
    uniforms.uOpacityPart = numbers(opacityPart);
    const { x, y, width, height } = node.box;
    const [right, top] = [x + width, y + height];
    // Same corner order as the `uvs`: upper left, upper right, lower right, lower left.
    this.geometry.positions = new Float32Array([x, top, right, top, right, y, x, y]);
  }

  private bind(source: TextureSource): void {
    const { resources } = this.shader;
    const before = resources["uTexture"] as TextureSource;
    // Without this, each update would add the listener once more.
    if (before === source) return;
    before.off("change", this.release);
    // This listener must run before the shader's, which warns about a destroyed texture. The white one lives for ever.
    if (source !== Texture.WHITE.source) source.on("change", this.release);
    resources["uTexture"] = source;
    resources["uSampler"] = source.style;
  }

  /**
   * A field rather than a method: `on` and `off` need the same function, already bound to this
   * view.
   */
  private readonly release = (source: TextureSource) => {
    if (source.destroyed) this.bind(Texture.WHITE.source);
  };

  destroy(): void {
    // Takes the listener off the sheet's texture, which may outlive this view.
    this.bind(Texture.WHITE.source);
    this.display.destroy();
    this.geometry.destroy(true);
    this.shader.destroy();
  }
}

paints(SplitSprite, (sprite) => new SplitSpriteView(sprite));
