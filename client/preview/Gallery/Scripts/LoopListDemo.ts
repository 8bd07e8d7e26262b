/*
 * Fills a podium once and hands the remaining players to a looping list. The list gets the data,
 * the row node to show it with and that node's size; initShow then writes one player into a row.
 */
import { component, Component, type Label, type Node } from "engine";
import { ShowNode, type LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { playerAt, type Player } from "./players";

@component("LoopListDemoRow")
export class LoopListDemoRow extends ShowNode<Player & { rank: number }> {
  avatar!: AvatarComp;
  rank!: Label;
  nickname!: Label;
  score!: Label;

  initShow(player: Player & { rank: number }): void {
    this.avatar.init(player);
    this.rank.text = String(player.rank);
    this.nickname.text = player.nickname;
    this.score.text = `${player.score} 分`;
  }
}

/** A ranking: the first three on a podium, the others in rows below a heading that stays in view. */
@component("LoopListDemo")
export class LoopListDemo extends Component {
  list!: LoopList;
  podium: AvatarComp[] = [];
  row!: Node;

  override onLoad(): void {
    for (const [index, avatar] of this.podium.entries()) avatar.init(playerAt(index));
    // The podium starts at player 0, so with three places the list goes on from player 3. Its
    // first entry therefore has rank 4 and its last, index 199, rank 203.
    const players = Array.from({ length: 200 }, (_, index) => ({ ...playerAt(index + 3), rank: index + 4 }));
    this.list.initData(players, this.row, this.row.size);
  }
}
