import { deviceNow, stage, type Node, type Point } from "engine";
import { provide, services } from "client/FirstScene/scripts/services";
import { isNotice } from "client/FirstScene/scripts/UI/Question";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { registerCustomerServicePages } from "client/Scripts/CustomerService/CustomerService";
import type { OpenPage } from "client/Scripts/CustomerService/pages";
import { Account } from "client/Scripts/Store/Account";
import { withResolvers } from "client/Scripts/Utils/SyncPromise";
import { answerOf } from "./answerOf";
import { OneAtATime } from "./OneAtATime";
import { OpenViews, viewOn, viewRoot } from "./OpenViews";
import { destroyRecord, isFullscreen } from "./UIHistory";
import { createModalNode, UILayers, type LayerName } from "./UILayers";
import { drawOnTop, openView } from "./UIOpening";
import { UI, type UIName } from "./UIOptions";
import { UIQueue } from "./UIQueue";
import type { UIRecord } from "./UIRecord";
import type { UIOption } from "./UIType";
import { UIView } from "./UIView2";
import type { OpenArgs, ParamsOf, ViewOf } from "./UIViews";

const ANSWER_LIMIT_MS = 3000;

/**
 * Opens views by name over the current scene. `OpenViews` closes them.
 *
 * | Call | For |
 * | --- | --- |
 * | `open` | what the player taps: while another view is still opening, the tap is dropped |
 * | `openWhenFree` | what must not be lost: an answer, a lobby, and messages |
 * | `openInQueue` | popups that come by themselves or several at once, one after another |
 *
 * Messages and receipts outlive a change of scene, unless `open` has opened them.
 */
export class UIManager extends OpenViews {
  private readonly layers = new UILayers();
  private queue = new UIQueue();
  /** Grows with each scene and each call to a page. What was asked for before does not open any more. */
  private era = 0;
  /** Settles when the next scene can show views. */
  private nextScene = withResolvers<void>();
  /** Views that are on their way to the screen. */
  private readonly coming = new Set<UIName>();
  private readonly openings = new OneAtATime(ANSWER_LIMIT_MS, (error) => console.error("[open UI]", error));

