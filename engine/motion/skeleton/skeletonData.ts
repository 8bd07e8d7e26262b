/*
 * Builds what every skeleton from the same files object shares: bones, slots, animations and the
 * pictures of each skin. The constructor resolves names to indices once and throws on names that
 * lead nowhere, so later code can index without checking. Skins come last, because each part needs
 * a frame cut from its atlas region. Instances come only from `of`, which keeps one per files
 * object, and `picture` then answers from the maps built here.
 */
import type { SkeletonFiles } from "../../assets/files";
import type { Matrix } from "../../core/geometry";
import type { BoneJson, PictureJson, SkeletonJson, SkinJson, SlotJson } from "./format";
import { SpriteFrame } from "../../assets/pictures";
import { Animation } from "./animation";
import { readAtlas, type Region } from "./atlas";

/** A part to draw: how it lies on its bone, and the size of its region as it lies in the picture. */
export interface PartPicture {
  frame: SpriteFrame;
  matrix: Matrix;
  width: number;
  height: number;
}

export interface RestBone extends BoneJson {
  /** The parent's index, or -1 for none. */
  above: number;
}

export interface RestSlot extends SlotJson {
  /**
   * Index into the bones; never negative, since an unknown bone name throws while loading.
   */
  on: number;
}

/** What all skeletons made of the same files share. */
export class SkeletonData {
  readonly bones: RestBone[];
  readonly slots: RestSlot[];
  readonly animations: ReadonlyMap<string, Animation>;
  private readonly skins = new Map<string, Map<string, PartPicture>>();

  private constructor(files: SkeletonFiles) {
    const json = files.json as SkeletonJson;
    const boneNames = json.bones.map((bone) => bone.name);
    this.bones = json.bones.map((bone, index) => {
      const above = bone.parent === undefined ? -1 : boneNames.indexOf(bone.parent);
      // A parent must have a smaller index than its child, so one pass in array order meets every
      // parent first. With "arm" at 0 and its parent "root" at 1, `above` is 1 >= 0 and this
      // throws.
      if (above >= index || (above < 0 && bone.parent !== undefined)) {
        throw new Error(`bone "${bone.name}" must stand after its parent "${bone.parent}"`);
      }
      return { ...bone, above };
    });
    this.slots = json.slots.map((slot) => {
      const on = boneNames.indexOf(slot.bone);
      if (on < 0) throw new Error(`slot "${slot.name}" is on no bone: "${slot.bone}"`);
      return { ...slot, on };
    });
    this.animations = new Map(
      Object.entries(json.animations).map(([name, one]) => [name, new Animation(one, json)]),
    );
    const regions = readAtlas(files.atlas);
    const frames = new Map<string, SpriteFrame>();
    const frameOf = (name: string): SpriteFrame => {
      const region = regions.get(name);
      if (!region) throw new Error(`the atlas has no region "${name}"`);
      // Parts that name the same region share one frame, even across skins.
      const frame = frames.get(name) ?? cut(files, name, region);
      frames.set(name, frame);
      return frame;
    };
    for (const [name, skin] of Object.entries(json.skins)) {
      this.skins.set(
        name,
        readSkin(skin, (region) => ({ frame: frameOf(region), turned: regions.get(region)!.turned })),
      );
    }
  }

  /** Throws where the files do not fit together. */
  static of(files: SkeletonFiles): SkeletonData {
    let data = known.get(files);
    // If the constructor throws, nothing is stored, and the next call tries again.
    if (!data) known.set(files, (data = new SkeletonData(files)));
    return data;
  }

  picture(skin: string, slot: string, name: string): PartPicture | null {
    const key = keyOf(slot, name);
    // The fallback works part by part, so a skin need only list what differs from "default".
    return this.skins.get(skin)?.get(key) ?? this.skins.get("default")?.get(key) ?? null;
  }
}

const known = new WeakMap<SkeletonFiles, SkeletonData>();

/**
 * The line break keeps pairs apart that would otherwise join to the same text, such as "a" with
 * "bc" and "ab" with "c".
 */
const keyOf = (slot: string, name: string) => `${slot}\n${name}`;

/** The files keep the texture alive, not the many frames that look into it. */
function cut(files: SkeletonFiles, name: string, region: Region): SpriteFrame {
  const { x, y, width, height } = region;
  const place = { x, y, width, height, rawWidth: width, rawHeight: height, trimX: 0, trimY: 0 };
  const { texture } = files.picture;
  const frame = new SpriteFrame(`${files.address}#${name}`, texture, { sheet: 0, density: 1, ...place });
  texture.release();
  return frame;
}

function readSkin(
  skin: SkinJson,
  regionOf: (name: string) => { frame: SpriteFrame; turned: boolean },
): Map<string, PartPicture> {
  const pictures = new Map<string, PartPicture>();
  for (const [slot, parts] of Object.entries(skin)) {
    for (const [name, part] of Object.entries(parts)) {
      const { frame, turned } = regionOf(part.region ?? name);
      const { width, height } = frame.size;
      pictures.set(keyOf(slot, name), { frame, width, height, matrix: placeOf(part, turned) });
    }
  }
  return pictures;
}

/**
 * Omitted fields leave the part unmoved, unturned and unscaled. For such a part a turned region
 * gets a=0, b=1, c=-1, d=0: the picture's x axis points along y, while the position stays as it
 * was.
 */
function placeOf(part: PictureJson, turned: boolean): Matrix {
  const { x = 0, y = 0, angle = 0, scaleX = 1, scaleY = 1 } = part;
  const upright = turnedMatrix(x, y, angle, scaleX, scaleY);
  // A quarter turn counter-clockwise takes back the one it got in the atlas.
  return turned ? { ...upright, a: upright.c, b: upright.d, c: -upright.a, d: -upright.b } : upright;
}

/**
 * Scales first, then turns, then moves. With 90 degrees, scaleX 2 and scaleY 1, the point (1, 0)
 * lands on (x, y + 2).
 */
export function turnedMatrix(x: number, y: number, angle: number, scaleX: number, scaleY: number): Matrix {
  const turn = (angle * Math.PI) / 180;
  const cos = Math.cos(turn);
  const sin = Math.sin(turn);
  return { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, tx: x, ty: y };
}
