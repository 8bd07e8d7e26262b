/*
 * Shows the mailbox page by page and empties it on request. `mails` keeps the rows loaded so far,
 * fetches through `pageOfMails` and has `show` as its callback; a bounce at the list's bottom asks
 * for more. `show` sets rows, delete button and tip from one length, so the three agree.
 */
import { component, type Node } from "engine";
import { CVSStore } from "client/Scripts/BundleScripts/IM/ConversationStore";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import type { MailJump } from "client/Scripts/Service/mail";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Pages } from "client/Scripts/Utils/Pages";
import { parseObject } from "client/Scripts/Utils/parseObject";
import { NoticeItem, type Mail } from "./NoticeItem";

/**
 * Used both as the size of a request and as `fullPage`, so that Pages measures a full page by the
 * number that was asked for.
 */
const PAGE_SIZE = 10;

/** The system's mails. */
@component("Notice")
export class Notice extends UIView {
  list!: List;
  deleteButton!: Node;
  emptyTip!: Node;
  private readonly mails = new Pages<Mail>(this, () => this.show(), { fullPage: PAGE_SIZE, spins: true });

  override onLoad(): void {
    this.listen(this.list.node, "bounce-bottom", () => this.mails.more());
  }

  /** The mails reload on every return, since a view that a mail opened may have changed that mail. */
  override onEnable(): void {
    this.mails.start(pageOfMails);
  }

  onRenderList(row: Node, index: number): void {
    row.need(NoticeItem).init(this.mails.rows[index]!);
  }

  @noRepeat()
  async onDelete(): Promise<void> {
    if (!(await uiManager.confirm({ title: "清空通知消息", desc: "是否要清空通知消息？" }))) return;
    const [error] = await Api.deleteAllMails();
    uiManager.toast(error?.getMessage() ?? "已删除所有邮件");
    if (error) return;
    // Comes before the `valid` check, so the conversation store is cleared even if the view was
    // closed during the call. What follows works on the view and needs it alive. A declined
    // question or a failed call ends earlier and leaves the rows alone.
    CVSStore.clearMail();
    if (!this.valid) return;
    this.mails.clear();
    this.show();
    // A proposal that waits for its answer is still there.
    await this.mails.start(pageOfMails);
  }

  private show(): void {
    const { length } = this.mails.rows;
    this.list.numItems = length;
    this.deleteButton.active = length > 0;
    this.emptyTip.active = !length;
  }
}

/** With the first page the mailbox counts as read. */
async function pageOfMails(offset: number): Promise<Result<Mail[]>> {
  const [error, answer] = await Api.getMailList(offset, PAGE_SIZE);
  if (error) return [error, null];
  const mails = answer.mail_list ?? [];
  // Later pages leave the store alone, as their first mail is not the first of the mailbox. An
  // empty mailbox passes an empty title.
  if (offset === 0) {
    CVSStore.updateMailUnReadNum(0, mails[0]?.title ?? "");
    CVSStore.updateMailContent(mails);
  }
  // `jump` is added to copies, so the mails handed to the store above do not carry it.
  return [null, mails.map((mail) => ({ ...mail, jump: parseObject<MailJump>(mail.extra) }))];
}
