import { component, Component, stopTweens, tween, type Label, type Node, type Sprite } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import type { BCZadoScanning } from "../Anim/effects";
import { isRightGrid } from "../Define/geometry";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { BCResMgr, setSeatNodeColor } from "../Global/BCResMgr";

/** Seconds from a shot to its bomb's landing. */
const FALL = 0.65;

/** One player's bomb on a grid: a plate in the player's colour, with its level. */
@component("VEzevGridZado")
export class VEzevGridZado extends Component {
  iconZado!: Node;
  sprBg!: Node;
  labLevel!: Label;
  /** The "+1" that pops out. */
  labAdd!: Node;
  sprDoubleDamage!: Node;
  /** Marks the signed-in player's own bombs. */
  sprLight!: Sprite;
  scanning!: BCZadoScanning;
  /** The bomb as it is shown, which can be ahead of the adopted game. */
  data!: tmproom.BCZadoInfo;
  gridId = 0;

  get isRight(): boolean {
    return isRightGrid(this.gridId);
  }

  setData(data: tmproom.BCZadoInfo, gridId: number): void {
    [this.data, this.gridId] = [{ ...data }, gridId];
    const seat = BCGameMgr.ins.getSeatNumOfUid(data.uid);
    for (const node of [this.sprBg, this.labAdd]) setSeatNodeColor(node, seat);
    this.labAdd.active = false;
    this.sprLight.frame = BCGameMgr.ins.isSelf(data.uid) ? BCResMgr.getZadoLight(seat) : null;
    this.sprDoubleDamage.x = this.isRight ? -46 : 46;
    this.setDoubleDamage(data.doubleDamage);
    this.showLevel();
  }

  setDoubleDamage(isOn: boolean): void {
    this.data.doubleDamage = this.sprDoubleDamage.active = isOn;
  }

  /** A new bomb; `delayed` waits for the shot that brings it. */
  playDisplayAnim(delayed: boolean): void {
    this.node.opacity = 0;
    tween(this.node)
      .delay(delayed ? FALL : 0)
      .set({ opacity: 255 })
      .call(() => this.shine())
      .start();
  }

  playAddAnim(delayed: boolean): void {
    const pop = this.labAdd;
    stopTweens(pop);
    Object.assign(pop, { active: true, opacity: 0 });
    tween(pop)
      .delay(delayed ? 0.233 : 0)
      .set({ x: 45, y: 0, scale: 0.6, opacity: 255 })
      .to(0.117, { y: 3, scale: 1 })
      .delay(delayed ? 0.6 : 0.3)
      .to(0.15, { x: 0, y: 0, scale: 0.52 })
      .call(() => this.showLevel())
      .set({ active: false })
      .start();
    tween(this.node)
      .delay(delayed ? FALL : 0.567)
      .call(() => this.shine())
      .start();
  }

  unuse(): void {
    for (const node of [this.node, this.labAdd]) stopTweens(node);
    Object.assign(this.node, { angle: 0, opacity: 255, scale: 1, x: 0, y: 0 });
  }

  private showLevel(): void {
    this.labLevel.text = `Lv.${this.data.zadoLevel}`;
  }

  private shine(): void {
    const { effectLayer } = BCLayerMgr;
    this.scanning.play();
    effectLayer.burst("VEzevUpgradeParticles", effectLayer.positionOf(this.node));
  }
}
