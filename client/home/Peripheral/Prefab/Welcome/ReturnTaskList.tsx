/*
 * Fills the shared task list prefab with the returning players' title, greeting and thumbnail.
 */
import { taskListPrefab } from "../../Blocks/newbieTasks";

export default taskListPrefab({
  title: "回归任务",
  greeting: "阿喵为你准备了几个丰厚的回归奖励，快来参与吧~",
  thumbnail: "Home|Texture/Tab/Home/return_task",
});
