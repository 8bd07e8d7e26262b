import type { Matrix } from "../../core/geometry";
import type { Pose } from "./pose";
import type { RestBone, RestSlot, SkeletonData } from "./skeletonData";
import { multiply } from "../../core/geometry";
import { turnedMatrix } from "./skeletonData";

/** A bone of one skeleton. What is written here stays: animations come on top of it. */
export class Bone {
  readonly name: string;
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  /** As posed on the last frame, in the node's coordinates. */
  matrix: Matrix = turnedMatrix(0, 0, 0, 1, 1);

  constructor(rest: RestBone) {
    this.name = rest.name;
    this.x = rest.x ?? 0;
    this.y = rest.y ?? 0;
    this.angle = rest.angle ?? 0;
    this.scaleX = rest.scaleX ?? 1;
    this.scaleY = rest.scaleY ?? 1;
  }
}

/** Shows one picture on its bone. Animations may exchange the picture, and tint or fade it further. */
export class Slot {
  readonly name: string;
  picture: string | null;
  color: number;
  /** 0 to 1 */
  alpha: number;
  readonly additive: boolean;

  constructor(rest: RestSlot) {
    this.name = rest.name;
    this.picture = rest.picture ?? null;
    this.color = rest.color ?? 0xffffff;
    this.alpha = rest.alpha ?? 1;
    this.additive = rest.additive ?? false;
  }
}

/** Puts every bone where its own values, its pose and its parent have it. */
export function placeBones(data: SkeletonData, bones: readonly Bone[], pose: Pose): void {
  for (const [index, bone] of bones.entries()) {
    const { turn, x, y, scaleX, scaleY } = pose.bones[index]!;
    const own = turnedMatrix(
      bone.x + x,
      bone.y + y,
      bone.angle + turn,
      bone.scaleX * scaleX,
      bone.scaleY * scaleY,
    );
    const parent = bones[data.bones[index]!.above];
    bone.matrix = parent ? multiply(parent.matrix, own) : own;
  }
}
