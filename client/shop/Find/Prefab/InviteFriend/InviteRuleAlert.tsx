import { prefab, wire } from "engine";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { InviteRuleAlert } from "../../Scripts/InviteFriend/popups";

const $ = wire(InviteRuleAlert);

const rules = [
  "1、每邀请1名最近7日未登录的玩家，可得1喵币。",
  "2、每邀请1名新玩家可得2喵币，新玩家首次游戏后再得2喵币。",
  "3、喵币可用于抽奖，赢取金币、钻石和钥匙。",
  "4、每周日24:00结算榜单奖励并清空榜单，奖励发放后会有消息通知。",
  "5、活动解释权归闪电狐所有。通过不正当技术手段获得的喵币将被清空，账号可能被封禁。",
];

export default prefab(
  InviteRuleAlert,
  {},
  <node name="InviteRuleAlert">
    <Shade />
    <Popup ref={$.content} name="content" title="活动规则" size={[640, 680]} close={$.close}>
      <Text text={rules.join("\n")} fontSize={27} lineHeight={48} align="left" size={[540, 540]} y={-14} />
    </Popup>
  </node>,
);
