/*
 * Tells a player without permission to enable it in settings.
 */
import { permissionNotice } from "../../Blocks/permission";

export default permissionNotice(
  "Secondary|Texture/Permission/denied",
  "还没有麦克风和摄像头权限，\n大家听不到你的声音。\n请在设置中开启。",
  "去设置",
);
