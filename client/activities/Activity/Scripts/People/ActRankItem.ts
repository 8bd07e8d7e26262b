import { component, type Label, type Sprite, type SpriteFrame } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { showPlace } from "client/Scripts/Utils/showPlace";
import { strClamp } from "client/Scripts/Utils/util/text";

/** How one activity draws the rows of its rank. */
export interface RankLook {
  /** Overrides the static `valuePrefix`, which two lists on one page would share. */
  valuePrefix?: string;
  /** The text between the prefix and the value. */
  colon?: string;
  hasVipColours?: boolean;
  wearsFrames?: boolean;
  /** The two names are cut to so many Chinese characters. */
  longestNames?: readonly [first: number, second: number];
}

export interface RankEntry extends Omit<ActRankData, "rank">, RankLook {
  /** The player's own row may say "未上榜". */
  rank: number | string;
}

/** A pair's place in an activity's rank. */
@component("ActRankItem")
export class ActRankItem extends ShowNode<RankEntry> {
  static valuePrefix = "分数";

  avatarComp!: AvatarComp;
  cpAvatarComp!: AvatarComp;
  nickName!: Label;
  cpNickName!: Label;
  rankScore!: Label;
  rank: Label | null = null;
  /** Takes the place of the number for the places that `medals` has a picture for. */
  medal: Sprite | null = null;
  medals: SpriteFrame[] = [];

  private readonly first = new Latest(this);
  private readonly second = new Latest(this);

  initShow(entry: RankEntry): void {
    this.setData(entry);
  }

  setData({ uid, cp_uid, rank, value, ...look }: RankEntry): void {
    const { valuePrefix = ActRankItem.valuePrefix, colon = ": ", longestNames = [5, 5] } = look;
    this.rankScore.text = `${valuePrefix}${colon}${value}`;
    showPlace(this.medal, this.rank, this.medals[Number(rank) - 1], String(rank));
    showSide(this.first, uid, this.avatarComp, this.nickName, longestNames[0], look);
    showSide(this.second, cp_uid, this.cpAvatarComp, this.cpNickName, longestNames[1], look);
  }
}

/** An empty place and a player who cannot be fetched both show as vacant. */
async function showSide(
  latest: Latest,
  uid: number,
  avatar: AvatarComp,
  name: Label,
  longestName: number,
  { hasVipColours = false, wearsFrames = true }: RankLook,
): Promise<void> {
  const user = await latest.of(UserCache.asyncGetUserInfo(uid));
  if (user === GONE) return;
  const face = user ?? { avatar: Settings.vacantAvatar };
  avatar.init(wearsFrames ? face : { ...face, avatar_box: 0 });
  const nickname = user ? strClamp(user.nickname, longestName) : "虚位以待";
  VipNickName.of(name).setNickName(nickname, hasVipColours ? user?.vip_level : 0);
}
