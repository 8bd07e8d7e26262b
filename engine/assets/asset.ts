/** "Bundle|path/in/the/bundle", without extension; or a web address. */
export type Address = string;

/** Loaded data that lives as long as somebody uses it. */
export abstract class Asset {
  valid = true;
  private uses = 0;

  constructor(readonly address: Address) {}

  retain(): this {
    this.uses++;
    return this;
  }

  release(): void {
    if (this.uses > 0 && --this.uses === 0) this.destroy();
  }

  get useCount(): number {
    return this.uses;
  }

  destroy(): void {
    if (!this.valid) return;
    this.valid = false;
    if (loaded.get(this.address) === this) loaded.delete(this.address);
    this.free();
  }

  protected abstract free(): void;
}

/** Everything in memory, by address. */
export const loaded = new Map<Address, Asset>();
