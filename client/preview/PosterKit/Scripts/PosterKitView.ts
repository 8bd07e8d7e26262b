/*
 * Draws an activity's ranks and goods into the cells that the prefab has laid out.
 */
import { component, type Node } from "engine";
import { ActGoodsItem } from "client/activities/Activity/Scripts/ActGoodsItem";
import { ActView } from "client/activities/Activity/Scripts/ActView";
import type { ActRankItem, RankEntry } from "client/activities/Activity/Scripts/People/ActRankItem";
import type { ActGoods, ActivityItem } from "client/Scripts/Service/ActRecords";

/** The rows that activities share, on a page of their own. */
@component("PosterKitView")
export class PosterKitView extends ActView<ActivityItem<{ ranks: RankEntry[]; shop: ActGoods[] }>> {
  ranks: ActRankItem[] = [];
  shop!: Node;

  protected draw(record: this["actData"]): void {
    // A record without special_act, or without either list, draws nothing. Entries are matched to
    // cells by position, and those beyond the last cell are skipped; cells without an entry are
    // left untouched.
    const { ranks = [], shop = [] } = record.special_act ?? {};
    for (const [at, entry] of ranks.entries()) this.ranks[at]?.initShow(entry);
    for (const [at, goods] of shop.entries()) this.shop.all(ActGoodsItem)[at]?.render(goods, record);
  }
}
