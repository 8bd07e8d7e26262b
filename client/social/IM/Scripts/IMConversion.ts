import { component, systemEvents, type EditBox, type Label, type Node } from "engine";
import { observable } from "mobx";
import { GroupStore } from "client/Scripts/BundleScripts/IM/GroupStore";
import type { ScrollList } from "client/Scripts/Component/List/ScrollList";
import { FriendOperation } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Api } from "client/Scripts/Service/Api";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import type { Result } from "client/Scripts/Service/http";
import type { group } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { isInFront } from "client/Scripts/Utils/inFront";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { observe } from "client/Scripts/Utils/observe";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { PrivateAdapter, TeamAdapter, type ChatAdapter } from "./adapters";
import { BubbleCache } from "./BubbleCache";
import { IMessageItem } from "./IMessageItem";
import { enrichMsgs, extraOf, idOf, type ShownMessage, type WireMessage } from "./messages";

/** The input widens into the gift button's place in a chat without that button. */
const GIFT_ROOM = 96;
/** Wide characters of the name of a clan, before the number of its members. */
const NAME_IN_TITLE = 5;
/** Whoever is this near to the newest message, in design units, goes on with it. */
const NEAR_END = 20;
const NOT_LOADED = "加载消息失败：";

/** A conversation with one player, or with the clan. */
@component("IMConversion")
@setScene(SceneType.IM)
export class IMConversion extends UIView<{ chatId: number; isGroup: boolean }> {
  title!: Label;
  list!: ScrollList;
  input!: EditBox;
  inputGround!: Node;
  giftButton!: Node;
  settingButton!: Node;

  private adapter!: ChatAdapter;
  private bubbles!: BubbleCache;
  /** The oldest first. */
  private listData: ShownMessage[] = [];
  /** Pages and pushes are queued, so that messages keep their order however long their senders take to load. */
  private turn: Promise<unknown> = Promise.resolve();
  private readonly news = new Need(
    this,
    () => this.catchUp(),
    () => undefined,
    { tells: true, ends: true },
  );
  /** The roles of the clan's members, by uid. The rows follow them. */
  private readonly roles = observable.map<number, number>();
  private readonly memberRoles = new Need(
    this,
    () => (this.route.params.isGroup ? Api.getClanMemberRole(this.route.params.chatId) : null),
    ({ role_array = [] }) => this.roles.replace(role_array.map(({ uid, role }) => [uid, role])),
  );
  private hasPage = false;
  private isPullRefreshing = false;
  private isNoData = false;

  override async beforeEnter(): Promise<boolean> {
    const { chatId, isGroup } = this.route.params;
    if (!isGroup) await UserCache.asyncGetUserInfo(chatId);
    this.adapter = isGroup ? new TeamAdapter(chatId) : new PrivateAdapter(chatId);
    return true;
  }

  override onLoad(): void {
    const { isGroup } = this.route.params;
    this.bubbles = new BubbleCache(this.node);
    // The partner's name may come later; the clan's comes with its messages.
    const showTitle = () => void (this.title.text = this.adapter.title);
    if (isGroup) showTitle();
    else observe(this, showTitle);
    this.settingButton.active = isGroup;
    this.giftButton.active = !isGroup;
    listenToPushes(
      this.adapter.pushes((message) => this.inTurn(() => this.onPushMsg(message))),
      this,
    );
    this.listen(this.list.node, "bounce-top", this.onPullNextPageMsg);
    if (isGroup) {
      this.inputGround.width += GIFT_ROOM;
      this.listen(systemEvents, CustomMessage.IMGroupUpdate, this.onGroupUpdate);
    } else this.listen(Emitter, CustomMessage.DealFriendRelation, this.onFriendDealt);
  }

  /** A gift is told in the chat that is in front, below which there may be another. */
  override onEnable(): void {
    const { chatId, isGroup } = this.route.params;
    if (!isGroup) return;
    GroupStore.setCurGroupId(chatId);
    this.whileEnabled.atEnd(() => GroupStore.setCurGroupId(0));
  }

  onRenderItem(row: Node, index: number): void {
    row.need(IMessageItem).render(this.listData[index]!, this.roles);
  }

  @noRepeat()
  async sendMessage(): Promise<void> {
    const { text } = this.input;
    if (!text) return;
    try {
      await this.adapter.send(text);
      this.forget(text);
    } catch (refusal) {
      showRefusal(refusal);
      // It may have arrived all the same, and then stands in the chat.
      if (isUnanswered(refusal)) await this.news.ask();
    }
  }

