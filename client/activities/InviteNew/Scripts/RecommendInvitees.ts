/*
 * Shows suggested friends in a fixed number of cells and turns to the next ones on request.
 * `offer` takes a new list and `refreshInvitee` moves the offset by one page; both end in
 * `turnPage`, which corrects the offset and draws.
 */
import { component, Component, stopTweens, tween, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import { Drawing } from "client/Scripts/Utils/drawing";

/** Friends to invite back, a page at a time. */
@component("RecommendInvitees")
export class RecommendInvitees extends Component {
  /** Each is the child of its cell. */
  avatars: AvatarComp[] = [];
  inviteeListEmpty!: Node;
  refreshIcon!: Node;

  private totalInvitees: number[] = [];
  /**
   * Index of the first friend on the page, kept when a new list arrives.
   */
  private inviteePageOffset = 0;
  private readonly page = new Drawing(this);

  /** The page stays while friends come and go. */
  offer(uids: number[] = []): void {
    this.totalInvitees = uids;
    this.turnPage();
  }

  refreshInvitee(): void {
    this.inviteePageOffset += this.avatars.length;
    // Stopped first and set back to 0, so that quick taps each give one clean turn.
    stopTweens(this.refreshIcon);
    tween(this.refreshIcon).set({ angle: 0 }).to(0.4, { angle: 360 }, { easing: "smooth" }).start();
    this.turnPage();
  }

  private turnPage(): void {
    const { totalInvitees: all, avatars } = this;
    // With 4 cells and 10 friends the pages start at 0, 4 and 8, and the next turn goes from 12
    // back to 0. This also catches a new list that is shorter than the offset.
    if (this.inviteePageOffset >= all.length) this.inviteePageOffset = 0;
    const page = all.slice(this.inviteePageOffset, this.inviteePageOffset + avatars.length);
    this.inviteeListEmpty.active = !page.length;
    this.page.show(() => {
      for (const [index, avatar] of avatars.entries()) {
        const uid = page[index];
        // The last page may be short; its spare cells are hidden as a whole.
        avatar.node.parent!.active = !!uid;
        if (uid) drawPlayer(uid, avatar);
      }
    });
  }
}
