/**
 * Where the lines of a list lie, counted from its start. A line that was never shown is taken to be as long as
 * `estimate`.
 */
export class Lines {
  private estimate_ = 100;
  private before_ = 0;
  private after_ = 0;
  private gap_ = 0;
  private lengths: (number | undefined)[] = [];
  private readonly starts: number[] = [];
  /** The entries of `starts` below this index are up to date. */
  private known = 0;

  get count(): number {
    return this.lengths.length;
  }
  set count(count: number) {
    this.splice(
      Math.min(count, this.count),
      Math.max(0, this.count - count),
      Math.max(0, count - this.count),
    );
  }

  get estimate(): number {
    return this.estimate_;
  }
  set estimate(length: number) {
    if (length !== this.estimate_) this.known = 0;
    this.estimate_ = length;
  }

  /** What lies in front of the first line, behind the last one, and between any two. */
  space(before: number, after: number, gap: number): void {
    if (before !== this.before_ || gap !== this.gap_) this.known = 0;
    this.before_ = before;
    this.after_ = after;
    this.gap_ = gap;
  }

  get gap(): number {
    return this.gap_;
  }

  length(index: number): number {
    return this.lengths[index] ?? this.estimate;
  }

  measure(index: number, length: number): void {
    if (this.length(index) !== length) this.known = Math.min(this.known, index + 1);
    this.lengths[index] = length;
  }

  splice(index: number, removed: number, added: number): void {
    const tail = this.lengths.slice(index + removed);
    this.lengths.length = index;
    for (let i = 0; i < added; i++) this.lengths.push(undefined);
    for (const length of tail) this.lengths.push(length);
    this.known = Math.min(this.known, index);
  }

  /** Where a line begins. Passing `count` gives the place after the last line. */
  start(index: number): number {
    for (; this.known <= index; this.known++) {
      const last = this.known - 1;
      this.starts[this.known] = last < 0 ? this.before_ : this.starts[last]! + this.length(last) + this.gap_;
    }
    return this.starts[index]!;
  }

  get total(): number {
    return this.start(this.count) - (this.count ? this.gap_ : 0) + this.after_;
  }

  /** The last line that begins at or before this place, or the first one. */
  at(place: number): number {
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.start(middle) <= place) low = middle;
      else high = middle - 1;
    }
    return low;
  }
}
