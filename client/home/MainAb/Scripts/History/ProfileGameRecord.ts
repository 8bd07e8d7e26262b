/*
 * Shows one player's games and lets the owner decide whether others may see them. Each history
 * answer goes through `show`, which settles the box and the heights before it fills the list. The
 * list then calls back for its rows, which are read from the same stored entries. A change of the
 * box is sent to the server, and `isPublic` moves only once it is granted or a new history
 * arrives.
 */
import { component, Component, type Layout, type Node, type Toggle } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { HistoryEntry } from "client/Scripts/Service/gameHistory";
import { inject, InjectionKeys } from "client/Scripts/Service/Injection";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Account } from "client/Scripts/Store/Account";
import { granted } from "client/Scripts/Utils/carriedOut";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Need } from "client/Scripts/Utils/need";
import { GameRecordItem } from "./GameRecordItem";

/** The profile's tab with the player's latest games. Its list takes the height that the node has at the start. */
@component("ProfileGameRecord")
export class ProfileGameRecord extends Component {
  list!: List;
  hiddenTip!: Node;
  emptyTip!: Node;
  recordVisibilityToggle!: Toggle;
  bottomLayout!: Layout;
  private uid = 0;
  private gameRecordList: HistoryEntry[] = [];
  /** As the server knows it. */
  private isPublic = true;
  /**
   * Tells the newest change from older ones, whose turn ends in `GONE`.
   */
  private readonly change = new Latest(this);
  /**
   * The closure reads `uid` when it is called; at construction it is still 0.
   */
  private readonly history = new Need(this, () => Api.getGameRecord({ target_uid: this.uid }), this.show, {
    tells: true,
  });

  override onLoad(): void {
    // Without an injected profile the tab shows the viewer's own games.
    this.uid = inject<{ uid: number }>(InjectionKeys.profile)?.uid ?? Account.getUid();
    this.listen(this.node, "resized", this.fitList);
  }

  private fitList(): void {
    this.list.node.height = this.node.height - this.bottomLayout.node.height;
  }

  private show(history: AnswerOf<"/game_api/get_user_game_record">): void {
    this.recordVisibilityToggle.node.active = history.show_select_box;
    this.recordVisibilityToggle.checked = this.isPublic = history.show_record;
    // The box may just have appeared or vanished, so the layout is arranged before `fitList`
    // subtracts its height.
    this.bottomLayout.arrange();
    this.fitList();

    // Owners see their games even while these are hidden from others.
    const isShown = history.show_record || Account.isSelf(this.uid);
    this.gameRecordList = (isShown && history.game_record) || [];
    this.hiddenTip.active = !isShown;
    this.emptyTip.active = isShown && !this.gameRecordList.length;
    // Comes after the entries are stored, because rendering a row looks them up by index.
    this.list.numItems = this.gameRecordList.length;
  }

  onRenderGameRecord(row: Node, index: number): void {
    row.need(GameRecordItem).init(this.gameRecordList[index]!, this.uid);
  }

  /** A refused change puts the box back, so that it never promises a history that is still open. */
  async onToggleGameRecordVisibility({ checked }: Toggle): Promise<void> {
    // One request is awaited twice: for its turn and for its outcome. A granted change is noted
    // even if a newer tap followed, but only the last one may put the box back. Starting public,
    // two quick taps that are both refused leave the first without effect, and the second returns
    // the box to true.
    const change = Api.showGameRecord(checked);
    const isLast = (await this.change.of(change)) !== GONE;
    if (await granted(change)) this.isPublic = checked;
    else if (isLast) this.recordVisibilityToggle.checked = this.isPublic;
  }
}
