/*
 * Fills a rank tab from one standing and shows its list in pages of ten. `build` prepares the rows
 * and fills rewards, podium and own row; `setShown` and the button for more rows then change how
 * much of the list is visible. All three end in `showRows`, so building and showing may come in
 * either order.
 */
import { component, Component, type Node, type Prefab } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { Account } from "client/Scripts/Store/Account";
import { rankRewards } from "./ActLoveSkyConfig";
import type { ActLoveSkyRankItem, RankedStar } from "./ActLoveSkyRankItem";
import type { SkyStanding } from "./records";

const [PAGE, MOST_ROWS] = [10, 100];
export const ROW_SIZE = { width: 688, height: 110 };

/** The rank tab: rewards, a podium, and the list below it, which scrolls with the whole poster. */
@component("ActLoveSkyRank")
export class ActLoveSkyRank extends Component {
  rewardCells: ActRewardItem[] = [];
  podium: ActLoveSkyRankItem[] = [];
  rankSelf!: ActLoveSkyRankItem;
  btnLoadMore!: Node;
  loopList!: LoopList;
  rankPrefab!: Prefab;

  /** Null until the tab is built, which happens once. */
  private rows: RankedStar[] | null = null;
  private loadedRows = PAGE;
  private isShown = false;

  build({ star_array, self_star }: SkyStanding): void {
    if (this.rows) return;
    const scored = star_array.filter(({ total_score }) => total_score > 0).slice(0, MOST_ROWS);
    // Pads the rows to at least ten, so the podium finds an entry for its places. With 4 scored
    // stars, rows 5 to 10 carry nothing but their rank.
    const rows = Array.from(
      { length: Math.max(PAGE, scored.length) },
      (_, at) => scored[at] ?? { rank: at + 1 },
    );
    const [uid, cp_uid] = [Account.getUid(), Account.getCpUid()];
    // The own rank counts only with a score above zero and within the first hundred; otherwise the
    // text for unranked players takes its place.
    const isRanked = self_star.rank && self_star.total_score && self_star.rank <= MOST_ROWS;
    this.rows = rows;
    for (const [index, cell] of this.rewardCells.entries()) cell.render(rankRewards[index]!);
    for (const [index, place] of this.podium.entries()) place.initShow(rows[index]!);
    this.rankSelf.initShow({
      ...self_star,
      uid,
      cp_uid,
      rank: isRanked ? self_star.rank : "未上榜",
      hide_cp: !cp_uid || cp_uid === uid,
    });
    this.showRows();
  }

  setShown(isShown: boolean): void {
    this.isShown = isShown;
    this.showRows();
  }

  onLoadMoreRank(): void {
    this.loadedRows += PAGE;
    this.showRows();
  }

  private showRows(): void {
    // A hidden tab, or one not yet built, gives an empty list, which also hides the button.
    const rows = (this.isShown && this.rows) || [];
    this.btnLoadMore.active = this.loadedRows < rows.length;
    // Skips the places already on the podium: with three there, the first page lists ranks 4 to
    // 10. With 25 rows the limit goes 10, 20, 30, and the button disappears at 30.
    this.loopList.initData(rows.slice(this.podium.length, this.loadedRows), this.rankPrefab, ROW_SIZE);
  }
}
