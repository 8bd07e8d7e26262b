/*
 * Keeps the card counter up to date and folds it away on a tap. Counts come from GameStore
 * whenever updateCards is called, and are matched to labels purely by position in the order list.
 */
import { component, Component, stopTweens, tween, type Label } from "engine";
import { CardType } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";

export const CardRecordTypeOrder = [
  CardType.Diru,
  CardType.DefZado,
  CardType.Exchange,
  CardType.Demand,
  CardType.Transfer,
  CardType.TransferDouble,
  CardType.Skip,
  CardType.Reverse,
  CardType.Shuffle,
  CardType.BottomCard,
  CardType.Perspect,
  CardType.Prediction,
];

/** The card counter: how many cards of each type the viewer has not seen. */
@component("CardRecord")
export class CardRecord extends Component {
  /** In the order of `CardRecordTypeOrder`. */
  cardsLabel: Label[] = [];
  private isShow = true;

  updateCards(): void {
    const counts = GameStore.countLastCardsNum();
    // Without counts the labels keep what they last showed.
    if (!counts) return;
    for (const [index, label] of this.cardsLabel.entries()) {
      // A type absent from the counts reads as 0, which is still written but dimmed to about half
      // opacity.
      const count = counts[CardRecordTypeOrder[index]!] ?? 0;
      label.text = String(count);
      label.node.opacity = count ? 255 : 127;
    }
  }

  onClickCardRecordNode(): void {
    this.isShow = !this.isShow;
    // Stops a fold still under way, so that quick taps don't leave two tweens pulling the node in
    // opposite directions.
    stopTweens(this.node);
    tween(this.node)
      .to(0.1, this.isShow ? { scale: 1, opacity: 255 } : { scale: 0, opacity: 0 })
      .start();
  }
}
