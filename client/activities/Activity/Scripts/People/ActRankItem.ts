import { component, type Label, type Sprite, type SpriteFrame } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Drawing } from "client/Scripts/Utils/drawing";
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

  private readonly first = new Drawing(this);
  private readonly second = new Drawing(this);

  initShow(entry: RankEntry): void {
    this.setData(entry);
  }

  setData({ uid, cp_uid, rank, value, ...look }: RankEntry): void {
    const { valuePrefix = ActRankItem.valuePrefix, colon = ": ", longestNames = [5, 5] } = look;
    this.rankScore.text = `${valuePrefix}${colon}${value}`;
    showPlace(this.medal, this.rank, this.medals[Number(rank) - 1], String(rank));
    const [first, second] = longestNames;
    this.first.show(() => showSide(uid, this.avatarComp, this.nickName, first, look));
    this.second.show(() => showSide(cp_uid, this.cpAvatarComp, this.cpNickName, second, look));
  }
}

/** A player whose record has not come yet has no name; an empty place says so. */
function showSide(
  uid: number,
  avatar: AvatarComp,
  name: Label,
  longestName: number,
  { hasVipColours = false, wearsFrames = true }: RankLook,
): void {
  const user = UserCache.getUserInfo(uid);
  const face = user ?? { uid, avatar: Settings.vacantAvatar };
  avatar.init(wearsFrames ? face : { ...face, avatar_box: 0 });
  const nickname = uid ? strClamp(user?.nickname, longestName) : "虚位以待";
  VipNickName.of(name).setNickName(nickname, hasVipColours ? user?.vip_level : 0);
}
