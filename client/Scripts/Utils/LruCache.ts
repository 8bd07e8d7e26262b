/** Forgets what was used least recently once it is full. */
export class LRUCache<K, V> {
  readonly size: number;
  private readonly cache = new Map<K, V>();

  constructor(
    capacity?: number,
    /** Called with every value that is evicted or replaced. */
    private readonly onForget?: (value: V) => void,
  ) {
    this.size = capacity || 20;
  }

  get(key: K): V | null {
    if (!this.cache.has(key)) return null;
    const value = this.cache.get(key)!;
    this.cache.delete(key);
    this.cache.set(key, value);
    return value;
  }

  set(key: K, value: V): void {
    this.forget(key);
    if (this.cache.size >= this.size) this.forget(this.cache.keys().next().value!);
    this.cache.set(key, value);
  }

  private forget(key: K): void {
    if (!this.cache.has(key)) return;
    const value = this.cache.get(key)!;
    this.cache.delete(key);
    this.onForget?.(value);
  }
}
