import type { Node, Point } from "engine";
import { stage } from "engine";
import { registerCustomerServicePages } from "client/Scripts/CustomerService/CustomerService";
import { provide, services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import type { UIOption } from "./UIType";
import { playAnimation } from "./UIAnimation";
import { destroyRecord, UIHistory } from "./UIHistory";
import { createModalNode, UILayers, type LayerName } from "./UILayers";
import { openView } from "./UIOpening";
import { findUIOption, UI, type UIName } from "./UIOptions";
import { UIQueue } from "./UIQueue";
import { completeOption } from "./UIType";
import type { UIRecord } from "./UIRecord";
import { UIView } from "./UIView2";
import type { OpenArgs, ParamsOf, ViewOf } from "./UIViews";

const ANSWER_LIMIT_MS = 3000;

/** Opens views by name over the current scene, stacks them and leads back through them. */
export class UIManager {
  private readonly layers = new UILayers();
  private readonly stack = new UIHistory();
  private queue = new UIQueue();
  /** Counts scene changes; a view asked for in an earlier scene is not opened. */
  private scene = 0;
  /** Settles when the pending `open` or `replace` has its answer; null when none is pending. */
  private opening: Promise<unknown> | null = null;

  constructor() {
    stage.events.on("before-scene", this.leaveScene, this);
  }

  /** Called by each scene that shows views, before it opens one. */
  init(): void {
    this.layers.build();
  }

  /**
   * Gives the view. One opening at a time: a call while another is pending gives nothing. After three
   * seconds it answers null, yet the view still comes when it is ready.
   */
  async open<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null | undefined> {
    const node = await this.openAlone(name, params, options);
    return node && viewOn<Name>(node);
  }

  /**
   * Like `open`, but it waits: for a pending opening instead of giving up, and for the view however long it takes.
   * For a view above one that holds the queue, and for one whose answer must not be missed.
   */
  async openWhenFree<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null> {
    const node = (await this.isFree()) ? await this.doOpen(name, params, options) : null;
    return node && viewOn<Name>(node);
  }

  /** Waits for a pending opening. False if the scene has ended meanwhile. */
  private async isFree(): Promise<boolean> {
    const { scene } = this;
    while (this.opening) await this.opening;
    return scene === this.scene;
  }

  private async openAlone(
    name: UIName,
    params: unknown,
    options?: Partial<UIOption>,
  ): Promise<Node | null | undefined> {
    if (this.opening) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const limit = new Promise<null>((resolve) => (timer = setTimeout(resolve, ANSWER_LIMIT_MS, null)));
    const steps = this.doOpen(name, params, options);
    // Logs a failure that comes after the time limit, when the caller has its answer already.
    steps.catch((error: unknown) => console.error("[open UI]", name, error));
    const answer = Promise.race([steps, limit]).finally(() => {
      clearTimeout(timer);
      this.opening = null;
    });
    this.opening = Promise.allSettled([answer]);
    return await answer;
  }

  private async doOpen(name: UIName, params?: unknown, options?: Partial<UIOption>): Promise<Node | null> {
    const option = name && this.getUIConfig(name, options);
    if (!option) return null;
    const shown = this.stack.shown(name, params);
    if (shown) return shown.node;
    const { layers, stack: history, scene } = this;
    return await openView({ name, params, option, layers, history, isWanted: () => scene === this.scene });
  }

  /**
   * For views that must be shown one after another: the next opens when the one before is gone. Gives the view
   * when its turn has come, or null if it did not open.
   */
  async openInQueue<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null> {
    const node = await this.queue.add(name, () => this.doOpen(name, params, options));
    return node && viewOn<Name>(node);
  }

  /** Closes the topmost view of that name. */
  async close(name: UIName | null | undefined): Promise<void> {
    const record = this.stack.records.findLast((one) => one.name === name);
    const option = record && this.getUIConfig(record.name);
    if (!option) return;
    this.stack.take(record);
    this.stack.refresh();
    if (option.emitTopUI) this.tellTop();
    if (option.animation) await playAnimation(record.node, option.animation, false);
    destroyRecord(record);
  }

  /** Closes the view of that name and everything above it. */
  closeFrom(name: UIName): void {
    if (!this.stack.named(name)) return;
    this.backTo(name);
    this.close(name);
  }

  back(): void {
    this.close(this.currentRoute?.name);
  }

  /**
   * Goes back to the view at `n`: -2 is the one under the top, -3 the next. Those between close without
   * animation.
   */
  go(n: number): void {
    if (n >= -1) return;
    const { records } = this.stack;
    for (const record of records.slice(Math.max(records.length + n + 1, 0), -1)) this.stack.remove(record);
    this.back();
  }

  /** Goes back to the view of that name, or one step if there is none. */
  backTo(name: UIName): void {
    const { records } = this.stack;
    const index = records.findIndex((record) => record.name === name);
    if (index < 0) this.back();
    else this.go(index - records.length);
  }

  /** Opens a view in place of the top one. Waits for a pending opening: most of these views show a reward. */
  async replace<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null | undefined> {
    const before = this.currentRoute;
    const layerBefore = before?.node.parent;
    const node = (await this.isFree()) ? await this.openAlone(name, params, options) : null;
    const isNew = !!node && this.currentRoute?.node === node && before?.node !== node;
    if (isNew && before && this.stack.records.at(-2) === before) {
      // A popup that follows a popup keeps its turn in the queue; a page may stay for long, and does not.
      if (node.parent === layerBefore) this.queue.handOver(before.node, node);
      this.stack.remove(before);
    }
    return node && viewOn<Name>(node);
  }

  /**
   * True and false are the two buttons; null means that the dialog was closed without either, went with its scene, or
   * went on to another question. Waits for a pending opening. Fails when no dialog opens.
   */
  confirm(params: ParamsOf<"Confirm">): Promise<boolean | null>;
  confirm<Name extends UIName>(params: ParamsOf<Name> & object, name: Name): Promise<boolean | null>;
  async confirm(params: object, name: UIName = UI.Confirm): Promise<boolean | null> {
    if (!(await this.isFree())) return null;
    const top = this.currentRoute;
    if (top?.name === name) {
      const answer = answerOf(top.node);
      await top.node.get(UIView)?.init(params);
      return await answer;
    }
    const { closeOnModalTap = false } = params as Partial<UIOption>;
    const node = await this.openAlone(name, params, { closeOnModalTap });
    // oxlint-disable-next-line prefer-promise-reject-errors
    if (!node) return await Promise.reject();
    return await answerOf(node);
  }

  toast(text: string, seconds = 2, position: Point | null = null): void {
    services.uiUtil.toast(text, seconds, position);
  }

  getUIConfig(name: UIName, options?: Partial<UIOption>): UIOption | null {
    const entry = findUIOption(name);
    if (entry) return completeOption(entry, options);
    console.error(`找不到UI配置: ${name}`);
    return null;
  }

  createModalNode(opacity?: number): Node {
    return createModalNode(opacity);
  }

  getUILayer(name: LayerName): Node | null {
    return this.layers.get(name);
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

  async preloadUI(name: UIName): Promise<void> {
    const option = this.getUIConfig(name);
    if (option) await AssetsHandler.loadPrefab(option.bundle, option.prefab);
  }

  /** `change` destroys what it drops, by `deleteRecord`. */
  handleHistory(change: (history: UIRecord[]) => UIRecord[]): void {
    this.stack.records = change(this.stack.records);
    this.stack.refresh();
    this.tellTop();
  }

  deleteRecord(record: UIRecord): void {
    destroyRecord(record);
  }

  deleteRecordIfExist(name: UIName): void {
    const record = this.stack.named(name);
    if (record) this.stack.remove(record);
  }

  clear(): void {
    const { records } = this.stack;
    this.stack.records = [];
    for (const record of records) destroyRecord(record);
  }

  /** 0: shown, 401: nobody is signed in, 500: it did not open, 501: this scene shows no views. */
  async openCustomerServicePage(name: UIName, params?: unknown): Promise<0 | 401 | 500 | 501> {
    if (!this.layers.get("BaseLayer")) return 501;
    if (!(Account.getUid() > 0) || !Account.getSid()) return 401;
    return (await this.openAlone(name, params)) ? 0 : 500;
  }

  /** The top view refetches what may have changed. */
  tellTop(): void {
    this.currentRoute?.node.get(UIView)?.onTop();
  }

  private leaveScene(): void {
    this.scene++;
    this.clear();
    this.queue.dismiss();
    this.queue = new UIQueue();
  }
}

/** The cast is safe: `Views` names the class of each view. */
function viewOn<Name extends UIName>(root: Node): ViewOf<Name> {
  return root.get(UIView) as ViewOf<Name>;
}

/** Ends the question that a dialog asks, as not answered. */
const dismissals = new WeakMap<Node, () => void>();

function answerOf(dialog: Node): Promise<boolean | null> {
  // Or "I see" under a notice would also buy what the dialog has asked about before.
  dismissals.get(dialog)?.();
  return new Promise((resolve) => {
    dismissals.set(dialog, () => resolve(null));
    dialog.once(ConfirmEvent.CONFIRM, () => resolve(true));
    dialog.once(ConfirmEvent.CANCEL, () => resolve(false));
    dialog.whenGone(() => resolve(null));
  });
}

export const uiManager = new UIManager();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    uiManager: UIManager;
  }
}
provide("uiManager", uiManager);
registerCustomerServicePages((view, params) => uiManager.openCustomerServicePage(view, params));
