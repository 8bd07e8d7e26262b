import { component, Component, type Label, type Skeleton, type Sprite } from "engine";
import { BCResMgr } from "../Global/BCResMgr";

const SKINS = ["Green", "Red", "Blue", "Yellow"];

/** The animation that grows the building from the level below to this one. */
const animationOf = (level: number) => (level > 1 ? `Lv${level - 1}toLv${level}` : "Lv1");

/** A player's building, on its corner or in a center. */
@component("VEzevGameBase")
export class VEzevGameBase extends Component {
  spineBase!: Skeleton;
  spineLight!: Skeleton;
  /** The badge with the level. */
  sprIcon!: Sprite;
  labLevel!: Label;
  ownerId = -1;
  level = 1;

  setData(ownerId: number, seatNum: number, level: number, hasBadge = true): void {
    [this.ownerId, this.level] = [ownerId, level];
    this.spineBase.skin = this.spineLight.skin = SKINS[seatNum - 1] ?? "Blue";
    this.spineBase.showEnd(animationOf(level));
    this.spineLight.clear();
    this.labLevel.text = String(level);
    this.sprIcon.frame = BCResMgr.getIconBaseLevel(seatNum);
    this.sprIcon.node.active = hasBadge;
  }

  /** Grows the building. The badge shows the new level when that has ended. */
  async upgrade(level: number): Promise<void> {
    this.level = level;
    this.spineBase.play(animationOf(level));
    if (await this.spineLight.play(animationOf(level))) this.labLevel.text = String(level);
  }

  unuse(): void {
    this.node.scale = 1;
    this.node.place(0, 0);
  }
}
