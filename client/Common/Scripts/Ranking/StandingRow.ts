import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { TOP_TIER } from "client/Scripts/Service/groupRules";
import type { GroupRankEntry, Tier } from "client/Scripts/Service/routes/group";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Drawing } from "client/Scripts/Utils/drawing";
import { showPlace } from "client/Scripts/Utils/showPlace";
import { Util } from "client/Scripts/Utils/Util";

/** A player's or a clan's place in a ranking. */
export interface Standing {
  /** From 1; 0 or less is not ranked. */
  rank: number;
  /** The uid is enough: name and picture are drawn when they come, and anew when they change. */
  user?: Partial<UserInfo> | undefined;
  clan?: { tid: number; name: string; icon: string; level?: number };
  /** The score's text, ready to show. */
  score?: string;
  /** A medal in place of the score. */
  tier?: Tier | undefined;
  isOwn?: boolean;
}

/** Draws a standing, as a row of a list or as a step of a podium. */
@component("StandingRow")
export class StandingRow extends Component {
  /** In wide characters. */
  nameLength = 8;
  hasVipColors = true;

  avatar!: AvatarComp;
  emblem!: TeamAvatarComp;
  nameLabel!: Label;
  scoreLabel!: Label;
  placeSprite!: Sprite;
  placeFrames: SpriteFrame[] = [];

  // The next five are null on a podium.
  rankLabel: Label | null = null;
  unranked: Node | null = null;
  highlight: Node | null = null;
  medal: Sprite | null = null;
  starLabel: Label | null = null;

  standing: Standing | null = null;
  private readonly holder = new Drawing(this);

  show(standing: Standing): void {
    const { rank, clan, score = "", tier, isOwn = false } = (this.standing = standing);
    this.avatar.node.active = !clan;
    this.emblem.node.active = !!clan;
    this.holder.show(() => this.showHolder(standing));
    this.scoreLabel.text = score;
    if (this.highlight) this.highlight.active = isOwn;
    this.showRank(rank);
    this.showTier(tier);
  }

  private showHolder({ user, clan }: Standing): void {
    const player = { ...user, ...UserCache.getUserInfo(user?.uid ?? 0) };
    if (clan) this.emblem.init(clan);
    else this.avatar.init(player);
    const name = Util.strClamp(clan?.name ?? player.nickname, this.nameLength);
    VipNickName.of(this.nameLabel).setNickName(name, this.hasVipColors ? player.vip_level : 0);
  }

  private showRank(rank: number): void {
    showPlace(this.placeSprite, this.rankLabel, this.placeFrames[rank - 1], rank > 0 ? String(rank) : "");
    if (this.unranked) this.unranked.active = rank <= 0;
  }

  private showTier(tier: Tier | undefined): void {
    if (!this.medal || !this.starLabel) return;
    this.medal.node.active = !!tier;
    if (!tier) return;
    AssetUtil.setSpriteFrame(this.medal, `Texture/Level/medal_${tier.mmr}`, "Common");
    this.starLabel.text = starsOf(tier);
    this.starLabel.node.parent!.active = !!this.starLabel.text;
  }
}

/** For the member at this index of a weekly group's list. */
export function memberStanding(user: GroupRankEntry, index: number): Standing {
  return { rank: index + 1, user, score: String(user.score), isOwn: Account.isSelf(user.uid) };
}

/** The stars as "x3"; empty below the top tier and without stars. */
export function starsOf({ mmr, star_num }: Tier): string {
  return mmr === TOP_TIER && star_num > 0 ? `x${star_num}` : "";
}
