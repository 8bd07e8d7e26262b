import {
  component,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  type SpriteFrame,
} from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { TeamPowerBuff } from "client/Scripts/Component/TeamPowerBuff";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import type { ResultItem } from "client/Scripts/Service/classicWire";
import type { MatchType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { Util } from "client/Scripts/Utils/Util";

type ShownPlayer = Pick<
  UserInfo,
  "uid" | "nickname" | "avatar" | "avatar_box" | "vip_level" | "is_my_friend"
>;

export interface RowEntry {
  /** Name and picture as a past game recorded them. */
  player?: ShownPlayer;
  rankInfo: ResultItem;
  matchType: MatchType | null;
  /** A past game. */
  isGameRecord: boolean;
  /** The account's experience already includes this game's. */
  isXpCounted?: boolean;
  /** Whose row stands out. */
  targetUid: number;
}

const NAME_LENGTH = 4;
/** "积分：" takes the room of the coin. */
const POINTS_SHIFT = -15;

/** How a game went for one player. */
@component("RankItem")
export class RankItem extends Component {
  /** The rows of a pair have neither. */
  selfBgNode: Node | null = null;
  rankSprite: Sprite | null = null;
  rankSpriteFrames: SpriteFrame[] = [];
  leaveNode!: Node;
  againNode!: Node;
  addFriendNode!: Node;
  nicknameLabel!: Label;
  avatarComp!: AvatarComp;
  coinLabel!: Label;
  coinSpriteNode!: Node;
  xpLabel!: Label;
  levelProgressBar!: ProgressBar;
  teamPowerBuff!: TeamPowerBuff;
  /** How many of the best players are paid only when the game ends: their accounts may still lack its experience. */
  protected readonly lateSettled: number = 2;
  uid = 0;
  private mayBefriend = false;

  /** `position` counts from 0. Answers the coin icon where the viewer has won coins. */
  init(
    position: number,
    { player, rankInfo, matchType, isGameRecord, isXpCounted, targetUid }: RowEntry,
  ): Node | null {
    const { uid, win_coin, xp, is_leave, power_torch_level } = rankInfo;
    const [isSelf, hasStake] = [uid === targetUid, TeamHelper.isMatch(matchType)];
    this.uid = uid;
    if (this.selfBgNode) this.selfBgNode.active = isSelf;
    if (this.rankSprite) this.rankSprite.frame = this.rankSpriteFrames[position] ?? null;
    this.leaveNode.active = is_leave;
    this.addFriendNode.active = false;
    this.mayBefriend = !isSelf && !isGameRecord;
    this.coinLabel.node.parent!.active = hasStake;
    this.coinLabel.text = Util.signedNumber(win_coin);
    this.teamPowerBuff.setPower(power_torch_level, win_coin > 0);

    this.xpLabel.node.parent!.active = isSelf;
    this.xpLabel.text = Util.signedNumber(xp);
    this.levelProgressBar.node.active = isSelf && !isGameRecord;
    this.levelProgressBar.progress =
      position < this.lateSettled && !isXpCounted
        ? (Account.changeXp(xp)?.progress ?? 0)
        : Account.getLevelProgress();

    if (player) this.showPlayer(player);
    else observe(this, () => this.showPlayer(UserCache.getUserInfo(uid)));
    return isSelf && hasStake && win_coin > 0 ? this.coinSpriteNode : null;
  }

  private showPlayer(player: ShownPlayer | undefined): void {
    if (!player) return;
    const name = Util.strClamp(player.nickname, NAME_LENGTH);
    VipNickName.of(this.nicknameLabel).setNickName(name, player.vip_level);
    this.avatarComp.init(player);
    this.addFriendNode.active = this.mayBefriend && !player.is_my_friend;
  }

  /** Marks the player as wanting another game. */
  again(): void {
    this.againNode.active = true;
  }

  /** Marks the player as gone. */
  leave(): void {
    this.againNode.active = false;
    this.leaveNode.active = true;
  }

  @noRepeat()
  async onAddFriend(): Promise<void> {
    if (!(await askFriendship(this.uid)) || !this.valid) return;
    this.addFriendNode.active = this.mayBefriend = false;
  }

  onShowUserInfo(): void {
    uiManager.open(UI.Profile, this.uid);
  }
}

/** Its position is that of its side: 0 has won. */
@component("Team3v3RankItem")
export class Team3v3RankItem extends RankItem {
  protected override readonly lateSettled = 1;

  override init(position: number, entry: RowEntry): Node | null {
    const coinIcon = super.init(position, entry);
    if (!TeamHelper.isIntergralGame(entry.matchType)) return coinIcon;
    this.xpLabel.node.parent!.active = this.levelProgressBar.node.active = this.coinSpriteNode.active = false;
    this.coinLabel.text = `积分：${this.coinLabel.text}`;
    this.coinLabel.node.x += POINTS_SHIFT;
    return coinIcon;
  }
}
