import { component, Component, tween, type Label, type Node, type Sprite } from "engine";
import { tmproom } from "client/Scripts/Service/protobuf";
import { getGirdZadoOffsetY, isRightGrid } from "../Define/geometry";
import { getSeatNumOfGridId, MAX_ZADO_LEVEL } from "../Define/rules";
import { BCGridNameMap } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr, VEzevPools } from "../Global/BCLayerMgr";
import { BCResMgr, playSound } from "../Global/BCResMgr";
import type { VEzevGridZado } from "./VEzevGridZado";

/** One grid of the road, with the stack of bombs on it. */
@component("VEzevGrid")
export class VEzevGrid extends Component {
  sprBg!: Sprite;
  sprType!: Sprite;
  labType!: Label;
  zadoLayout!: Node;
  gridId = 0;
  /** The bombs, from the top of the stack. */
  bombs: VEzevGridZado[] = [];
  private isBase = false;

  init({ gridType, bombs }: tmproom.BCGridItem): void {
    this.isBase = gridType === tmproom.BCGridType.BCUserBase;
    this.sprBg.frame = BCResMgr.getGridBgSpr(getSeatNumOfGridId(this.gridId));
    this.sprType.frame = BCResMgr.getGridTypeSpr(gridType);
    this.labType.text = BCGridNameMap[gridType] ?? "";
    BCLayerMgr.roadLayer.captionRoot.adopt(this.labType.node);
    this.refreshZadoLayout(bombs);
  }

  refreshZadoLayout(bombs: readonly tmproom.BCZadoInfo[]): void {
    VEzevPools.recycle("VEzevGridZado", ...this.bombs.splice(0));
    if (!this.isBase) for (const bomb of bombs) this.addZado(bomb);
  }

  /** The player's bomb here gains a level; without one, a bomb of the level of the player's base appears. */
  addZadoLevel(uid: number, delayed = false): void {
    const own = this.bombs.find(({ data }) => data.uid === uid);
    if (!own) {
      const zadoLevel = BCGameMgr.ins.getGamerBaseLevel(uid);
      this.addZado({ uid, zadoLevel, zadoId: -1, doubleDamage: false }).playDisplayAnim(delayed);
    } else if (own.data.zadoLevel < MAX_ZADO_LEVEL) {
      own.data.zadoLevel++;
      own.playAddAnim(delayed);
    }
  }

  /** Blows up all bombs but that of the player who has stepped on them. */
  explode(keptUid: number): void {
    playSound("zado");
    BCLayerMgr.effectLayer.burst("VEzevZadoSmoke", this.node);
    this.refreshZadoLayout(this.bombs.map(({ data }) => data).filter(({ uid }) => uid === keptUid));
  }

  /** A shovel throws out all bombs but that of the player who digs. */
  async dig(keptUid: number): Promise<void> {
    const { steps, effectRoot } = BCLayerMgr.effectLayer;
    const side = isRightGrid(this.gridId) ? -1 : 1;
    playSound("dismantle_zado");
    const dug = this.bombs.filter(({ data }) => data.uid !== keptUid);
    const throws = dug.flatMap((bomb) => {
      this.lift(bomb);
      const flight = tween(bomb.node)
        .delay(0.167)
        .by(0.333, { x: -36 * side, y: 15, angle: 35 * side });
      return [flight, tween(bomb.node).delay(0.333).to(0.167, { opacity: 0 })];
    });
    this.playZadoWidgetAnim();
    const shovel = VEzevPools.take("VEzevShovel", effectRoot);
    Object.assign(shovel.node, { x: this.node.x, y: this.node.y, scaleX: side });
    await Promise.all([steps.move(...throws), steps.step(shovel.play())]);
    VEzevPools.recycle("VEzevGridZado", ...dug);
    VEzevPools.recycle("VEzevShovel", shovel);
  }

  /** Hands a bomb over to the effect layer. The caller gives it back to its pool. */
  lift(bomb: VEzevGridZado): void {
    this.bombs = this.bombs.filter((one) => one !== bomb);
    BCLayerMgr.effectLayer.addEffect(bomb.node);
  }

  /** The stack closes its gaps. */
  playZadoWidgetAnim(): void {
    for (const [index, { node }] of this.bombs.entries())
      tween(node)
        .delay(0.667)
        .to(0.333, { y: getGirdZadoOffsetY(index) })
        .start();
  }

  private addZado(data: tmproom.BCZadoInfo): VEzevGridZado {
    const bomb = VEzevPools.take("VEzevGridZado", this.zadoLayout);
    bomb.node.place(0, getGirdZadoOffsetY(this.bombs.length));
    bomb.setData(data, this.gridId);
    this.bombs.push(bomb);
    return bomb;
  }
}
