/*
 * Fills the popup that lists invited players. `beforeEnter` asks for the rows, `fetchWithRecords`
 * adds their user records, and `show` sets the length of the list, which then draws its rows
 * through `onListRender`. Whether the list covers this week or all time comes from the route's
 * parameters.
 */
import { component, type Label, type Node } from "engine";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { List } from "client/Scripts/Component/List/List";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import type { InviteeRow } from "client/Scripts/Service/inviteRecords";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { withRecords } from "client/Scripts/Store/withRecords";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { InviteeItem } from "./InviteeItem";

/** Those whom the player has brought to the game: this week, or ever. */
@component("InviteeList")
export class InviteeList extends FittingPopup<{ isWeekly?: boolean } | undefined> {
  title!: Label;
  inviteList!: List;
  emptyWrap!: Node;

  private readonly invitees = new Need(this, () => this.fetchWithRecords(), this.show);

  /**
   * Returns the promise, so that opening the popup can wait for the rows.
   */
  override beforeEnter(): Promise<void> {
    return this.invitees.ask();
  }

  override onLoad(): void {
    this.title.text = this.isWeekly ? "我的邀请" : "我的进度";
  }

  private get isWeekly(): boolean {
    // Opened without parameters, it shows this week.
    return this.route.params?.isWeekly ?? true;
  }

  private async fetchWithRecords(): Promise<Answer<(InviteeRow & Partial<UserInfo>)[]>> {
    const [error, answer] = await this.fetch(this.isWeekly);
    // An error is passed on as it is, and the user records are only fetched for rows that have
    // arrived.
    return error ? [error, null] : await withRecords([null, answer.user_array]);
  }

  /**
   * Only the length is needed here, as the rows are read from `invitees.answer` when they are
   * drawn. `fit` comes last, after the content is settled.
   */
  private show({ length }: readonly InviteeRow[]): void {
    this.emptyWrap.active = !length;
    this.inviteList.numItems = length;
    this.fit();
  }

  protected fetch(isWeekly: boolean) {
    return ApiInviteNew.getMyInviteUser(isWeekly);
  }

  onListRender(row: Node, index: number): void {
    // Rows are drawn only after `show` has set a length, so the answer is there.
    const rows = this.invitees.answer!;
    row.need(InviteeItem).init(rows[index]!);
    // The last row has no line below it.
    row.find("SplitLine")!.active = index < rows.length - 1;
  }
}
