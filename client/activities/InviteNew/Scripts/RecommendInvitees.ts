import { component, Component, stopTweens, tween, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { UserCache } from "client/Scripts/Store/UserCache";
import { noRepeat } from "client/Scripts/Utils/decorators";

/** Friends to invite back, a page at a time. */
@component("RecommendInvitees")
export class RecommendInvitees extends Component {
  /** Each is the child of its cell. */
  avatars: AvatarComp[] = [];
  inviteeListEmpty!: Node;
  refreshIcon!: Node;

  private totalInvitees: number[] = [];
  private inviteePageOffset = 0;

  /** The page stays while friends come and go. */
  offer(uids: number[]): Promise<void> {
    this.totalInvitees = uids;
    return this.draw();
  }

  @noRepeat()
  async refreshInvitee(): Promise<void> {
    this.inviteePageOffset += this.avatars.length;
    stopTweens(this.refreshIcon);
    tween(this.refreshIcon).set({ angle: 0 }).to(0.4, { angle: 360 }, { easing: "smooth" }).start();
    await this.draw();
  }

  private async draw(): Promise<void> {
    const { totalInvitees: all, avatars } = this;
    if (this.inviteePageOffset >= all.length) this.inviteePageOffset = 0;
    const page = all.slice(this.inviteePageOffset, this.inviteePageOffset + avatars.length);
    this.inviteeListEmpty.active = !page.length;
    if (page.length) await UserCache.getUserInfos(page);
    if (!this.valid) return;
    for (const [index, avatar] of avatars.entries()) {
      const uid = page[index];
      avatar.node.parent!.active = !!uid;
      if (uid) avatar.init(UserCache.getUserInfo(uid) ?? { uid });
    }
  }
}
