import type { Node } from "engine";
import type { UIRecord } from "./UIRecord";
import { UILayer } from "./types";
import { findUIOption, type UIName } from "./UIOptions";
import { recordKey } from "./UIRecord";
import { completeOption } from "./UIType";

/** The open views, bottom first. It decides which of them can be seen. */
export class UIHistory {
  records: UIRecord[] = [];

  /** `onLost` hears of a view that was destroyed without being closed. */
  constructor(private readonly onLost: () => void) {}

  get top(): UIRecord | undefined {
    return this.records.at(-1);
  }

  /** The view from which the next one opens. */
  get opener(): UIRecord | undefined {
    return this.records.findLast(({ isMessage }) => !isMessage);
  }

  /** The top one of those that cover the window. */
  get page(): UIRecord | undefined {
    return this.records.findLast(({ name }) => isFullscreen(name));
  }

  push(record: UIRecord): void {
    record.node.whenGone(() => this.lose(record));
    this.raise(record);
    this.clearDuplicateUI();
  }

  /** Puts the record on top, though a page or sheet stays under the messages. */
  raise(record: UIRecord): void {
    const others = this.records.filter((one) => one !== record);
    const isPopup = record.node.parent?.name === UILayer.PopupLayer;
    const above = isPopup ? [] : others.filter((one) => one.isMessage);
    this.records = [...others.filter((one) => !above.includes(one)), record, ...above];
    this.refresh();
  }

  /** The lowest open view of that name. */
  named(name: UIName): UIRecord | undefined {
    return this.records.find((record) => record.name === name);
  }

  of(node: Node): UIRecord | undefined {
    return this.records.find((record) => record.node === node);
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

  take(...gone: UIRecord[]): void {
    const left = this.records.filter((one) => !gone.includes(one));
    const parts = left.filter(({ page }) => page && gone.includes(page));
    this.records = left.filter((one) => !parts.includes(one));
    for (const part of parts) destroyRecord(part);
    this.refresh();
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
    this.onLost();
  }

  remove(record: UIRecord): void {
    this.take(record);
    destroyRecord(record);
  }
}

export function isFullscreen(name: UIName): boolean {
  const entry = findUIOption(name);
  return !!entry && completeOption(entry).fullscreen;
}

export function destroyRecord({ node, modal }: UIRecord): void {
  node.destroy();
  modal?.destroy();
}
