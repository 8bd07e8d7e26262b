import {
  component,
  Component,
  Layout,
  markup,
  type Label,
  type Markup,
  type Node,
  type RichText,
  type Sprite,
} from "engine";
import type { Badge } from "client/Scripts/Component/Badge";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { gameRooms, PartyStore } from "client/Scripts/Store/PartyStore";
import type { RoomMessage } from "client/Scripts/Store/RoomMessage";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { getCharmLevel } from "client/Scripts/Utils/util/numbers";
import { safeStrBreak } from "client/Scripts/Utils/util/text";

/** Design units. */
export const LINE = { width: 654, besideMusic: 532, height: 45.36, padX: 16, padY: 8 };
export const GIFT_SIZE = 84;

/** The greatest width of a line's text. In a game's room the music card lies over the right end of the lines. */
export function lineWidth(): number {
  const { isMusicWidgetOpen, roomType } = PartyStore.roomInfo;
  return isMusicWidgetOpen && gameRooms.includes(roomType) ? LINE.besideMusic : LINE.width;
}

/** One line of a party room, on a plate that is as large as its content. Its anchor is the middle of its left edge. */
export abstract class PartyBaseMsg extends Component {
  abstract setData(message: RoomMessage): void;

  protected wrap(width: number, height: number): void {
    this.node.resize(width + 2 * LINE.padX, height + 2 * LINE.padY);
  }
}

/** A member in a line: VIP badge, name and charm in a row. A tap shows the profile. */
@component("PartySender")
export class PartySender extends Component {
  badge!: Badge;
  /** As large as the badge looks. */
  badgePlace!: Node;
  nickname!: Label;
  ownerTag!: Node;
  charm!: Sprite;
  private uid = 0;

  show(user: UserInfo | undefined, name: string, isOwner = false): void {
    this.uid = user?.uid ?? 0;
    this.badge.setData(user ?? {});
    this.badgePlace.active = !!user?.vip_level;
    VipNickName.of(this.nickname).setNickName(name, user?.vip_level);
    this.ownerTag.active = isOwner;
    AssetUtil.setSpriteFrame(this.charm, `Texture/Level/charm_${getCharmLevel(user?.charm)}`, "Common");
    this.nickname.fit();
    this.node.need(Layout).arrange();
  }

  onOpenUserInfo(): void {
    if (this.uid) uiManager.open(UI.Profile, this.uid);
  }
}

@component("PartyTextMsg")
export class PartyTextMsg extends PartyBaseMsg {
  senderWrap!: PartySender;
  msg!: Label;

  /** The sender lies over blanks at the start of the first line. */
  setData({ sendUid, sendNick = "", sendUserInfo, msgContent = "" }: RoomMessage): void {
    const { msg, senderWrap } = this;
    senderWrap.show(sendUserInfo, `${sendNick}：`, !!sendUid && sendUid === PartyStore.roomInfo.owner);
    const blank = this.measure("| |") - this.measure("||");
    const indent = "\u00a0".repeat(Math.ceil(senderWrap.node.width / blank));
    const width = this.measure(safeStrBreak(indent + msgContent, lineWidth(), msg).join("\n"));
    senderWrap.node.y = (msg.node.height - LINE.height) / 2;
    this.wrap(Math.max(width, senderWrap.node.width), msg.node.height);
  }

  /** The text's width in design units. The text stays in the label. */
  private measure(text: string): number {
    this.msg.text = text;
    this.msg.fit();
    return this.msg.node.width;
  }
}

@component("PartySysMsg")
export class PartySysMsg extends PartyBaseMsg {
  msg!: RichText;

  setData({ msgContent = "" }: RoomMessage): void {
    const bell = markup`<img src='bell' height=32 align=center offset=-2/>`;
    fitTo(
      this.msg,
      lineWidth(),
      markup`${bell}<color=#ffd241>系统：</color><color=#ffffff>${msgContent}</color>`,
    );
    this.wrap(this.msg.node.width, this.msg.node.height);
  }
}

@component("PartyGiftMsg")
export class PartyGiftMsg extends PartyBaseMsg {
  msg!: RichText;
  giftDesc!: Label;
  giftImg!: Sprite;

  setData({ sendUid = 0, sendNick = "", msgContent = "", giftId = 0, giftDesc = "" }: RoomMessage): void {
    const name = markup`<color=#a7a1d0 click='openUserInfo' param='${sendUid}'>${sendNick}：</color>`;
    const [text, desc, picture] = [this.msg.node, this.giftDesc.node, this.giftImg.node];
    fitTo(this.msg, lineWidth() - GIFT_SIZE - LINE.padX, markup`${name}<color=#ffffff>${msgContent}</color>`);
    this.giftDesc.text = giftDesc;
    this.giftDesc.fit();
    desc.active = !!giftDesc;
    const descHeight = giftDesc ? desc.height : 0;
    text.y = descHeight / 2;
    desc.y = -text.height / 2;

    const pic = ConfigStore.getGiftInfo(giftId)?.pic;
    if (pic) AssetUtil.setRemoteSpriteFrame(this.giftImg, pic);
    const width = Math.max(text.width, desc.width) + LINE.padX + GIFT_SIZE;
    picture.x = LINE.padX + width - GIFT_SIZE / 2;
    this.wrap(width, Math.max(text.height + descHeight, GIFT_SIZE));
  }
}

@component("PartyEnterMsg")
export class PartyEnterMsg extends PartyBaseMsg {
  senderWrap!: PartySender;
  /** What follows the name. */
  words!: Label;

  setData({ sendUserInfo, sendNick = "" }: RoomMessage): void {
    const [sender, words] = [this.senderWrap.node, this.words.node];
    this.senderWrap.show(sendUserInfo, sendUserInfo?.nickname ?? sendNick);
    this.words.fit();
    words.x = sender.x + sender.width;
    this.wrap(sender.width + words.width, LINE.height);
  }
}

/** Takes the taps on names in the rich text of its node. */
@component("RichTextHandler")
export class RichTextHandler extends Component {
  openUserInfo(_touch: unknown, uid: string): void {
    if (Number(uid)) uiManager.open(UI.Profile, Number(uid));
  }
}

/** The node is as wide as its text, up to `most`. */
function fitTo(text: RichText, most: number, content: Markup): void {
  text.maxWidth = 0;
  text.text = content;
  text.fit();
  if (text.node.width <= most) return;
  text.maxWidth = most;
  text.fit();
}
