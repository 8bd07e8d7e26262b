/*
 * Lists the rings of one sub-tab at a time, filtered from the config and sorted. The store and the
 * event after a purchase both come in through `updateRingView`, taps on the switch directly
 * through `onRingSubTabChange`. Rows are filled by index from `rings`, so that array is replaced
 * before the list gets its new length.
 */
import { component, Component, systemEvents, type Node, type TouchEvent } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { StoreRingSubTab } from "client/Scripts/Service/Enums";
import { ConfigStore, type RingConfig } from "client/Scripts/Store/ConfigStore";
import { RingItem } from "./RingItem";
import type { SubTabs } from "./SubTabs";

/** Rings for couples, and for those who marry themselves. */
@component("RingTab")
export class RingTab extends Component {
  subTabs!: SubTabs;
  list!: List;
  private rings: RingConfig[] = [];

  override onLoad(): void {
    this.listen(systemEvents, CustomMessage.UpdateStoreRing, this.updateRingView);
  }

  updateRingView(subTab?: StoreRingSubTab | null, refresh = false): void {
    this.onRingSubTabChange(null, `${subTab ?? StoreRingSubTab.Married}`);
    // When the sub-tab was chosen already, the call above leaves the list alone, and only this
    // redraws its rows.
    if (refresh) this.list.updateAll();
  }

  onRingSubTabChange(_touch: TouchEvent | null, value: string): void {
    if (!this.subTabs.select(Number(value))) return;
    const isSingle = Number(value) === StoreRingSubTab.Single;
    this.rings = sortRingList(ConfigStore.getRingList().filter((ring) => !!ring.is_single_ring === isSingle));
    this.list.numItems = this.rings.length;
  }

  onRenderRingList(row: Node, index: number): void {
    row.need(RingItem).setData(this.rings[index]!.id);
  }
}

/**
 * Rings on top come first, then the lower `access`, then the lower price.
 */
function sortRingList(rings: RingConfig[]): RingConfig[] {
  return rings.toSorted(
    (a, b) => Number(!!b.is_top) - Number(!!a.is_top) || a.access - b.access || a.price - b.price,
  );
}
