/*
 * Provides the daily share call and the two small components that the invitation page puts in its
 * strip and its ranking. The strip's cell receives just a uid and loads the profile itself, while
 * the ranking row is drawn at once from the entry it is given.
 */
import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import type { InviteRank, Person } from "client/Scripts/Service/freeRewards";
import { SHORT_RECORD } from "client/Scripts/Service/routes/profile";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { Need } from "client/Scripts/Utils/need";
import { showPlace } from "client/Scripts/Utils/showPlace";
import { Util } from "client/Scripts/Utils/Util";

export function shareDailyCard(): void {
  platform.shareAppMessage(TeamStore.getDailyShareMsg());
}

/** An old friend who could be brought back. */
@component("FriendAvatar")
export class FriendAvatar extends Component {
  avatar!: AvatarComp;
  private uid = 0;
  /**
   * The uid is read when the fetch runs, not when the field is created, so init has to set it
   * first.
   */
  private readonly user = new Need(
    this,
    () => Api.getUserProfile(this.uid, SHORT_RECORD),
    (user) => this.avatar.init(user),
  );

  init({ uid }: Person): void {
    this.uid = uid;
  }

  onInvite(): void {
    shareDailyCard();
  }
}

@component("InviteRankListItem")
export class InviteRankListItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  count!: Label;
  place!: Label;
  medal!: Sprite;
  medals: SpriteFrame[] = [];

  /**
   * Places start at 1, so place 1 takes medals[0], and a place beyond the medals gets none. The
   * default 0 means unranked and shows the fixed text instead of a number.
   */
  init(entry: InviteRank, place = 0): void {
    this.avatar.init(entry);
    this.nickname.text = Util.strClamp(entry.nickname, 6);
    this.count.text = String(entry.score);
    showPlace(this.medal, this.place, this.medals[place - 1], String(place || "未上榜"));
  }
}
