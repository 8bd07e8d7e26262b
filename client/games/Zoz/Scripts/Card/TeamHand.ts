import { component, Component, tween, type Node, type Point, type Prefab } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { SELF_POS } from "../constants";
import { PlayerList } from "../head/PlayerList_DUMP";
import { PlayerState, type ZozCard } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { arc, Pool } from "../ZozUtils";
import { CardTeamCtrl } from "./CardTeamCtrl";

/** How far the hand lies from the partner's seat, towards the middle. */
const INSET = 250;
/** Seconds until an elimination has been shown and its player's cards go. */
export const OUT_DELAY = 5.5;

/** The partner's small open hand in a team game. Its node lies at the table's centre. */
@component("TeamHand")
export class TeamHand extends Component {
  /** Its children are the four slots. */
  cardTeamRoot!: Node;
  /** Holds the cards that are on their way in an exchange. */
  teamEffectRoot!: Node;
  cardTeamPfb!: Prefab<CardTeamCtrl>;

  private pool!: Pool<CardTeamCtrl>;

  override onLoad(): void {
    this.pool = new Pool(this.cardTeamPfb, 4, this);
    this.listen(ZozEmitter, "updateTeamPos", this.placeBeside);
    this.listen(ZozEmitter, "takeTeamCard", this.take);
    this.listen(ZozEmitter, "playTeamCard", this.play);
    this.listen(ZozEmitter, "destroyTeamCard", (node) => this.pool.putNode(node));
    this.listen(ZozEmitter, "UpdatePlayerState", this.onPlayerState);
  }

  initTeamCard(cards: ZozCard[], deal: boolean): void {
    this.clear();
    this.cardTeamRoot.active = app.gameData.getMyTeamPlayer()?.isOut === false;
    if (!this.cardTeamRoot.active) return;
    for (const [index, slot] of this.slots.entries()) {
      const card = cards[index];
      if (!card) continue;
      // The own hand is dealt first.
      if (deal)
        this.pool.take(slot, slot.toLocal(this.node.worldPosition)).dealMine(card, 0.15 * index + 0.6);
      else this.pool.take(slot).initCard(card);
    }
  }

  /** The partner swaps hands with an opponent. */
  exchangeTeamToOther(uid: number, cards: ZozCard[]): void {
    const head = PlayerList.getHeadPositionByUID(uid);
    if (!head) return;
    audioUtils.playSound("cardExchangeEffect");
    const root = this.teamEffectRoot;
    const [here, there] = [root.toLocal(this.cardTeamRoot.worldPosition), root.toLocal(head)];
    for (const [index, slot] of this.slots.entries()) {
      const [old, card] = [cardIn(slot), cards[index]];
      if (old) root.adopt(old.node);
      old?.exchangeEffectToOther(arc(here, there), () => this.pool.putNode(old.node));
      if (card) this.pool.take(root, there).exchangeEffectToMine(index, arc(there, here), slot, card);
    }
  }

  /** The cards gather in the middle of the hand, from where the viewer's hand takes them on. */
  giveToViewer(): void {
    for (const { node } of this.slots.flatMap((slot) => cardIn(slot) ?? [])) {
      tween(node)
        .to(0.2, node.parent!.toLocal(this.cardTeamRoot.worldPosition))
        .delay(0.1)
        .call(() => this.pool.putNode(node))
        .start();
    }
  }

  receiveFromViewer(index: number, card: ZozCard): void {
    const slot = this.slots[index]!;
    this.pool.take(slot, slot.toLocal(this.cardTeamRoot.worldPosition)).settle(card);
  }

  private get slots(): readonly Node[] {
    return this.cardTeamRoot.children;
  }

  private placeBeside(viewerSeat: number): void {
    this.cardTeamRoot.place((SELF_POS.x - INSET) * (viewerSeat === 0 ? -1 : 1), SELF_POS.y);
  }

  private take(card: ZozCard, pile: Point): void {
    const slot = this.slots.find((one) => !cardIn(one));
    if (slot) this.pool.take(slot, slot.toLocal(pile)).takeCard(card);
  }

  private play(card: ZozCard): void {
    const held = this.slots.map(cardIn).find((one) => one?.card.id === card.id);
    held?.playCardEffectInHand(card);
  }

  private onPlayerState(uid: number, state: PlayerState): void {
    if (uid !== app.gameData.getMyTeamGamer()?.uid || state !== PlayerState.GameOut) return;
    this.after(paced(OUT_DELAY), this.clear);
  }

  private clear(): void {
    this.stopTimer();
    this.pool.putChildren(...this.slots, this.teamEffectRoot);
  }
}

function cardIn(slot: Node): CardTeamCtrl | undefined {
  return slot.all(CardTeamCtrl).find(({ discardFlag }) => !discardFlag);
}
