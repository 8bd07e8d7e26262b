/*
 * Lists the group members given as route params and announces the clicked one through the Emitter.
 * Setting the item count in `start` makes the list ask for rows, and each index leads back to the
 * same params.
 */
import { component, type Node } from "engine";
import { memberStanding, StandingRow } from "client/Common/Scripts/Ranking/StandingRow";
import type { List } from "client/Scripts/Component/List/List";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { GroupRankEntry } from "client/Scripts/Service/routes/group";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Emitter } from "client/Scripts/Utils/Emitter";

/** The members of the weekly group, from which the player picks one to mention in the chat. */
@component("AtList")
export class AtList extends UIView<GroupRankEntry[]> {
  list!: List;

  override start(): void {
    this.list.numItems = this.route.params.length;
  }

  onListRender(row: Node, index: number): void {
    const member = this.route.params[index]!;
    row.need(StandingRow).show({ ...memberStanding(member, index), isOwn: false });
    // A row node can be rendered again for another member. Without this, its earlier click handler
    // would stay and mention that one too.
    row.targetOff(this);
    row.on("click", () => this.onSelectAt(member), this);
  }

  private onSelectAt(member: GroupRankEntry): void {
    Emitter.fire(CustomMessage.AtGroupUser, member);
    this.close();
  }
}
