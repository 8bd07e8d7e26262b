/*
 * Turns a recipe of limbs and movements into skeleton data, an atlas and one sheet of pixels. The
 * pictures are laid out first, because the place of each on its bone depends on what was trimmed.
 * One way of naming regions ties the art, the skins and the atlas together. Poses, which are
 * written by time, are regrouped into one track for each property of a limb.
 */
import { writeAtlas } from "engine/motion/skeleton/atlas";
import type {
  AnimationJson,
  BoneJson,
  PictureJson,
  SkeletonJson,
  SkinJson,
  SlotJson,
} from "engine/motion/skeleton/format";
import type { Art } from "../art/picture";
import type { Pixels } from "../art/png";
import { layOut, type Sheets } from "../art/sheets";
import type { LimbPose, Movement, Part, SkeletonRecipe } from "./recipe";

/** The three files that make a skeleton. */
export interface BuiltSkeleton {
  json: SkeletonJson;
  atlas: string;
  picture: Pixels;
}

const root = "root";

export async function buildSkeleton(recipe: SkeletonRecipe): Promise<BuiltSkeleton> {
  // A skin called `default` in the recipe would replace the limbs' own pictures, as it is spread
  // last.
  const skins = { default: partsOf(recipe), ...recipe.skins };
  const art: Art = {};
  for (const [skin, limbs] of Object.entries(skins)) {
    for (const [limb, parts] of Object.entries(limbs)) {
      for (const [name, part] of Object.entries(parts)) art[regionOf(skin, limb, name)] = part;
    }
  }
  const { sheets, frames } = await layOut(art);
  const [picture, ...others] = sheets;
  if (!picture || others.length) throw new Error("The parts of a skeleton must fit on one sheet");
  const json: SkeletonJson = {
    bones: bonesOf(recipe),
    slots: slotsOf(recipe),
    skins: Object.fromEntries(
      Object.entries(skins).map(([skin, limbs]) => [skin, skinOf(skin, limbs, frames)]),
    ),
    animations: Object.fromEntries(
      Object.entries(recipe.movements).map(([name, one]) => [name, animationOf(recipe, one)]),
    ),
  };
  const atlas = writeAtlas(
    Object.entries(frames).map(([name, frame]) => [name, { ...frame, turned: false }]),
  );
  return { json, atlas, picture };
}

type Parts = Record<string, Record<string, Part>>;

function partsOf({ limbs }: SkeletonRecipe): Parts {
  return Object.fromEntries(Object.entries(limbs).map(([name, limb]) => [name, limb.pictures ?? {}]));
}

const regionOf = (skin: string, limb: string, name: string) =>
  skin === "default" ? `${limb}/${name}` : `${skin}/${limb}/${name}`;

/** Parents first, however the limbs are drawn. */
function bonesOf({ limbs }: SkeletonRecipe): BoneJson[] {
  const bones: BoneJson[] = [{ name: root }];
  // Adds the parent before the limb itself; `waiting` holds the limbs further down that asked for
  // it. For a hand on an arm, the hand asks for the arm, the arm finds the root present, and the
  // order becomes root, arm, hand.
  const add = (name: string, waiting: readonly string[]): void => {
    if (bones.some((bone) => bone.name === name)) return;
    const limb = limbs[name];
    if (!limb) throw new Error(`There is no limb "${name}" to hang "${waiting.at(-1)}" on`);
    // Without this, a circle of limbs would recurse until the stack overflows.
    if (waiting.includes(name)) throw new Error(`Limbs hang on each other: ${[...waiting, name].join(", ")}`);
    const { on = root, at: [x, y] = [0, 0] } = limb;
    add(on, [...waiting, name]);
    bones.push({ name, parent: on, x, y });
  };
  for (const name of Object.keys(limbs)) if (name !== root) add(name, []);
  return bones;
}

/**
 * Slots keep the recipe's order, unlike the bones. A limb without `pictures` gets no slot, and the
 * first picture listed is shown at rest unless the limb is hidden.
 */
function slotsOf({ limbs }: SkeletonRecipe): SlotJson[] {
  return Object.entries(limbs).flatMap(([name, { pictures, hidden, additive }]) => {
    if (!pictures) return [];
    const slot: SlotJson = { name, bone: name };
    const [first] = Object.keys(pictures);
    if (first && !hidden) slot.picture = first;
    if (additive) slot.additive = true;
    return slot;
  });
}

/** A region is what trimming left of the picture: its middle lies elsewhere. */
function skinOf(skin: string, limbs: Parts, frames: Sheets["frames"]): SkinJson {
  const result: SkinJson = {};
  for (const [limb, parts] of Object.entries(limbs)) {
    const pictures: Record<string, PictureJson> = (result[limb] = {});
    for (const [name, part] of Object.entries(parts)) {
      const region = regionOf(skin, limb, name);
      const { trimX, trimY, width, height } = frames[region]!;
      const [jointX, jointY] = part.joint ?? [part.width / 2, part.height / 2];
      // The way from the joint to the region's middle, with y turned from down to up. A joint at
      // 20, 50 and a region of 10 by 20 trimmed at 20, 30 give x = 20 + 5 - 20 = 5 and y = 50 - 30
      // - 10 = 10.
      pictures[name] = { region, x: trimX + width / 2 - jointX, y: jointY - trimY - height / 2 };
    }
  }
  return result;
}

function animationOf({ limbs }: SkeletonRecipe, movement: Movement): AnimationJson {
  const { seconds, poses, returns, easing = "sineInOut", events } = movement;
  const tracks = new Map<string, [time: number, value: unknown, easing?: string][]>();
  // Keys are appended as the poses come, without sorting, so the times within one property of a
  // limb must rise. Poses for other properties may start again at 0.
  for (const [time, pose] of poses) {
    for (const [limb, values] of Object.entries(pose)) {
      if (limb !== root && !limbs[limb]) throw new Error(`A pose moves "${limb}", which is no limb`);
      for (const [what, value] of Object.entries(values)) {
        const track = tracks.get(`${limb}|${what}`) ?? [];
        tracks.set(`${limb}|${what}`, track);
        track.push(track.length ? [time, value, easing] : [time, value]);
      }
    }
  }
  const bones: Record<string, Record<string, unknown>> = {};
  const slots: Record<string, Record<string, unknown>> = {};
  for (const [key, track] of tracks) {
    const [limb, what] = key.split("|") as [string, keyof LimbPose];
    // Leads back to the first value: an arm with turn 0 at 0 and 90 at 0.5 gains turn 0 at 1 when
    // the movement lasts 1 second. A single key has nothing to return from.
    if (returns && track.length > 1) track.push([seconds, track[0]![1], easing]);
    const side = what === "turn" || what === "move" || what === "scale" ? bones : slots;
    (side[limb] ??= {})[what] = track;
  }
  return { duration: seconds, bones, slots, ...(events && { events }) };
}
