/*
 * Opens and hides the dialogs that lie over the table. The show methods for dialogs pass their
 * prefab to `showSingleView`, which finds or makes its node, puts it under `UIRoot`, activates it
 * and returns its component, ready for `init` or `show`. Hiding only turns the node off, so the
 * next opening gets the same component back and has to fill it anew. Danmu go another way and get
 * a fresh node for each message.
 */
import { component, Component, type Node, type Prefab } from "engine";
import type { GameOut } from "../settle/GameOut";
import type { GameSettle } from "../settle/GameSettle";
import type { ExchangeCardTestCtrl } from "../Test/ExchangeCardTestCtrl";
import type { Danmu_DUMP } from "./Danmu_DUMP";
import type { DialogType, ExitAlert } from "./ExitAlert";

/** The table's own dialogs. Each is made when first needed, and hidden between its uses. */
@component("UIManger")
export class UIManger extends Component {
  static instance: UIManger | null = null;

  pfbExitAlert!: Prefab<ExitAlert>;
  pfbGameOut!: Prefab<GameOut>;
  pfbGameSettle!: Prefab<GameSettle>;
  updateCardPrefab!: Prefab<ExchangeCardTestCtrl>;
  danmuPrefab!: Prefab<Danmu_DUMP>;
  UIRoot!: Node;
  msgRoot!: Node;

  /**
   * The key is the prefab itself, so two fields that held the same prefab would share one node.
   */
  private readonly views = new Map<Prefab, Node>();

  override onLoad(): void {
    UIManger.instance = this;
  }

  override onDestroy(): void {
    UIManger.instance = null;
  }

  showExitAlert(type: DialogType): void {
    this.showSingleView(this.pfbExitAlert).show(type);
  }

  showGameOut(): void {
    this.showSingleView(this.pfbGameOut).init();
  }

  isGameOutShow(): boolean {
    return this.isShown(this.pfbGameOut);
  }

  hideGameOut(): void {
    this.hide(this.pfbGameOut);
  }

  /** Does nothing while the settlement is open. */
  showGameOver(): void {
    // Without this a second call would run `init` again on the settlement that is already open.
    if (this.isGameOverShow()) return;
    this.hideGameOut();
    // The exit dialog warns of a penalty that no longer applies.
    this.hide(this.pfbExitAlert);
    this.showSingleView(this.pfbGameSettle).init();
  }

  isGameOverShow(): boolean {
    return this.isShown(this.pfbGameSettle);
  }

  hideGameOver(): void {
    this.hide(this.pfbGameSettle);
  }

  showUpdateCard(cardId: number): void {
    this.showSingleView(this.updateCardPrefab).init(cardId);
  }

  showDanmu(title: string, content: string, color: number): void {
    // These nodes are not kept in `views`, so several messages can be on the screen together.
    const node = this.danmuPrefab.create();
    this.msgRoot.append(node);
    node.get(this.danmuPrefab.type)!.setData(title, content, color);
  }

  private showSingleView<T extends Component>(template: Prefab<T>): T {
    const node = this.views.get(template) ?? template.create();
    this.views.set(template, node);
    this.UIRoot.append(node);
    node.active = true;
    return node.get(template.type)!;
  }

  private isShown(template: Prefab): boolean {
    // A dialog that was never opened has no node here and counts as not shown.
    return !!this.views.get(template)?.active;
  }

  private hide(template: Prefab): void {
    // For a dialog that was never made this does nothing, so `showGameOver` can hide the others
    // without asking whether they were open.
    const node = this.views.get(template);
    if (node) node.active = false;
  }
}
