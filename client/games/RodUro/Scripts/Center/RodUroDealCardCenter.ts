import { component, tween, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import type { RodUroCard } from "../Component/RodUroCard";
import { RodUroGameConst } from "../Define/RodUroEnum";
import { RodUroLayerMgr as layers, RodUroPoolsMgr } from "../Global/RodUroLayerMgr";
import { RodUroMgr } from "../Global/RodUroMgr";

const { CARD_COUNT_PER_GAMER, DEAL_CARD_INTERVAL } = RodUroGameConst;
const BEAT = 0.167;
/** Pixels by which each card of the deck lies above the one below. */
const THICKNESS = 1.6;
/** The cards for this seat leave the spread from its right end. */
const RIGHT_SEAT = 4;

/** The deal: five cards for each living player are spread out, and fly to them. */
@component("RodUroDealCardCenter")
export class RodUroDealCardCenter extends CenterBase {
  cardRoot!: Node;
  /** The five places of the spread. */
  locations: Node[] = [];
  /** The cards that this center still owns: all but those in the hand. */
  private cards: RodUroCard[] = [];

  protected async onAdded(): Promise<void> {
    const game = RodUroMgr.ins;
    const seats = game.getAliveGamers().map(({ uid }) => ({ uid, seat: game.getSeatNumOfUid(uid) }));
    this.onRemove();
    const deck = Array.from({ length: seats.length * CARD_COUNT_PER_GAMER }, (_, index) => {
      const card = RodUroPoolsMgr.take("Card", this.cardRoot);
      card.node.y = index * THICKNESS;
      return card;
    });
    this.cards = [...deck];
    await this.pause(BEAT);
    for (const { uid, seat } of seats.toSorted((a, b) => a.seat - b.seat)) {
      const five = deck.splice(-CARD_COUNT_PER_GAMER);
      await this.spread(five);
      await this.pause(BEAT);
      await (seat === 1
        ? this.toHand(five)
        : this.toSeat(seat === RIGHT_SEAT ? five.toReversed() : five, uid));
      layers.gamerLayer.refreshCardCount(uid);
      await this.pause(BEAT);
    }
  }

  override onRemove(): void {
    RodUroPoolsMgr.recycle("Card", ...this.cards.splice(0));
  }

  private spread(five: RodUroCard[]): Promise<void> {
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.deal_card);
    const moves = this.locations.map(({ x, y, angle }, index) =>
      tween(five[index]!.node).to(BEAT, { x, y, angle }),
    );
    return this.steps.move(...moves);
  }

  private toHand(five: RodUroCard[]): Promise<void> {
    this.cards = this.cards.filter((card) => !five.includes(card));
    return this.steps.step(layers.cardLayer.addCard(RodUroMgr.ins.watcherCards, five));
  }

  private toSeat(five: RodUroCard[], uid: number): Promise<void> {
    const target = this.cardRoot.toLocal(layers.gamerLayer.getCardAnimLocation(uid));
    const flights = five.map(({ node }, index) =>
      tween(node)
        .delay(DEAL_CARD_INTERVAL * index)
        .to(0.233, { ...target, scale: 0.4 })
        .set({ active: false }),
    );
    return this.steps.move(...flights);
  }
}
