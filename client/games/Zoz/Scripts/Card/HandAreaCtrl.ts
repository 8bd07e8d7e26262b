/*
 * Keeps the viewer's hand: deals it, adds drawn cards, swaps it whole in an exchange, and switches
 * between the player's and the watcher's view. The array `cards` says which slot is taken. Freeing
 * a slot and returning its node to the pool are separate events, so a slot can take a new card
 * while the old one is still moving. In an exchange with the partner, TeamHand clears its own
 * cards and receives the viewer's one by one as they arrive.
 */
import { component, Component, type Node, type Point, type Prefab, type Skeleton } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { PlayWatchState } from "../constants";
import { PlayerList } from "../head/PlayerList_DUMP";
import { PlayerState, type ZozCard } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { arc, playOnce, Pool } from "../ZozUtils";
import { CardCtrl, type Place } from "./CardCtrl";
import { OUT_DELAY, type TeamHand } from "./TeamHand";

/**
 * From left to right, a fan around x 0. A positive angle turns counterclockwise, so the outer
 * cards lean outwards, and they lie 14 lower than the inner ones.
 */
const SLOTS: readonly Place[] = [
  { x: -174, y: -52, angle: 9 },
  { x: -58, y: -38, angle: 3 },
  { x: 58, y: -38, angle: -3 },
  { x: 174, y: -52, angle: -9 },
];
/** Where the cards of an exchange gather. */
const GATHER: Point = { x: 0, y: -38 };

/** The viewer's four cards. Its node lies at the table's centre. */
@component("HandAreaCtrl")
export class HandAreaCtrl extends Component {
  /** The slots and the effect root share the coordinates of `cardRoot`. */
  cardRoot!: Node;
  /**
   * The parents of the cards, in the order of SLOTS; fill needs one for each slot.
   */
  cardRootArray: Node[] = [];
  effectRoot!: Node;
  cardPfb!: Prefab<CardCtrl>;
  teamHand!: TeamHand;
  /** Says that it is the player's turn. */
  turnSpine!: Skeleton;
  /** Shows a new player how to drag a card. */
  fingerGuide!: Node;
  playerGameNode!: Node;
  watcherNode!: Node;

  /** Indexed by slot. */
  private cards: (CardCtrl | undefined)[] = [];
  private pool!: Pool<CardCtrl>;
  private hasGuided = false;

  override onLoad(): void {
    this.pool = new Pool(this.cardPfb, SLOTS.length, this);
    this.listen(ZozEmitter, "TakeCard", this.take);
    this.listen(ZozEmitter, "UpdateHandCardState", this.freeSlot);
    this.listen(ZozEmitter, "DestroyCard", (node) => this.pool.putNode(node));
    this.listen(ZozEmitter, "UpdatePlayerState", this.onPlayerState);
    this.listen(ZozEmitter, "UpdateRound", this.guide);
    this.listen(ZozEmitter, "GameStart", () => (this.hasGuided = false));
    this.listen(ZozEmitter, "PlayCard", () => (this.fingerGuide.active = false));
  }

  initCard(cards: ZozCard[], deal = false): void {
    audioUtils.playSound("dealCard");
    this.stopTimer();
    // The nodes are collected from their parents and not from `cards`, which no longer lists those
    // that are played or on their way in an exchange.
    this.pool.putChildren(...this.cardRootArray, this.effectRoot);
    this.cards = [];
    // These are static and outlive the old cards; an isDragingID left over would block touches on
    // the new hand.
    CardCtrl.clickUID = CardCtrl.isDragingID = 0;
    this.fingerGuide.active &&= app.gameData.isMyTurn;
    this.showView();
    if (!this.playerGameNode.active) return;
    const centre = this.cardRoot.toLocal(this.node.worldPosition);
    for (const [slot, place] of SLOTS.entries()) {
      const card = cards[slot];
      // The slots start at 0, 0.15, 0.3 and 0.45 seconds, and the partner's hand follows from 0.6.
      if (card && deal) this.fill(slot, centre).dealMine(place, card, 0.15 * slot);
      else if (card) this.fill(slot, place).lay(place, card);
    }
  }

  onMyTurn(): void {
    if (!app.gameData.isMyTurn) return;
    audioUtils.playSound("yourTurn");
    playOnce(this.turnSpine, "Anim_ToYou", app.gameData.getSpineSpeed());
  }

  /** The viewer has swapped hands with that player, and holds these cards now. */
  exchangeCard(uid: number, cards: ZozCard[]): void {
    const { teamHand } = this;
    const isPartner = uid === app.gameData.getMyTeamGamer()?.uid;
    const far = isPartner ? teamHand.cardTeamRoot.worldPosition : PlayerList.getHeadPositionByUID(uid);
    if (!far) return;
    audioUtils.playSound("cardExchangeEffect");
    const there = this.cardRoot.toLocal(far);
    if (isPartner) teamHand.giveToViewer();
    // splice empties `cards` and hands over the old ones with their slot numbers, so the loop
    // below can fill the same slots while these are still flying.
    for (const [slot, old] of this.cards.splice(0).entries()) {
      if (!old) continue;
      // Read now, so that the partner gets the card held at the swap, whatever the node shows on
      // arrival.
      const { card, node } = old;
      // A plain append leaves the card where it is, since the slots and the effect root share
      // their coordinates.
      this.effectRoot.append(node);
      old.exchangeEffectToOther(slot, arc(GATHER, there), () => {
        this.pool.putNode(node);
        if (isPartner) teamHand.receiveFromViewer(slot, card);
      });
    }
    for (const [slot, place] of SLOTS.entries()) {
      const card = cards[slot];
      if (card) this.fill(slot, there).exchangeEffectToMine(slot, arc(there, GATHER), place, card);
    }
  }

  /**
   * Overwrites the entry without returning an earlier card to the pool, so the slot must be free.
   */
  private fill(slot: number, at: Point): CardCtrl {
    return (this.cards[slot] = this.pool.take(this.cardRootArray[slot]!, at));
  }

  private take(card: ZozCard, pile: Point): void {
    // Searches SLOTS because `cards` may be shorter than four: after a reset it is empty, and
    // searching it would find nothing. With slots 0, 1 and 3 taken the result is 2; with a full
    // hand it is -1 and no card is added.
    const slot = SLOTS.findIndex((_, index) => !this.cards[index]);
    if (slot >= 0) this.fill(slot, this.cardRoot.toLocal(pile)).takeCard(SLOTS[slot]!, card);
  }

  private freeSlot(cardId: number): void {
    // Keeps the positions, as the index is the slot.
    this.cards = this.cards.map((held) => (held?.card.id === cardId ? undefined : held));
  }

  private onPlayerState(uid: number, state: PlayerState): void {
    if (uid !== app.gameData.viewer) return;
    if (state === PlayerState.GameOut) this.after(paced(OUT_DELAY), this.showView);
    else this.showView();
  }

  /**
   * In a state that is neither gameOut nor playGame, both nodes are shown.
   */
  private showView(): void {
    const view = app.gameData.getPlayWatchState();
    this.playerGameNode.active = view !== PlayWatchState.gameOut;
    this.watcherNode.active = view !== PlayWatchState.playGame;
  }

  private guide(): void {
    const { isMyTurn, isNewUser } = app.gameData;
    if (!isMyTurn || !isNewUser || this.hasGuided) return;
    this.hasGuided = this.fingerGuide.active = true;
  }
}
