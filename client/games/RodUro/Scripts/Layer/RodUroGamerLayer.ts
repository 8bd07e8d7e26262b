/*
 * Passes what happens to a player, named by uid, on to the panel of the seat where that player
 * sits. initLayer decides which panels show and hands each its gamer from RodUroMgr; after that
 * panelOf finds a panel by uid for events, counts and countdowns. It has to run first in a game,
 * since a uid without a shown panel is ignored, except in getCardAnimLocation, which falls back to
 * the layer's own node.
 */
import { component, Component, type Node, type Point } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { fadeIn, setShown } from "../Component/fades";
import type { RodUroGamerPanel } from "../Component/RodUroGamerPanel";
import { ERodUroSkinAction } from "../Define/RodUroEnum";
import { RodUroEmitter, type IGamerActionParam } from "../Global/RodUroEmitter";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";

/** The table and the four players around it. */
@component("RodUroGamerLayer")
export class RodUroGamerLayer extends Component {
  panelRoot!: Node;
  /** The panels by seat, clockwise from the foot of the table. */
  gamerPanels: RodUroGamerPanel[] = [];

  override onLoad(): void {
    this.listen(RodUroEmitter, "LC_PlayGamerSkinAction", this.onSkinAction);
    this.listen(RodUroEmitter, "LC_GamerDie", (uid) => this.panelOf(uid)?.setDisuseState(true, true));
    this.listen(RodUroEmitter, "LC_RefreshOfflineOrTimeout", ({ gamers }) => {
      for (const gamer of gamers) this.panelOf(gamer.uid)?.refreshOfflineOrTimeout(gamer);
    });
  }

  /** A cat that nobody sees does not speak. */
  override onEnable(): void {
    this.whileEnabled.listen(RodUroEmitter, "LC_PlaySuperIdleAction", this.onSuperIdle);
  }

  initLayer(): void {
    setShown(this.panelRoot, !RodUroStateMgr.ins.isBeforeStart());
    if (!this.panelRoot.active) return;
    // Seats count from 1 and the array from 0, so gamerPanels[0] shows the gamer of seat 1. An
    // empty seat only hides its panel and does not init it again, which is why panelOf also asks
    // for an active node.
    for (const [index, panel] of this.gamerPanels.entries()) {
      const gamer = RodUroMgr.ins.getGamerBySeatNum(index + 1);
      panel.node.active = !!gamer;
      if (gamer) panel.init(gamer, index + 1);
    }
  }

  /** Fades the table in at the start of a game, when nobody holds cards yet. */
  playShowAnim(): void {
    this.initLayer();
    // Comes after initLayer, so that zero is the last count written before the table fades in.
    this.clearCardCount();
    fadeIn(this.panelRoot);
  }

  /** Where cards fly from and to, as a world position. */
  getCardAnimLocation(uid: number): Point {
    return (this.panelOf(uid)?.cardAnimLocation ?? this.node).worldPosition;
  }

  /** Refreshes one player's count, or without a uid everybody's. */
  refreshCardCount(only?: number): void {
    // Without `only` each uid is compared with itself and passes; with 7 only gamer 7 does.
    for (const { uid, cardCount } of RodUroMgr.ins.getPlayGamers())
      if (uid === (only ?? uid)) this.panelOf(uid)?.refreshCardCount(cardCount);
  }

  clearCardCount(): void {
    for (const panel of this.gamerPanels) panel.refreshCardCount(0);
  }

  refreshHeartCount(): void {
    for (const { uid, wireIds } of RodUroMgr.ins.getPlayGamers())
      this.panelOf(uid)?.refreshHeartCount(wireIds.length);
  }

  startCountDown(info: tmproom.RodUroInfo | null = RodUroMgr.ins.gameInfo): void {
    // Stopping everybody first keeps the countdown to one panel at most. With null or no current
    // gamer, all stay stopped.
    this.stopAllCountDown();
    if (info?.curGamer) this.panelOf(info.curGamer.uid)?.startCountDown(info);
  }

  stopAllCountDown(): void {
    for (const panel of this.gamerPanels) panel.stopCountDown();
  }

  panelOf(uid: number): RodUroGamerPanel | undefined {
    // The leading test makes uid 0 match no panel at all.
    return this.gamerPanels.find((panel) => uid && panel.node.active && panel.uid === uid);
  }

  private onSkinAction({ uid, action, nextAction, extra }: IGamerActionParam): void {
    this.panelOf(uid)?.skinController.playAnimation(action, nextAction, extra);
  }

  private onSuperIdle(uid: number): void {
    const cat = this.panelOf(uid)?.skinController;
    // Only a cat in idle01 is switched over, so no other action is cut short.
    if (cat?.currentAction === ERodUroSkinAction.idle01) cat.playAnimation(ERodUroSkinAction.idle02);
  }
}
