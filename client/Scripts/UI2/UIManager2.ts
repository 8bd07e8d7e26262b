import type { Node, Point } from "engine";
import { stage } from "engine";
import { registerCustomerServicePages } from "client/Scripts/CustomerService/CustomerService";
import { provide, services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { runHooks } from "client/Scripts/hooks";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { withResolvers } from "client/Scripts/Utils/SyncPromise";
import type { UIOption } from "./UIType";
import { playAnimation } from "./UIAnimation";
import { OneAtATime } from "./OneAtATime";
import { destroyRecord, isFullscreen, UIHistory } from "./UIHistory";
import { createModalNode, UILayers, type LayerName } from "./UILayers";
import { drawOnTop, openView } from "./UIOpening";
import { findUIOption, UI, type UIName } from "./UIOptions";
import { UIQueue } from "./UIQueue";
import { completeOption } from "./UIType";
import type { UIRecord } from "./UIRecord";
import { UIView } from "./UIView2";
import type { OpenArgs, ParamsOf, ViewOf } from "./UIViews";

const ANSWER_LIMIT_MS = 3000;

/**
 * Opens views by name over the current scene, stacks them and leads back through them.
 *
 * | Call | For |
 * | --- | --- |
 * | `open` | what the player taps: while another view is still opening, the tap is dropped |
 * | `openWhenFree` | what must not be lost: an answer, a lobby, and messages, which outlive a change of scene |
 * | `openInQueue` | popups that come by themselves or several at once, one after another |
 */
export class UIManager {
  private readonly layers = new UILayers();
  private readonly stack = new UIHistory(() => this.tellClosed());
  private queue = new UIQueue();
  /** Counts scene changes; a view asked for in an earlier scene is not opened. */
  private scene = 0;
  /** Settles when the next scene can show views. */
  private nextScene = withResolvers<void>();
  private isTellingClosed = false;
  /** Views that were closed. Some are still moving out. */
  private readonly leaving = new WeakSet<Node>();
  private readonly openings = new OneAtATime(ANSWER_LIMIT_MS, (error) => console.error("[open UI]", error));

  constructor() {
    stage.events.on("before-scene", this.leaveScene, this);
  }

  /** Called by each scene that shows views, before it opens one. */
  init(): void {
    this.layers.build();
    this.nextScene.resolve();
    this.nextScene = withResolvers();
  }

  /**
   * Gives the view. One opening at a time: a call while another is pending gives nothing. After three
   * seconds it answers null, yet the view still comes when it is ready.
   */
  async open<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null | undefined> {
    const node = await this.openings.run(() => this.doOpen(name, params, options));
    return node && viewOn<Name>(node);
  }

  /**
   * Like `open`, but it waits: for a scene that shows views, for a pending opening, and for the view however long it
   * takes. A view belongs to the scene in which it was asked for, unless it is a message.
   */
  async openWhenFree<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null> {
    const askedAt = Date.now();
    const node = await this.openLasting(name, options, async () =>
      (await this.isFree()) ? await this.doOpen(name, params, options, { askedAt }) : null,
    );
    return node && viewOn<Name>(node);
  }

  /** A message that its scene takes away, or that did not come in time, opens again in the next one. */
  private async openLasting(
    name: UIName,
    options: Partial<UIOption> | undefined,
    open: () => Promise<Node | null>,
  ): Promise<Node | null> {
    await this.sceneStands();
    const { scene } = this;
    const again = () => this.openLasting(name, options, open);
    const isMessage = !!this.getUIConfig(name, options)?.isMessage;
    const node = await open();
    if (!node) return isMessage && scene !== this.scene ? await again() : null;
    if (isMessage) node.whenGone(() => scene !== this.scene && !this.leaving.has(node) && again());
    return node;
  }

  private async sceneStands(): Promise<void> {
    while (!this.layers.get("BaseLayer")) await this.nextScene.promise;
  }

  /** Waits until the scene shows views and no opening is pending. False if the scene has ended meanwhile. */
  private async isFree(): Promise<boolean> {
    await this.sceneStands();
    const { scene } = this;
    await this.openings.idle();
    return scene === this.scene;
  }

  /** As `open` does it, though it waits for its turn. */
  private async openInTurn(open: () => Promise<Node | null>): Promise<Node | null | undefined> {
    // Of several that have waited, the first one to go on leaves the others waiting again.
    while (await this.isFree()) if (!this.openings.isBusy) return await this.openings.run(open);
    return null;
  }

  private async doOpen(
    name: UIName,
    params?: unknown,
    options?: Partial<UIOption>,
    waiting: { askedAt?: number; untilTurn?: () => Promise<boolean> } = {},
  ): Promise<Node | null> {
    const option = name && this.getUIConfig(name, options);
    if (!option) return null;
    const shown = this.stack.shown(name, params);
    if (shown) return this.raise(shown);
    const { layers, stack: history, scene } = this;
    const { page } = history;
    const isWanted = () => scene === this.scene && (!option.isUnasked || page === history.page);
    const opening = { name, params, option, layers, history, isWanted, askedAt: Date.now(), ...waiting };
    const node = await openView(opening);
    this.queue.refresh();
    return node;
  }

  /** A view that is open already comes to the top. */
  private raise(record: UIRecord): Node {
    const { top } = this.stack;
    this.stack.raise(record);
    if (this.stack.top !== top) {
      drawOnTop(record, this.stack, this.layers);
      this.queue.refresh();
      this.tellTop();
    }
    return record.node;
  }

  /**
   * For views that must be shown one after another: the next opens when the one before is gone or covered by a page.
   * Gives the view when its turn has come, or null if it did not open.
   */
  async openInQueue<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null> {
    const open = (untilTurn: () => Promise<boolean>) => this.doOpen(name, params, options, { untilTurn });
    const node = await this.openLasting(name, options, () =>
      this.queue.add({ name, isPage: isFullscreen(name), open }),
    );
    return node && viewOn<Name>(node);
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
  backTo(name: UIName): void {
    const record = this.stack.named(name);
    if (record) this.leave(this.above(record));
    else this.go(-2);
  }

  private above(record: UIRecord): UIRecord[] {
    const { records } = this.stack;
    return records.slice(records.indexOf(record) + 1).filter(({ isMessage }) => !isMessage);
  }

  /** Opens a view in place of the top one. Waits for a pending opening: most of these views show a reward. */
  async replace<Name extends UIName>(
    name: Name,
    ...args: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null | undefined> {
    return await this.replaceViewOf(this.stack.opener?.node, name, ...args);
  }

  /** Opens a view in place of the one that the node is in, which stays until the new one is there. */
  async replaceViewOf<Name extends UIName>(
    part: Node | undefined,
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null | undefined> {
    const before = part && viewRoot(part);
    const node = await this.openInTurn(async () => {
      const after = await this.doOpen(name, params, options);
      const record = before && before !== after && this.stack.of(before);
      if (!after || !record) return after;
      if (!isFullscreen(name)) this.queue.handOver(before, after);
      this.stack.remove(record);
      return after;
    });
    return node && viewOn<Name>(node);
  }

  /**
   * True and false are the two buttons; null means that the dialog was closed without either, went with its scene, or
   * went on to another question. Waits for a pending opening. Fails when no dialog opens.
   */
  confirm(params: ParamsOf<"Confirm">): Promise<boolean | null>;
  confirm<Name extends UIName>(params: ParamsOf<Name> & object, name: Name): Promise<boolean | null>;
  async confirm(params: object, name: UIName = UI.Confirm): Promise<boolean | null> {
    const { closeOnModalTap = false, isMessage = false } = params as Partial<UIOption>;
    await this.sceneStands();
    const { scene } = this;
    const answer = await this.ask(name, params, { closeOnModalTap, isMessage });
    // A message that went with its scene is shown again in the next one.
    return answer === null && isMessage && scene !== this.scene ? await this.confirm(params, name) : answer;
  }

  private async ask(name: UIName, params: object, options: Partial<UIOption>): Promise<boolean | null> {
    const { scene } = this;
    if (!(await this.isFree())) return null;
    const top = this.currentRoute;
    if (top?.name === name && !top.isMessage && !options.isMessage) {
      const answer = answerOf(top.node);
      await top.node.get(UIView)?.init(params);
      return await answer;
    }
    const node = await this.openInTurn(() => this.doOpen(name, params, options));
    if (!node && scene !== this.scene) return null;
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

  /** Removes every view but messages, without animation. */
  clear(): void {
    const gone = this.stack.records.filter(({ isMessage }) => !isMessage);
    this.stack.take(...gone);
    for (const record of gone) destroyRecord(record);
  }

  /** 0: shown, 401: nobody is signed in, 500: it did not open, 501: this scene shows no views. */
  async openCustomerServicePage(name: UIName, params?: unknown): Promise<0 | 401 | 500 | 501> {
    if (!this.layers.get("BaseLayer")) return 501;
    if (!(Account.getUid() > 0) || !Account.getSid()) return 401;
    return (await this.openings.run(() => this.doOpen(name, params))) ? 0 : 500;
  }

  /** The top view refetches what may have changed. */
  tellTop(): void {
    this.currentRoute?.node.get(UIView)?.onTop();
  }

  /** Runs the hooks once for all views that go together. */
  private tellClosed(): void {
    if (this.isTellingClosed) return;
    const { scene } = this;
    this.isTellingClosed = true;
    setTimeout(() => {
      this.isTellingClosed = false;
      if (scene === this.scene) runHooks("viewsClosed");
    }, 0);
  }

  private leaveScene(): void {
    this.scene++;
    for (const record of this.stack.records.splice(0)) destroyRecord(record);
    this.queue.dismiss();
    this.queue = new UIQueue();
  }
}

/** The cast is safe: the registry names the class of each view. */
function viewOn<Name extends UIName>(root: Node): ViewOf<Name> {
  return root.get(UIView) as ViewOf<Name>;
}

/** The root of the view that the node is in. */
function viewRoot(node: Node): Node | null {
  if (node.get(UIView)?.route.name) return node;
  return node.parent && viewRoot(node.parent);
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
