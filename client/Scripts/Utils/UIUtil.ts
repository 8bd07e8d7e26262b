import { component, Component, stage, type Node, type Point, type Prefab, type PrefabAsset } from "engine";
import { provide, services } from "client/FirstScene/scripts/services";
import { Confirm, type ConfirmOptions } from "client/Scripts/Component/Confirm";
import { Toast } from "client/Scripts/Component/Toast";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { Util } from "./Util";

/** Drawing orders under the scene's Canvas; views stand at 10 and 100. */
const ORDER = { toast: 1001, overlay: 1000, hint: 998 };

/**
 * Shows what lies over the scene without being a view: toasts, the spinner, questions, hints. Lives on a node
 * that survives every scene.
 */
@component("UIUtil")
export class UIUtil extends Component {
  static instance: UIUtil | null = null;

  toastPrefab!: Prefab<Toast>;
  loadingPrefab!: Prefab;
  noNetworkPrefab!: Prefab;
  confirmPrefab!: Prefab<Confirm>;

  private toastNode: Node | null = null;
  private loadingNode: Node | null = null;
  private loadingTimer: ReturnType<typeof setTimeout> | undefined;
  private noNetworkNode: Node | null = null;
  private confirmNode: Node | null = null;

  static getInstance(): UIUtil {
    return services.uiUtil;
  }

  override onLoad(): void {
    UIUtil.instance = this;
    provide("uiUtil", this);
  }

  override start(): void {
    stage.persist(this.node);
  }

  /** Null, with a log line, when there is no scene to put it on or it cannot be made. */
  appendToScene(what: Pick<Prefab | PrefabAsset, "create"> | Node, order: number): Node | null {
    try {
      const node = "create" in what ? what.create() : what;
      const canvas = stage.scene?.name === "Canvas" ? stage.scene : stage.scene?.find("Canvas");
      if (!canvas) throw new Error("No Canvas in this scene");
      node.zIndex = order;
      canvas.append(node);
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
    this.toastNode.get(Toast)!.setData(text, seconds);
  }

  /** Hides itself after `ms`, counted from the last call. */
  showLoading(ms = 5000): void {
    if (!this.loadingNode?.valid) this.loadingNode = this.appendToScene(this.loadingPrefab, ORDER.overlay);
    if (this.loadingNode) this.loadingNode.active = true;
    clearTimeout(this.loadingTimer);
    this.loadingTimer = setTimeout(() => this.hideLoading(), ms);
  }

  hideLoading(): void {
    clearTimeout(this.loadingTimer);
    if (this.loadingNode?.valid) this.loadingNode.active = false;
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
   * True and false are the two buttons; null when the dialog went with its scene. A second question while one is
   * up takes its place: both get the one answer.
   */
  showConfirm({ parent, ...options }: ConfirmOptions & { parent?: Node }): Promise<boolean | null> {
    if (!this.confirmNode?.valid) {
      this.confirmNode = this.confirmPrefab.create();
      if (parent?.valid) parent.append(this.confirmNode);
      else this.appendToScene(this.confirmNode, ORDER.overlay);
    }
    const node = this.confirmNode;
    node.get(Confirm)!.init(options);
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
}

declare module "client/FirstScene/scripts/services" {
  interface Services {
    uiUtil: UIUtil;
  }
}
