/*
 * Runs the animations of the flip game. A deal gathers the cards, paints the prizes, shows them
 * briefly and leaves them face down; a reveal then turns the tapped card with the prize actually
 * won and gives the remaining prizes to the others. Both rely on the list kept by the last deal,
 * so a deal has to come before its reveal. The caller must keep taps away while either runs, since
 * nothing here guards against overlap.
 */
import { component, Component, stopTweens, tween, type Node, type SoundClip } from "engine";
import type { Money } from "client/Scripts/Service/freeRewards";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { CARD_SPACING, type PrizeCard } from "./PrizeCard";

/** In seconds. */
const PACE = { look: 0.9, sound: 0.068, glow: 1, others: 1.77 };
const WON_SCALE = 1.12;

/** The three cards, and how they are dealt and turned. */
@component("CardTable")
export class CardTable extends Component {
  cards: PrizeCard[] = [];
  glow!: Node;
  dealSound!: SoundClip;
  openSound!: SoundClip;
  othersSound!: SoundClip;
  private dealt: Money[] = [];

  /** Shows the prizes for a moment, and shuffles them face down. */
  async deal(prizes: Money[]): Promise<void> {
    // Stored before any drawing, because `draw` ranks a prize against this list.
    this.dealt = prizes;
    // The glow turns forever after a reveal, so its old tweens must stop before it shrinks away.
    stopTweens(this.glow);
    tween(this.glow).to(0.2, { scale: 0, opacity: 0 }).start();
    await this.gather();
    for (const [index, card] of this.cards.entries()) {
      // The card won in the last round was raised to 1 and would otherwise still lie on top.
      card.node.zIndex = 0;
      card.paint("light");
      if (prizes[index]) this.draw(card, prizes[index]);
    }
    await this.spread();
    // Without prizes no faces were drawn, so the cards stay face down.
    if (!prizes.length) return;
    for (const card of this.cards) card.sparks.play();
    await Promise.all(this.cards.map((card) => card.turn(true)));
    await this.wait(PACE.look);
    // The shuffle is for show: each card returns to its own place, and `reveal` redraws the faces
    // anyway.
    await this.gather();
    await this.spread();
  }

  /** The tapped card is the won one; the others turn later, and show what else was dealt. */
  async reveal(index: number, won: Money): Promise<void> {
    const card = this.cards[index]!;
    // Removes one prize of the won amount, so that its twin, if any, can still turn up. With no
    // match the index is -1, and toSpliced drops the last prize.
    const rest = this.dealt.toSpliced(
      this.dealt.findIndex(({ amount }) => amount === won.amount),
      1,
    );
    this.draw(card, won);
    card.node.zIndex = 1;
    card.sparks.play();
    // Not awaited, so the sound, glow and other cards are timed from the start of this turn.
    card.turn(true, WON_SCALE);
    this.after(PACE.sound, () => AudioUtil.playAudio(this.openSound));
    this.glow.x = card.node.x;
    tween(this.glow).delay(PACE.glow).to(0.3, { scale: 1, opacity: 255 }).start();
    tween(this.glow).by(4, { angle: -360 }).forever().start();
    await this.wait(PACE.others);
    for (const other of this.cards) {
      // Prizes are taken from the end: with 10, 20 and 50 dealt and 20 won, the first other card
      // shows 50 and the second 10.
      const prize = other !== card && rest.pop();
      if (!prize) continue;
      this.draw(other, prize);
      other.paint("dark");
      other.turn(true);
    }
    AudioUtil.playAudio(this.othersSound);
  }

  /** The greater the amount among those dealt, the more icons. */
  private draw(card: PrizeCard, prize: Money): void {
    // For 50, 10 and 20 dealt, 20 ranks 2 and 50 ranks 3. Equal amounts share the lower rank, and
    // an amount that was not dealt gives 0.
    const ranking = this.dealt.map(({ amount }) => amount).toSorted((a, b) => a - b);
    card.show(prize, ranking.indexOf(prize.amount) + 1);
  }

  private async gather(): Promise<void> {
    // Cards turn face down before they move. The middle one already stands at 0 and is not slid.
    await Promise.all(this.cards.map((card) => card.turn(false)));
    await Promise.all(this.cards.filter(({ node }) => node.x !== 0).map((card) => card.slideTo(0)));
  }

  private async spread(): Promise<void> {
    AudioUtil.playAudio(this.dealSound);
    // Three cards go to minus one spacing, 0 and plus one spacing.
    await Promise.all(this.cards.map((card, index) => card.slideTo((index - 1) * CARD_SPACING)));
  }
}
