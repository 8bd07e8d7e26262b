/*
 * Shows the backpack one tab at a time, as groups built from the shelves of that tab. Entering
 * waits for the player's belongings and is refused with a toast if there is no answer. After that
 * a tab change, an update event or a fresh answer leads back to render, which rebuilds the whole
 * content.
 */
import {
  component,
  systemEvents,
  type Node,
  type Prefab,
  type ScrollView,
  type Toggle,
  type ToggleGroup,
} from "engine";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { BackpackGroup } from "./BackpackGroup";
import { shelvesOf, type BackpackTab } from "./shelves";

/** Everything the player owns but money. */
@component("Backpack")
export class Backpack extends UIView {
  tabs!: ToggleGroup;
  scroller!: ScrollView;
  empty!: Node;
  groupPrefab!: Prefab<BackpackGroup>;

  private tab: BackpackTab = "dress";
  /**
   * The shelves last drawn, as JSON, which refresh compares with the current ones.
   */
  private shown = "";
  private readonly owned = new Need(this, () => resultOf(Account.updateUserBackpackInfo()), this.refresh, {
    changesAt: () => Account.endOfDress,
  });

  override async beforeEnter(): Promise<boolean> {
    await this.owned.ask();
    const isKnown = this.owned.answer !== null;
    if (!isKnown) uiManager.toast("背包加载失败，请重试");
    return isKnown;
  }

  override onLoad(): void {
    this.tabs.toggles[0]!.checked = true;
    this.listen(systemEvents, CustomMessage.UpdateBackpack, this.render);
    this.render();
  }

  /** A ring may have been used meanwhile. */
  override onTop(): void {
    if (this.tab === "ring") this.render();
  }

  onTabChange(toggle: Toggle): void {
    // The cast is not checked at run time, so the toggles' nodes must be named exactly like the
    // tabs.
    this.tab = toggle.node.name as BackpackTab;
    this.render();
    this.scroller.scrollToTop();
  }

  /** The pictures would fade in again, so what is still the same stays. */
  private refresh(): void {
    // Before loading nothing is drawn yet, and onLoad renders anyway.
    if (this.loaded && JSON.stringify(shelvesOf(this.tab)) !== this.shown) this.render();
  }

  private render(): void {
    const [shelves, content] = [shelvesOf(this.tab), this.scroller.content!];
    // Set on every render, so a tab change also moves the snapshot along.
    this.shown = JSON.stringify(shelves);
    this.empty.active = !shelves.length;
    content.destroyChildren();
    for (const shelf of shelves) {
      const group = this.groupPrefab.create();
      group.need(BackpackGroup).init(shelf);
      content.append(group);
    }
  }
}
