import { component, tween, type ClipPlayer, type Label, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";
import type { Subject } from "../Handler/Presentation";

type Gain = Subject & { diceValue: number; coin: number };

/** Coins pile up in stacks and fly to a player's panel, the upper ones first. */
@component("VEzevDealCoinCenter")
export class VEzevDealCoinCenter extends CenterBase<Gain> {
  /** Its clip puts every coin in its place. */
  animRoot!: ClipPlayer;
  /** Each has its coins as children, from the ground up. */
  stacks: Node[] = [];
  labBind!: Node;
  labDes!: Label;

  protected async onAdded({ uid, bindEffect = false, diceValue, coin }: Gain): Promise<void> {
    const { infoLayer } = BCLayerMgr;
    this.labBind.active = bindEffect;
    this.labDes.node.active = true;
    this.labDes.text = `点数为${diceValue}，${BCGameMgr.ins.getNickName(uid)}获得${coin}喵币`;
    playSound("gain_coin");
    await this.steps.step(this.animRoot.play());
    const panel = this.node.toWorld(infoLayer.positionOf(uid));
    const flights = this.stacks.flatMap((stack) =>
      stack.children.toReversed().map((piece, column) =>
        tween(piece)
          .delay(0.033 * column)
          .to(0.333, { ...stack.toLocal(panel), scale: 0.7 }, { easing: "quadInOut" })
          .set({ opacity: 0 }),
      ),
    );
    await this.steps.move(...flights);
    this.labBind.active = this.labDes.node.active = false;
    infoLayer.playCoinChangeAnimBySystem(uid, coin);
  }
}
