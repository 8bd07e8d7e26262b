/*
 * Draws the ring and the partner for one player and opens that player's nest on a tap. `init`
 * stores both ids before anything else, because the loader of `mateRecord` reads `mateUid` when it
 * is asked. The ring is drawn at once, while the avatar follows when the partner's profile
 * arrives.
 */
import { component, Component, type Node } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Api } from "client/Scripts/Service/Api";
import { SHORT_RECORD } from "client/Scripts/Service/routes/profile";
import { Account } from "client/Scripts/Store/Account";
import { Need } from "client/Scripts/Utils/need";
import { openNest } from "client/Scripts/Utils/openNest";
import { renderRing } from "client/Scripts/Utils/PropUtil";

/** The ring and the partner on a card; a tap leads to their nest. */
@component("ProfileLover")
export class ProfileLover extends Component {
  ring!: Node;
  placeholder!: Node;
  mate!: AvatarComp;
  private uid = 0;
  private mateUid = 0;
  private readonly mateRecord = new Need(
    this,
    () => (this.mateUid ? Api.getUserProfile(this.mateUid, SHORT_RECORD) : null),
    (mate) => this.mate.init(mate),
  );

  /** The owner of a single nest is their own mate: the ring shows, but no second avatar. */
  init({ uid, mate_uid = 0, cur_ring = 0 }: { uid: number; mate_uid?: number; cur_ring?: number }): void {
    this.uid = uid;
    // A player's own card keeps this part even without a mate; on another's card a `mate_uid` of 0
    // hides it.
    this.node.active = Account.isSelf(uid) || !!mate_uid;
    // With `uid` 7 and `mate_uid` 7 this becomes 0: the part stays visible, the avatar is hidden
    // and no profile is requested.
    this.mateUid = mate_uid === uid ? 0 : mate_uid;
    this.mate.node.active = !!this.mateUid;
    if (this.node.active) this.renderRing(cur_ring);
    this.mateRecord.ask();
  }

  onOpenLoverHome(): void {
    const { uid } = this;
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "个人主页", btn_name: "小窝", to_uid: uid });
    openNest(uid, this);
  }

  private renderRing(ringId: number): void {
    this.placeholder.active = !ringId;
    renderRing(ringId, this.ring);
  }
}
