/*
 * Turns web addresses into assets: the host fetches, failed fetches are tried again, and the
 * result is wrapped in the class for its kind. One table ties each kind to its class, file endings
 * and maker, and is read either by kind name or by searching for a class or ending. Textures are
 * put into `loaded` here, because several frames share one; the other makers leave that to their
 * caller.
 */
import type { SkeletonUrls } from "./manifest";
import { host } from "../host";
import { textOf } from "../portable";
import { loaded, type Address, type Asset, type AssetClass } from "./asset";
import { BinaryAsset, JsonAsset, SkeletonFiles, SoundClip, TextAsset } from "./files";
import { FILE_RETRIES, withRetries, shared } from "./flights";
import { SpriteFrame, Texture } from "./pictures";

/** Loads a picture as a texture that all its users share. */
export async function loadTexture(url: string): Promise<Texture> {
  // The prefix keeps a texture apart from an asset that is registered under the same plain
  // address.
  const key = `texture ${url}`;
  for (;;) {
    const texture =
      loaded.get(key) ??
      (await shared(key, async () => {
        const image = await withRetries(FILE_RETRIES, () => host().loadImage(url));
        const made = new Texture(key, image, { width: image.width, height: image.height });
        // Stored before the flight ends, so that no caller falls between the two and loads the
        // image twice.
        loaded.set(key, made);
        return made;
      }));
    // Another caller that waited for the same load may have released it already.
    if (texture.valid) return texture as Texture;
  }
}

async function bytes(url: string): Promise<ArrayBuffer> {
  return withRetries(FILE_RETRIES, () => host().loadBytes(url));
}

async function text(url: string): Promise<string> {
  return textOf(await bytes(url));
}

async function makePicture(address: Address, url: string): Promise<SpriteFrame> {
  return SpriteFrame.whole(address, await loadTexture(url));
}

export async function makeSound(address: Address, url: string, seconds?: number): Promise<SoundClip> {
  const sound = await withRetries(FILE_RETRIES, () => host().loadSound(url, seconds));
  // The length comes from the sound that the host returned; `seconds` is only handed to the host.
  return new SoundClip(address, sound, sound.seconds);
}

export async function makeSkeleton(address: Address, urls: SkeletonUrls): Promise<SkeletonFiles> {
  const [json, atlas, texture] = await Promise.all([
    text(urls.json),
    text(urls.atlas),
    loadTexture(urls.picture),
  ]);
  // Nothing retains the texture while the two texts are still arriving, so another user may have
  // released it by now; then it is loaded again.
  const picture = SpriteFrame.whole(urls.picture, texture.valid ? texture : await loadTexture(urls.picture));
  return new SkeletonFiles(address, JSON.parse(json), atlas, picture);
}

interface FileKind {
  type: AssetClass;
  endings: RegExp;
  make(address: Address, url: string): Promise<Asset>;
}

/**
 * The order counts, because the first match wins. The pattern of `binary` matches any ending, even
 * none, so it must stay last.
 */
const kinds = {
  picture: { type: SpriteFrame, endings: /^(png|jpe?g|gif|webp|bmp|svg|avif)$/, make: makePicture },
  sound: { type: SoundClip, endings: /^(mp3|wav|ogg|m4a|aac)$/, make: makeSound },
  json: {
    type: JsonAsset,
    endings: /^json$/,
    make: async (address, url) => new JsonAsset(address, JSON.parse(await text(url))),
  },
  text: {
    type: TextAsset,
    endings: /^(txt|atlas|xml|plist|csv)$/,
    make: async (address, url) => new TextAsset(address, await text(url)),
  },
  binary: {
    type: BinaryAsset,
    endings: /^/,
    make: async (address, url) => new BinaryAsset(address, await bytes(url)),
  },
} satisfies Record<string, FileKind>;

export type FileKindName = keyof typeof kinds;

export function fileKind(name: FileKindName): FileKind {
  return kinds[name];
}

/** By the type asked for, else by the address's ending. */
export function kindOf(url: string, type?: AssetClass): FileKindName {
  const ending = /\.(\w+)(?:[?#]|$)/.exec(url.replace(/^\w+:\/\/[^/]*/, ""))?.[1]?.toLowerCase() ?? "";
  const names = Object.keys(kinds) as FileKindName[];
  // The class must match exactly: a base class such as `Asset` finds no kind and throws. Without a
  // type, `binary` catches whatever is left.
  const kind = names.find((name) => (type ? kinds[name].type === type : kinds[name].endings.test(ending)));
  if (!kind) throw new Error(`No file becomes the type asked for: ${url}`);
  return kind;
}
