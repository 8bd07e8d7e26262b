import {
  component,
  Component,
  markup,
  type Label,
  type Node,
  type RichText,
  type Sprite,
  type SpriteFrame,
} from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { showClanRole } from "client/Scripts/Component/clanRole";
import type { IMChatBubble } from "client/Scripts/Component/IMChatBubble";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { group } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import type { IMsgGift } from "./IMsgTemplates/IMsgGift";
import type { IMsgHyperLink } from "./IMsgTemplates/IMsgHyperLink";
import type { IMsgText } from "./IMsgTemplates/IMsgText";
import { isOfClan, type ShownMessage, type WireMessage } from "./messages";
import { messageTime } from "./texts";

/** Design units. */
const PADDING = { x: 72, y: 40 };
const [AVATAR_HEIGHT, GREETING_HEIGHT, NAME_HEIGHT, TIME_HEIGHT] = [88, 50, 32, 64];
/** From the middle of the row: the avatar's centre, and the edge at which bubble and name begin. */
const [AVATAR_X, EDGE_X] = [282, 226];
/** A plain bubble's text stands this far off its middle, to make up for the tip. */
const TIP = 7;

/** A row of a chat. Its origin is at its top. */
@component("IMessageItem")
export class IMessageItem extends Component {
  /** Holds every part of the row except the time and the greeting. */
  body!: Node;
  avatar!: AvatarComp;
  bubble!: IMChatBubble;
  /** The bubble of other players, then the player's own. Both have their tip on the left. */
  plainBubbles: SpriteFrame[] = [];
  textMsg!: IMsgText;
  giftMsg!: IMsgGift;
  linkMsg!: IMsgHyperLink;
  time!: Label;
  nickname!: Label;
  role!: Sprite;
  greeting!: RichText;
  private message: ShownMessage | null = null;
  /** His record may come later. */
  private readonly sender = new Drawing(this);

  /** `roles` are those of the clan's members, by uid. They may change while the row stands. */
  render(message: ShownMessage, roles: ReadonlyMap<number, number>): void {
    if (message === this.message) return;
    this.message = message;
    const { wire, showTime } = message;
    const isGreeting = isOfClan(wire) && wire.msgType === group.GroupMsgType.UserEnter;
    this.greeting.node.parent!.active = isGreeting;
    this.body.active = !isGreeting;
    this.time.node.active = showTime && !isGreeting;
    if (isGreeting) return this.renderGreeting(message);
    const side = Account.isSelf(wire.sendUid) ? 1 : -1;
    const nameHeight = isOfClan(wire) ? NAME_HEIGHT : 0;
    tellTime(this.time, () => messageTime(wire.msgTimeMs));
    this.body.y = showTime ? -TIME_HEIGHT : 0;
    this.sender.show(() => this.renderSender(wire, roles.get(wire.sendUid), side));
    const height = this.renderMsgByType(message, side, nameHeight);
    this.node.height = Math.max(height + nameHeight, AVATAR_HEIGHT) + (showTime ? TIME_HEIGHT : 0);
  }

  private renderGreeting({ wire, extra }: ShownMessage): void {
    const nickname = /^欢迎(.*)加入战队$/s.exec(wire.msgContent)?.[1] ?? "";
    const link = markup`<color=#FFE26E click='onOpenUserInfo' param='${Number(extra?.uid) || 0}'> ${nickname} </color>`;
    this.greeting.text = markup`<color=#cfc5ef> 欢迎</color>${link}<color=#cfc5ef>加入战队</color>`;
    this.greeting.node.parent!.width = this.greeting.node.width + 48;
    this.node.height = GREETING_HEIGHT;
  }

  /** `side` is 1 on the right and -1 on the left. */
  private renderSender(wire: WireMessage, clanRole: number | undefined, side: number): void {
    const sender = UserCache.getUserInfo(wire.sendUid);
    const [name, role] = [this.nickname.node, this.role.node];
    this.avatar.node.x = side * AVATAR_X;
    this.avatar.init(sender);
    name.parent!.active = isOfClan(wire);
    if (!isOfClan(wire)) return;
    VipNickName.of(this.nickname).setNickName(sender?.nickname ?? wire.sendNick, sender?.vip_level);
    showClanRole(this.role, clanRole);
    const start = EDGE_X - 2 * TIP;
    name.x = side * (start - name.width / 2);
    role.x = side * (start - name.width - 8 - (role.width * role.scale) / 2);
  }

  /** Answers the bubble's height. */
  private renderMsgByType(message: ShownMessage, side: number, top: number): number {
    const { wire, chatBubbleConfig: look } = message;
    // In the order of the message types.
    const templates = [this.textMsg, this.giftMsg, this.linkMsg];
    if (!templates[wire.msgType - 1]) console.error("Unknown message type", wire.msgType);
    const template = templates[wire.msgType - 1] ?? this.textMsg;
    for (const other of templates) other.node.active = other === template;
    template.setData(message);

    const [bubble, content] = [this.bubble.node, template.node];
    bubble.resize(content.width + PADDING.x, content.height + PADDING.y);
    bubble.place(side * (EDGE_X - bubble.width / 2), -top - 4 - bubble.height / 2);
    bubble.scaleX = look.bg ? side : -side;
    this.bubble.setChatBubble({ bg: this.plainBubbles[side > 0 ? 1 : 0]!, ...look });
    content.place(bubble.x - (look.bg ? 0 : side * TIP), bubble.y + 1);
    return bubble.height;
  }
}

/** Takes the tap on the nickname in a greeting. It stands on the rich text's node. */
@component("IMessageHandler")
export class IMessageHandler extends Component {
  onOpenUserInfo(_event: unknown, uid: string): void {
    if (Number(uid)) UIUtil.getInstance().showUserInfo(Number(uid));
  }
}
