import type { UIRecord } from "./UIRecord";
import { findUIOption, type UIName } from "./UIOptions";
import { recordKey } from "./UIRecord";
import { completeOption } from "./UIType";

/** The open views, bottom first. It decides which of them can be seen. */
export class UIHistory {
  records: UIRecord[] = [];

  get top(): UIRecord | undefined {
    return this.records.at(-1);
  }

  push(record: UIRecord): void {
    this.records.push(record);
    record.node.whenGone(() => this.lose(record));
    this.refresh();
    this.clearDuplicateUI();
  }

  /** The lowest open view of that name. */
  named(name: UIName): UIRecord | undefined {
    return this.records.find((record) => record.name === name);
  }

  find(name: UIName, params: unknown): UIRecord | undefined {
    const key = recordKey(name, params);
    return this.records.find((record) => recordKey(record.name, record.params) === key);
  }

  /** The topmost visible view of that name and parameters. Without parameters the name alone counts. */
  shown(name: UIName, params: unknown): UIRecord | undefined {
    const key = recordKey(name, params);
    return this.records.findLast(
      (one) =>
        one.name === name &&
        one.node.valid &&
        one.node.active &&
        (params === undefined || recordKey(name, one.params) === key),
    );
  }

  take(record: UIRecord): void {
    this.records = this.records.filter((one) => one !== record);
  }

  /** From the top down to the first view that covers the window; what lies below that is hidden. */
  refresh(): void {
    let covered = false;
    for (const { name, node } of this.records.toReversed()) {
      if (node.valid) node.active = !covered;
      covered ||= isFullscreen(name);
    }
  }

  /** The same page opened twice in a row is one page: the newer one. */
  private clearDuplicateUI(): void {
    const keys = this.records.map((record) => recordKey(record.name, record.params));
    const older = this.records.filter((_, index) => keys[index] === keys[index + 1]);
    for (const record of older) this.remove(record);
  }

  /** Removes the record and the backdrop of a view that was destroyed without being closed. */
  private lose(record: UIRecord): void {
    if (!this.records.includes(record)) return;
    this.remove(record);
    this.refresh();
  }

  remove(record: UIRecord): void {
    this.take(record);
    destroyRecord(record);
  }
}

function isFullscreen(name: UIName): boolean {
  const entry = findUIOption(name);
  return !!entry && completeOption(entry).fullscreen;
}

export function destroyRecord({ node, modal }: UIRecord): void {
  node.destroy();
  modal?.destroy();
}
