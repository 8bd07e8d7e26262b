import { Component, stopTweens, tween, type Node, type Point, type Sprite, type Tween } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, paced } from "../App";
import { BACK } from "../constants";
import type { ZozCard } from "../net/wire";
import { audioUtils } from "../support/audioUtils";
import { midpoint, setSpriteLocalUrl } from "../ZozUtils";

/** The size of a card at a seat, in the partner's hand included. */
export const SMALL = 0.35;

/** What the cards of both hands have in common. Each lies in a slot, in a hand, on a node at the table's centre. */
export abstract class HandCard extends Component {
  srcSprite!: Sprite;
  /** Greys the card while it cannot be played. */
  maskNode!: Node;

  card = BACK;
  /** The anger that this card's play has led to; null until the service has pushed it. */
  protected angerAfter: number | null = null;

  /** A watcher sees backs, until a card is played. */
  initCard(card: ZozCard, showToWatcher = false): void {
    this.card = card;
    this.draw(this.srcSprite, card, showToWatcher);
  }

  protected draw(sprite: Sprite, card: ZozCard, showToWatcher = false): void {
    const isHidden = app.staticData.isWatcher && !showToWatcher;
    setSpriteLocalUrl(sprite, app.gameData.getCardPath(isHidden ? BACK : card));
  }

  /** A movement in place of any other. */
  protected move(): Tween<Node> {
    stopTweens(this.node);
    return tween(this.node);
  }

  /** Returns the card to its hand's pool. */
  protected abstract retire(): void;

  /** To the table's centre, turning clockwise by so many degrees; there it stands a moment and takes effect. */
  protected playToCentre(turn: number): void {
    const { node } = this;
    const slot = node.parent!;
    const centre: Point = slot.toLocal(slot.parent!.parent!.worldPosition);
    this.maskNode.active = false;
    audioUtils.playSound("playCard");
    this.move()
      .to(paced(0.2), { ...midpoint(node, centre), scale: 1.15, angle: node.angle - turn / 2 })
      .to(paced(0.2), { ...centre, scale: 1, angle: node.angle - turn })
      .delay(paced(0.6))
      .call(() => this.takeEffect())
      .start();
  }

  /** A card whose push is still to come stays where it is. */
  protected takeEffect(): void {
    const { angerAfter } = this;
    if (angerAfter === null) return;
    this.move()
      .to(paced(0.1), { scale: 0.65, opacity: 0 })
      .call(() => {
        ZozEmitter.emit("MyPlayerPlayCardEnd", this.card, angerAfter);
        this.retire();
      })
      .start();
  }
}
