/*
 * Lists the ticket tasks in two groups, those that renew daily and those that are done once. Each
 * `Group` adds its column to the `lists` of `TaskListPopup`, so the groups must keep their order.
 * A row takes its title, button picture and click from the `TicketTask` that sits on it.
 */
import { prefab, wire, type Content } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { jumps } from "client/activities/Activity/Scripts/Task/gameJumps";
import { TaskListPopup } from "client/activities/Activity/Scripts/Task/TaskListPopup";
import { Column } from "client/activities/TeamUp/Blocks/section";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { TicketTask } from "../Scripts/TicketTask";

const task = wire(TicketTask);
const { classic, diziVive, rodUro } = jumps;

/** Its rows are lower than the usual ones, so that all eight fit the screen. */
function Group({ caption }: { caption: string }): Content {
  // Eight rows of 84, two captions of 44 and the gaps of 6 add up to 814, which leaves room for
  // the title in the popup's 920.
  return (
    <>
      <Text text={caption} bold fontSize={23} color={0x7a4fd0} size={[570, 44]} />
      <Column ref={wire(TaskListPopup).lists} name="tasks" gap={6}>
        <Picture name="task" frame="Common|Texture/row" sliced size={[570, 84]}>
          <TicketTask />
          <Text
            name="lab_desc"
            label={task.title}
            bold
            fontSize={26}
            align="left"
            size={[370, 40]}
            x={-78}
            y={2}
          />
          <PictureButton
            name="btn_task"
            sprite={task.currentStateSprite}
            size={[148, 64]}
            x={198}
            y={2}
            click={task.onTaskClick}
          />
        </Picture>
      </Column>
    </>
  );
}

/**
 * The keys of `jumps` are task ids, not positions in a list, and ids outside 2 to 7 have no entry.
 */
export default prefab(
  TaskListPopup,
  {
    rewardMessage: "恭喜你获得抽奖券～",
    jumps: { 2: classic, 3: diziVive, 4: rodUro, 5: classic, 6: rodUro, 7: diziVive },
  },
  <PosterPopup theme="ActNewYearMusic" title="新年任务" height={920}>
    <Column gap={6} y={-12}>
      <Group caption="完成以下任务可获得1张抽奖券（每日0点自动刷新）" />
      <Group caption="完成以下任务可获得3张抽奖券（完成后任务不刷新）" />
    </Column>
  </PosterPopup>,
);
