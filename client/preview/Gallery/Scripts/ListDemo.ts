/*
 * Shows a long list of players and removes one when its row asks for it. The row knows just its
 * uid and dispatches it as an event, which the list's owner hears on its own node. The owner
 * animates the row away, then shortens the array and sets the count again.
 */
import { component, Component, type Label, type Node, type NodeEvent } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { playerAt } from "./players";

@component("ListDemoRow")
export class ListDemoRow extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  motto!: Label;
  /** Of the datum that the row shows. */
  uid = 0;

  /** To whoever owns the list. */
  onRemove(): void {
    this.node.dispatch("remove-player", this.uid);
  }
}

/** Ten thousand friends, each of whom can be taken away. */
@component("ListDemo")
export class ListDemo extends Component {
  list!: List;
  private players = Array.from({ length: 10_000 }, (_, index) => playerAt(index));

  override onLoad(): void {
    this.node.on("remove-player", ({ data }) => this.remove(data));
    this.list.numItems = this.players.length;
  }

  onRow(node: Node, index: number): void {
    const row = node.need(ListDemoRow);
    const player = this.players[index]!;
    // Has to change along with the texts: onRemove sends whatever uid the row holds when it is
    // pressed.
    row.uid = player.uid;
    row.avatar.init(player);
    row.nickname.text = player.nickname;
    row.motto.text = player.motto;
  }

  onLast(): void {
    this.list.scrollTo(this.players.length - 1, 1);
  }

  onFirst(): void {
    this.list.scrollTo(0);
  }

  private remove(uid: number): void {
    // A function rather than a value, because the place is looked up twice. Another removal may
    // end during the animation and shift the players, so the index from the start could point at
    // someone else.
    const index = () => this.players.findIndex((player) => player.uid === uid);
    this.list.aniDelItem(index(), () => {
      this.players.splice(index(), 1);
      this.list.numItems = this.players.length;
    });
  }
}

/**
 * Gives the event a type, so that its data reaches the listener as a number without a cast.
 */
declare module "engine" {
  interface NodeEvents {
    /** With the uid. */
    "remove-player": [NodeEvent<number>];
  }
}
