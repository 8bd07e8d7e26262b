import { component, Component, Node, stage, type Point, type Prefab, type PrefabAsset } from "engine";
import type { Receiver } from "client/Common/Scripts/Gift/GiftReceiver";
import type { GiftOrder } from "client/Common/Scripts/Gift/sendGift";
import type { GiftDoubleHit } from "client/shop/Gift/Scripts/GiftDoubleHit";
import { provide, services } from "client/FirstScene/scripts/services";
import { isNotice } from "client/FirstScene/scripts/UI/Question";
import { Confirm, type ConfirmOptions } from "client/Scripts/Component/Confirm";
import { Danmu, type GroupLine } from "client/Scripts/Component/Danmu";
import { LoadingSpinner } from "client/Scripts/Component/LoadingSpinner";
import { Toast } from "client/Scripts/Component/Toast";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CoinGoodsId, SendGiftType } from "client/Scripts/Service/Constant";
import { ConfirmEvent, CurrencyType } from "client/Scripts/Service/Enums";
import { shield } from "client/Scripts/UI2/UILayers";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { ParamsOf } from "client/Scripts/UI2/UIViews";
import type { Barrage } from "client/Scripts/ZozAdaptor/push/barrage";
import type { ChatLine, GiftLine } from "client/Scripts/ZozAdaptor/push/danmaku";
import { noRepeat } from "./decorators";
import { isInFront } from "./inFront";
import { queueBarrage } from "./overlay/barrages";
import { flyCurrency } from "./overlay/currencyFlight";
import * as dialogs from "./overlay/dialogs";
import { showGift } from "./overlay/gifts";
import { showPrefab } from "./overlay/prefabs";
import { Util } from "./Util";

/** Drawing orders in the scene; views stand at 10 and 100. */
const ORDER = { toast: 1001, overlay: 1000, hint: 998 };
/** Design units from the middle of a toast to the spinner below it. */
const BELOW_TOAST = 180;
const LONGEST_LOADING_MS = 20_000;

/**
 * Shows what lies over the scene without being a view: toasts, the spinner, questions, hints. Lives on a node
 * that survives every scene.
 */
@component("UIUtil")
export class UIUtil extends Component {
  toastPrefab!: Prefab<Toast>;
  loadingPrefab!: Prefab<LoadingSpinner>;
  noNetworkPrefab!: Prefab;
  confirmPrefab!: Prefab<Confirm>;

  private toastNode: Node | null = null;
  private spinner: LoadingSpinner | null = null;
  private loadingTimer: ReturnType<typeof setTimeout> | undefined;
  private noNetworkNode: Node | null = null;
  private giftDoubleHitNode: Node | null = null;
  private currencyList: object[] = [];

  static getInstance(): UIUtil {
    return services.uiUtil;
  }

  override onLoad(): void {
    provide("uiUtil", this);
  }

  override start(): void {
    stage.persist(this.node);
    this.listen(stage.events, "before-scene", this.keepToast);
  }

  /** Null, with a log line, when there is no scene to put it on or it cannot be made. */
  appendToScene(what: Pick<Prefab | PrefabAsset, "create"> | Node, order: number): Node | null {
    try {
      const node = "create" in what ? what.create() : what;
      if (!stage.scene) throw new Error("There is no scene yet");
      node.zIndex = order;
      stage.scene.append(node);
      return node;
    } catch (error) {
      console.error("appendToScene error", error);
      return null;
    }
  }

  toast(text: unknown, seconds = 2, position: Point | null = null): void {
    if (typeof text !== "string" || !text.trim()) return;
    this.toastNode?.destroy();
    this.toastNode = this.appendToScene(this.toastPrefab, ORDER.toast);
    if (!this.toastNode) return;
    if (position) Util.setWorldPosition(this.toastNode, position);
    this.toastNode.need(Toast).setData(text, seconds);
    this.placeSpinner();
  }

  /** A toast is read to its end, also when the scene changes. */
  private keepToast(): void {
    if (this.toastNode?.valid) keepInPlace(this.toastNode);
  }

