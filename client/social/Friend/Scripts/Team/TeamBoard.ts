/*
 * Shows a clan's notice, contact and member count, and lets those with the right edit the first
 * two in place. `show` stores the clan and the right to edit; the edit handlers swap a label for
 * its box and back through `beginEditing` and `endEditing`. A successful save writes the new text
 * into the same clan object that was handed in, so its owner sees the change too, and then draws
 * again.
 */
import { component, Component, type EditBox, type Label, type Node } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { contactProblem } from "client/Scripts/Service/clanRules";
import type { ClanInfo } from "client/Scripts/Service/routes/clan";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Util } from "client/Scripts/Utils/Util";

const FAINT = 100;

/** A clan's notice, its contact and its size. While a text is edited, its box stands in its place. */
@component("TeamBoard")
export class TeamBoard extends Component {
  notice!: Label;
  noticeBox!: EditBox;
  contactRow!: Node;
  contact!: Label;
  contactBox!: EditBox;
  copyButton!: Node;
  editButtons: Node[] = [];
  memberCount!: Label;
  private info!: ClanInfo;
  private mayEdit = false;
  /** A notice that was not saved. The player goes on with it when he edits again. */
  private draft = "";

  /**
   * Redraws after a save pass no `mayEdit` and so keep the right given last.
   */
  show(info: ClanInfo, mayEdit = this.mayEdit): void {
    const { notice, contact_wx, member_num, max_member } = info;
    [this.info, this.mayEdit] = [info, mayEdit];
    for (const button of this.editButtons) button.active = mayEdit;
    this.notice.text = platform.isByteDance ? "" : notice;
    // A missing contact still shows its row to those who may edit, with a faint prompt; others
    // don't see the row at all.
    this.contactRow.active = !!contact_wx || mayEdit;
    this.contact.text = contact_wx ? `微信号：${Util.strClamp(contact_wx, 12)}` : "请填写联络人微信号";
    this.contact.node.opacity = contact_wx ? 255 : FAINT;
    this.copyButton.active = !!contact_wx;
    this.memberCount.text = `${member_num}/${max_member}`;
  }

  onEditNotice(): void {
    beginEditing(this.notice, this.noticeBox, this.draft || this.info.notice);
  }

  async onSaveNotice(): Promise<void> {
    const notice = endEditing(this.notice, this.noticeBox);
    this.draft = "";
    // An empty notice is treated like an unchanged one: nothing is sent, and the old notice stays.
    if (!notice || notice === this.info.notice) return;
    const [error] = await Api.updateTeamNotice(notice);
    // After a failure the label still shows the saved notice, while the rejected text waits in
    // `draft` for the next edit.
    if (error) this.draft = notice;
    uiManager.toast(error?.getMessage() ?? "修改成功");
    if (!error && this.valid) this.show(Object.assign(this.info, { notice }));
  }

  onEditContactWechat(): void {
    beginEditing(this.contact, this.contactBox, this.info.contact_wx ?? "");
  }

  async onSaveContactWechat(): Promise<void> {
    const contact_wx = endEditing(this.contact, this.contactBox).trim();
    // A missing contact equals an empty one here. Clearing an existing contact does count as a
    // change and goes on to the check below.
    if (contact_wx === (this.info.contact_wx ?? "")) return;
    const problem = contactProblem(contact_wx);
    // The problem is itself the text to show, and no request is sent. Unlike the notice, the entry
    // isn't kept as a draft.
    if (problem) return uiManager.toast(problem);
    const [error] = await Api.updateClanContactWx(contact_wx);
    uiManager.toast(error?.getMessage() ?? "修改成功");
    if (!error && this.valid) this.show(Object.assign(this.info, { contact_wx }));
  }

  copyContactWechat(): Promise<void> {
    return platform.setClipboardData(this.info.contact_wx ?? "").then(
      () => uiManager.toast("复制成功"),
      () => uiManager.toast("复制失败"),
    );
  }
}

function beginEditing(label: Label, box: EditBox, text: string): void {
  label.node.active = false;
  // The box is shown and hidden through its parent, so whatever else sits there goes with it. It
  // has to be visible before it takes the focus.
  box.node.parent!.active = true;
  box.text = text;
  box.focus();
}

function endEditing(label: Label, box: EditBox): string {
  label.node.active = true;
  box.node.parent!.active = false;
  return box.text;
}
