import { GONE, Latest } from "client/Scripts/Utils/latest";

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
    this.rows = [];
    this.isLoaded = this.isLoading = this.hasMore = false;
  }

  remove(isGone: (row: Row) => boolean): void {
    this.rows = this.rows.filter((row) => !isGone(row));
    this.changed();
  }

  /** To be told of every row that comes into view. */
  reached(index: number): void {
    if (this.hasMore && !this.isLoading && index > this.rows.length - AHEAD) this.load(false);
  }

  private async load(anew: boolean): Promise<void> {
    this.isLoading = true;
    const page = await this.answer.of(this.source!(anew ? 0 : this.rows.length));
    if (page === GONE) return;
    this.isLoading = false;
    if (!page) return;
    this.hasMore = page.length >= PAGE_SIZE;
    this.isLoaded = true;
    this.rows = anew ? page : [...this.rows, ...page];
    this.changed();
  }
}
