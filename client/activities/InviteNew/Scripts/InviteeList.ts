import { component, type Label, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import type { InviteeRow } from "client/Scripts/Service/inviteRecords";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UIView } from "client/Scripts/UI2/UIView2";
import { InviteeItem } from "./InviteeItem";

/** Those whom the player has brought to the game: this week, or ever. */
@component("InviteeList")
export class InviteeList extends UIView<{ isWeekly?: boolean } | undefined> {
  title!: Label;
  inviteList!: List;
  emptyWrap!: Node;

  private inviteListInfo: InviteeRow[] = [];

  override async onLoad(): Promise<void> {
    const isWeekly = this.route.params?.isWeekly ?? true;
    this.title.text = isWeekly ? "我的邀请" : "我的进度";
    const [, answer] = await this.fetch(isWeekly);
    this.inviteListInfo = answer?.user_array ?? [];
    await UserCache.recordsOf(this.inviteListInfo);
    if (!this.valid) return;
    this.emptyWrap.active = !this.inviteListInfo.length;
    this.inviteList.numItems = this.inviteListInfo.length;
  }

  protected fetch(isWeekly: boolean) {
    return ApiInviteNew.getMyInviteUser(isWeekly);
  }

  onListRender(row: Node, index: number): void {
    row.get(InviteeItem)!.init(this.inviteListInfo[index]!);
    row.find("SplitLine")!.active = index < this.inviteListInfo.length - 1;
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    InviteeList: InviteeList;
  }
}