  constructor() {
    super();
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
   * takes. A view belongs to the scene in which it was asked for, unless it is a message or a receipt.
   */
  async openWhenFree<Name extends UIName>(
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null> {
    const askedAt = deviceNow();
    const node = await this.openLasting(name, options, async () =>
      (await this.isFree()) ? await this.doOpen(name, params, options, { askedAt }) : null,
    );
    return node && viewOn<Name>(node);
  }

  /**
   * A message or receipt that its scene or a call takes away, or that did not come in time, opens again after it. While a
   * page has called the player, receipts wait, except for what he has just asked for.
   */
  private async openLasting(
    name: UIName,
    options: Partial<UIOption> | undefined,
    open: () => Promise<Node | null>,
    isAskedFor = false,
  ): Promise<Node | null> {
    const option = this.getUIConfig(name, options);
    if (option?.isReceipt && !isAskedFor) await this.queue.callEnds();
    await this.sceneStands();
    const { era } = this;
    const again = () => this.openLasting(name, options, open);
    const isLasting = !!option && (option.isMessage || option.isReceipt);
    const node = await open();
    if (!node) return isLasting && era !== this.era ? await again() : null;
    if (isLasting) node.whenGone(() => era !== this.era && !this.leaving.has(node) && again());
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
  private async openInTurn(open: () => Promise<Node | null>): Promise<Node | null> {
    // Several may have waited: the first one begins to open, and the others wait for that one too.
    while (await this.isFree()) if (!this.openings.isBusy) return (await this.openings.run(open)) ?? null;
    return null;
  }

  private async doOpen(
    name: UIName,
    params?: unknown,
    options?: Partial<UIOption>,
    waiting?: { askedAt?: number; page?: UIRecord | undefined; untilTurn?: () => Promise<boolean> },
  ): Promise<Node | null> {
    const option = name && this.getUIConfig(name, options);
    if (!option) return null;
    const shown = this.stack.shown(name, params);
    if (shown) return this.raise(shown);
    const { layers, stack: history, era } = this;
    const page = waiting?.page ?? history.page;
    const isWanted = () => era === this.era && (!option.isUnasked || page === history.page);
    const when = { askedAt: deviceNow(), hasWaited: !!waiting, ...waiting };
    const opening = { name, params, option, layers, history, isWanted, ...when };
    this.coming.add(name);
    const node = await openView(opening).finally(() => this.coming.delete(name));
    this.queue.refresh();
    return node;
  }

  isComing(name: UIName): boolean {
    return this.coming.has(name);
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
    // By its turn the player may have gone on to another page.
    const { page } = this.stack;
    const open = (untilTurn: () => Promise<boolean>) =>
      this.doOpen(name, params, options, { page, untilTurn });
    const node = await this.openLasting(name, options, () =>
      this.queue.add({ name, isPage: isFullscreen(name), open }),
    );
    return node && viewOn<Name>(node);
  }

  /**
   * Back to an open page on which the player is needed until `end`, as at a table. What lies above it goes, and what he
   * has asked for does not come any more. Messages, receipts and what waits for its turn come after `end`.
   */
  callTo(name: UIName, end: Promise<unknown>): void {
    const record = this.stack.named(name);
    if (!record) return;
    const gone = this.stack.records.slice(this.stack.records.indexOf(record) + 1);
    this.era++;
    this.cutIn(name, end);
    if (!gone.length) return;
    this.stack.take(...gone);
    for (const one of gone) destroyRecord(one);
    this.tellClosed();
    this.tellTop();
  }

  /** What can wait does not come over that view before `end`, unless the player goes on to another page. */
  cutIn(name: UIName, end: Promise<unknown>): void {
    const record = this.stack.named(name);
    if (record) this.queue.cutIn(record.node, end);
  }

  /** Opens a view in place of the top one. Waits for a pending opening: most of these views show a reward. */
  async replace<Name extends UIName>(name: Name, ...args: OpenArgs<Name>): Promise<ViewOf<Name> | null> {
    return await this.replaceViewOf(this.stack.opener?.node, name, ...args);
  }

  /** Opens a view in place of the one that the node is in, which stays until the new one is there. */
  async replaceViewOf<Name extends UIName>(
    part: Node | undefined,
    name: Name,
    ...[params, options]: OpenArgs<Name>
  ): Promise<ViewOf<Name> | null> {
    const before = part && viewRoot(part);
    const takeOver = async () => {
      const after = await this.doOpen(name, params, options);
      const record = before && before !== after && this.stack.of(before);
      if (!after || !record) return after;
      if (!isFullscreen(name)) this.queue.handOver(before, after);
      this.stack.remove(record);
      return after;
    };
    const node = await this.openLasting(name, options, () => this.openInTurn(takeOver), true);
    return node && viewOn<Name>(node);
  }

  /**
   * True and false are the two buttons; null means that the dialog was closed without either, went with its page or scene,
   * or went on to another question. A notice stays below the next dialog until it was read. Waits for a pending opening.
   * Fails when no dialog opens.
   */
  confirm(params: ParamsOf<"Confirm">): Promise<boolean | null>;
  confirm<Name extends UIName>(params: ParamsOf<Name> & object, name: Name): Promise<boolean | null>;
  async confirm(params: object, name: UIName = UI.Confirm): Promise<boolean | null> {
    const { closeOnModalTap = false, isMessage = false } = params as Partial<UIOption>;
    const goesWithPage = !isMessage && !isNotice(params);
    for (;;) {
      await this.sceneStands();
      const { era } = this;
      const answer = await this.ask(name, params, { closeOnModalTap, isMessage, goesWithPage });
      // A message that went with its scene is shown again in the next one, and after a call.
      if (answer !== null || !isMessage || era === this.era) return answer;
      await this.queue.callEnds();
    }
  }

  private async ask(name: UIName, params: object, options: Partial<UIOption>): Promise<boolean | null> {
    const { scene } = this;
    if (!(await this.isFree())) return null;
    const top = this.currentRoute;
    const isAsking = top?.name === name && !top.isMessage && !isNotice(top.params ?? {});
    if (isAsking && !options.isMessage) {
      top.params = params;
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

  createModalNode(opacity?: number): Node {
    return createModalNode(opacity);
  }

  getUILayer(name: LayerName): Node | null {
    return this.layers.get(name);
  }

  async preloadUI(name: UIName): Promise<void> {
    const option = this.getUIConfig(name);
    if (option) await AssetsHandler.loadPrefab(option.bundle, option.prefab);
  }

  /** 0: shown, 401: nobody is signed in, 500: it did not open, 501: this scene shows no views. */
  async openCustomerServicePage(...[name, params]: Parameters<OpenPage>): Promise<0 | 401 | 500 | 501> {
    if (!this.layers.get("BaseLayer")) return 501;
    if (!(Account.getUid() > 0) || !Account.getSid()) return 401;
    return (await this.openings.run(() => this.doOpen(name, params))) ? 0 : 500;
  }

  private leaveScene(): void {
    this.scene++;
    this.era++;
    for (const record of this.stack.records.splice(0)) destroyRecord(record);
    this.queue.dismiss();
    this.queue = new UIQueue();
  }
}

export const uiManager = new UIManager();

declare module "client/FirstScene/scripts/services" {
  interface Services {
    uiManager: UIManager;
  }
}
provide("uiManager", uiManager);
registerCustomerServicePages((view, params) => uiManager.openCustomerServicePage(view, params));