  /** The player may have begun the next line. */
  private forget(text: string): void {
    if (this.valid && this.input.text === text) this.input.text = "";
  }

  openGiftPanel(): void {
    const partner = { uid: this.route.params.chatId };
    UIUtil.getInstance().showGiftPanel(partner, [partner]);
  }

  onOpenSetting(): void {
    uiManager.open(UI.IMSetting);
  }

  private onFriendDealt({ uid }: { uid: number }, operation: FriendOperation): void {
    if (operation === FriendOperation.Delete && uid === this.route.params.chatId) this.close();
  }

  private onGroupUpdate({ gid, groupName, userCount }: group.GroupInfo): void {
    if (gid !== this.route.params.chatId) return;
    this.title.text = `${Util.strClamp(groupName, NAME_IN_TITLE)}(${userCount})`;
  }

  /** The page before the first message that is shown. */
  private async onPullNextPageMsg(): Promise<void> {
    const before = this.listData[0]?.wire;
    if (!before) return this.news.ask();
    if (this.isPullRefreshing || this.isNoData) return;
    this.isPullRefreshing = true;
    const [refusal] = await resultOf(
      this.inTurn(async () => this.putInFront(await this.adapter.syncMsg(before))),
    );
    this.isPullRefreshing = false;
    if (refusal && this.valid) uiManager.toast(NOT_LOADED + refusal.getMessage());
  }

  /** At first the newest page; later what a lost connection has kept back, which leaves the reader in his place. */
  private async catchUp(): Promise<Result<boolean>> {
    const [refusal] = await resultOf(
      this.inTurn(async () => {
        if (!this.hasPage) return await this.putInFront(await this.adapter.syncMsg());
        const isAtEnd = this.list.scrollView!.offset.y > this.list.getMaxContentY() - NEAR_END;
        await this.append(await this.missed());
        if (isAtEnd && this.valid) this.list.scrollTo(this.listData.length - 1);
      }),
    );
    if (!refusal) return [null, true];
    refusal.message = NOT_LOADED + refusal.message;
    return [refusal, null];
  }

  /** Page by page back to the messages that are shown. */
  private async missed(): Promise<WireMessage[]> {
    const missed: WireMessage[] = [];
    for (;;) {
      const page = await this.adapter.syncMsg(missed[0]);
      this.renew(page);
      const fresh = this.unknown(page);
      missed.unshift(...fresh);
      if (!fresh.length || fresh.length < page.length) return missed;
    }
  }

  /** What a shown message offers may have been taken since. */
  private renew(messages: readonly WireMessage[]): void {
    for (const wire of messages) {
      const at = this.listData.findIndex((shown) => idOf(shown.wire) === idOf(wire));
      const shown = this.listData[at];
      if (!shown || shown.wire.extra === wire.extra) continue;
      this.listData[at] = { ...shown, wire, extra: extraOf(wire) };
      this.list.updateAll();
    }
  }

  private async putInFront(messages: readonly WireMessage[]): Promise<void> {
    const page = await enrichMsgs(this.unknown(messages), this.bubbles);
    if (!this.valid) return;
    this.listData.unshift(...page);
    this.list.insertItem(page.length);
    this.list.scrollTo((this.hasPage ? page : this.listData).length - 1, 0);
    this.isNoData = !page.length;
    this.hasPage = true;
  }

  private async onPushMsg(message: WireMessage): Promise<void> {
    // A page that was on its way may have brought it already.
    if (!this.unknown([message]).length) return;
    await this.append([message]);
    if (!this.valid) return;
    this.list.scrollTo(this.listData.length - 1);
    // What comes under another page or in the background is unread until the chat is seen again. Before the first page
    // has come, those between would never be asked for.
    if (this.hasPage && this.running && isInFront()) this.adapter.shown(message);
  }

  private unknown(messages: readonly WireMessage[]): WireMessage[] {
    const known = new Set(this.listData.map(({ wire }) => idOf(wire)));
    return messages.filter((message) => !known.has(idOf(message)));
  }

  private async append(messages: readonly WireMessage[]): Promise<void> {
    const shown = await enrichMsgs(messages, this.bubbles, this.listData.at(-1)?.wire.msgTimeMs);
    if (!this.valid) return;
    this.listData.push(...shown);
    this.list.pushItem(shown.length);
    for (const { sendUid, msgContent } of messages) if (Account.isSelf(sendUid)) this.forget(msgContent);
  }

  private inTurn(load: () => Promise<void>): Promise<void> {
    const mine = this.turn.then(load);
    this.turn = mine.catch(() => undefined);
    return mine;
  }
}
