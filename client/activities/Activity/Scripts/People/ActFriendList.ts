/*
 * Lists the player's friends and sends the chosen one a request for a chip, or a chip. The `need`
 * fetches the friends before the popup opens and passes them to `show`, and the list then calls
 * `onListRender` for its rows. `isAsk` decides the button's picture, the route that is called and
 * how its answer is judged.
 */
import { component, type Node, type NodeEvent, type SpriteFrame } from "engine";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Person } from "client/Scripts/Service/routes/friend";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { carriedOut, granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { countChip } from "../CollectChip/countChip";
import { hasFewerThan } from "../countOwn";
import { ActUserItem } from "./ActUserItem";

interface Params {
  actId: number;
  chipId: number;
  isAsk: boolean;
  /** How many of the chip the player has. */
  count?: number;
}

/** Picks the friend to ask for a chip, or to give one to. */
@component("ActFriendList")
export class ActFriendList extends FittingPopup<Params> {
  list!: List;
  emptyTip!: Node;
  /** The button's pictures: for asking, then for giving. */
  actionBtnSpriteFrames: SpriteFrame[] = [];

  private friends: Person[] = [];

  protected readonly need = new Need(this, () => Api.getFriendStatus_V2(), this.show, {
    tells: true,
  });

  override beforeEnter(): Promise<void> {
    return this.need.ask();
  }

  override onLoad(): void {
    this.listen(this.node, "ActionBtnClicked", this.onActionBtnClicked);
  }

  private show({ friend_array: friends }: { friend_array?: Person[] | null }): void {
    this.friends = friends ?? [];
    // `onListRender` looks friends up by index, so the array has to be in place before the list
    // learns its length.
    this.list.numItems = this.friends.length;
    this.emptyTip.active = !this.friends.length;
    this.fit();
  }

  onListRender(node: Node, index: number): void {
    const row = node.need(ActUserItem);
    row.render(this.friends[index]!);
    row.inviteBtn.frame = this.actionBtnSpriteFrames[this.route.params.isAsk ? 0 : 1]!;
  }

  @noRepeat()
  private async onActionBtnClicked({ data: friend }: NodeEvent<Person>): Promise<void> {
    // Without a count from the opener the player is taken to have none.
    const { actId, chipId, isAsk, count = 0 } = this.route.params;
    const request = (isAsk ? ApiAct.askChip : ApiAct.giveChip)(actId, chipId, friend.uid);
    // Nobody is to give a second one because the answer to the first was lost.
    const isDone = hasFewerThan(count, () => countChip(chipId));
    // A request for a chip just has to be granted. A gift can also be confirmed by the player's
    // own count: with 3 before, a count of 2 shows that it went through. On failure the popup
    // stays open for another try.
    if (!(await (isAsk ? granted(request) : carriedOut(request, { isDone })))) return;
    uiManager.toast(isAsk ? "索要成功" : "赠送成功");
    this.close();
    // Asking takes nothing from the player, so only a gift lowers the count by one.
    if (!isAsk) ZozEmitter.emit("ActEvent.Chip.ChipCountChanged", { chipId, changeCount: -1 });
  }
}
