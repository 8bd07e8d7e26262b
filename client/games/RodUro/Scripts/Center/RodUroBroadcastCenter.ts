import { component, type Label, type Node } from "engine";
import { CenterBase } from "client/games/RoomGame/Scripts/CenterLayer";
import { popIn } from "../Component/fades";
import { placeInRow } from "./tableRow";

interface IBroadcastCenterParam {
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

  protected onAdded({ title, cardCount = 0, outcome }: IBroadcastCenterParam): void {
    const banner = this.labTitle.node.parent!;
    this.labTitle.text = title;
    banner.active = this.safe.active = this.exploded.active = false;
    if (title) popIn(banner, 0.8);
    if (outcome) popIn(this[outcome], 0.4, 0.35);
    for (const [index, back] of this.backs.entries())
      Object.assign(back, placeInRow(index, cardCount), { active: index < cardCount });
  }
}
