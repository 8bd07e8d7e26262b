/*
 * Shows four lists under tabs, each with its own Pages that keeps the rows loaded so far. Opening
 * a tab shows its list and starts its source if there are no rows yet; Pages then calls
 * showRows(), which sets the number of rows, and the list asks the matching onRender method for
 * each. Reaching the bottom of a list asks for more, except on the wall, which comes in one piece.
 */
import { component, type Node, type Toggle } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import type { GiftRecord, Guardian } from "client/Scripts/Service/routes/gift";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Pages } from "client/Scripts/Utils/Pages";
import { GiftRankTab, giftRecords, giftWall, guardians, type WallEntry } from "./giftLists";
import { GiftRankItem } from "./GiftRankItem";
import { GiftWallItem, WALL_COLUMNS } from "./GiftWallItem";

const { Care, Wall, Received, Sent } = GiftRankTab;

/** These lists end with their first empty page. */
const UNTIL_EMPTY = { fullPage: 1, tells: true };

/** A player's guardians and gift wall; for the player himself also what he has received and sent. */
@component("GiftRankAlert")
export class GiftRankAlert extends UIView<{ uid: number; tab: GiftRankTab }> {
  /** Both in the order of the tabs. */
  toggles: Toggle[] = [];
  lists: List[] = [];
  emptyTip!: Node;

  private rankType = Care;
  private readonly pages = {
    [Care]: new Pages<Guardian>(this, () => this.showRows(Care), UNTIL_EMPTY),
    [Wall]: new Pages<WallEntry>(this, () => this.showRows(Wall), { tells: true }),
    [Received]: new Pages<GiftRecord>(this, () => this.showRows(Received), UNTIL_EMPTY),
    [Sent]: new Pages<GiftRecord>(this, () => this.showRows(Sent), UNTIL_EMPTY),
  };

  override init({ uid, tab }: { uid: number; tab: GiftRankTab }): void {
    // Tabs count from 1 and the arrays from 0, so Received, which is 3, has toggles[2]. The
    // request for records carries no uid, so these two tabs make sense only for the player
    // himself.
    for (const own of [Received, Sent]) this.toggles[own - 1]!.node.active = Account.isSelf(uid);
    for (const paged of [Care, Received, Sent])
      this.listen(this.lists[paged - 1]!.node, "bounce-bottom", () => this.pages[paged].more());
    this.toggles[tab - 1]!.check(true);
    // Called outright, because rankType starts as Care and onToggleClick() would take Care for a
    // tab already shown.
    this.showTab(tab);
  }

  onToggleClick(_toggle: Toggle, tab: string): void {
    // The toggle hands over the tab as a string; without Number() it would never equal rankType.
    if (Number(tab) !== this.rankType) this.showTab(Number(tab));
  }

  onRenderGuardian(row: Node, index: number): void {
    row.need(GiftRankItem).showGuardian(this.pages[Care].rows[index]!, index);
  }

  /**
   * One row of the list holds several entries: with four columns row 1 takes entries 4 to 7, and
   * the last row may get fewer.
   */
  onRenderWall(row: Node, index: number): void {
    row
      .need(GiftWallItem)
      .setup(this.pages[Wall].rows.slice(index * WALL_COLUMNS, (index + 1) * WALL_COLUMNS));
  }

  onRenderReceived(row: Node, index: number): void {
    row.need(GiftRankItem).showRecord(this.pages[Received].rows[index]!);
  }

  onRenderSent(row: Node, index: number): void {
    row.need(GiftRankItem).showRecord(this.pages[Sent].rows[index]!);
  }

  private showTab(tab: GiftRankTab): void {
    this.rankType = tab;
    for (const [index, list] of this.lists.entries()) list.node.active = index === tab - 1;
    this.showRows(tab);
    // Rows loaded earlier are shown again without a request. A tab that is still empty is asked
    // for each time it is opened.
    if (this.pages[tab].rows.length) return;
    const { uid } = this.route.params;
    if (tab === Care) this.pages[tab].start(guardians(uid));
    else if (tab === Wall) this.pages[tab].start(() => giftWall(uid));
    else this.pages[tab].start(giftRecords(tab));
  }

  private showRows(tab: GiftRankTab): void {
    // Pages of a hidden tab may still report; their rows wait until showTab() draws them.
    if (tab !== this.rankType) return;
    const { rows, isLoaded } = this.pages[tab];
    // Nine wall entries need three rows of four.
    this.lists[tab - 1]!.numItems = tab === Wall ? Math.ceil(rows.length / WALL_COLUMNS) : rows.length;
    // The tip waits for isLoaded, so that a list still on its way does not look empty.
    this.emptyTip.active = isLoaded && !rows.length;
  }
}
