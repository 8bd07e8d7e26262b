/*
 * Places the owner and the mate of a nest around their ring. setData stores the nest first and
 * then asks two Needs, whose fetches read the uids from that stored nest. Each answer switches its
 * avatar on and fills it.
 */
import { component, Component, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Api } from "client/Scripts/Service/Api";
import { SHORT_RECORD } from "client/Scripts/Service/routes/profile";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Need } from "client/Scripts/Utils/need";
import { renderRing } from "client/Scripts/Utils/PropUtil";
import { isSingle, type NestRecord } from "./nest";

/** How far each avatar stands from the ring. */
export const APART = 180;

/** The two of a nest, and their ring between them. */
@component("LoverCouple")
export class LoverCouple extends Component {
  owner!: AvatarComp;
  mate!: AvatarComp;
  ringPlace!: Node;
  ring!: Node;
  private nest: NestRecord | null = null;
  private readonly ownerRecord = this.record(
    () => this.nest?.uid,
    () => this.owner,
  );
  private readonly mateRecord = this.record(
    () => (this.nest && !isSingle(this.nest) ? this.nest.mateUid : 0),
    () => this.mate,
  );

  setData(nest: NestRecord): void {
    const { mateUid, ringId } = (this.nest = nest);
    // A single nest shows the place once it has a ring, a couple's nest as soon as it has a mate.
    this.ringPlace.active = isSingle(nest) ? !!ringId : !!mateUid;
    // The owner stands at -180 beside a visible ring place and at -90 without one.
    this.owner.node.x = this.ringPlace.active ? -APART : -APART / 2;
    renderRing(ringId, this.ring);
    // An earlier mate has to be hidden here, as no new profile will replace it.
    if (!mateUid || isSingle(nest)) this.mate.node.active = false;
    this.ownerRecord.ask();
    this.mateRecord.ask();
  }

  private record(uidOf: () => number | undefined, avatarOf: () => AvatarComp): Need<UserInfo> {
    const fetch = () => {
      const uid = uidOf();
      // A missing uid, or the 0 given for the mate of a single nest, leads to no request.
      return uid ? Api.getUserProfile(uid, SHORT_RECORD) : null;
    };
    const show = (user: UserInfo) => {
      avatarOf().node.active = true;
      avatarOf().init(user);
    };
    return new Need(this, fetch, show);
  }
}
