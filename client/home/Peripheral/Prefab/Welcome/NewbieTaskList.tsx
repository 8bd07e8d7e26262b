/*
 * Fills the shared task list prefab with the newcomers' title, greeting and thumbnail.
 */
import { taskListPrefab } from "../../Blocks/newbieTasks";

export default taskListPrefab({
  title: "新手任务",
  greeting: "体验完成，阿喵为你准备了几个新手任务与丰厚的奖励，快来参与吧~",
  thumbnail: "Home|Texture/Tab/Home/newbie_task",
});
