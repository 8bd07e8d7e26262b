import { mixColors } from "../colors";
import { mixNumbers } from "../keys";

/** What animations add to a bone's rest. */
export interface BonePose {
  turn: number;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

export interface SlotPose {
  /** Undefined leaves the slot's own picture, null shows none. */
  picture: string | null | undefined;
  color: number;
  alpha: number;
}

/** What all bones and slots get from the animations at one moment. */
export class Pose {
  constructor(
    readonly bones: BonePose[],
    readonly slots: SlotPose[],
  ) {}

  static rest(bones: number, slots: number): Pose {
    return new Pose(
      Array.from({ length: bones }, () => ({ turn: 0, x: 0, y: 0, scaleX: 1, scaleY: 1 })),
      Array.from({ length: slots }, () => ({ picture: undefined, color: 0xffffff, alpha: 1 })),
    );
  }

  copy(): Pose {
    return new Pose(
      this.bones.map((bone) => ({ ...bone })),
      this.slots.map((slot) => ({ ...slot })),
    );
  }

  /** Between this pose and another one. */
  mix(to: Pose, progress: number): Pose {
    return new Pose(
      this.bones.map((from, index) => mixBone(from, to.bones[index]!, progress)),
      this.slots.map((from, index) => mixSlot(from, to.slots[index]!, progress)),
    );
  }
}

function mixBone(from: BonePose, to: BonePose, progress: number): BonePose {
  return {
    turn: mixNumbers(from.turn, to.turn, progress),
    x: mixNumbers(from.x, to.x, progress),
    y: mixNumbers(from.y, to.y, progress),
    scaleX: mixNumbers(from.scaleX, to.scaleX, progress),
    scaleY: mixNumbers(from.scaleY, to.scaleY, progress),
  };
}

/** Pictures cannot be mixed: the new one shows from the beginning. */
function mixSlot(from: SlotPose, to: SlotPose, progress: number): SlotPose {
  return {
    picture: to.picture,
    color: mixColors(from.color, to.color, progress),
    alpha: mixNumbers(from.alpha, to.alpha, progress),
  };
}
