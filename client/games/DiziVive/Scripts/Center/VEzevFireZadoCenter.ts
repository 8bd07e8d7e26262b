/*
 * Plays a volley: the gun rises, fires once for each die and sinks again. The loop in onAdded sets
 * the rhythm, while each shoot runs on by itself, so the landing of one bomb can overlap the next
 * shot. The grid learns of its bomb when the shot starts and delays its own animation to fit the
 * fall.
 */
import { component, copyNode, Skeleton, tween, type Label, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { getGridPosition } from "../Define/geometry";
import { getNewGridId } from "../Define/rules";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";
import type { Subject } from "../Handler/Presentation";

type Volley = Subject & { gridId: number; diceValue: number[] };

/** Pixels above its grid at which a falling bomb comes into view. */
const FALL_HEIGHT = 198;

/** A gun rises and fires one bomb for each die, that many grids ahead of its player. */
@component("VEzevFireZadoCenter")
export class VEzevFireZadoCenter extends CenterBase<Volley> {
  spineGun!: Skeleton;
  /** Templates: the falling bomb, and its landing. */
  iconZado!: Node;
  spineExplode!: Node;
  labPanel!: Node;
  labBind!: Node;
  labDes2!: Label;

  protected async onAdded({ uid, bindEffect = false, gridId, diceValue }: Volley): Promise<void> {
    // Sorts a copy, so the parameter keeps its order. Dice of 5, 2 and 6 are listed and fired as
    // 2, 5, 6.
    const [gun, values] = [this.spineGun, diceValue.toSorted((a, b) => a - b)];
    [this.labPanel.active, this.labBind.active, this.labDes2.text] = [true, bindEffect, values.join("、")];
    // The last volley left the speed at -1, which would play the rise backwards.
    gun.speed = 1;
    playSound("gun_up");
    await this.steps.step(gun.play("ChuXian"));
    for (const value of values) {
      gun.play("FaShe");
      // Not awaited: the next shot follows after 0.6 seconds, whether or not this one has
      // finished.
      this.shoot(uid, getNewGridId(gridId, value, true));
      await this.pause(0.6);
    }
    gun.speed = -1;
    gun.play("ChuXian");
    playSound("gun_down");
    await this.pause(0.8);
    this.labPanel.active = false;
    await this.pause(0.39);
  }

  private async shoot(uid: number, gridId: number): Promise<void> {
    const { x, y } = getGridPosition(gridId);
    playSound("fire");
    // The flag makes the grid's bomb shine after 0.65 seconds, shortly after the fall ends at
    // 0.383 + 0.183 = 0.566.
    BCLayerMgr.gridLayer.getGrid(gridId)?.addZadoLevel(uid, true);
    await this.pause(0.383);
    // Each shot has its own copy, so overlapping shots don't move the same node and the template
    // survives the destroy.
    const bomb = this.copy(this.iconZado, x, y + FALL_HEIGHT);
    await this.steps.move(tween(bomb).to(0.183, { y }));
    bomb.destroy();
    const landing = this.copy(this.spineExplode, x, y);
    // A seat number below 1 falls back to Explode1.
    await landing.need(Skeleton).play(`Explode${Math.max(1, BCGameMgr.ins.getSeatNumOfUid(uid))}`);
    landing.destroy();
  }

  private copy(template: Node, x: number, y: number): Node {
    const node = Object.assign(copyNode(template), { x, y, active: true });
    this.node.append(node);
    return node;
  }
}
