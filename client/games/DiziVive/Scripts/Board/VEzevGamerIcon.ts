import {
  component,
  Component,
  stopTweens,
  tween,
  type Label,
  type Node,
  type Point,
  type Skeleton,
  type Sprite,
} from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Drawing } from "client/Scripts/Utils/drawing";
import type { BCZadoScanning } from "../Anim/effects";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { BCResMgr } from "../Global/BCResMgr";

const CURSOR_Y = 28;
/** Above this y the cursor would cover a panel's coins, so it points from below. */
const UPPER_EDGE = 260;

/** A player's piece on the road. */
@component("VEzevGamerIcon")
export class VEzevGamerIcon extends Component {
  sprIcon!: Sprite;
  avatarComp!: AvatarComp;
  /** The ring of a player who is bound to another. */
  sprLight!: Sprite;
  /** The cursor over the player whose turn it is. */
  iconCursor!: Sprite;
  /** The bar of a bomb that the player carries, and its parts. */
  sprRampage!: Sprite;
  iconZado!: Node;
  labLevel!: Label;
  doubleDamageNode!: Node;
  scanning!: BCZadoScanning;
  spineDouble!: Skeleton;
  uid = 0;
  zado: tmproom.BCZadoInfo | null = null;
  private readonly player = new Drawing(this);

  init({ uid, bindUid, zado }: tmproom.BCGamer): void {
    const game = BCGameMgr.ins;
    const seat = game.getSeatNumOfUid(uid);
    this.uid = uid;
    this.sprIcon.frame = BCResMgr.getGamerIcon(seat);
    this.sprLight.frame = BCResMgr.getBindLight(game.getSeatNumOfUid(bindUid));
    this.iconCursor.frame = BCResMgr.getIconCursor(seat);
    this.sprRampage.frame = BCResMgr.getIconRampage(seat);
    this.showAvatar();
    this.setCurGamerState(game.isCurRoundUid(uid));
    this.refreshRampage(zado);
  }

  /** In the lobby a piece shows only its colour. */
  showAvatar(): void {
    this.avatarComp.node.active = !BCGameMgr.ins.isPendingState();
    if (this.avatarComp.node.active)
      this.player.show(() => this.avatarComp.init(BCGameMgr.ins.getAvatar(this.uid)));
  }

  standAt({ x, y }: Point): void {
    this.node.place(x, y);
    this.iconCursor.node.parent!.scaleY = y > UPPER_EDGE ? -1 : 1;
  }

  setCurGamerState(isCurGamer: boolean): void {
    const { node } = this.iconCursor;
    stopTweens(node);
    Object.assign(node, { active: isCurGamer, y: CURSOR_Y });
    if (isCurGamer) tween(node).by(0.5, { y: -4 }).by(0.5, { y: 4 }).forever().start();
  }

  /** Ends when the ring stands; it then pulses until it is removed. */
  async playBindLightAnim(seat: number): Promise<void> {
    const ring = this.sprLight.node;
    BCLayerMgr.effectLayer.burst("VEzevBindLight", this.node, { animation: `FuHuo${seat}` });
    stopTweens(ring);
    ring.scale = 0.73;
    this.sprLight.frame = BCResMgr.getBindLight(seat);
    await BCLayerMgr.effectLayer.steps.move(tween(ring).delay(0.15).to(0.083, { scale: 1 }));
    tween(ring).to(0.333, { scale: 0.93 }).to(0.333, { scale: 1 }).forever().start();
  }

  removeBindLightAnim(): void {
    stopTweens(this.sprLight.node);
    this.sprLight.frame = null;
  }

  refreshRampage(zado: tmproom.BCZadoInfo | null): void {
    this.zado = zado;
    Object.assign(this.sprRampage.node, { active: !!zado, scaleX: 1 });
    this.labLevel.text = `Lv${zado?.zadoLevel ?? ""}`;
    this.doubleDamageNode.active = !!zado?.doubleDamage;
    this.spineDouble.clear();
  }

  /** A bomb arrives: the bar opens, and a burning one catches fire. */
  async playAddRampage(zado: tmproom.BCZadoInfo): Promise<void> {
    const { steps } = BCLayerMgr.effectLayer;
    this.refreshRampage(zado);
    this.doubleDamageNode.active = false;
    this.sprRampage.node.scaleX = 0;
    await steps.move(tween(this.sprRampage.node).to(0.2, { scaleX: 1 }));
    this.scanning.play();
    if (zado.doubleDamage && (await steps.step(this.spineDouble.play("animation"))))
      this.doubleDamageNode.active = true;
  }

  unuse(): void {
    this.player.end();
    for (const node of [this.node, this.iconCursor.node, this.sprLight.node, this.sprRampage.node])
      stopTweens(node);
    this.node.scale = this.sprLight.node.scale = 1;
  }
}
