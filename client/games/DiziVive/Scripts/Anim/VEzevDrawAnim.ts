import { ClipPlayer, component, Component, tween, type Node, type Prefab } from "engine";
import { getGridPosition } from "../Define/geometry";
import { getHomeGridOfSeatNum } from "../Define/rules";
import type { GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";

/** The cursor's rounds, the seconds of its first step, and the seconds after which a step would take no time. */
const [MAX_ROUND, MAX_INTERVAL, TOTAL_TIME] = [4, 0.3, 3];

/** A cursor runs round the players' corners, faster and faster, and stops on the one who begins. */
@component("VEzevDrawAnim")
export class VEzevDrawAnim extends Component {
  iconSelect!: Node;
  /** Marks that player's panel. */
  headSelectedPrefab!: Prefab;

  async play(info: GameInfo): Promise<void> {
    const game = BCGameMgr.ins;
    const [first, chosen] = [game.getFirstGamerSeat(info), game.getSeatNumOfUid(info.startUid, info)];
    if (chosen < 0) return;
    const panel = BCLayerMgr.infoLayer.positionOf(info.startUid);
    this.iconSelect.active = true;
    for (let seat = first, round = 0, time = 0; ;) {
      Object.assign(this.iconSelect, getGridPosition(getHomeGridOfSeatNum(seat)));
      if (round === MAX_ROUND && seat === chosen) break;
      seat = game.getNextGamerSeat(seat, info);
      if (seat === first) round++;
      const interval = MAX_INTERVAL * (1 - Math.min(time / TOTAL_TIME, 1) ** 2);
      time += interval;
      playSound("draw_single");
      await this.wait(interval);
    }
    playSound("draw_finish");
    tween(this.iconSelect).delay(0.12).to(0.18, { opacity: 0 }).start();
    const mark = this.headSelectedPrefab.create();
    mark.place(panel.x, panel.y);
    this.node.append(mark);
    await mark.need(ClipPlayer).play();
    mark.destroy();
  }
}
