/*
 * Lists invitees as InviteeList does, but takes them from the record of the share tasks.
 */
import { component } from "engine";
import { InviteeList } from "client/activities/InviteNew/Scripts/InviteeList";
import { Api } from "client/Scripts/Service/Api";

@component("ShareTaskInviteList")
export class ShareTaskInviteList extends InviteeList {
  protected override fetch() {
    return Api.getTaskInviteInfo();
  }
}
