/*
 * Turns the pass's record into a track of levels and a list of tasks, and handles the claims made
 * on the tasks. `draw` sets the dots, the buy button, the task panel and the track rows in one go.
 * Switching sides only changes which node is active and draws the same record again, without a
 * request. A granted claim fetches a new record.
 */
import { component, type Node, type NodeEvent, type Toggle } from "engine";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import type { Cell, TrackRow } from "client/activities/Carnival/Scripts/CarnivalItem";
import { TrackView } from "client/activities/Carnival/Scripts/CarnivalView";
import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { ActCarnivalTaskPanel } from "./ActCarnivalTaskPanel";

type LevelCell = Cell & { token_level: number };

export interface CarnivalConfig {
  level: number;
  score: number;
  /** The stage is 2 once the player has bought the pack. */
  stage: number;
  /** The free cells, the paid ones, and the tasks that give points. */
  task_array_1: LevelCell[];
  task_array_2: LevelCell[];
  task_array_3: TaskItem[];
}

const STAGE_BOUGHT = 2;

/** The summer pass: a track of levels, and the tasks that raise them. */
@component("ActCarnivalView")
export class ActCarnivalView extends TrackView<ActivityItem & { special_act: CarnivalConfig }> {
  /** The track's headings; its rows follow them. */
  panel1!: Node;
  taskPanel!: ActCarnivalTaskPanel;
  redPoint1!: Node;
  redPoint2!: Node;

  override onLoad(): void {
    super.onLoad();
    this.listen(this.node, "PassTaskClaim", this.onTaskClaim);
  }

  /**
   * A record without `red_dot_num` counts as 1, so the cells' states alone decide; a 0 silences
   * both dots even if something is finished.
   */
  protected draw({ special_act: pass, red_dot_num = 1 }: this["actData"]): void {
    const isDue = (cells: Cell[]) =>
      red_dot_num > 0 && cells.some(({ state }) => state === TaskState.FINISHED);
    // The visibility of the headings is the only memory of which side is up.
    const showsTrack = this.panel1.active;
    this.redPoint1.active = isDue([...pass.task_array_1, ...pass.task_array_2]);
    this.redPoint2.active = isDue(pass.task_array_3);
    // The pack is offered on the track's side alone, and no longer once it is bought.
    this.btnBuy.active = showsTrack && pass.stage !== STAGE_BOUGHT;
    this.taskPanel.render(pass);
    // The rows are not children of `panel1`, so on the tasks' side an empty list has to clear them
    // away.
    this.showRows(showsTrack ? rowsOf(pass) : []);
  }

  onTouchSwitchView({ node }: Toggle): void {
    this.panel1.active = node.name === "toggle1";
    this.taskPanel.node.active = !this.panel1.active;
    this.draw(this.actData);
  }

  private async onTaskClaim({ data: task }: NodeEvent<TaskItem>): Promise<void> {
    // Without a granted claim there is no sound, no toast and no refresh.
    if (!(await this.claim(task.task_id))) return;
    playRewardSound();
    uiManager.toast("领取成功");
    await this.refresh();
  }
}

function rowsOf({ level, stage, task_array_1: free, task_array_2: paid }: CarnivalConfig): TrackRow[] {
  // There is one row for each paid cell, and both cells are looked up by level, so the order
  // within the arrays does not matter. With 30 paid cells the last row has `at` 29, hence level 30
  // and `isLast`. A level without a free cell leaves `leftData` undefined.
  return paid.map((_, at) => ({
    index: at + 1,
    isLast: at + 1 === paid.length,
    curLevel: level,
    leftData: free.find(({ token_level }) => token_level === at + 1),
    rightData: paid.find(({ token_level }) => token_level === at + 1),
    unlockpack: stage === STAGE_BOUGHT,
  }));
}
