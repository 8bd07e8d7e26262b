/*
 * Passes changes in the game on to the panel of the player concerned: countdown, coins, cards and
 * timeouts. Most calls find the panel by uid and quietly do nothing when there is none. Payments
 * between players also need the effect layer, which flies the coins from panel to panel and calls
 * back when the numbers may change. `initLayer` has to run first, as it gives the panels their
 * players.
 */
import { component, Component, type Point } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { VEzevInfoPanel } from "../Board/VEzevInfoPanel";
import { EBCoinCustomEvents as Events, type GameInfo } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { BCLayerMgr } from "../Global/BCLayerMgr";
import { playSound } from "../Global/BCResMgr";

export interface Payment {
  uid: number;
  toUid: number;
  changeCoin: number;
}

/** The four players' panels at the corners of the board. */
@component("VEzevInfoLayer")
export class VEzevInfoLayer extends Component {
  /** In the order of the seats. */
  panels: VEzevInfoPanel[] = [];

  override onLoad(): void {
    this.listen(ZozEmitter, Events.CardCountChange, this.onGamerCardsChange);
    this.listen(ZozEmitter, Events.TimeoutStateChange, this.resetTimeoutState);
  }

  initLayer(): void {
    // Panels and gamers are matched by index. A panel beyond the end of the list, or without any
    // game info, gets undefined.
    for (const [index, panel] of this.panels.entries())
      panel.initPanel(BCGameMgr.ins.gameInfo?.gamers[index]);
  }

  /** Shows who has left or come back. */
  resetOfflineState(): void {
    for (const panel of this.panels) panel.showPlayer();
  }

  getInfoPanelOfUid(uid: number): VEzevInfoPanel | undefined {
    // A uid of 0 means nobody. Without this test it would match a panel whose own uid is 0.
    return uid ? this.panels.find((panel) => panel.uid === uid) : undefined;
  }

  /** In board coordinates; the middle of the board for who has no panel. */
  positionOf(uid: number): Point {
    const { x = 0, y = 0 } = this.getInfoPanelOfUid(uid)?.node ?? {};
    return { x, y };
  }

  startCountDown(info: GameInfo): void {
    // The old countdown is stopped first, so that two panels do not count at once. With no current
    // gamer the uid is 0 and all stay stopped.
    this.stopAllCountDown();
    const uid = info.curGamer?.uid ?? 0;
    this.getInfoPanelOfUid(uid)?.countDown.startCountDown(uid, info);
  }

  stopAllCountDown(): void {
    for (const { countDown } of this.panels) countDown.stopCountDown();
  }

  changeBigState(uid: number, isOn: boolean): void {
    this.getInfoPanelOfUid(uid)?.setBigState(isOn);
  }

  /** Coins that come from the bank, or go there. */
  playCoinChangeAnimBySystem(uid: number, changeCoin: number): void {
    this.getInfoPanelOfUid(uid)?.onCoinChange(changeCoin);
  }

  /** Both numbers change when the first coin arrives. */
  async playCoinChangeAnimByOther(payments: Payment[]): Promise<void> {
    // All payments fly at the same time. One that lacks either panel is skipped whole, so no
    // number changes on just one side.
    const flights = payments.map(async ({ uid, toUid, changeCoin }) => {
      const [payer, receiver] = [this.getInfoPanelOfUid(uid), this.getInfoPanelOfUid(toUid)];
      if (!payer || !receiver) return;
      await BCLayerMgr.effectLayer.playCoinFlyAnim(payer.node, receiver.node, () => {
        playSound("fly_coin");
        // The amount is what the payer gives: 30 shows as -30 here and as 30 at the receiver.
        payer.onCoinChange(-changeCoin);
        receiver.onCoinChange(changeCoin);
      });
    });
    await Promise.all(flights);
  }

  private resetTimeoutState(): void {
    for (const panel of this.panels) panel.setOfflineOrTimeout();
  }

  private onGamerCardsChange(info: GameInfo, onlyUid?: number): void {
    // Without `onlyUid` each uid is compared with itself, so all gamers are refreshed; with 7 only
    // gamer 7 is.
    for (const { uid, cards } of info.gamers)
      if (uid === (onlyUid ?? uid)) this.getInfoPanelOfUid(uid)?.onCardChange(cards.length);
  }
}
