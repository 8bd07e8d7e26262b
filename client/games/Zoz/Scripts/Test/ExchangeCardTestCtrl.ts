/*
 * Lets a tester pick a new face for one card and asks the server for the change. `init` builds a
 * tile per face, a tapped tile reports to the enclosing controller, and `onClickSure` sends the
 * choice. The hand learns of it by "updateCardTest", after the server has agreed.
 */
import { component, Component, type Node, type Prefab, type Sprite } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { pictureOf } from "../data/GameData";
import { reqUpdateCard, succeeds } from "../net/requests";
import { CardType, REDUCE_SCORE, type ZozCard } from "../net/wire";
import { setSpriteLocalUrl } from "../ZozUtils";

type Face = Omit<ZozCard, "id">;

/**
 * Four special cards and the numbers 0 to 10, where the array index serves as the score.
 */
const FACES: Face[] = [
  { type: CardType.CardTypeAddTwo, score: 0 },
  { type: CardType.CardTypeExchange, score: 0 },
  { type: CardType.CardTypeReverse, score: 0 },
  { type: CardType.CardTypeReduce, score: REDUCE_SCORE },
  ...Array.from({ length: 11 }, (_, score) => ({ type: CardType.CardTypeNum, score })),
];

/** For testers: turns a card of the hand into any other. */
@component("ExchangeCardTestCtrl")
export class ExchangeCardTestCtrl extends Component {
  cardTest!: Prefab<CardTestCtrl>;
  root!: Node;

  private targetId = 0;
  private selected: Face | null = null;

  init(cardId: number): void {
    this.targetId = cardId;
    this.selected = null;
    // `init` runs anew for each card, so the tiles of the last one have to go first.
    this.root.destroyChildren();
    for (const face of FACES) {
      const node = this.cardTest.create();
      node.need(CardTestCtrl).init(face);
      this.root.append(node);
    }
  }

  select(face: Face): void {
    this.selected = face;
    // Compares objects, not values: each tile holds the very object from `FACES`.
    for (const card of this.root.all(CardTestCtrl)) card.selectedNode.active = card.face === face;
  }

  async onClickSure(): Promise<void> {
    // Taken before the request, so a tile tapped meanwhile does not alter what is announced.
    const { selected, targetId } = this;
    // Without a choice or the server's consent the editor stays open, ready for another try.
    if (!selected || !(await succeeds(reqUpdateCard(targetId, selected.type, selected.score)))) return;
    this.node.active = false;
    ZozEmitter.emit("updateCardTest", { id: targetId, ...selected });
  }

  onClickBack(): void {
    this.node.active = false;
  }
}

@component("CardTestCtrl")
export class CardTestCtrl extends Component {
  srcSprite!: Sprite;
  selectedNode!: Node;
  face!: Face;

  init(face: Face): void {
    this.face = face;
    // Gives the tile a name to be found by, such as `card_2`.
    this.node.name = pictureOf(face);
    setSpriteLocalUrl(this.srcSprite, `card/${pictureOf(face)}`);
  }

  onClickListener(): void {
    this.node.enclosing(ExchangeCardTestCtrl)?.select(this.face);
  }
}
