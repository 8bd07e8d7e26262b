import { component, type Label, type Sprite, type SpriteFrame } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { ActRankData } from "client/Scripts/Service/ActRecords";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { strClamp } from "client/Scripts/Utils/util/text";

export interface RankEntry extends Omit<ActRankData, "rank"> {
  /** The player's own row may say "未上榜". */
  rank: number | string;
  /** In place of the class-wide word, which two lists on one page would share. */
  valuePrefix?: string;
  /** Between that word and the value. */
  colon?: string;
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
  /** Behind the first places' numbers. */
  medal: Sprite | null = null;
  medals: SpriteFrame[] = [];

  private readonly first = new Latest(this);
  private readonly second = new Latest(this);

  initShow(entry: RankEntry): void {
    this.setData(entry);
  }

  setData({
    uid,
    cp_uid,
    rank,
    value,
    valuePrefix = ActRankItem.valuePrefix,
    colon = ": ",
  }: RankEntry): void {
    this.rankScore.text = `${valuePrefix}${colon}${value}`;
    if (this.rank) this.rank.text = String(rank);
    if (this.medal) this.medal.frame = this.medals[Number(rank) - 1] ?? null;
    showSide(this.first, uid, this.avatarComp, this.nickName);
    showSide(this.second, cp_uid, this.cpAvatarComp, this.cpNickName);
  }
}

async function showSide(latest: Latest, uid: number, avatar: AvatarComp, name: Label): Promise<void> {
  const nobody = {
    uid: 0,
    avatar: Settings.vacantAvatar,
    avatar_box: 0,
    nickname: "虚位以待",
  };
  const user = await latest.of<typeof nobody | null>(
    uid ? UserCache.asyncGetUserInfo(uid) : Promise.resolve(nobody),
  );
  if (!user || user === GONE) return;
  avatar.init(user);
  name.text = strClamp(user.nickname, 5);
}