  /** Below a toast, which would lie on it. */
  private placeSpinner(): void {
    if (this.spinner?.valid) this.spinner.sign.y = this.toastNode?.valid ? -BELOW_TOAST : 0;
  }

  /**
   * Takes all touches for `ms`, counted from the last call, and then hides itself. For work that may take longer it goes
   * on as a mere sign for a while.
   */
  showLoading(ms = 5000, goesOn = false): void {
    if (!this.spinner?.valid)
      this.spinner = this.appendToScene(this.loadingPrefab, ORDER.overlay)?.get(LoadingSpinner) ?? null;
    if (!this.spinner) return;
    this.spinner.node.active = this.spinner.shield.enabled = true;
    this.placeSpinner();
    clearTimeout(this.loadingTimer);
    this.loadingTimer = setTimeout(() => (goesOn ? this.lightenLoading() : this.hideLoading()), ms);
  }

  private lightenLoading(): void {
    if (this.spinner?.valid) this.spinner.shield.enabled = false;
    this.loadingTimer = setTimeout(() => this.hideLoading(), LONGEST_LOADING_MS);
  }

  hideLoading(): void {
    clearTimeout(this.loadingTimer);
    if (this.spinner?.valid) this.spinner.node.active = false;
  }

  showNoNetworkHint(): void {
    if (this.noNetworkNode?.valid) return;
    this.noNetworkNode = this.appendToScene(this.noNetworkPrefab, ORDER.hint);
  }

  hideNoNetworkHint(): void {
    this.noNetworkNode?.destroy();
    this.noNetworkNode = null;
  }

  /**
   * For questions that no view may cover, and for where there are no views. True and false are the two buttons; null when
   * the dialog went with its scene, or another one took its place. A notice with other words stays below until it was
   * read, and with `isMessage` also outlives a change of scene.
   */
  showConfirm({
    parent = stage.scene!,
    ...options
  }: ConfirmOptions & { parent?: Node }): Promise<boolean | null> {
    for (const older of parent.children.flatMap((child) => child.get(Confirm) ?? []))
      if (!isNotice(older.options) || older.options.desc === options.desc) older.node.destroy();
    const node = this.confirmPrefab.create();
    node.zIndex = ORDER.overlay;
    parent.append(node);
    const dialog = node.need(Confirm);
    dialog.init(options);
    shield(node);
    if (options.isMessage) dialog.listen(stage.events, "before-scene", () => keepInPlace(node));
    return new Promise((resolve) => {
      const answer = (value: boolean) => () => {
        resolve(value);
        node.destroy();
      };
      node.once(ConfirmEvent.CONFIRM, answer(true));
      node.once(ConfirmEvent.CANCEL, answer(false));
      node.whenGone(() => resolve(null));
    });
  }

  /** The user agreement or, for kind "privacy", the privacy policy. `direct` shows it without asking for consent. */
  showPrivacy(kind: string, direct = false, parent: Node | null = null): Promise<void> {
    return dialogs.showPrivacy(kind, direct, parent);
  }

  /** Rejects when the dialog fails. */
  showCertificationDialog(params: unknown): Promise<void> {
    return dialogs.showCertification(params);
  }

  showChooseAccountAlert(params: unknown): Promise<void> {
    return dialogs.showAccountChoice(params);
  }

  showSaveAccountAlert(params: unknown): Promise<void> {
    return dialogs.showSaveAccount(params);
  }

  async showDanmu(line: ChatLine): Promise<void> {
    (await this.newDanmu())?.setTextDanmu(line);
  }

  async showReceiveGiftDanmu(gift: GiftLine): Promise<void> {
    (await this.newDanmu())?.setGiftDanmu(gift);
  }

  /** After `delay` ms. Inside a `page` it flies below that page's dialogs, and ends with the page. */
  async showGroupDanmu(line: GroupLine, delay: number, page?: Node): Promise<void> {
    const danmu = await this.newDanmu(page);
    danmu?.after(delay / 1000, () => danmu.setGroupDanmu(line));
  }

