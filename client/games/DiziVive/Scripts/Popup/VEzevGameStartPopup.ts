import { component, type ClipPlayer, type Label, type Sprite } from "engine";
import { MicroQueue } from "client/games/RoomGame/Scripts/MicroQueue";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { VEzevDrawAnim } from "../Anim/VEzevDrawAnim";
import { BCSeatNameMap, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { BCResMgr, playSound } from "../Global/BCResMgr";

/** The opening, over the board: a countdown, and the draw of who begins. It closes itself. */
@component("VEzevGameStartPopup")
export class VEzevGameStartPopup extends UIView<{ gameInfo: GameInfo }> {
  animRoot!: ClipPlayer;
  /** The banner, with its picture and its text. */
  toastLayer!: ClipPlayer;
  sprIcon!: Sprite;
  labDes!: Label;
  lightLayer!: VEzevDrawAnim;

  /** While the popup was loading, the game may have gone, or a page may have covered it. */
  override beforeEnter(): boolean {
    return !!BCGameMgr.ins.gameInfo && BCLayerMgr.centerLayer.node.live;
  }

  override init(): void {
    // It lies on the board, which is smaller on a short screen.
    const board = BCLayerMgr.centerLayer.node;
    this.node.worldPosition = board.worldPosition;
    this.node.scale = this.node.parent!.toLocal(board.toWorld({ x: 1, y: 0 })).x - this.node.x;
    this.playAnimtion(this.route.params.gameInfo);
  }

  private async playAnimtion(info: GameInfo): Promise<void> {
    const steps = new MicroQueue(this);
    playSound("gamestart");
    await steps.step(this.animRoot.play());
    await steps.step(this.toastLayer.play());
    await steps.step(this.lightLayer.play(info));
    const seat = BCGameMgr.ins.getSeatNumOfUid(info.startUid, info);
    this.sprIcon.frame = BCResMgr.getGamerIcon(seat);
    this.labDes.text = `${BCSeatNameMap[seat] ?? ""}方先行`;
    await steps.step(this.toastLayer.play());
    this.close();
  }
}
