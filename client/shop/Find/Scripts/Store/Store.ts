/*
 * Runs the shop page and its five tabs. Links, taps and the currency button all go through
 * `onTabChange`, which settles on a tab that can be shown, switches buttons and views by their
 * node names, and then has the chosen tab fill itself. The goods come from the config, so entering
 * waits for its arrival.
 */
import { component, stage, type Node, type Prefab, type ScrollView, type TouchEvent } from "engine";
import type { PropItem } from "client/home/Home/Scripts/Reward/PropItem";
import type { List } from "client/Scripts/Component/List/List";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { PropAccess } from "client/Scripts/Service/Constant";
import type { StoreRingSubTab } from "client/Scripts/Service/Enums";
import { offeredHere } from "client/Scripts/Store/config/goods";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { CurrencyTab } from "./CurrencyTab";
import type { DressTab } from "./DressTab";
import type { RingTab } from "./RingTab";

export type StoreTab = "Resource" | "Ring" | "Dress" | "Prop" | "Team";

export interface StoreParams {
  /** "Coin" and "Diamond" mean "Resource", and so does whatever else a link may name. */
  tab?: StoreTab | "Coin" | "Diamond";
  subTab?: StoreRingSubTab | null;
}

/** Everything that is for sale, in five tabs. */
@component("Store")
export class Store extends UIView<StoreParams | undefined> {
  /** Each is named after its tab. */
  tabButtons: Node[] = [];
  tabViews: Node[] = [];
  currencyTab!: CurrencyTab;
  ringTab!: RingTab;
  dressTab!: DressTab;
  propBox!: ScrollView;
  propPrefab!: Prefab<PropItem>;
  treasureList!: List;
  backpackButton!: Node;

  private tab: StoreTab | null = null;
  /**
   * Both the platform and the config must allow payment. If not, the "Resource" button is hidden
   * and the tab itself gives way to "Ring".
   */
  private readonly IAPVisible = platform.isPaymentPlatform && ConfigStore.showIAP();
  private treasures = ConfigStore.getTeamTreasureList();

  /** On a new device the goods may still be on their way. */
  override async beforeEnter(): Promise<void> {
    await ConfigStore.arrival;
    // The field was first filled when the view was made, perhaps before the config arrived, so it
    // is read again.
    this.treasures = ConfigStore.getTeamTreasureList();
  }

  override onLoad(): void {
    // The backpack cannot be opened from here while the scene holds a "Game" node.
    this.backpackButton.active = !stage.scene?.first("Game");
  }

  override init(params?: StoreParams): void {
    this.tabButtons.find(({ name }) => name === "Resource")!.active = this.IAPVisible;
    this.onTabChange(params ?? {});
    this.currencyTab.refresh();
  }

  onClickTab(_touch: TouchEvent, tab: StoreTab): void {
    this.onTabChange({ tab });
  }

  private onTabChange({ tab: wanted = "Resource", subTab }: StoreParams): void {
    // Names are checked against the views, since a link may carry anything. Without payment,
    // "Coin" matches no view, becomes "Resource" and ends as "Ring".
    const known = this.tabViews.some(({ name }) => name === wanted) ? (wanted as StoreTab) : "Resource";
    const tab = known === "Resource" && !this.IAPVisible ? "Ring" : known;
    // A request for the tab that is already open stops here, so its content is not entered again.
    if (tab === this.tab) return;
    this.tab = tab;
    for (const button of this.tabButtons) button.find("on")!.active = button.name === tab;
    for (const view of this.tabViews) view.active = view.name === tab;
    if (tab === "Resource") this.currencyTab.enter();
    else if (tab === "Ring") this.ringTab.updateRingView(subTab);
    else if (tab === "Dress") this.dressTab.enter();
    else if (tab === "Prop") this.initPropStore();
    else this.treasureList.numItems = this.treasures.length;
  }

  private initPropStore(): void {
    const grid = this.propBox.content!;
    // The rows are made on the first visit and stay in the grid; a second visit must not append
    // them again.
    if (grid.children.length) return;
    for (const prop of offeredHere(Object.values(ConfigStore.getPropStore()))) {
      const row = this.propPrefab.create();
      grid.append(row);
      row.get(this.propPrefab.type)!.init(prop);
    }
  }

  onRenderTreasureList(row: Node, index: number): void {
    // The treasure's fields are renamed to those that a prop item takes, so that both kinds of
    // goods share one prefab. `access` is set by hand, as these are priced in team coins.
    const {
      box_type: id,
      name,
      store_image: pic,
      top_image: topImage,
      price,
      rewards: show,
    } = this.treasures[index]!;
    row
      .get(this.propPrefab.type)!
      .init({ id, name, pic, topImage, price, show, access: PropAccess.TEAMCOIN });
  }

  onOpenBackpack(): void {
    uiManager.open(UI.Backpack);
  }

  onClickCurrency(): void {
    // Ad platforms lead to the card game instead of the shop; where neither ads nor payment apply,
    // the tap does nothing.
    if (platform.isAdPlatform) uiManager.open(UI.FlipCard);
    else if (this.IAPVisible) this.onTabChange({ tab: "Resource" });
  }
}
