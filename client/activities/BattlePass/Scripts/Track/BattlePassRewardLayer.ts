import { clamp, component, Component, type Node, type ScrollView } from "engine";
import { isUnlocked, standingOf, type BattlePassInfo } from "client/Scripts/BundleScripts/BattlePass/record";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { TaskState } from "client/Scripts/Service/Constant";
import type { BattlePassDoorEffect } from "./BattlePassDoorEffect";
import type { TrackRow } from "./BattlePassRewardItem";

/** Empty rows that lie behind the door while the list is at its top. */
const SPACERS = 2;
/** The row that is scrolled to stops this far below the top of the list, in design units. */
const RESTING_PLACE = 300;
/** The scroll offset at which the door is wide open, in design units. */
const DOOR_WAY = 350;

/** The track: a row for each level, under a door that opens as the player goes down it. */
@component("BattlePassRewardLayer")
export class BattlePassRewardLayer extends Component {
  loopList!: LoopList;
  scrollView!: ScrollView;
  doorEffect!: BattlePassDoorEffect;
  itemPrefab!: Node;

  private battleInfo!: BattlePassInfo;
  /** The level that the list was scrolled to. */
  private pending = -1;

  override onLoad(): void {
    this.listen(this.scrollView.node, "scrolling", this.moveDoor);
  }

  render(info: BattlePassInfo): void {
    this.battleInfo = info;
    this.doorEffect.init(info);
    const common = { isEmpty: false, actId: info.act_id, isUnlockGift: isUnlocked(info) } as const;
    const rows: TrackRow[] = [
      ...Array.from({ length: SPACERS }, () => ({ isEmpty: true }) as const),
      ...info.reward_array.map((taskInfo) => ({ ...common, taskInfo })),
    ];
    this.loopList.initData(rows, this.itemPrefab, this.itemPrefab.size);
    this.after(0, this.scrollToPending);
  }

  /** Scrolls to the first claimable reward, or else to the player's level; after that only to another one. */
  private scrollToPending(): void {
    const waiting = this.battleInfo.reward_array.find(({ state }) => state === TaskState.FINISHED);
    const level = waiting?.token_level ?? standingOf(this.battleInfo).level;
    if (level !== this.pending) {
      const middle = (SPACERS + level - 0.5) * this.itemPrefab.height;
      const y = level === 1 ? 0 : clamp(middle - RESTING_PLACE, 0, this.scrollView.maxOffset.y);
      this.scrollView.scrollTo({ y });
    }
    this.pending = level;
    this.moveDoor();
    this.loopList.updateNodes();
  }

  private moveDoor(): void {
    this.doorEffect.setProgress(this.scrollView.offset.y / DOOR_WAY);
  }
}
