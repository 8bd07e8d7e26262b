/** One record for each player, made when first asked for. */
export abstract class PerPlayer<Entry> {
  private readonly entries = new Map<number, Entry>();

  protected abstract create(): Entry;

  of(uid: number): Entry {
    let entry = this.entries.get(uid);
    if (!entry) this.entries.set(uid, (entry = this.create()));
    return entry;
  }
}
