import { component, Component, stopTweens, tween, type Node, type Point } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { VEzevGamerIcon } from "../Board/VEzevGamerIcon";
import { BCRoadConvert, getGridPosition, getMoveCenterPos } from "../Define/geometry";
import { getNewGridId } from "../Define/rules";
import { EBCoinCustomEvents, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr, VEzevPools } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";

interface Walk {
  uid: number;
  /** After the move. */
  gameInfo: GameInfo;
  curGridId: number;
  randValue: number;
  onLanded(gridId: number): void;
}

/** The players' pieces on the road, and all that happens to them. */
@component("VEzevRoadLayer")
export class VEzevRoadLayer extends Component {
  /** One light for each grid, which flashes when a piece lands there. */
  lights: Node[] = [];
  iconRoot!: Node;
  /** The names of the grids: a piece does not hide them. */
  captionRoot!: Node;
  icons: VEzevGamerIcon[] = [];

  override onLoad(): void {
    this.listen(ZozEmitter, EBCoinCustomEvents.CurGamerChange, this.onCurGamerChange);
  }

  /** In the lobby the pieces stand in the middle of their corners, where no building is yet. */
  initLayer(): void {
    const game = BCGameMgr.ins;
    VEzevPools.recycle("VEzevGamerIcon", ...this.icons);
    this.icons = game.getPlayGamers().map((gamer) => {
      const icon = VEzevPools.take("VEzevGamerIcon", this.iconRoot);
      icon.standAt(getGridPosition(gamer.gridId));
      icon.init(gamer);
      return icon;
    });
    if (!game.isPendingState()) this.resetAllIconPosition(game.gameInfo!);
  }

  getIcon(uid: number): VEzevGamerIcon | undefined {
    return this.icons.find((icon) => icon.uid === uid);
  }

  resetOfflineState(): void {
    for (const icon of this.icons) icon.showAvatar();
  }

  onCurGamerChange(uid: number): void {
    for (const icon of this.icons) icon.setCurGamerState(icon.uid === uid);
  }

  /** The piece hops from grid to grid, above everything else. */
  async onGamerMove({ uid, gameInfo, curGridId, randValue, onLanded }: Walk): Promise<void> {
    const [icon, gamer] = [this.getIcon(uid), BCGameMgr.ins.getGamerByUid(uid, gameInfo)];
    if (!icon || !gamer) return;
    icon.setCurGamerState(false);
    BCLayerMgr.effectLayer.addEffect(icon.node);
    for (let step = 1; step <= randValue; step++) {
      const gridId = getNewGridId(curGridId, step);
      const end =
        step < randValue
          ? BCRoadConvert.getGamerRoadPosByFoothold(gridId)
          : BCRoadConvert.getGamerRoadPosByOffset(gameInfo.gamers, gamer);
      await this.hop(icon.node, end, step === 1);
      playSound("icon_move");
      BCLayerMgr.effectLayer.burst("VEzevRipple", end, { parent: this.node });
      this.playHighLightAnim(gridId);
      onLanded(gridId);
    }
    icon.setCurGamerState(true);
    this.iconRoot.adopt(icon.node);
    this.resetAllIconPosition(gameInfo);
  }

  /** Both light up in the colour of the one who has played the card. */
  async playBindAnim(uid: number, targetUid: number): Promise<void> {
    const seat = BCGameMgr.ins.getSeatNumOfUid(uid);
    playSound("bind_card");
    await Promise.all([uid, targetUid].map((one) => this.getIcon(one)?.playBindLightAnim(seat)));
  }

  removeBindAnim({ gamers }: GameInfo): void {
    for (const { uid, bindUid } of gamers) if (!bindUid) this.getIcon(uid)?.removeBindLightAnim();
  }

  /** Points out the partner who is about to repeat something. */
  async playBindTriggerAnim(uid: number): Promise<void> {
    const node = this.getIcon(uid)?.node;
    if (!node) return;
    playSound("bind_card");
    await BCLayerMgr.effectLayer.burst("VEzevBindTrigger", { x: node.x, y: node.y + 40 });
  }

  /** The bomb that a player carries goes off. */
  playRampageZadoAnim(uid: number): void {
    const icon = this.getIcon(uid);
    if (!icon) return;
    playSound("zado");
    BCLayerMgr.effectLayer.burst("VEzevZadoSmoke", icon.node);
    icon.refreshRampage(null);
  }

  /** The first hop begins with a crouch. */
  private hop(node: Node, end: Point, isFirst: boolean): Promise<void> {
    const bounce = tween(node);
    if (isFirst) bounce.to(0.083, { scale: 1.2 }).to(0.05, { scale: 0.85 }).to(0.1, { scale: 1 }).delay(0.05);
    bounce.to(0.05, { scale: 1.2 }).to(0.05, { scale: 0.85 }).to(0.05, { scale: 1 });
    const flight = tween(node)
      .delay(isFirst ? 0.216 : 0)
      .to(0.2, getMoveCenterPos(node, end), { easing: "sineIn" })
      .to(0.2, end, { easing: "sineOut" });
    return BCLayerMgr.effectLayer.steps.move(bounce, flight);
  }

  /** Who has moved last is drawn on top. */
  private resetAllIconPosition({ gamers }: GameInfo): void {
    for (const [order, gamer] of gamers.toSorted((a, b) => a.lastMoveTime - b.lastMoveTime).entries()) {
      const icon = this.getIcon(gamer.uid);
      if (!icon) continue;
      icon.standAt(BCRoadConvert.getGamerRoadPosByOffset(gamers, gamer));
      icon.node.zIndex = order;
    }
  }

  private playHighLightAnim(gridId: number): void {
    const light = this.lights[gridId - 1]!;
    stopTweens(light);
    light.active = true;
    tween(light)
      .set({ opacity: 0 })
      .to(0.017, { opacity: 255 })
      .delay(0.05)
      .to(0.1, { opacity: 0 })
      .set({ active: false })
      .start();
  }
}
