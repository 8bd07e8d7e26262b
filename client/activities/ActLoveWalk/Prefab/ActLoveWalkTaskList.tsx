import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TaskList } from "client/activities/Activity/Blocks/rows";
import { ScrollBox } from "client/Common/Blocks/lists";
import { ActLoveWalkTaskItem } from "../Scripts/ActLoveWalkTaskItem";
import { ActLoveWalkTaskList } from "../Scripts/popups";

export default prefab(
  ActLoveWalkTaskList,
  {},
  <PosterPopup theme="ActLoveWalk" title="获取信物" height={880}>
    <ScrollBox size={[580, 770]} y={-12}>
      <TaskList list={wire(ActLoveWalkTaskList).taskNodeContainer} kind={ActLoveWalkTaskItem} width={580} />
    </ScrollBox>
  </PosterPopup>,
);
