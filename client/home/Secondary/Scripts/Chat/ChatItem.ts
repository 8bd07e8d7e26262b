/*
 * Draws one chat message: avatar, rank badge, name, text bubble and an optional time. `init` works
 * from content to layout, because the bubble takes its size from the text and the placing needs
 * finished widths. The sender is drawn in a callback of its own, as the name depends on cached
 * user data.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import type { GroupMessage } from "client/Scripts/Service/routes/group";
import { serverDay } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { Drawing } from "client/Scripts/Utils/drawing";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { Util } from "client/Scripts/Utils/Util";

const TEXT_WIDTH = 416;
const BUBBLE_PADDING = { x: 60, y: 25 };
/** Design units from the middle of the row to the avatar's centre, and to the outer edge of name and bubble. */
const [AVATAR_X, WORDS_X] = [300, 242];
/** The last rank of each badge. */
const BADGE_RANKS = [10, 40, Infinity];

/** One message of the group's chat; the player's own stand on the right. */
@component("ChatItem")
export class ChatItem extends Component {
  timeLabel!: Label;
  block!: Node;
  avatar!: AvatarComp;
  badge!: Sprite;
  badgeFrames: SpriteFrame[] = [];
  rankLabel!: Label;
  nameLabel!: Label;
  bubble!: Sprite;
  leftFrame!: SpriteFrame;
  rightFrame!: SpriteFrame;
  textLabel!: Label;
  private readonly sender = new Drawing(this);

  init({ uid, msg, time, showTime }: GroupMessage & { showTime: boolean }): void {
    const member = Account.getTargetGroupListInfo(uid);
    const isOwn = Account.isSelf(uid);
    const { bubble, badge, textLabel, nameLabel } = this;
    tellTime(this.timeLabel, () => (showTime ? timeText(time) : ""));
    this.showRank(member?.rank ?? 0);
    textLabel.text = Util.safeStrBreak(msg, TEXT_WIDTH, textLabel).join("\n");
    // Measured after the text is set. A text of 200 by 30 gives a bubble of 260 by 55, and the
    // label's y becomes -25.5.
    const { width, height } = textLabel.node;
    bubble.frame = isOwn ? this.rightFrame : this.leftFrame;
    bubble.node.resize(width + BUBBLE_PADDING.x, height + BUBBLE_PADDING.y);
    textLabel.node.y = -bubble.node.height / 2 + 2;

    const side = isOwn ? 1 : -1;
    // Aligns a node's outer edge at 242 minus the indent, mirrored for other senders. A bubble 200
    // wide has its centre at 142 for the player's own message and at -142 otherwise.
    const place = (node: Node, indent = 0) => (node.x = side * (WORDS_X - indent - node.width / 2));
    this.avatar.node.x = side * AVATAR_X;
    place(bubble.node);
    place(badge.node);
    this.sender.show(() => {
      // Who has left the group has no name here.
      const user = member && { ...member, ...UserCache.getUserInfo(uid) };
      this.avatar.init(user ?? { uid });
      VipNickName.of(nameLabel).setNickName(Util.strClamp(user?.nickname, 7), user?.vip_level);
      // The name stands inward of the badge: with a badge 70 wide, its outer edge is at 164. It is
      // placed here because its width changes with the nickname.
      place(nameLabel.node, badge.node.width + 8);
    });
    this.block.y = showTime ? -54 : -11;
    this.node.height = height + (showTime ? 140 : 95);
  }

  /**
   * Must run before the badge is placed, since it sets the width. Rank 0 stands for a sender who
   * is not in the group list and hides the badge.
   */
  private showRank(rank: number): void {
    this.badge.node.active = rank > 0;
    // Takes the first badge whose last rank is not exceeded: rank 10 gives frame 0, 11 gives frame
    // 1 and 41 gives frame 2.
    this.badge.frame = this.badgeFrames[BADGE_RANKS.findIndex((last) => rank <= last)]!;
    this.badge.node.width = rank >= 10 ? 86 : 70;
    this.rankLabel.text = `第${rank}名`;
  }
}

function timeText(ms: number): string {
  const isToday = serverDay(ms) === serverDay();
  // The message time is in milliseconds, and the formatter is handed seconds.
  return DateUtil.formatDate(ms / 1000, isToday ? "HH:mm" : "YYYY-MM-DD HH:mm:ss");
}
