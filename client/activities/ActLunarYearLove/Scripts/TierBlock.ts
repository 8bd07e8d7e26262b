/*
 * Shows the five tiers and the progress of the one being looked at. `render` takes a fresh record,
 * sets the marks and red dots from the tasks, and then lets `showTier` fill in everything that
 * depends on the chosen tier. A tap reaches `onChangeSignIndex`, which redraws from the stored
 * record, so `render` has to come first. Tasks lie in pairs: tier t owns tasks 2t and 2t + 1.
 */
import { component, Component, markup, type Label, type Node, type ProgressBar, type RichText } from "engine";
import type { ActTaskItem } from "client/activities/Activity/Scripts/Task/ActTaskItem";
import type { TaskItem } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { ActLunarYearLove } from "./ActLunarYearLove";
import { FINAL_TASK, progressOf, SignTaskRewardConfig, TaskScoreThreshold } from "./ActLunarYearLoveConfig";
import { marks } from "./marks";
import type { SignBox } from "./SignBox";

const LAST_TIER = marks.length - 1;
const PREVIEWER = UI.ActLunarYearLoveRewardPreview;

const boxPictures = (row: number) =>
  ["disabled", "receive", "received"].map(
    (state) => `ActLunarYearLove|Texture/sign_task_${state}_${row + 1}`,
  );
const stressed = (threshold: number) => markup`<color=#E0392C><b>${threshold}心动值</b></color>`;

/** The five marks, the way through the tier that the player looks at, and the reward for lighting them all. */
@component("ActLunarYearLoveTierBlock")
export class TierBlock extends Component {
  litMarks: Node[] = [];
  redDots: Node[] = [];
  currentSignIndicator!: Node;
  thresholds!: RichText;
  currentScore!: Label;
  currentTaskProgress!: ProgressBar;
  boxes: SignBox[] = [];
  finalTaskState!: ActTaskItem;

  private record!: ActLunarYearLove["actData"];
  /** The tier that is shown. The first record sets it; after that only the player's taps do. */
  private currentSignIndex = -1;

  render(record: ActLunarYearLove["actData"]): void {
    const tasks = record.special_act.task_array_2;
    const next = tasks.findIndex(({ state }) => state === TaskState.UNFINISHED);
    this.record = record;
    // Two tasks make a tier, so a first unfinished task at index 5 opens tier 5 >> 1 = 2. With
    // none unfinished, `findIndex` gives -1 and the last tier is shown. The cap keeps index 10 or
    // more, which would give 5, on tier 4.
    if (this.currentSignIndex < 0)
      this.currentSignIndex = next < 0 ? LAST_TIER : Math.min(next >> 1, LAST_TIER);
    for (const [tier, mark] of this.litMarks.entries()) {
      // For tier 1 these are tasks 2 and 3. The mark lights once neither is unfinished; the dot
      // shows while at least one is finished.
      const states = new Set(tasks.slice(2 * tier, 2 * tier + 2).map(({ state }) => state));
      mark.active = !states.has(TaskState.UNFINISHED);
      this.redDots[tier]!.active = states.has(TaskState.FINISHED);
    }
    this.finalTaskState.render(this.taskAt(FINAL_TASK), record, PREVIEWER);
    this.showTier();
  }

  onChangeSignIndex(_touch: unknown, tier: string): void {
    this.currentSignIndex = Number(tier);
    this.showTier();
  }

  private showTier(): void {
    const { currentSignIndex: tier, record } = this;
    const { score = 0 } = record.special_act;
    const thresholds = TaskScoreThreshold[tier]!;
    const [first, second] = thresholds.map(stressed);
    const { name } = marks[tier]!;
    this.currentSignIndicator.x = this.litMarks[tier]!.parent!.x;
    this.thresholds.text = markup`累计达到${first!}可领取${name}奖励，\n累计达到${second!}可点亮${name}印记`;
    this.currentScore.text = `(${score}/${thresholds[1]})`;
    this.currentTaskProgress.progress = progressOf(score, thresholds);
    for (const [row, box] of this.boxes.entries()) {
      // Row 1 of tier 3 is task 7, with the pictures that end in `_2`.
      box.threshold = thresholds[row]!;
      box.render({ ...this.taskAt(2 * tier + row), state_img_array: boxPictures(row) }, record, PREVIEWER);
    }
  }

  /**
   * Copies the task, so putting in the configured reward leaves the record unchanged.
   */
  private taskAt(index: number): TaskItem {
    return { ...this.record.special_act.task_array_2[index]!, reward_array: [SignTaskRewardConfig[index]!] };
  }
}
