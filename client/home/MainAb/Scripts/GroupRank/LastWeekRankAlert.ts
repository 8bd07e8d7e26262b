/*
 * Lists how a group's past week ended and brings the player's own row into view. A `Need` fetches
 * the ranks, `show` turns them into standings, and the list draws its rows from those. Where the
 * page was opened from decides what closing does: after a push it goes on to the result, otherwise
 * it only closes.
 */
import { component, type Node } from "engine";
import { memberStanding, StandingRow, type Standing } from "client/Common/Scripts/Ranking/StandingRow";
import type { List } from "client/Scripts/Component/List/List";
import { LastWeekSource } from "client/Scripts/Service/groupRules";
import { noteShown } from "client/Scripts/Service/news";
import type { WeekResult } from "client/Scripts/Service/routes/group";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { fetchRanks, type Ranks } from "./ranks";

/**
 * Only a push carries the whole result, which closing hands on to the next page. `showTip` tells
 * the two shapes apart.
 */
type Params =
  | (WeekResult & { showTip: LastWeekSource.Push })
  | { week: number; group_id: number; showTip: LastWeekSource.Banner | LastWeekSource.Result };

/** The list scrolls until this many rows stand above the player's own. */
const LINES_ABOVE = 2;

/** How a past week ended for a group. After the week's push it leads on to the player's result. */
@component("LastWeekRankAlert")
export class LastWeekRankAlert extends UIView<Params> {
  list!: List;
  tip!: Node;

  private readonly ranks = new Need(this, () => this.fetch(), this.show, { tells: true });
  private rows: Standing[] = [];

  override init({ showTip }: Params): void {
    this.tip.active = showTip === LastWeekSource.Banner;
  }

  private fetch(): Promise<Answer<Ranks>> {
    const { group_id, week } = this.route.params;
    return fetchRanks(group_id, week);
  }

  private show({ members }: Ranks): void {
    // Has to be read before `rows` is replaced. A later answer then redraws the list without
    // moving it away from where the player has scrolled.
    const isFirst = !this.rows.length;
    this.rows = members.map(memberStanding);
    this.list.numItems = this.rows.length;
    // An own row at index 8 scrolls to 6, which leaves rows 6 and 7 above it.
    if (isFirst) this.list.scrollTo(this.rows.findIndex(({ isOwn }) => isOwn) - LINES_ABOVE);
  }

  onListRender(row: Node, index: number): void {
    row.need(StandingRow).show(this.rows[index]!);
  }

  onCloseClick(): void {
    const { params } = this.route;
    // This check also narrows the type: below it, `params` is known to hold the week's full
    // result.
    if (params.showTip !== LastWeekSource.Push) return this.close();
    // The result is cleared from the account and noted as shown only when the player moves on from
    // the list, not when the list opens.
    Account.setGroupRankResult(null);
    noteShown(params);
    this.replaceBy(UI.GroupRankResultAlert, params);
  }
}
