import { GameState } from "client/Scripts/Service/Enums";
import { GameRecord } from "./GameRecord";

/** Where in the draw pile the viewer knows bombs to lie. Only a game with a card counter keeps track. */
export class KnownBombs extends GameRecord {
  /** Counted from 1 at the top. */
  zadoIndex: number[] = [];
  /** The player has named the place of the bomb that they defuse; chance or the clock has not. */
  hasPlacedZado = false;
  private updateZadoIndexCallback: (() => void) | null = null;

  setUpdateZadoIndexCallback(callback: (() => void) | null): void {
    this.updateZadoIndexCallback = callback;
  }

  getZadoIndex(): number[] {
    return this.zadoIndex;
  }

  /** With `insert` the bomb was put there, and pushes the cards below it down. */
  addZadoIndex(position: number, insert = false): void {
    if (!insert && this.zadoIndex.includes(position)) return;
    const others = this.zadoIndex.map((known) => (insert && known >= position ? known + 1 : known));
    this.know([...others, position].toSorted((a, b) => a - b));
  }

  /** The card at that position has left the pile. */
  removeZadoIndex(position: number): void {
    if (!this.zadoIndex.length) return;
    const others = this.zadoIndex.filter((known) => known !== position);
    this.know(others.map((known) => (known > position ? known - 1 : known)));
  }

  /** The top card was drawn, and was no bomb. */
  reduceZadoIndex(): void {
    this.removeZadoIndex(1);
  }

  /** Every card that is left is a bomb. One that somebody has just drawn is not in the pile, and still counts. */
  compareCardsNumAlivePlayers(): boolean {
    const drawn = Number(this.state === GameState.Diru);
    return this.total_cards_num + drawn < this.getAliveCount();
  }

  allBombs(): void {
    if (!this.compareCardsNumAlivePlayers()) return;
    for (let position = 1; position <= this.total_cards_num; position++) this.addZadoIndex(position);
  }

  /** The pile was shuffled. */
  clearZadoIndex(): void {
    if (!this.compareCardsNumAlivePlayers()) this.know([]);
  }

  /** A bomb went back to an unknown place. Only unbroken runs of bombs at the pile's two ends stay certain. */
  defZadoIndex(): void {
    this.allBombs();
    const known = new Set(this.zadoIndex);
    const certain = new Set<number>();
    for (let position = 1; known.has(position); position++) certain.add(position);
    for (let position = this.total_cards_num; known.has(position - 1); position--) certain.add(position);
    this.know([...certain]);
  }

  /** Drops every known position: the pile has changed while no pushes came. */
  forgetZadoIndex(): void {
    this.zadoIndex = [];
    this.updateZadoIndexCallback?.();
  }

  private know(positions: number[]): void {
    if (!this.lastCardsNum) return;
    this.zadoIndex = positions;
    this.updateZadoIndexCallback?.();
  }
}
