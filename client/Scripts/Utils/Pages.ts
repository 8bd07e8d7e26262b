import type { Component } from "engine";
import type { ApiError } from "client/Scripts/Service/ApiError";
import { Need, type Answer, type NeedOptions } from "./need";

export const PAGE_SIZE = 20;
/** So many rows before the end the next page is asked for. */
const AHEAD = 10;

/** The rows from `offset` on, a page of them at most. */
export type Source<Row> = (offset: number) => Promise<Answer<readonly Row[]>>;

interface Options extends NeedOptions {
  /** A page with fewer rows than this is the last. With 1, loading goes on until a page is empty. */
  fullPage?: number;
}

interface Rows<Row> {
  rows: readonly Row[];
  hasMore: boolean;
}

/**
 * A list that loads page by page while it is scrolled. Like every `Need` it asks again for what did not come, and for
 * all of its rows when it is seen again, so that nobody loses his place.
 */
export class Pages<Row> {
  rows: readonly Row[] = [];
  /** The first page has come, so that a list without rows is an empty one. */
  isLoaded = false;

  private source: Source<Row> | null = null;
  private hasMore = false;
  /** Only the next page is wanted. */
  private isGrowing = false;
  private readonly need: Need<Rows<Row>>;

  constructor(
    owner: Component,
    private readonly changed: () => void,
    private readonly options: Options = {},
  ) {
    this.need = new Need(
      owner,
      () => this.source && this.load(this.source),
      (answer) => this.take(answer),
      options,
    );
  }

  /** The old rows stay until the new ones have come. */
  start(source: Source<Row>): Promise<void> {
    this.source = source;
    this.isGrowing = false;
    return this.need.ask();
  }

  /** Nothing is there any more. What comes later is asked for like everything else. */
  clear(): void {
    this.need.drop();
    this.rows = [];
    this.isLoaded = this.hasMore = this.isGrowing = false;
  }

  remove(isGone: (row: Row) => boolean): void {
    this.rows = this.rows.filter((row) => !isGone(row));
    // What is on its way may still have it.
    if (this.need.isPending) this.need.ask();
    this.changed();
  }

  /** Call this for every row that comes into view. */
  reached(index: number): void {
    if (index > this.rows.length - AHEAD) this.more();
  }

  /** The next page, unless one is on its way; the first one again if that has failed. */
  more(): void {
    if (this.need.isPending || (this.isLoaded && !this.hasMore)) return;
    this.isGrowing = this.isLoaded;
    this.need.ask();
  }

  private async load(source: Source<Row>): Promise<Answer<Rows<Row>>> {
    const before = this.rows.length;
    let rows = this.isGrowing ? this.rows : [];
    let hasMore: boolean;
    let lack: ApiError | null = null;
    do {
      const [error, page] = await source(rows.length);
      if (!page) return [error, null];
      lack ??= error;
      rows = [...rows, ...page];
      hasMore = page.length >= (this.options.fullPage ?? PAGE_SIZE);
    } while (hasMore && rows.length < before);
    return [lack, { rows, hasMore }] as Answer<Rows<Row>>;
  }

  private take({ rows, hasMore }: Rows<Row>): void {
    this.isGrowing = false;
    this.isLoaded = true;
    this.hasMore = hasMore;
    this.rows = rows;
    this.changed();
  }
}