  /** None for a line that nobody sees pass. */
  private async newDanmu(parent?: Node): Promise<Danmu | null> {
    if (!isInFront()) return null;
    return (await showPrefab("Common", "Prefab/Danmu", parent))?.get(Danmu) ?? null;
  }

  /** Shows an announcement to the whole server; they are shown one after another. */
  async showGlobalBarrage(barrage: Barrage): Promise<void> {
    queueBarrage(barrage);
  }

  /** `from` and `to` are world positions. */
  async showGiftAnimation(
    giftId: number,
    count: number,
    from?: Point | null,
    to?: Point | null,
  ): Promise<void> {
    showGift(giftId, count, from, to);
  }

  /** The ring in which the player can send the same gift again. */
  @noRepeat()
  async showGiftDoubleHit(order: GiftOrder): Promise<void> {
    const screen = services.uiManager.currentRoute;
    if (!this.giftDoubleHitNode?.valid) {
      this.giftDoubleHitNode = await showPrefab("Gift", "Prefab/GiftDoubleHit");
    }
    const node = this.giftDoubleHitNode;
    if (!node) return;
    // The player may have left the screen while it was loading.
    node.active = services.uiManager.currentRoute === screen;
    if (node.active) node.get<GiftDoubleHit>("GiftDoubleHit")!.init(order);
  }

  /** The counters of coins and diamonds on screen. The one that came last receives what flies in. */
  pushCurrency(currency: object): void {
    this.currencyList.push(currency);
  }

  delCurrency(currency: object): void {
    this.currencyList = this.currencyList.filter((one) => one !== currency);
  }

  isLastCurrency(currency: object): boolean {
    return this.currencyList.at(-1) === currency;
  }

  /** Coins or diamonds fly from one place on screen to another. */
  async showGetCurrencyAnimation(
    from: Point,
    to: Point,
    type = CurrencyType.Coin,
    done?: () => void,
  ): Promise<void> {
    const group = this.appendToScene(new Node("currencyFlight"), ORDER.overlay);
    if (group) await flyCurrency(group, { from, to, type, done });
  }

  async showUserInfo(uid: number): Promise<void> {
    uiManager.open(UI.Profile, uid);
  }

  showPropDialog(params: ParamsOf<"PropDialog">): void {
    uiManager.open(UI.PropDialog, params);
  }

  showCoinDialog(
    coinNum: keyof typeof CoinGoodsId extends `Coin${infer N extends number}` ? N : never,
  ): void {
    uiManager.open(UI.StoreDialog, { coinId: CoinGoodsId[`Coin${coinNum}`], coinNum });
  }

  async showGiftPanel(
    userInfo: Receiver | null,
    userInfoList: Receiver[] | null = null,
    type = SendGiftType.User,
  ): Promise<void> {
    uiManager.open(UI.GiftPanel, { userInfo, userInfoList, type });
  }

  hideGiftPanel(): void {
    uiManager.close(UI.GiftPanel);
  }

  /** Opens the store's diamond tab, on the hosts that sell diamonds. */
  toStoreDiamondTab(): void {
    const { isPaymentPlatform, isIOSSystem } = platform;
    if (isPaymentPlatform && !isIOSSystem) uiManager.open(UI.Store, { tab: "Resource" });
  }

  /** The game has no page that could hold a web view. */
  async showWebView(url: string, title: string): Promise<void> {
    // The query may hold the player's token.
    console.log("暂无webview预制", title, url.split("?")[0]);
  }

  /**
   * Resolves to the chosen text and a function that closes the sheet. It never settles if the player cancels.
   */
  showActionSheet(options: string[]): Promise<[choice: string, close: () => void]> {
    return new Promise((resolve) => {
      const onSelect = (choice: string, close: () => void) => resolve([choice, close]);
      uiManager.open(UI.ActionSheet, { options, onSelect });
    });
  }
}

/** Over all scenes to come. */
function keepInPlace(node: Node): void {
  const { worldPosition } = node;
  stage.persist(node);
  node.worldPosition = worldPosition;
}

declare module "client/FirstScene/scripts/services" {
  interface Services {
    uiUtil: UIUtil;
  }
}
