import { component, Component, type Label, type Node } from "engine";
import { EventType } from "client/activities/Activity/Scripts/events";
import { Account } from "client/Scripts/Store/Account";
import { Need } from "client/Scripts/Utils/need";
import { fetchPartner, invited } from "./partner";
import type { PlayerFace } from "./PlayerFace";

/** The player beside the partner, with their points and what they can do about being a pair. */
@component("PairPanel")
export class PairPanel extends Component {
  self!: PlayerFace;
  partner!: PlayerFace;
  labScore!: Label;
  /** The text in front of the points. */
  caption = "";
  whileSingle: Node[] = [];
  whilePaired: Node[] = [];

  /** Asks nothing for a player who has invited nobody. */
  private readonly answer = new Need(
    this,
    () => (invited.size ? fetchPartner() : null),
    (partner) => partner && this.node.dispatch(EventType.ActRecordsDue),
    { awaited: true },
  );

  show(partner = 0, score = 0): void {
    if (partner) invited.clear();
    this.self.show(Account.getUid());
    this.partner.show(partner);
    this.labScore.text = `${this.caption}${score}`;
    for (const node of this.whileSingle) node.active = !partner;
    for (const node of this.whilePaired) node.active = !!partner;
  }
}
