/*
 * Lists the tasks that pay tokens in a scrolling popup. The shared task list component does the
 * work; the rows use the same item component as the events on the page.
 */
import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TaskList } from "client/activities/Activity/Blocks/rows";
import { jumps } from "client/activities/Activity/Scripts/Task/gameJumps";
import { TaskListPopup } from "client/activities/Activity/Scripts/Task/TaskListPopup";
import { ScrollBox } from "client/Common/Blocks/lists";
import { ActLoveWalkTaskItem } from "../Scripts/ActLoveWalkTaskItem";

/**
 * The jumps are keyed by task id and lead to the game where the task can be done.
 */
export default prefab(
  TaskListPopup,
  { jumps: { 1002: jumps.classic, 1003: jumps.diziVive, 1004: jumps.classic, 1005: jumps.diziVive } },
  <PosterPopup theme="ActLoveWalk" title="获取信物" height={880}>
    <ScrollBox size={[580, 770]} y={-12}>
      <TaskList list={wire(TaskListPopup).lists} kind={ActLoveWalkTaskItem} width={580} titleWidth={284} />
    </ScrollBox>
  </PosterPopup>,
);
