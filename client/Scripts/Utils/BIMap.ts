let mapCount = 0;

/** Finds an object by its key and the key by the object, which carries a hidden id of this map. */
export class BIMap<T extends object> {
  private readonly bid = `_bi_${++mapCount}`;
  private _count = 1;
  private readonly _data = new Map<string, T | string>();

  set(key: string, value: T | null | undefined): void {
    if (!key || !value) return;
    if (!this.idOf(value)) {
      Object.defineProperty(value, this.bid, { value: `_bi_${this._count++}`, configurable: true });
    }
    this._data.set(key, value);
    this._data.set(this.idOf(value)!, key);
  }

  get(key: string): T | undefined {
    return this._data.get(key) as T | undefined;
  }

  getKey(value: T): string {
    return (this._data.get(this.idOf(value) ?? "") as string | undefined) ?? "";
  }

  has(value: T | string | null | undefined): boolean {
    if (typeof value === "string") return this._data.has(value);
    return !!value && this._data.has(this.getKey(value));
  }

  delete(value: T | string): void {
    const key = typeof value === "string" ? value : this.getKey(value);
    const object = this.get(key);
    const id = typeof object === "object" && this.idOf(object);
    if (!id) return;
    this._data.delete(key);
    this._data.delete(id);
  }

  /** Visits the entries of both directions: key to object, and id to key. */
  forEach(fn: (value: T | string, entryKey: string) => void): void {
    // oxlint-disable-next-line unicorn/no-array-for-each
    this._data.forEach(fn);
  }

  clear(): void {
    this._data.clear();
  }

  private idOf(value: T): string | undefined {
    return Reflect.get(value, this.bid) as string | undefined;
  }
}
