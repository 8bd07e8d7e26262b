/*
 * Fills one row of the conversation list and handles its taps. `initShow` is the entry: it stores
 * the row's data, which the tap handlers read later, then draws the message part and the partner.
 * A row can be given another conversation at any time, so each call sets or hides every part that
 * depends on the kind of conversation.
 */
import { component, Component, type Label, type Node } from "engine";
import { follow, trackFollow } from "client/Scripts/BundleScripts/Friend/follow";
import { CSVType, type Conversation } from "client/Scripts/BundleScripts/IM/ConversationStore";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import type { Doing } from "client/Scripts/Service/ApiFriend";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { getGameTypeName, tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Drawing } from "client/Scripts/Utils/drawing";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { clipText, previewOf, relativeTime } from "./texts";

/**
 * The preview starts at x -204. Beside the follow button, which begins at x 100, 240 units end at
 * 36; alone, 480 end at 276, short of the mute icon at 304.
 */
const TEXT_WIDTH = { alone: 480, besideFollow: 240 };

interface Row {
  cvsInfo: Conversation;
  /**
   * Undefined when the partner is not playing, when that is not known yet, and for anything but a
   * chat with a player. The row then has no follow button.
   */
  doing: Doing | undefined;
  isLastData: boolean;
}

/** A conversation: who it is with, its latest message, and how much is unread. */
@component("IMConversationItem")
export class IMConversationItem extends Component {
  avatar!: AvatarComp;
  emblem!: TeamAvatarComp;
  mailIcon!: Node;
  nickname!: Label;
  latest!: Label;
  time!: Label;
  /** `badge` holds the unread count; a muted conversation shows `dot` instead. */
  badge!: Node;
  dot!: Node;
  count!: Label;
  muteIcon!: Node;
  followButton!: Node;
  followLabel!: Label;
  line!: Node;
  private row!: Row;
  private readonly partner = new Drawing(this);

  initShow(row: Row): void {
    const { cType, uid } = row.cvsInfo;
    this.row = row;
    this.line.active = !row.isLastData;
    this.mailIcon.active = cType === CSVType.System;
    this.avatar.node.active = cType === CSVType.Chat;
    this.emblem.node.active = cType === CSVType.Group;
    this.updateLatestMsg();
    // Ends the drawing of the row's former partner before a new name is written. Otherwise a
    // record that comes late could overwrite the name of the clan or of the system messages.
    this.partner.end();
    if (cType === CSVType.Chat) this.partner.show(() => drawPlayer(uid, this.avatar, this.nickname, 10));
    else if (cType === CSVType.System) VipNickName.of(this.nickname).setNickName("系统消息");
    else {
      const clan = Account.getUserTeamInfo();
      // Without a clan, the empty record and empty name replace whatever the row showed before.
      this.emblem.init(clan ?? {});
      VipNickName.of(this.nickname).setNickName(clan?.name ?? "");
    }
  }

  onOpenConversation(): void {
    const { cType, uid } = this.row.cvsInfo;
    if (cType === CSVType.System) uiManager.open(UI.Notice);
    else uiManager.open(UI.IMConversation, { chatId: uid, isGroup: cType === CSVType.Group });
  }

  followGame(): void {
    // The button that leads here is active only while `doing` is set, so it is present.
    const doing = this.row.doing!;
    // Tracked before the attempt, so a party counts even when `follow` declines it.
    if (doing.game_type === GamePlayType.Party) trackFollow("消息TAB", doing);
    if (!follow(doing)) uiManager.toast("暂不支持跟随");
  }

  private updateLatestMsg(): void {
    const { cvsInfo, doing } = this.row;
    const { unReadNum, silent = false, timeMs, content } = cvsInfo;
    this.showRedDot(unReadNum, silent);
    // A new mailbox has a time before its first mail has come.
    tellTime(this.time, () => (content ? relativeTime(timeMs) : ""));
    this.muteIcon.active = silent;
    const width = doing ? TEXT_WIDTH.besideFollow : TEXT_WIDTH.alone;
    this.latest.text = clipText(previewOf(cvsInfo), width, this.latest.fontSize);
    this.followButton.active = !!doing;
    if (doing) {
      // The room type serves only if the game type has no name, and a missing room type counts as
      // 0. If neither gives a name, the label is just "正在玩".
      const name = getGameTypeName(doing.game_type) ?? tmproomTypeName[doing.room_type ?? 0];
      this.followLabel.text = `正在玩${name ?? ""}`;
    }
  }

  private showRedDot(count: number, isSilent: boolean): void {
    this.dot.active = count > 0 && isSilent;
    this.badge.active = count > 0 && !isSilent;
    // One digit gets a badge as wide as it is high, 38; two digits get 52. A count of 120 is shown
    // as 99, so two digits are the most it must hold.
    this.badge.width = count < 10 ? 38 : 52;
    this.count.text = String(Math.min(count, 99));
  }
}
