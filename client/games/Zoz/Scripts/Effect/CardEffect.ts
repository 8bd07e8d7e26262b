/*
 * Flies cards between the deck, the pile, the centre and the seats for whatever neither open hand
 * animates itself, and shows what a played card sets off. A flight begins with `fly`, which takes
 * a sprite from the pool, and ends with `land`, which gives it back. Plays from the two hands
 * arrive through MyPlayerPlayCardEnd and those of other players through otherPlayCard; both end in
 * onPlayEnd. That shows a number and updates the gauge, or plays the animation of a special card.
 */
import { component, Component, distance, Skeleton, Sprite, tween } from "engine";
import type { Node, Point, Prefab } from "engine";
import { logGame } from "client/Scripts/Utils/logGame";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { BACK } from "../constants";
import { PlayerList } from "../head/PlayerList_DUMP";
import { CardType, REDUCE_SCORE, type ZozCard } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { arc, midpoint, ORIGIN, playOnce, Pool, setSpriteLocalUrl, spawn, type Curve } from "../ZozUtils";
import type { AddScoreEffect } from "./AddScoreEffect";
import type { CardPileEffect } from "./CardPileEffect";

/**
 * A type without an entry here is handled by onPlayEnd as a change of the anger.
 */
const KIND_ANIMATIONS: Partial<Record<CardType, string>> = {
  [CardType.CardTypeReverse]: "Anim_Zhanxiang",
  [CardType.CardTypeExchange]: "Anim_Exchange",
  [CardType.CardTypeAddTwo]: "Anim_TwoCard",
};
/** Seconds from the end of a card's play until its pop-up reaches the gauge. */
const GAUGE_DELAY = 1.4;

/** The cards that fly over the table, and what a played card sets off. Its node lies at the table's centre. */
@component("CardEffect")
export class CardEffect extends Component {
  cardEffectPrefab!: Prefab<Sprite>;
  cardEffectRoot!: Node;
  cardPlayEffectRoot!: Node;
  /** The closed deck, from the deal until the first card is turned. */
  rootCard!: Sprite;
  /** Turns the first card over, with its face and its back on two bones. */
  flipSpine!: Skeleton;
  flipFace!: Sprite;
  flipBack!: Sprite;
  cardPileEffect!: CardPileEffect;
  addScoreEffect!: AddScoreEffect;
  /** Tells the viewer how many cards are still to be played. */
  needTwoCard!: Sprite;

  private cardEffectPool!: Pool<Sprite>;

  override onLoad(): void {
    this.cardEffectPool = new Pool(this.cardEffectPrefab, 3, this);
    // HandCard sends the card and the anger after it once its flight is over, the same arguments
    // that otherPlayCard passes.
    this.listen(ZozEmitter, "MyPlayerPlayCardEnd", this.onPlayEnd);
    this.listen(ZozEmitter, "UpdateGameState", this.updateNeedCardSprite);
    this.listen(ZozEmitter, "onShow", this.onShow);
  }

  /** Deals to the other seats, one after the other. The viewer's side deals to itself. */
  gameStartEffect(): void {
    showCard(this.rootCard, BACK);
    this.rootCard.node.active = true;
    this.cardPileEffect.hide();
    for (const [index, seat] of PlayerList.playerHeadPosArray.entries()) {
      // The first seats are skipped, one or in a team game two, as their hands deal themselves.
      // The delay still counts them, so the first flight starts after 0.4 or 0.8 seconds.
      if (index < (app.gameData.isTeamMode ? 2 : 1)) continue;
      this.after(0.4 * index, () => this.dealTo(this.node.toLocal(seat)));
    }
  }

  /** The first card is turned, and the rest of the deck becomes the pile. */
  async playFlipCardEffect(card: ZozCard): Promise<void> {
    audioUtils.playSound("flipCard");
    audioUtils.playSound("flipCardGirl");
    showCard(this.flipFace, card);
    showCard(this.flipBack, BACK);
    playOnce(this.flipSpine, "Anim_Turn_01");
    await this.wait(0.2);
    this.rootCard.node.active = false;
    // The pile's position is used as it stands, so its parent must share the coordinates of
    // cardEffectRoot.
    const { x, y } = this.cardPileEffect.node;
    this.fly(BACK, ORIGIN)
      .to(paced(0.2), { x, y, scale: 0.1 })
      .call(() => this.cardPileEffect.playCardPileEffect())
      .call(this.land)
      .start();
  }

  playAddScoreEffect(value: number, timesTen = false): void {
    this.addScoreEffect.playAddScore(value, timesTen);
  }

  otherPlayCard(uid: number, card: ZozCard): void {
    const seat = this.seatOf(uid);
    if (!seat) return;
    // Taken before the flight of 1.1 seconds, during which a further push may change currScore;
    // the gauge must show the value that belongs to this card.
    const anger = app.gameData.currScore;
    audioUtils.playSound("playCard");
    this.fly(card, seat, { scale: 0.2, opacity: 0 })
      .to(paced(0.2), { ...midpoint(seat, ORIGIN), angle: -180, scale: 1.2, opacity: 122 })
      .to(paced(0.2), { ...ORIGIN, angle: -360, scale: 1, opacity: 255 })
      .delay(paced(0.6))
      .to(paced(0.1), { scale: 0.6, opacity: 0 })
      .call(() => this.onPlayEnd(card, anger))
      .call(this.land)
      .start();
  }

