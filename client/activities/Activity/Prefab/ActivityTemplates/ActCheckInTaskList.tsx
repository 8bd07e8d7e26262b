/*
 * A check-in activity's body: a column of seven ready-made rows, one for each day, in the node
 * that the script holds as `taskListNode`. A tap goes to the `ActCheckInTaskItem` of its own row,
 * not to the list.
 */
import { Button, Layout, prefab, wire } from "engine";
import { ROW, TaskRow } from "../../Blocks/rows";
import { Template } from "../../Blocks/template";
import { ActCheckInTaskItem, ActCheckInTaskList } from "../../Scripts/Templates/ActivityTaskList";

const DAYS = 7;

export default prefab(
  ActCheckInTaskList,
  {},
  <Template>
    <node ref={wire(ActCheckInTaskList).taskListNode} name="days" size={[700, ROW.height]}>
      <Layout kind="column" gapY={ROW.gap} fitContent />
      {Array.from({ length: DAYS }, () => (
        <TaskRow kind={ActCheckInTaskItem} width={700}>
          <Button transition="none" click={wire(ActCheckInTaskItem).onTaskClick} />
        </TaskRow>
      ))}
    </node>
  </Template>,
);
