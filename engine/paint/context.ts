import { DOMAdapter, getTestContext, type ICanvas } from "pixi.js";

const ATTRIBUTES = { antialias: true, stencil: true };

/**
 * Opens the canvas's graphics context; null without WebGL 2. PixiJS would open a second one only to ask for the
 * precision of shaders, which takes as long as the first: it is lent this one.
 */
export function openContext(canvas: HTMLCanvasElement): WebGL2RenderingContext | null {
  const context = canvas.getContext("webgl2", ATTRIBUTES) as WebGL2RenderingContext | null;
  if (!context) return null;
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => context }) as unknown as ICanvas });
  getTestContext();
  DOMAdapter.set(adapter);
  return context;
}
