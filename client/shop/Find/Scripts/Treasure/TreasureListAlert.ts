/*
 * Shows the treasure boxes on offer and the way to more keys. `state` fetches them through
 * `fetchState` and passes the answer to `show`, which stores the key count and fills the list.
 * Rows are then drawn by index from `boxes`.
 */
import { component, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { ApiError } from "client/Scripts/Service/ApiError";
import type { Result } from "client/Scripts/Service/http";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import type { TreasureBox } from "client/Scripts/Service/routes/treasure";
import { firstOf } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { offeredHere } from "client/Scripts/Store/config/goods";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { offerKeys } from "./keys";
import { TreasureItem } from "./TreasureItem";

type State = AnswerOf<"/treasure/get_state">;

/** The boxes that keys open. */
@component("TreasureListAlert")
export class TreasureListAlert extends UIView {
  list!: List;
  private boxes: TreasureBox[] = [];
  private readonly state = new Need(this, fetchState, this.show, {
    tells: true,
    // The answer goes stale when a box ends, so the end times of the boxes are what decides the
    // moment of change.
    changesAt: ({ treasure_box = [] }) => firstOf(treasure_box.map(({ end_time }) => end_time)),
  });

  private show({ box_key_num, treasure_box = [] }: State): void {
    Account.setKeyNum(box_key_num);
    // Set before the list's length, since rows read this array, which may be shorter than the
    // answer.
    this.boxes = offeredHere(treasure_box);
    this.list.numItems = this.boxes.length;
  }

  onListRender(row: Node, index: number): void {
    row.need(TreasureItem).setWorldItemMessage(this.boxes[index]!);
  }

  onAddKeyClick(): void {
    offerKeys();
  }
}

async function fetchState(): Promise<Result<State>> {
  const [error, state] = await Api.getTreasureState();
  if (error) return [error, null];
  // An answer without boxes is turned into an error, so `show` is not called with an empty offer
  // from here.
  return state.treasure_box?.length ? [null, state] : [new ApiError(undefined, "获取宝箱信息失败"), null];
}
