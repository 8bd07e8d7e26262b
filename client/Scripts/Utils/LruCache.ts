/** Forgets what was used least recently once it is full. */
export class LRUCache<K, V> {
  readonly size: number;
  private readonly cache = new Map<K, V>();

  constructor(capacity?: number) {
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
    this.cache.delete(key);
    if (this.cache.size >= this.size) this.cache.delete(this.cache.keys().next().value!);
    this.cache.set(key, value);
  }
}
