/*
 * Rules popup in the `ActCollectChip` theme; `rulePopup` derives its height from these texts.
 */
import { rulePopup } from "../Blocks/popups";

export default rulePopup("ActCollectChip", [
  "1、完成每日任务或邀请新玩家，可随机获得招财猫。",
  "2、点击招财猫，可以赠送给好友，也可以向好友索要，每天最多向3位好友索要。",
  "3、集齐九只不同的招财猫，可九命合体为1只本命招财猫。",
  "4、每只本命招财猫可抽奖1次，已获得的奖品不会重复抽中。",
]);
