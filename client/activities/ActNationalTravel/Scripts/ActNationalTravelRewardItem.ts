/*
 * Turns the state of one city's task into pictures, after `PairTask` has shown the common part. An
 * unfinished city is grey and locked, a finished one has a dot, and a claimed one has a flag. The
 * road changes colour as soon as the city is no longer unfinished, claimed or not.
 */
import { component, type Node } from "engine";
import { PairTask } from "client/activities/TeamUp/Scripts/PairTask";
import { TaskState } from "client/Scripts/Service/Constant";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";

const ROAD = { ahead: 0xc6a5f8, travelled: 0xffd471 };

/** A city on the route, with the road that leads to it. */
@component("ActNationalTravelRewardItem")
export class ActNationalTravelRewardItem extends PairTask {
  override captions = ["未解锁", "领取", "已领取"];
  sight!: Node;
  /**
   * Stays null for the first city, to which no road leads.
   */
  road: Node | null = null;
  iconArrive!: Node;
  iconLock!: Node;
  iconPending!: Node;

  protected override showState(): void {
    super.showState();
    const { state } = this.task;
    const isAhead = state === TaskState.UNFINISHED;
    GrayUtil.changeGrayEffect(this.sight, isAhead);
    this.iconLock.active = isAhead;
    this.iconPending.active = state === TaskState.FINISHED;
    this.iconArrive.active = state === TaskState.CLAIMED;
    this.road?.walk((stone) => void (stone.color = isAhead ? ROAD.ahead : ROAD.travelled));
  }
}
