import { component, Component, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Api } from "client/Scripts/Service/Api";
import { SHORT_RECORD } from "client/Scripts/Service/routes/profile";
import { GONE, Latest } from "client/Scripts/Utils/latest";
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
  private readonly ownerRecord = new Latest(this);
  private readonly mateRecord = new Latest(this);

  setData(nest: NestRecord): void {
    const { uid, mateUid, ringId } = nest;
    this.ringPlace.active = isSingle(nest) ? !!ringId : !!mateUid;
    this.owner.node.x = this.ringPlace.active ? -APART : -APART / 2;
    renderRing(ringId, this.ring);
    fill(this.owner, uid, this.ownerRecord);
    if (mateUid && !isSingle(nest)) fill(this.mate, mateUid, this.mateRecord);
    else {
      this.mateRecord.drop();
      this.mate.node.active = false;
    }
  }
}

async function fill(avatar: AvatarComp, uid: number, latest: Latest): Promise<void> {
  const answer = await latest.of(Api.getUserProfile(uid, SHORT_RECORD));
  if (answer === GONE || !answer[1]) return;
  avatar.node.active = true;
  avatar.init(answer[1]);
}
