/*
 * Keeps the grids, their bombs and the corner buildings in line with the game state. Grids are
 * looked up by id and refilled, while buildings are taken from a pool, one for each playing gamer,
 * and go back before a new set is placed. `initLayer` leaves the corners empty, so `initBaseSpine`
 * has to come after it.
 */
import { component, Component, type Node } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { VEzevGameBase } from "../Board/VEzevGameBase";
import type { VEzevGrid } from "../Board/VEzevGrid";
import type { VEzevGridZado } from "../Board/VEzevGridZado";
import { getGridPosition } from "../Define/geometry";
import { getHomeGridOfSeatNum } from "../Define/rules";
import { EBCoinCustomEvents, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { VEzevPools } from "../Global/BCLayerMgr";

const BASE_SCALE = 0.57;
/** The level stands in the inner corner: pieces stand on the outer edges. */
const BADGE_OFFSET = 68;

/** The sixteen grids with their bombs, and the players' buildings on the corners. */
@component("VEzevGridLayer")
export class VEzevGridLayer extends Component {
  /** In the order of their ids. */
  grids: VEzevGrid[] = [];
  baseRoot!: Node;
  bases: VEzevGameBase[] = [];

  override onLoad(): void {
    this.listen(ZozEmitter, EBCoinCustomEvents.RefreshAllZadoInfo, this.refreshAllZadoInfo);
  }

  /** Lays out the grids and their bombs. The buildings come with `initBaseSpine`. */
  initLayer(): void {
    for (const item of BCGameMgr.ins.gameInfo?.grids ?? []) this.getGrid(item.gridId)?.init(item);
    this.clearBaseSpine();
  }

  initBaseSpine(): void {
    const game = BCGameMgr.ins;
    this.clearBaseSpine();
    this.bases = game.getPlayGamers().map(({ uid }) => {
      const [base, seat] = [VEzevPools.take("GamerBase", this.baseRoot), game.getSeatNumOfUid(uid)];
      const { x, y } = getGridPosition(getHomeGridOfSeatNum(seat));
      base.node.place(x, y);
      base.node.scale = BASE_SCALE;
      // The signs of the corner's position point outwards, so negating them moves the badge
      // inwards: a corner at x 200, y -200 gives the badge -68, 68.
      base.sprIcon.node.place(-Math.sign(x) * BADGE_OFFSET, -Math.sign(y) * BADGE_OFFSET);
      base.setData(uid, seat, game.getGamerBaseLevel(uid));
      return base;
    });
  }

  upgradeBase(uid: number, level: number): void {
    // Without a building for this player nothing happens.
    this.bases.find(({ ownerId }) => ownerId === uid)?.upgrade(level);
  }

  getGrid(gridId: number | undefined): VEzevGrid | undefined {
    // Ids count from 1, so id 1 is index 0. A missing id or 0 leads to index -1, which yields
    // undefined, and callers have to allow for that.
    return this.grids[(gridId ?? 0) - 1];
  }

  getZado(zadoId: number): VEzevGridZado | undefined {
    return this.grids.flatMap(({ bombs }) => bombs).find(({ data }) => data.zadoId === zadoId);
  }

  private clearBaseSpine(): void {
    // `splice(0)` empties the list as it hands over its content, so a second call in a row cannot
    // recycle the same building twice.
    VEzevPools.recycle("GamerBase", ...this.bases.splice(0));
  }

  private refreshAllZadoInfo({ grids }: GameInfo): void {
    for (const { gridId, bombs } of grids) this.getGrid(gridId)?.refreshZadoLayout(bombs);
  }
}
