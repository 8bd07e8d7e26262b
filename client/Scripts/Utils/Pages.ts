import { GONE, Latest } from "./latest";

export const PAGE_SIZE = 20;
/** So many rows before the end the next page is asked for. */
const AHEAD = 10;

/** The rows from `offset` on, a page of them at most; null when they cannot be had. */
export type Source<Row> = (offset: number) => Promise<readonly Row[] | null>;

/** A list that loads page by page while it is scrolled. */
export class Pages<Row> {
  rows: readonly Row[] = [];
  /** The first page has come, so that a list without rows is an empty one. */
  isLoaded = false;

  private source: Source<Row> | null = null;
  private hasMore = false;
  private isLoading = false;
  private readonly answer: Latest;

  constructor(
    owner: { readonly valid: boolean },
    private readonly changed: () => void,
    /** A page with fewer rows than this is the last. With 1, loading goes on until a page is empty. */
    private readonly fullPage = PAGE_SIZE,
  ) {
    this.answer = new Latest(owner);
  }

  /** From the first page on. The old rows stay until it has come; a page of theirs that comes later is dropped. */
  start(source: Source<Row>): Promise<void> {
    this.source = source;
    return this.load(true);
  }

  clear(): void {
    this.answer.drop();
    this.source = null;
    this.rows = [];
    this.isLoaded = this.isLoading = this.hasMore = false;
  }

  remove(isGone: (row: Row) => boolean): void {
    this.rows = this.rows.filter((row) => !isGone(row));
    this.changed();
  }

  /** Call this for every row that comes into view. */
  reached(index: number): void {
    if (index > this.rows.length - AHEAD) this.more();
  }

  /** The next page, unless one is on its way; the first one again if that has failed. */
  more(): void {
    if (this.isLoading || !this.source) return;
    if (this.hasMore || !this.isLoaded) this.load(!this.isLoaded);
  }

  private async load(anew: boolean): Promise<void> {
    this.isLoading = true;
    const page = await this.answer.of(this.source!(anew ? 0 : this.rows.length));
    if (page === GONE) return;
    this.isLoading = false;
    if (!page) return;
    this.hasMore = page.length >= this.fullPage;
    this.isLoaded = true;
    this.rows = anew ? page : [...this.rows, ...page];
    this.changed();
  }
}
