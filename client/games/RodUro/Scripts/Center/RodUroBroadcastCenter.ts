import { component, type Label, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { Drawing } from "client/Scripts/Utils/drawing";
import { popIn } from "../Component/fades";
import { RodUroMgr } from "../Global/RodUroMgr";
import { placeInRow } from "./tableRow";

interface IBroadcastCenterParam {
  /** The player whom the news is about. */
  uid?: number;
  /** What follows the player's name. */
  title: string;
  /** How many cards the last play had. They stay on the table, face down. */
  cardCount?: number;
  outcome?: "safe" | "exploded";
}

/** One line of news, until the next center comes. */
@component("RodUroBroadcastCenter")
export class RodUroBroadcastCenter extends CenterBase<IBroadcastCenterParam> {
  labTitle!: Label;
  backs: Node[] = [];
  safe!: Node;
  exploded!: Node;

  private readonly news = new Drawing(this);

  protected onAdded({ uid = 0, title, cardCount = 0, outcome }: IBroadcastCenterParam): void {
    const banner = this.labTitle.node.parent!;
    this.news.show(() => (this.labTitle.text = RodUroMgr.ins.getNickName(uid) + title));
    banner.active = this.safe.active = this.exploded.active = false;
    if (title) popIn(banner, 0.8);
    if (outcome) popIn(this[outcome], 0.4, 0.35);
    for (const [index, back] of this.backs.entries())
      Object.assign(back, placeInRow(index, cardCount), { active: index < cardCount });
  }
}
