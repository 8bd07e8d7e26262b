/*
 * Lists the players who applied to the clan and lets an officer answer each one. `beforeEnter`
 * starts the paged loading, and `show` redraws the list after a change. A row sends the verdict
 * itself and then fires events; the popup hears `DealTeamApply` and drops the applicant, while
 * other views refresh from the rest.
 */
import { component, type Label, type Node } from "engine";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { Verdict } from "client/Scripts/Service/clanRules";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Person } from "client/Scripts/Service/routes/friend";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Pages } from "client/Scripts/Utils/Pages";
import { Util } from "client/Scripts/Utils/Util";
import { PlayerRow } from "./PlayerRow";

/** Those who want to join the player's clan. */
@component("TeamApplyAlert")
export class TeamApplyAlert extends FittingPopup {
  list!: List;
  emptyTip!: Node;
  /** Another officer may take the player's role, or the captain dismiss the clan. */
  private readonly applicants = new Pages<Person>(this, () => this.show(), {
    ends: true,
    spins: true,
    awaited: true,
  });

  override beforeEnter(): Promise<void> {
    return this.applicants.start(async (offset) => {
      const [error, page] = await Api.getTeamApplyList(offset);
      // A successful answer without a page counts as an empty page, not as an error.
      return error ? [error, null] : [null, page ?? []];
    });
  }

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.DealTeamApply, this.onAnswered);
    this.listen(this.list.node, "bounce-bottom", () => this.applicants.more());
  }

  private show(): void {
    this.emptyTip.active = !this.applicants.rows.length;
    this.list.numItems = this.applicants.rows.length;
    // Comes after the row count is set, so that the popup is fitted to the present content.
    this.fit();
  }

  onRenderList(row: Node, index: number): void {
    row.need(TeamApplyListItem).init(this.applicants.rows[index]!, index);
    this.applicants.reached(index);
  }

  private onAnswered(uid: number): void {
    this.applicants.remove((applicant) => applicant.uid === uid);
    // Once the last loaded applicant is answered, the popup closes instead of showing the empty
    // tip.
    if (!this.applicants.rows.length) this.close();
  }
}

@component("TeamApplyListItem")
export class TeamApplyListItem extends PlayerRow {
  tier!: Label;
  line!: Node;
  private uid = 0;

  init(applicant: Person, index: number): void {
    this.uid = applicant.uid;
    this.showPlayer(applicant);
    this.tier.text = Util.MMR.getMedalLabel(applicant.group_mmr?.mmr ?? 0) ?? "";
    // The line separates a row from the one above, so the first row has none.
    this.line.active = index > 0;
  }

  @noRepeat()
  async onDealApply(_event: unknown, verdict: string): Promise<void> {
    // The uid is copied before the wait, because the row may be given another applicant by `init`
    // before the answer comes. Reading the field later could remove the wrong player.
    const { uid } = this;
    // The verdict arrives as a string and is sent as a number. If it isn't granted, no event is
    // fired and the applicant stays listed.
    if (!(await granted(Api.manageTeam(uid, Number(verdict))))) return;
    Emitter.fire(CustomMessage.UpdateTeamInfo);
    // Only an approval adds a member, so a refusal spares the member list a reload. The clan info
    // above is refreshed in both cases, as it holds the number of applications.
    if (Number(verdict) === Verdict.Approve) Emitter.fire(CustomMessage.UpdateTeamListInfo);
    // Fired last, since it removes this applicant and may close the popup.
    Emitter.fire(CustomMessage.DealTeamApply, uid);
  }
}
