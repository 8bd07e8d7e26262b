/*
 * Shows a clan's page in two forms, one for its members and one for strangers. `beforeEnter`
 * fetches the clan and the player's own clan, `onLoad` wires the events and draws, and later
 * events ask again or reload the members. Which form is shown follows from `isMyTeam`, worked out
 * afresh on each read from the account, so after joining the page only has to be redrawn. Members
 * get a paged list, strangers a small grid, both fed from the same `members` pages.
 */
import { component, type Label, type Node, type Prefab } from "engine";
import { RowExit, type List } from "client/Scripts/Component/List/List";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { SHARE_TITLES, TeamApplyType, TeamRoleType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { group } from "client/Scripts/Service/protobuf";
import type { ClanInfo } from "client/Scripts/Service/routes/clan";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { cardQuery } from "client/Scripts/Store/room/shareCards";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { Pages } from "client/Scripts/Utils/Pages";
import { Util } from "client/Scripts/Utils/Util";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { dismiss, exit, holdsRole, join, membersOf, type Member } from "./membership";
import type { TeamBoard } from "./TeamBoard";
import type { TeamCard } from "./TeamCard";
import { TeamListItem, TeamMemberCell } from "./TeamListItem";

const SHOWN_TO_STRANGERS = 6;
const [MODIFY, DISMISS, EXIT] = ["修改战队资料", "解散战队", "退出战队"];

/** A clan's page. Members manage the clan here; other players can join it. */
@component("Team")
export class Team extends UIView<{ tid: number | string }> {
  card!: TeamCard;
  board!: TeamBoard;
  list!: List;
  grid!: Node;
  cellPrefab!: Prefab<TeamMemberCell>;
  /** The nodes that only members see, and those that only strangers see. */
  forMembers: Node[] = [];
  forStrangers: Node[] = [];
  applyBar!: Node;
  applyCount!: Label;
  joinHint!: Label;
  joinLabel!: Label;

  /**
   * Set in `beforeEnter`, before the first request; the requests below read it when they run.
   */
  private tid = 0;
  private readonly clan = new Need(this, () => Api.getTeamInfo(this.tid), this.showInfo, {
    tells: true,
    ends: true,
  });
  /**
   * The player's own clan data, which `isMyTeam` depends on. It is fetched along with the page's
   * clan and redraws both the info and the members.
   */
  private readonly own = new Need(this, () => Account.updateUserTeamInfo(), this.showOwn);
  private readonly members = new Pages<Member>(this, () => this.showMembers());

  /** It is there before the page opens. */
  private get info(): ClanInfo {
    return this.clan.answer!;
  }

  private get isMyTeam(): boolean {
    return Account.getUserTeamInfo()?.tid === this.tid;
  }

  override async beforeEnter(): Promise<boolean> {
    // The parameter may be a string such as "42", while `isMyTeam` and `onDismissed` compare
    // strictly with numbers.
    this.tid = Number(this.route.params.tid);
    await Promise.all([this.clan.ask(), this.own.ask()]);
    // The result is false when no clan was received. `info` relies on this, as it does not check
    // for a missing answer.
    return !!this.info;
  }

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.UpdateTeamInfo, () => this.clan.ask());
    this.listen(Emitter, CustomMessage.UpdateTeamListInfo, this.loadMembers);
    this.listen(Emitter, CustomMessage.DelTeamListItem, this.removeMember);
    this.listen(this.list.node, "bounce-bottom", () => this.isMyTeam && this.members.more());
    listenToPushes({ "group.PushDismissGroup": this.onDismissed }, this);
    platform.onShareAppMessage(() => this.shareCard());
    // Answers that arrived before the page was loaded were dropped by the guard in `showInfo`, so
    // the page is drawn from them here.
    this.showInfo();
    this.loadMembers();
  }

  // ---- the clan

  private showInfo(): void {
    if (!this.loaded || !this.info) return;
    const { info, isMyTeam } = this;
    const needsApproval = info.apply_type === TeamApplyType.Check;
    for (const node of this.forMembers) node.active = isMyTeam;
    for (const node of this.forStrangers) node.active = !isMyTeam;
    this.card.show(info, isMyTeam);
    // The role counts only together with membership; a stranger never gets the edit buttons.
    this.board.show(info, isMyTeam && holdsRole(info.role, TeamRoleType.SubCaptain));
    // The bar needs all four: own clan, joining by approval, at least one application and a
    // sufficient role. In a clan anyone may join it stays hidden, even if `apply_num` is above 0.
    this.applyBar.active =
      isMyTeam && needsApproval && info.apply_num > 0 && holdsRole(info.role, TeamRoleType.Elite);
    this.applyCount.text = String(info.apply_num);
    this.joinHint.text = needsApproval ? "需要审核" : "无需审核，直接加入";
    this.joinLabel.text = needsApproval ? "申请加入" : "加入战队";
  }

  /** The role decides what each member's row offers. */
  private showOwn(): void {
    this.showInfo();
    if (this.loaded) this.showMembers();
  }

  private onDismissed({ body: { gid } }: { body: group.PushDismissGroup }): void {
    // The push may concern another clan, which must not close this page.
    if (gid !== this.tid) return;
    uiManager.toast("战队已解散");
    this.close();
  }

  onShare(): void {
    platform.shareAppMessage(this.shareCard());
  }

  private shareCard() {
    const { imageUrl, imageUrlId } = SHARE_TITLES[Util.getRandomInt(0, SHARE_TITLES.length - 1)]!;
    return {
      title: `加入【${this.info.name}】战队，打战力分战队币！`,
      imageUrl,
      imageUrlId,
      query: cardQuery({ clanId: this.tid }),
    };
  }

  onShowApplyAlert(): void {
    uiManager.open(UI.TeamApplyAlert);
  }

  // ---- its members

  private loadMembers(): void {
    this.members.start(membersOf(this.tid));
  }

  private showMembers(): void {
    const { rows } = this.members;
    // For strangers the list is emptied and the grid filled instead: of 20 loaded members, the
    // first 6 get a cell.
    this.list.numItems = this.isMyTeam ? rows.length : 0;
    if (this.isMyTeam) return;
    // The loop runs over a copy, because destroying cells can change `children` underway.
    for (const cell of [...this.grid.children]) cell.destroy();
    for (const member of rows.slice(0, SHOWN_TO_STRANGERS)) {
      const cell = this.cellPrefab.create();
      this.grid.append(cell);
      cell.need(TeamMemberCell).show(member);
    }
  }

  onRenderList(row: Node, index: number): void {
    row.need(TeamListItem).init(this.members.rows[index]!);
    // Tells the pages how far the rows have been drawn, next to the `more` call made when the list
    // is pulled at its bottom.
    this.members.reached(index);
  }

  private removeMember(kicked: number): void {
    // The index is -1 when the kicked member is not among the loaded rows; there is then nothing
    // to animate.
    const index = this.members.rows.findIndex(({ uid }) => uid === kicked);
    if (!this.isMyTeam || index < 0) return;
    // The list gets the removal as a callback. It searches by uid again, since the index found
    // above may no longer fit by the time it runs.
    this.list.aniDelItem(index, () => this.members.remove(({ uid }) => uid === kicked), RowExit.Right);
  }

  // ---- coming and going

  @noRepeat()
  async onJoin(): Promise<void> {
    // A join that did not go through leaves the page as it was.
    if (!(await join(this.tid))) return;
    // The rule may have changed since the page has shown it.
    const isIn = this.isMyTeam;
    // The toast comes before the `valid` check, so the player learns the result even if the page
    // was closed during the wait.
    uiManager.toast(isIn ? "加入成功" : "申请成功");
    if (!this.valid) return;
    // Without membership the request is only an application, and the page closes.
    if (!isIn) return this.close();
    uiManager.deleteRecordIfExist(UI.RecommendTeam);
    // Switches the page to its member form at once from the data at hand; the two calls after it
    // fetch the clan and its members anew.
    this.showOwn();
    this.clan.ask();
    this.loadMembers();
  }

  onShowSinglePicker(): void {
    uiManager.open(UI.ActionSheet, {
      options: this.info.role === TeamRoleType.Captain ? [MODIFY, DISMISS] : [EXIT],
      onSelect: (option, closeSheet) => this.onMenu(option, closeSheet),
    });
  }

  @noRepeat()
  private async onMenu(option: string, closeSheet: () => void): Promise<void> {
    if (option === MODIFY) {
      closeSheet();
      uiManager.open(UI.CreateTeamAlert, { type: "modify", teamInfo: this.info });
    } else if (await (option === DISMISS ? dismiss : exit)(this.info)) {
      // The answer may find the player in the lobby of another team, which must stay open.
      const isInFront = [UI.ActionSheet, UI.Team].some((name) => uiManager.isTopUI(name));
      // Going back to the root is right only while this page or its sheet is in front and no game
      // is running. Otherwise just these two views are closed, and whatever lies above them stays.
      if (isInFront && !AppContext.isGameScene) return uiManager.backTo(UI.TabRoot);
      closeSheet();
      this.close();
    }
  }
}
