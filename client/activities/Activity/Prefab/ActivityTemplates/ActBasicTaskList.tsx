/*
 * An activity's body made of one task list, 700 units wide, which the script reaches as
 * `taskListNode`.
 */
import { prefab, wire } from "engine";
import { TaskList } from "../../Blocks/rows";
import { Template } from "../../Blocks/template";
import { ActBasicTaskList } from "../../Scripts/Templates/ActivityTaskList";

export default prefab(
  ActBasicTaskList,
  {},
  <Template>
    <TaskList list={wire(ActBasicTaskList).taskListNode} width={700} />
  </Template>,
);