  async playTakeCardEffect(uid: number, card: ZozCard): Promise<void> {
    const { gameData } = app;
    this.cardPileEffect.playTakeCardEffect();
    await this.wait(paced(0.3));
    // Kept in world coordinates for the events, because each hand converts it to the coordinates
    // of its own slots.
    const pile = this.cardPileEffect.node.worldPosition;
    if (uid === gameData.viewer) return ZozEmitter.emit("TakeCard", card, pile);
    if (uid === gameData.getMyTeamGamer()?.uid) return ZozEmitter.emit("takeTeamCard", card, pile);
    const [from, seat] = [this.node.toLocal(pile), this.seatOf(uid)];
    if (!seat) return;
    audioUtils.playSound("takeCard");
    const flight = this.fly(BACK, from, { angle: -25, scale: 0.32, opacity: 0 });
    // The fade, the turn and the arc run side by side on one node. The card lands when the longest
    // of them is over, after 0.4 seconds, though it is fully visible after 0.2.
    flight
      .parallel(
        tween(flight.target).to(paced(0.2), { opacity: 255 }),
        tween(flight.target).to(paced(0.4), { angle: 0 }),
        tween(flight.target).bezier(paced(0.4), ...arc(from, seat, "right")),
      )
      .call(this.land)
      .start();
  }

  exchangeOther2Other(oneUid: number, otherUid: number): void {
    const [one, other] = [this.seatOf(oneUid), this.seatOf(otherUid)];
    // Both seats are needed, or a swap would show cards going one way only.
    if (!one || !other) return;
    this.pass(arc(one, other));
    this.pass(arc(other, one));
  }

  /**
   * The time follows the straight distance between the ends of the curve, so 500 units take half a
   * second and near and far swaps look equally fast.
   */
  private pass(curve: Curve): void {
    this.fly(BACK, curve[0], { scale: 0.3, opacity: 0 })
      .to(0.1, { opacity: 255 })
      .delay(0.05)
      .bezier(distance(curve[0], curve[2]) / 1000, ...curve)
      .delay(0.05)
      .to(0.1, { opacity: 0 })
      .call(this.land)
      .start();
  }

  private dealTo(seat: Point): void {
    audioUtils.playSound("dealCard");
    // Four cards leave 0.1 seconds apart, each invisible at the centre until its own start; the
    // last is gone after 0.65 seconds.
    for (const delay of [0, 0.1, 0.2, 0.3]) {
      this.fly(BACK, ORIGIN, { opacity: 0 })
        .delay(delay)
        .set({ opacity: 255 })
        .to(0.2, { ...seat, angle: -180, scale: 0.3 })
        .delay(0.05)
        .to(0.1, { opacity: 0 })
        .call(this.land)
        .start();
    }
  }

  private async onPlayEnd({ type, score }: ZozCard, anger: number): Promise<void> {
    audioUtils.playSound("playCardEffect");
    const animation = KIND_ANIMATIONS[type];
    if (!animation) {
      // A reducing card shows the fixed REDUCE_SCORE and not its own score.
      this.playAddScoreEffect(type === CardType.CardTypeReduce ? REDUCE_SCORE : score);
      // The gauge gets the delay along with the value, so that it changes about when the number
      // flies into it.
      return ZozEmitter.emit("UpdateScore", GAUGE_DELAY, anger);
    }
    // A special card sends no UpdateScore from here. Its effect is spawned for this one play and
    // destroyed after the animation; if nothing was spawned, there is nothing to play.
    const effect = await spawn("Prefab/effect/cardKindEffect", this.cardPlayEffectRoot);
    if (!effect) return;
    audioUtils.playSound(`card_type_${type}`);
    await playOnce(effect.need(Skeleton), animation, app.gameData.getSpineSpeed());
    effect.destroy();
  }

  private updateNeedCardSprite(): void {
    const { gameData } = app;
    // Counts only in the viewer's own turn, so the tip disappears as soon as someone else is to
    // play.
    const owed = gameData.currentGamer === gameData.viewer ? gameData.getNeedDiscardNum(gameData.viewer) : 0;
    this.needTwoCard.node.active = owed > 0 && gameData.isPlaying;
    // There are pictures for one and for two cards; a larger number shows the one for two.
    if (owed > 0) setSpriteLocalUrl(this.needTwoCard, `ui/images/tips_twoCard${owed === 1 ? 1 : 2}`);
  }

  private onShow(): void {
    logGame("recoverGame", "CardEffect onShow", app.gameData);
    // Stops the deals still waiting for their turn, which would otherwise send out new cards after
    // the table has been cleared.
    this.stopTimer();
    this.addScoreEffect.clearAddScore();
    this.rootCard.node.active = false;
    this.cardEffectPool.putChildren(this.cardEffectRoot);
  }

  /**
   * Undefined when the player has no head position; the callers then leave out the flight.
   */
  private seatOf(uid: number): Point | undefined {
    const head = PlayerList.getHeadPositionByUID(uid);
    return head && this.node.toLocal(head);
  }

  /** A card at that place, and the beginning of its flight, which ends with `land`. */
  private fly(card: ZozCard, from: Point, look: Partial<Pick<Node, "scale" | "angle" | "opacity">> = {}) {
    const sprite = this.cardEffectPool.take(this.cardEffectRoot, from);
    showCard(sprite, card);
    // Object.assign returns the node itself, so the tween's target is the card, as
    // playTakeCardEffect and `land` rely on.
    return tween(Object.assign(sprite.node, look));
  }

  /** Returns the card to the pool. It stops the card's tween, so it must be the last step. */
  private readonly land = (card: Node) => this.cardEffectPool.putNode(card);
}

function showCard(sprite: Sprite, card: ZozCard): void {
  setSpriteLocalUrl(sprite, app.gameData.getCardPath(card));
}
