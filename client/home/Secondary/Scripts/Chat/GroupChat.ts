import { component, type EditBox, type Label, type Node, type Prefab } from "engine";
import type { qxlistview } from "client/Scripts/Component/List/qxlistview";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { MESSAGE_PAGE } from "client/Scripts/Service/groupRules";
import type { GroupMessage, GroupRankEntry } from "client/Scripts/Service/routes/group";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";
import { ChatItem } from "./ChatItem";

/** In wide characters. */
const LONGEST_TEXT = 60;
/** A longer silence before a message gives it a time label. */
const PAUSE_MS = 300_000;
const LONGEST_DELAY_MS = 30_000;
/** Design units: the input field's width, and the width that field and mention share. */
export const FIELD_WIDTH = { plain: 460, withMention: 500 };

type Params = { title: string; chatList: GroupMessage[] };

/** The weekly group's chat. It opens with the newest page, and fetches older ones when pulled past its top. */
@component("GroupChat")
export class GroupChat extends UIView<Params> {
  titleLabel!: Label;
  list!: qxlistview<GroupMessage>;
  itemPrefab!: Prefab<ChatItem>;
  input!: EditBox;
  atButton!: Node;
  atLabel!: Label;

  /** The newest first. */
  private chatList: GroupMessage[] = [];
  private offset = MESSAGE_PAGE;
  private noMore = false;
  private atUid = 0;
  private readonly news = new Need(this, () => Api.getGroupMsg(0), this.addNew, { awaited: true });

  override onLoad(): void {
    this.list.createItemNodeCallback = () => this.itemPrefab.create();
    this.list.updateItemDataCallback = (node, message) => this.render(node, message);
    this.listen(Emitter, CustomMessage.AtGroupUser, this.mention);
    this.listen(this.list.node, "bounce-top", this.loadOlder);
  }

  override init({ title, chatList }: Params): void {
    this.titleLabel.text = `${title}组`;
    this.chatList = [...chatList];
  }

  override start(): void {
    this.list.initFromBottom(this.chatList);
  }

  /** Cuts what is too long. A blank at the end stays, since another word may follow. */
  onTextChanged(): void {
    if (this.chatMsg !== this.input.text.trim()) this.input.text = this.chatMsg;
  }

  private get chatMsg(): string {
    return Util.strClamp(this.input.text, LONGEST_TEXT, "");
  }

  onOpenAtList(): void {
    uiManager.open(UI.AtList, Account.getGroupList() ?? []);
  }

  onRemoveAt(): void {
    this.mention(null);
  }

  @noRepeat()
  async onSend(): Promise<void> {
    const [mention, text] = [this.atLabel.text, this.chatMsg];
    if (!text) return uiManager.toast("消息不能为空");
    const answer = await granted(Api.sendGroupMsg(mention + text, this.atUid));
    if (!answer) return;
    StorageStore.setGroupMsgFlag(answer.flag);
    if (!this.valid) return;
    this.chatList.unshift({ uid: Account.getUid(), msg: mention + answer.msg_content, time: serverNow() });
    this.list.initFromBottom(this.chatList);
    this.forget(mention + text);
  }

  /** It stands in the chat. The player may have begun the next message, which mentions nobody yet. */
  private forget(message: string): void {
    const mention = this.atLabel.text;
    if (!message.startsWith(mention)) return;
    if (mention + this.chatMsg === message) this.input.text = "";
    this.mention(null);
  }

  private mention(member: GroupRankEntry | null): void {
    const { atLabel } = this;
    this.atUid = member?.uid ?? 0;
    this.atButton.active = !member;
    atLabel.node.active = !!member;
    atLabel.text = member ? `@${member.nickname ?? UserCache.nameOf(member.uid)} ` : "";
    this.input.node.width = member ? FIELD_WIDTH.withMention - atLabel.node.width : FIELD_WIDTH.plain;
  }

  private addNew(page: readonly GroupMessage[]): void {
    const fresh = this.unknown(page);
    if (!fresh.length) return;
    StorageStore.setGroupMsgFlag(fresh[0]!.time);
    this.chatList.unshift(...fresh);
    this.list.addBottomData(fresh.toReversed());
    // Its answer may have been lost.
    for (const { uid, msg } of fresh) if (Account.isSelf(uid)) this.forget(msg);
  }

  @noRepeat()
  private async loadOlder(): Promise<void> {
    if (this.noMore) return;
    const page = await granted(Api.getGroupMsg(this.offset));
    if (!page || !this.valid) return;
    this.noMore = !page.length;
    if (this.noMore) return uiManager.toast("没有更多消息了");
    // New messages shift the server's pages, so one may repeat what is here.
    this.chatList.push(...this.unknown(page));
    this.offset += MESSAGE_PAGE;
    this.list.refreshAllData(this.chatList, true);
  }

  private unknown(page: readonly GroupMessage[]): GroupMessage[] {
    return page.filter((message) => !this.chatList.some((shown) => isSame(shown, message)));
  }

  private render(node: Node, message: GroupMessage): void {
    const older = this.chatList[this.chatList.indexOf(message) + 1];
    node.need(ChatItem).init({ ...message, showTime: !older || message.time - older.time > PAUSE_MS });
  }
}

/** What the player has sent is shown with the time at which the answer came. */
function isSame(shown: GroupMessage, { uid, time, msg }: GroupMessage): boolean {
  const delay = Account.isSelf(uid) ? LONGEST_DELAY_MS : 0;
  return shown.uid === uid && shown.msg === msg && Math.abs(shown.time - time) <= delay;
}
