import { Node, Sprite, SpriteFrame, type Size } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { GONE, Latest } from "../latest";

export const ObjectFit = {
  Cover: "cover",
  Contain: "contain",
  Fill: "fill",
  None: "none",
  FitWidth: "fit-width",
  FitHeight: "fit-height",
} as const;
export type ObjectFit = (typeof ObjectFit)[keyof typeof ObjectFit];

/** A sprite, or a node that has one. */
type Target = Sprite | Node | null | undefined;

export interface RemotePictureOptions {
  /** Uploaded pictures come in the size they are shown in. */
  objectFit?: ObjectFit | undefined;
  /** In place of the sprite's own size. */
  scaleSize?: Size | undefined;
  /** The picture stays in memory as long as this node; else as long as the sprite's. */
  bindObject?: Node | null | undefined;
  /** Shown when the picture does not come: a web address or "Bundle|path". */
  fallback?: string | undefined;
}

const shownIn = new WeakMap<Sprite, Latest>();

/** The sprite's guard: it shows the picture asked for last, in whatever order they arrive. */
function latestOf(sprite: Sprite): Latest {
  const latest = shownIn.get(sprite) ?? new Latest(sprite);
  shownIn.set(sprite, latest);
  return latest;
}

function spriteOf(target: Target): Sprite | null {
  const sprite = target instanceof Node ? target.get(Sprite) : target;
  return sprite?.valid ? sprite : null;
}

/** Drops the picture that is loading for the sprite. Call it before setting the frame directly. */
export function dropPicture(target: Target): void {
  const sprite = spriteOf(target);
  if (sprite) latestOf(sprite).drop();
}

/** `reference` is a web address or "Bundle|path". */
export function setSpriteFrameByUrl(
  target: Target,
  reference: string,
  options: RemotePictureOptions = {},
): Promise<void> {
  if (reference.startsWith("http")) return setRemoteSpriteFrame(target, reference, options);
  const [bundle = "", path = ""] = reference.split("|");
  return setSpriteFrame(target, path, bundle, options.bindObject);
}

export async function setSpriteFrame(
  target: Target,
  path: string,
  bundle: string,
  holder?: Node | null,
): Promise<void> {
  const sprite = spriteOf(target);
  if (!sprite) return;
  // The loader reports a failure.
  const picture = AssetsHandler.loadAssets(bundle, path, SpriteFrame, holder ?? sprite.node).catch(
    () => null,
  );
  const frame = await latestOf(sprite).of(picture);
  if (frame && frame !== GONE) sprite.frame = frame;
}

/** A picture that does not come leaves the sprite as it is, or with the fallback. */
export async function setRemoteSpriteFrame(
  target: Target,
  url: string,
  { objectFit, scaleSize, bindObject, fallback }: RemotePictureOptions = {},
): Promise<void> {
  const sprite = spriteOf(target);
  if (!sprite) return;
  const fitted = objectFit ? resized(url, objectFit, scaleSize ?? sprite.node.size) : url;
  try {
    const picture = AssetsHandler.loadRemoteSpriteFrame(fitted, bindObject ?? sprite.node);
    const frame = await latestOf(sprite).of(picture);
    if (frame !== GONE) sprite.frame = frame;
  } catch {
    // The loader has reported it.
    if (fallback) await setSpriteFrameByUrl(sprite, fallback, { bindObject });
  }
}

/** Borders that stay whole when the picture is stretched: up to 1 a part of its size, beyond that pixels. */
export async function createScale9SpriteFrame(
  url: string,
  { top = 0.5, right = 0.5, bottom = 0.5, left = 0.5 }: Partial<Record<Side, number>> = {},
  holder?: Node | null,
): Promise<SpriteFrame> {
  const frame = await AssetsHandler.loadRemoteSpriteFrame(url, holder).catch((cause: unknown) => {
    throw new Error("图片加载失败", { cause });
  });
  const { width, height } = frame.size;
  const inset = (value: number, length: number) => (value <= 1 ? value * length : value);
  frame.border = [inset(left, width), inset(top, height), inset(right, width), inset(bottom, height)];
  return frame;
}

type Side = "top" | "right" | "bottom" | "left";

/** The storage of uploaded pictures scales them as asked. */
function resized(url: string, objectFit: ObjectFit, { width, height }: Size): string {
  if (!url.startsWith(Enviroment.uploadDomain)) return url;
  const [w, h] = [`w_${Math.round(width)}`, `h_${Math.round(height)}`];
  const sizes = {
    contain: `m_lfit,${w},${h}`,
    cover: `m_mfit,${w},${h}`,
    fill: `m_fill,${w},${h}`,
    "fit-width": w,
    "fit-height": h,
    none: "",
  };
  const size = sizes[objectFit];
  return size ? `${url}?x-oss-process=image/resize,${size}` : `${url}?`;
}
