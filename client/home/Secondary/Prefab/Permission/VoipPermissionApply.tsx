/*
 * Explains, before the system asks, why voice chat needs permission.
 */
import { permissionNotice } from "../../Blocks/permission";

export default permissionNotice(
  "Secondary|Texture/Permission/apply",
  "语音聊天需要麦克风和摄像头权限。\n请在接下来的弹窗中选择“允许”。",
  "我知道了",
);
