/*
 * Builds the two popups around the dice: one to choose how far a coloured die goes, and one that
 * lists how dice are earned. Each function returns a prefab for a given theme, so boards can share
 * the layout and differ in texts and pictures. The behaviour lies in `StepChooser` and
 * `TaskListPopup`, which receive the settings given beside them.
 */
import { prefab, Toggle, ToggleGroup, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import type { Theme } from "client/activities/Activity/Blocks/poster";
import { ROW, TaskList } from "client/activities/Activity/Blocks/rows";
import { jumps } from "client/activities/Activity/Scripts/Task/gameJumps";
import { TaskListPopup } from "client/activities/Activity/Scripts/Task/TaskListPopup";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { RewardType } from "client/Scripts/Service/ActReward";
import { StepChooser } from "../Scripts/StepChooser";

/** A whole prefab. */
export function stepChooser(theme: Theme, hint: string) {
  const $ = wire(StepChooser);
  // The node names are data here: `StepChooser` turns the chosen toggle's name into the number of
  // steps, so they must stay "1" to "6". For `at` = 4 the name is "5", in the middle of the lower
  // row. Each change of the group calls `refreshLayout`, which greys the throw button while
  // nothing is chosen.
  return prefab(
    StepChooser,
    { hint },
    <PosterPopup theme={theme} title="投掷七彩骰子" height={680}>
      <Text
        text="选择步数后点击投掷可使用七彩骰子，使用该骰子可移动固定步数"
        fontSize={26}
        lineHeight={38}
        size={[470, 80]}
        y={232}
      />
      <node name="steps">
        <ToggleGroup ref={$.steps} changed={$.refreshLayout} />
        {[0, 1, 2, 3, 4, 5].map((at) => (
          <Picture
            name={String(at + 1)}
            frame="Common|Texture/row"
            sliced
            size={[164, 164]}
            x={((at % 3) - 1) * 180}
            y={at < 3 ? 92 : -84}
          >
            <Toggle />
            <Picture
              ref={wire(Toggle).mark}
              name="chosen"
              frame="Common|Texture/panel_orange"
              sliced
              size={[164, 164]}
            >
              <Picture frame="Activity|Texture/tick" size={[48, 48]} x={68} y={68} />
            </Picture>
            <Picture frame={`${theme}|Texture/DiceAdvance/${at + 1}`} size={[92, 92]} y={20} />
            <Text text={`${at + 1}步`} bold fontSize={26} y={-46} />
          </Picture>
        ))}
      </node>
      <TextButton
        ref={$.btnThrow}
        name="btn_throw"
        text="点击投掷"
        size={[300, 92]}
        y={-246}
        click={$.onTouchThrow}
      />
    </PosterPopup>,
  );
}

interface DiceSources {
  theme: Theme;
  /** The names of the dice that tasks bring, and of those that the gift brings. */
  dice: readonly [string, string];
  /** What each kind does, beside its name. */
  tags?: readonly [string, string];
  /**
   * Must match the number of rows that the list shows, because the popup's height and all that
   * stands below the list are worked out from it.
   */
  taskCount: number;
  rewardMessage: string;
  giftId: number;
  giftNote: string;
}

/** A whole prefab: how both kinds of dice are earned. */
export function diceTaskList({ theme, dice, tags, taskCount, rewardMessage, giftId, giftNote }: DiceSources) {
  const tasksHeight = taskCount * (ROW.height + ROW.gap);
  const height = tasksHeight + 370;
  // Places count from the popup's middle. With 300 of tasks the height is 670 and the first
  // heading is at 253, the second at -115 and the gift row at -219, which leaves 48 below that row
  // whatever the task count.
  const top = height / 2 - 82;
  // `kind` picks the name and the tag from their pairs: 0 for the dice from tasks, 1 for those
  // from the gift.
  const heading = (kind: 0 | 1, face: string, y: number) => (
    <node y={y}>
      <Picture frame={`${theme}|Texture/${face}/5`} size={[48, 48]} x={-250} />
      <Text text={dice[kind]} bold fontSize={30} anchor={[0, 0.5]} x={-212} />
      {tags && <Text text={tags[kind]} fontSize={26} color={FAINT} anchor={[0, 0.5]} x={-76} />}
    </node>
  );
  // The keys 1 to 3 stand for the same jumps as the task ids in `DiceTaskList.ts`; keep the two in
  // step.
  return prefab(
    TaskListPopup,
    { rewardMessage, jumps: { 1: jumps.classic, 2: jumps.diziVive, 3: jumps.rodUro } },
    <PosterPopup theme={theme} title="获取骰子" height={height}>
      {heading(0, "DiceNormal", top)}
      <TaskList list={wire(TaskListPopup).lists} width={570} titleWidth={360} y={top - 36} />
      {heading(1, "DiceAdvance", top - tasksHeight - 68)}
      <Picture frame="Common|Texture/row" sliced size={[570, 136]} y={top - tasksHeight - 172}>
        <RewardCell reward={{ type: RewardType.GiftCard, id: giftId }} size={104} x={-216} y={2} />
        <Text text={giftNote} bold fontSize={27} lineHeight={38} align="left" size={[400, 90]} x={56} y={2} />
      </Picture>
    </PosterPopup>,
  );
}
