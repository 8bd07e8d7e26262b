import type { Node } from "engine";
import { runHooks } from "client/Scripts/hooks";
import { playAnimation } from "./UIAnimation";
import { destroyRecord, UIHistory } from "./UIHistory";
import { findUIOption, type UIName } from "./UIOptions";
import type { UIRecord } from "./UIRecord";
import { completeOption, type UIOption } from "./UIType";
import { UIView } from "./UIView2";
import type { ViewOf } from "./UIViews";

/** The views that are open: finds them, closes them and leads back through them. */
export class OpenViews {
  protected readonly stack = new UIHistory(() => this.tellClosed());
  /** Counts scene changes; a view asked for in an earlier scene is not opened. */
  protected scene = 0;
  /** Views that were closed. Some are still moving out. */
  protected readonly leaving = new WeakSet<Node>();
  private isTellingClosed = false;

  getUIConfig(name: UIName, options?: Partial<UIOption>): UIOption | null {
    const entry = findUIOption(name);
    if (entry) return completeOption(entry, options);
    console.error(`找不到UI配置: ${name}`);
    return null;
  }

  findRecord(name: UIName, params?: unknown): UIRecord | undefined {
    return this.stack.find(name, params);
  }

  isUIActive(name: UIName, params?: unknown): boolean {
    return !!this.stack.shown(name, params);
  }

  isTopUI(name: UIName): boolean {
    return this.currentRoute?.name === name;
  }

  getUI<Name extends UIName>(name: Name): ViewOf<Name> | undefined {
    const record = this.stack.named(name);
    return record && viewOn<Name>(record.node);
  }

  get currentRoute(): UIRecord | undefined {
    return this.stack.top;
  }

  /** Closes the topmost view of that name. Whoever has the view closes it by `view.close()`. */
  async close(name: UIName | null | undefined): Promise<void> {
    const record = this.stack.records.findLast((one) => one.name === name);
    if (record) await this.leave([record]);
  }

  /**
   * Closes the very view that the node is in, wherever it lies; one that is still coming in does not open. It may stay
   * on screen for some seconds more, as for coins that fly, while the player goes on.
   */
  async closeViewOf(node: Node, seconds = 0): Promise<void> {
    const root = viewRoot(node);
    const record = root && this.stack.of(root);
    if (record) await this.leave([record], seconds);
    else if (root && !this.leaving.has(root)) root.destroy();
  }

  /** Takes the views off the stack. The highest one goes with its animation, the others at once. */
  private async leave(records: UIRecord[], seconds = 0): Promise<void> {
    const last = records.at(-1);
    const option = last && this.getUIConfig(last.name);
    if (!option) return;
    this.stack.take(...records);
    this.leaving.add(last.node);
    for (const record of records.slice(0, -1)) destroyRecord(record);
    this.tellClosed();
    if (option.emitTopUI) this.tellTop();
    // Under a page nothing moves, and nobody sees it.
    if (last.node.active && seconds) {
      last.modal?.destroy();
      await last.node.get(UIView)?.wait(seconds);
    } else if (last.node.active && option.animation) await playAnimation(last.node, option.animation, false);
    destroyRecord(last);
  }

  /** Closes the view of that name and what lies above it, up to the first view of the names in `upTo`. Messages stay. */
  closeFrom(name: UIName, upTo: readonly UIName[] = []): void {
    const record = this.stack.named(name);
    if (!record) return;
    const above = this.above(record);
    const end = above.findIndex((one) => upTo.includes(one.name));
    this.leave([record, ...above.slice(0, end < 0 ? above.length : end)]);
  }

  back(): void {
    this.leave(this.stack.records.slice(-1));
  }

  /** Goes back to the view at `n`: -2 is the one under the top, -3 the next. Messages do not count, and stay. */
  go(n: number): void {
    if (n >= -1) return;
    const records = this.stack.records.filter(({ isMessage }) => !isMessage);
    this.leave(records.slice(Math.max(records.length + n + 1, 0)));
  }

  /** Closes everything above the view of that name but messages, or goes one step back if there is none. */
  backTo(name: UIName, { keepsReceipts = false } = {}): void {
    const record = this.stack.named(name);
    if (record) this.leave(this.above(record).filter((one) => !keepsReceipts || !this.isReceipt(one)));
    else this.go(-2);
  }

  protected above(record: UIRecord): UIRecord[] {
    const { records } = this.stack;
    return records.slice(records.indexOf(record) + 1).filter(({ isMessage }) => !isMessage);
  }

  /** `change` destroys what it drops, by `deleteRecord`. */
  handleHistory(change: (history: UIRecord[]) => UIRecord[]): void {
    this.stack.records = change(this.stack.records);
    this.stack.refresh();
    this.tellClosed();
    this.tellTop();
  }

  deleteRecord(record: UIRecord): void {
    destroyRecord(record);
  }

  deleteRecordIfExist(name: UIName): void {
    const record = this.stack.named(name);
    if (!record) return;
    this.stack.remove(record);
    this.tellClosed();
  }

  /** Removes every view but messages, without animation. The next scene shows the receipts that are kept. */
  clear({ keepsReceipts = false } = {}): void {
    const isKept = (record: UIRecord) => record.isMessage || (keepsReceipts && this.isReceipt(record));
    const gone = this.stack.records.filter((record) => !isKept(record));
    this.stack.take(...gone);
    for (const record of gone) {
      this.leaving.add(record.node);
      destroyRecord(record);
    }
  }

  private isReceipt({ name }: UIRecord): boolean {
    return !!this.getUIConfig(name)?.isReceipt;
  }

  /** The top view refetches what may have changed. */
  tellTop(): void {
    this.currentRoute?.node.get(UIView)?.onTop();
  }

  /** Runs the hooks once for all views that go together. */
  protected tellClosed(): void {
    if (this.isTellingClosed) return;
    const { scene } = this;
    this.isTellingClosed = true;
    setTimeout(() => {
      this.isTellingClosed = false;
      if (scene === this.scene) runHooks("viewsClosed");
    }, 0);
  }
}

/** The cast is safe: the registry names the class of each view. */
export function viewOn<Name extends UIName>(root: Node): ViewOf<Name> {
  return root.get(UIView) as ViewOf<Name>;
}

/** The root of the view that the node is in. */
export function viewRoot(node: Node): Node | null {
  if (node.get(UIView)?.route.name) return node;
  return node.parent && viewRoot(node.parent);
}
