/*
 * Shows the leaderboards, either worldwide as a list from the server or among friends as an area
 * that the host draws. The page's state is the chosen board, its period and the set of boards
 * switched to friends. A change to any of these leads to one refresh, which sets the tabs and
 * panels, empties the list and asks for standings anew. Worldwide, the answer fills the list and
 * the player's own plate; among friends nothing is fetched, and the host gets a message instead.
 */
import { Button, component, Component, Label, type Node, type TouchEvent } from "engine";
import type { Standing, StandingRow } from "client/Common/Scripts/Ranking/StandingRow";
import type { List } from "client/Scripts/Component/List/List";
import { tellOpenData } from "client/Scripts/MiniPlatform/openData";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Period, RankListType } from "client/Scripts/Service/leaderboards";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { BOARDS, fetchBoard, type Standings } from "./boards";

export enum RankListScope {
  World = 1,
  Friend = 2,
}

/** The five leaderboards. The host draws those of friends itself; this page tells it the board and the area. */
@component("TopListAlert")
export class TopListAlert extends UIView {
  /** Each tab has a child "on", which shows while the tab is chosen. */
  boardTabs: Node[] = [];
  dateTabs: Node[] = [];
  dateBar!: Node;
  tierNote!: Node;
  ruleButton!: Node;
  scopeChooser!: Node;
  scopeLabel!: Label;
  scopeArrow!: Node;
  scopeTable!: Node;
  list!: List;
  /** The area in which the host draws a board of friends, in place of the list. */
  friendView!: Node;
  selfPlate!: Node;
  selfInfo!: TopListItem;
  noJoinNode!: Node;
  emptyTip!: Node;

  private board = BOARDS[0]!;
  private period = Period.Current;
  private rows: Standing[] = [];
  /**
   * Kept per board, so choosing friends on one board leaves the others worldwide. Opening a board
   * without friends empties the set.
   */
  private readonly amongFriends = new Set<RankListType>();
  /** The board that the host is drawing; undefined until it has been told the layout. */
  private lastFriendType: RankListType | null | undefined;
  /**
   * The request reads the board and period at the moment it is made, so both must be set before it
   * is asked anew. Among friends it yields null, as the list is hidden then.
   */
  private readonly standings = new Need(
    this,
    () => (this.isWorld ? fetchBoard(this.board, this.period) : null),
    this.show,
    { tells: true },
  );

  override onLoad(): void {
    this.refresh();
  }

  onTabChange(_touch: TouchEvent, tab: string): void {
    // The tab's text is an index into BOARDS, so the tab nodes must stand in the same order as
    // that array.
    const board = BOARDS[Number(tab)]!;
    if (board === this.board) return;
    // The period starts over because boards differ in their periods: the third one of the charm
    // board does not exist on the gold board.
    [this.board, this.period] = [board, Period.Current];
    if (!board.hasFriends) {
      this.amongFriends.clear();
      // Undefined stays undefined, so the host still gets the layout at first use. A board such as
      // gold, 2, becomes null: the layout is not sent again, but the same board is drawn anew when
      // next chosen.
      this.lastFriendType &&= null;
    }
    this.refresh();
  }

  onDateTabChange(_touch: TouchEvent, period: string): void {
    if (Number(period) === this.period) return;
    this.period = Number(period);
    this.refresh();
  }

  onListTypeClick(): void {
    this.showScopes(!this.scopeTable.active);
  }

  onChooseListType(_touch: TouchEvent, scope: string): void {
    if (Number(scope) === RankListScope.Friend) this.amongFriends.add(this.board.type);
    else this.amongFriends.delete(this.board.type);
    this.refresh();
  }

  onCloseClick(): void {
    if (hostHasFriends()) tellOpenData("close_friend_top_list", {});
    this.close();
  }

  onShowTopRewardRule(): void {
    uiManager.open(UI.TopRewardRule);
  }

  onJoinTeam(): void {
    uiManager.open(UI.RecommendTeam);
  }

  onListRender(row: Node, index: number): void {
    row.need(TopListItem).show(this.rows[index]!);
  }

  private get isWorld(): boolean {
    return !this.amongFriends.has(this.board.type);
  }

  private refresh(): void {
    const { board, isWorld } = this;
    for (const [index, tab] of this.boardTabs.entries()) tab.find("on")!.active = BOARDS[index] === board;
    for (const [index, tab] of this.dateTabs.entries()) {
      // Tabs beyond the board's labels are hidden: the gold board has two labels, so a third tab
      // disappears.
      tab.active = index < board.periods.length;
      tab.first(Label)!.text = board.periods[index] ?? "";
      // Periods count from 1 and tabs from 0, so the tab with index 1 is lit for period 2.
      tab.find("on")!.active = index + 1 === this.period;
    }
    this.dateBar.active = isWorld && board.periods.length > 0;
    this.tierNote.active = !board.periods.length;
    this.ruleButton.active = board.type === RankListType.charm;
    this.scopeChooser.active = hostHasFriends() && !!board.hasFriends;
    this.scopeLabel.text = isWorld ? "世界榜" : "好友榜";
    this.showScopes(false);
    this.list.node.active = this.selfPlate.active = isWorld;
    this.friendView.active = !isWorld;
    // Emptying comes before asking; the other way round, an answer shown at once would be wiped.
    this.clear();
    this.standings.askAnew();
    if (!isWorld) this.showFriends();
  }

  private showScopes(isOpen: boolean): void {
    this.scopeTable.active = isOpen;
    this.scopeArrow.angle = isOpen ? 180 : 0;
  }

  /** The board before must not stand under the name of the next one. */
  private clear(): void {
    this.rows = [];
    this.list.numItems = 0;
    this.list.scrollTo(0, 0);
    this.emptyTip.active = this.selfInfo.node.active = this.noJoinNode.active = false;
  }

  private show({ rows, own }: Standings): void {
    // The rows must be in place before the count is set, since the list's render callback reads
    // them by index.
    this.rows = rows;
    this.list.numItems = rows.length;
    this.emptyTip.active = !rows.length;
    this.selfInfo.node.active = !!own;
    // Without a standing of their own, which happens on the clans' board, the player sees the
    // invitation to join in place of the plate.
    this.noJoinNode.active = !own;
    if (own) this.selfInfo.show(own);
  }

  private showFriends(): void {
    const [rankType, { height, worldPosition }] = [this.board.type, this.friendView];
    // Choosing friends again on the board that is already drawn sends nothing.
    if (rankType === this.lastFriendType) return;
    if (this.lastFriendType === undefined) {
      tellOpenData("pre_friend_top_list", {
        isWechat: platform.isWeChat,
        viewHeight: height + this.selfPlate.height,
        listHeight: height,
        listPosY: worldPosition.y,
        selfPosY: this.selfPlate.worldPosition.y,
      });
    }
    this.lastFriendType = rankType;
    tellOpenData("show_friend_top_list", { openId: Account.getUserInfo().openid, rankType });
  }
}

/** A row of a leaderboard. A tap opens the clan's page or the player's profile. */
@component("TopListItem", { requires: [Button] })
export class TopListItem extends Component {
  row!: StandingRow;

  show(standing: Standing): void {
    this.row.show(standing);
  }

  onClick(): void {
    // A row that has not been shown yet has no standing and is treated as a player's.
    const { clan } = this.row.standing ?? {};
    if (!clan) this.row.avatar.onUserInfoClick();
    else uiManager.open(UI.Team, clan.tid === Account.getUserTeamInfo()?.tid ? clan : { tid: clan.tid });
  }
}

function hostHasFriends(): boolean {
  return platform.isWeChat || platform.isQQ;
}
