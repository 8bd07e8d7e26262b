import { component, stage, Widget, type Label, type Node, type Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { tellLostResult } from "client/Scripts/BundleScripts/RoomGame/lostResult";
import { unseenResult } from "client/Scripts/BundleScripts/RoomGame/unseenResult";
import type { KeyboardAdjuster } from "client/Scripts/Component/KeyboardAdjuster";
import { menuButtonBottom } from "client/Scripts/Component/menuButton";
import { screenOf } from "client/Scripts/Component/screenOf";
import { tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { tmproom, type MessageName } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { gameRooms, PartyStore } from "client/Scripts/Store/PartyStore";
import { MsgType } from "client/Scripts/Store/RoomMessage";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { observe, react } from "client/Scripts/Utils/observe";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { closePlace } from "client/Scripts/Whereabouts/places";
import { attendGame } from "client/Scripts/Whereabouts/whereabouts";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { enterRoom } from "./enterRoom";
import { PartyLoader } from "./PartyLoader";
import { roomPage } from "./roomPage";
import { RoomWidget } from "./RoomWidget";

interface PartyParams {
  rid: number | string;
  /** From where the player comes, for the server's statistics. */
  source?: string | undefined;
}

/** Design units. */
const MAIN = { belowMenu: 40, aboveFooter: 132, aboveMessages: 20 };
/** The entrance banners' area is this many design units higher than the message list. */
const BANNER_ROOM = 100;
/** Until a main view that did not load is tried again. */
const RETRY_SECONDS = 3;
/** How far the music widget is below the menu button. In a game it keeps clear of the table. */
const MUSIC_DROP = { game: 1169, talk: 180 };

/** By the push of its result, the type of the room in which a game is played. */
const resultTypes: { [Name in MessageName]?: number } = {
  "tmproom.PushLCGameOver": tmproom.RoomType.RodUro,
  "tmproom.PushBCGameOver": tmproom.RoomType.DiziVive,
};

/** The party room that the player is in. Closing the page does not leave the room. */
@component("Party")
export class Party extends UIView<PartyParams> {
  bg!: Sprite;
  roomName!: Label;
  roomType!: Label;
  roomId!: Label;
  userCount!: Label;
  main!: Node;
  msgList!: Node;
  enterEffects!: Node;
  /** The parent of the music widget. */
  widgets!: Node;
  /** Holds the field to write in. */
  footer!: KeyboardAdjuster;
  /** The plate under that field. */
  field!: Node;
  buttons!: Node;
  emojiButton!: Node;
  settingButton!: Node;
  private mainContent: Node | null = null;
  private musicWidget: RoomWidget | null = null;
  private readonly mainView = new Latest(this);

  override async beforeEnter(): Promise<boolean> {
    const { rid, source } = this.route.params;
    if (!(await enterRoom(Number(rid), source))) return false;
    await PartyLoader.ins.preload(PartyStore.roomInfo.roomType);
    // The room may have closed while its game was loading.
    if (PartyStore.rid !== Number(rid)) return false;
    // Following a friend can lead here from above the page of a room, and the player is in one room only.
    closePlace(UI.Party);
    ZozEmitter.emit(CustomMessage.HideHangUp);
    return true;
  }

  override onLoad(): void {
    attendGame(true);
    roomPage.$msgNode = this.msgList;
    const margins = { top: menuButtonBottom() + MAIN.belowMenu, bottom: MAIN.aboveFooter };
    Object.assign(this.main.need(Widget), margins, { target: screenOf(this.main) });
    this.listen(this.main, "resized", this.adaptMsgUIHeight);
    this.listen(stage.events, "resized", this.renderPartyMusicWidget);
    this.listen(this.buttons, "resized", this.fitField);
    observe(this, this.renderUI);
    observe(this, this.renderPartyMusicWidget);
    react(this, () => PartyStore.roomInfo.roomType, this.initMainUI);
    react(this, () => PartyStore.roomInfo.isMusicWidgetOpen, this.loadMusicWidget);
    react(this, () => PartyStore.roomInfo.roomBg, this.renderBg);
    react(this, () => PartyStore.rid, this.closeWithRoom);
  }

  /** A page that gave way to this one has brought the room's bubble back. */
  override afterEnter(): void {
    ZozEmitter.emit(CustomMessage.HideHangUp);
  }

  override start(): void {
    // A room that was restored at the start of the app has no lines yet.
    if (!PartyStore.msgList.length) PartyStore.pushHint(ConfigStore.getRoomProtocol());
  }

  override onDestroy(): void {
    if (roomPage.$msgNode === this.msgList) roomPage.$msgNode = null;
    ZozEmitter.emit(CustomMessage.UpdateHangUp);
  }

  override back(): void {
    attendGame(false);
    super.back();
  }

  /** Whatever has ended the player's stay. */
  private closeWithRoom(rid: number): void {
    if (!rid) closePlace(UI.Party);
  }

  share(): void {
    uiManager.open(UI.InviteAlert);
  }

  showPartyMembers(): void {
    uiManager.open(UI.PartyMemberList);
  }

  showSetting(): void {
    uiManager.open(UI.PartySetting);
  }

  onOpenEmojiList(): void {
    uiManager.open(UI.PartyEmojiList);
  }

  showGiftPanel(): void {
    const self = { uid: Account.getUid() };
    const others = PartyStore.roomInfo.seatList.filter(({ uid }) => uid && !Account.isSelf(uid));
    UIUtil.getInstance().showGiftPanel(self, [self, ...others.map(({ uid }) => ({ uid }))]);
  }

  /** The message appears when the server pushes it back. */
  async sendMsg(): Promise<void> {
    const input = this.footer.editBox!;
    const msgContent = input.text;
    if (!msgContent) return;
    try {
      await SocketParty.sendMsg({ msgType: MsgType.MSG_TEXT, msgContent });
      if (this.valid && input.text === msgContent) input.text = "";
    } catch (refusal) {
      showRefusal(refusal, "发送消息失败");
    }
  }

  private renderUI(): void {
    const { roomName, roomType, rid, userCount } = PartyStore.roomInfo;
    this.roomName.text = roomName;
    this.roomType.text = tmproomTypeName[roomType] ?? "";
    this.roomId.text = `ID：${rid}`;
    this.userCount.text = `在线：${userCount}`;
    this.emojiButton.active = PartyStore.isSit;
    this.settingButton.active = PartyStore.isOwner;
  }

  /** The input field takes the width that the footer's buttons leave. */
  private fitField(): void {
    this.field.width = this.buttons.x - this.buttons.width - this.field.x;
  }

  private renderBg(url: string): void {
    if (url) AssetUtil.setRemoteSpriteFrame(this.bg, url);
  }

  /** The widget is downloaded only once the room has music. */
  private async loadMusicWidget(isOpen: boolean): Promise<void> {
    if (!isOpen) return;
    const prefab = await AssetsHandler.loadPrefab("Party", "Prefab/PartyMusicWidget", this.node);
    if (!prefab || !this.valid || this.musicWidget) return;
    const node = prefab.create();
    this.widgets.append(node);
    this.musicWidget = node.get(RoomWidget);
    this.renderPartyMusicWidget();
  }

  private renderPartyMusicWidget(): void {
    const { isMusicWidgetOpen, roomType } = PartyStore.roomInfo;
    if (!this.musicWidget) return;
    this.musicWidget.node.active = isMusicWidgetOpen;
    const drop = gameRooms.includes(roomType) ? MUSIC_DROP.game : MUSIC_DROP.talk;
    if (isMusicWidgetOpen) this.musicWidget.setPosY(stage.size.height - menuButtonBottom() - drop);
  }

  private async initMainUI(roomType: number): Promise<void> {
    if (!roomType) return;
    // The buttons of a game that is over would look as if they could still be used.
    this.main.destroyChildren();
    this.mainContent = null;
    this.stopTimer(this.retryMainUI);
    const making = withSpinner(PartyLoader.ins.instantiateMainUi(roomType));
    const view = await this.mainView.of(making);
    if (view === GONE) return (await making)?.destroy();
    if (!view) {
      console.error(`No main view for rooms of type ${roomType}`);
      return this.after(RETRY_SECONDS, this.retryMainUI);
    }
    this.mainContent = view;
    view.on("resized", this.adaptMsgUIHeight, this);
    this.main.append(view);
    this.adaptMsgUIHeight();
    const end = unseenResult.current;
    if (end && resultTypes[end.name] !== roomType) tellLostResult();
  }

  private readonly retryMainUI = () => this.initMainUI(PartyStore.roomInfo.roomType);

  /** The message list takes the height that the main view leaves. */
  private adaptMsgUIHeight(): void {
    const view = this.mainContent;
    if (!view) return;
    view.y = (view.anchorY - 1) * view.height;
    const height = Math.max(0, this.main.height - view.height - MAIN.aboveMessages);
    this.msgList.height = height;
    this.msgList.active = height > 0;
    this.enterEffects.height = height + BANNER_ROOM;
  }
}
