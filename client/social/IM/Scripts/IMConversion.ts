import { component, systemEvents, type EditBox, type Label, type Node } from "engine";
import { GroupStore } from "client/Scripts/BundleScripts/IM/GroupStore";
import { SocketGroup } from "client/Scripts/BundleScripts/IM/Service/SocketChat";
import type { ScrollList } from "client/Scripts/Component/List/ScrollList";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { group } from "client/Scripts/Service/protobuf";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { listenToPushes, NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { PrivateAdapter, TeamAdapter, type ChatAdapter } from "./adapters";
import { BubbleCache } from "./BubbleCache";
import { IMessageItem } from "./IMessageItem";
import { enrichMsgs, idOf, type ShownMessage, type WireMessage } from "./messages";

/** The input widens into the gift button's place in a chat without that button. */
const GIFT_ROOM = 96;
/** Wide characters of the name of a clan, before the number of its members. */
const NAME_IN_TITLE = 5;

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
  private isPullRefreshing = false;
  private isNoData = false;

  override async beforeEnter(): Promise<boolean> {
    const { chatId, isGroup } = this.route.params;
    if (!isGroup) await UserCache.asyncGetUserInfo(chatId);
    this.adapter = isGroup ? new TeamAdapter(chatId) : new PrivateAdapter(chatId);
    return true;
  }

  override onLoad(): void {
    const { chatId, isGroup } = this.route.params;
    this.bubbles = new BubbleCache(this.node);
    this.title.text = this.adapter.title;
    this.settingButton.active = isGroup;
    this.giftButton.active = !isGroup;
    listenToPushes(
      this.adapter.pushes((message) => this.inTurn(() => this.onPushMsg(message))),
      this,
    );
    this.listen(this.list.node, "bounce-top", this.onPullNextPageMsg);
    this.listen(ZozEmitter, NetStateEvents.ReconnectSuccess, () => this.syncChatMsg());
    if (isGroup) {
      this.inputGround.width += GIFT_ROOM;
      GroupStore.setCurGroupId(chatId);
      this.atEnd(() => GroupStore.setCurGroupId(0));
      this.listen(systemEvents, CustomMessage.IMGroupUpdate, this.onGroupUpdate);
    }
    this.syncChatMsg();
  }

  /** The clan may have been renamed meanwhile; the answer brings its name. */
  override onTop(): void {
    const { chatId: gid, isGroup } = this.route.params;
    if (isGroup)
      SocketGroup.syncGroup({ gid, msgOffset: GroupStore.getLastReadMsg(gid)?.offset ?? 0 }).catch(
        showRefusal,
      );
  }

  override onDisable(): void {
    this.adapter.left?.(this.listData.map(({ wire }) => wire));
  }

  onRenderItem(row: Node, index: number): void {
    row.get(IMessageItem)!.render(this.listData[index]!);
  }

  @noRepeat()
  async sendMessage(): Promise<void> {
    const { text } = this.input;
    if (!text) return;
    try {
      await this.adapter.send(text);
      if (this.valid && this.input.text === text) this.input.text = "";
    } catch (refusal) {
      showRefusal(refusal);
    }
  }

  openGiftPanel(): void {
    const partner = UserCache.getUserInfo(this.route.params.chatId);
    if (partner) UIUtil.getInstance().showGiftPanel(partner, [partner]);
  }

  onOpenSetting(): void {
    uiManager.open(UI.IMSetting);
  }

  private onGroupUpdate({ gid, groupName, userCount }: group.GroupInfo): void {
    if (gid !== this.route.params.chatId) return;
    this.title.text = `${Util.strClamp(groupName, NAME_IN_TITLE)}(${userCount})`;
  }

  private onPullNextPageMsg(): void {
    if (!this.isPullRefreshing && !this.isNoData) this.syncChatMsg(this.listData[0]?.wire);
  }

  /** The page before that message; without one the newest page, in place of what is shown. */
  private async syncChatMsg(before?: WireMessage): Promise<void> {
    this.isPullRefreshing = true;
    await this.inTurn(async () => {
      const page = await enrichMsgs(await this.adapter.syncMsg(before), this.bubbles);
      if (!this.valid) return;
      this.isNoData = !page.length;
      if (!before) {
        this.listData = [];
        this.list.numItems = 0;
      }
      this.listData.unshift(...page);
      this.list.insertItem(page.length);
      this.list.scrollTo(page.length - 1, 0);
    });
    this.isPullRefreshing = false;
  }

  private async onPushMsg(message: WireMessage): Promise<void> {
    // A page that was on its way may have brought it already.
    if (this.listData.some(({ wire }) => idOf(wire) === idOf(message))) return;
    const shown = await enrichMsgs([message], this.bubbles, this.listData.at(-1)?.wire.msgTimeMs);
    if (!this.valid) return;
    this.listData.push(...shown);
    this.list.pushItem(1);
    this.list.scrollTo(this.listData.length - 1);
    this.adapter.shown?.(message);
  }

  private inTurn(load: () => Promise<void>): Promise<unknown> {
    return (this.turn = this.turn.then(load).catch((failure: SocketAnswer | Error) => {
      if (failure instanceof Error) console.error(failure);
      if (this.valid)
        uiManager.toast(`加载消息失败：${failure instanceof Error ? failure.message : failure.desc}`);
    }));
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    IMConversation: IMConversion;
  }
}
