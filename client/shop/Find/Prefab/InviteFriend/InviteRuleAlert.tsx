/*
 * Shows the rules of the invitation event as a column of paragraphs in a popup, which
 * InviteRuleAlert closes.
 */
import { Layout, prefab, wire } from "engine";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Paragraphs, RULES_WIDTH } from "client/Common/Blocks/rules";
import { InviteRuleAlert } from "../../Scripts/InviteFriend/popups";

const $ = wire(InviteRuleAlert);

/**
 * Asterisks come in pairs around the words to stress and are handed to Paragraphs as they stand.
 */
const rules = [
  "每邀请1名最近7日未登录的玩家，可得*1喵币*。",
  "每邀请1名新玩家可得*2喵币*，新玩家首次游戏后再得*2喵币*。",
  "喵币可用于抽奖，赢取金币、钻石和钥匙。",
  "*每周日24:00*结算榜单奖励并清空榜单，奖励发放后会有消息通知。",
  "活动解释权归闪电狐所有。通过不正当技术手段获得的喵币将被清空，账号可能被封禁。",
];

/**
 * The column is anchored at its top, at y 262, and starts with height 0, so longer rules push it
 * downwards and the first line stays put.
 */
export default prefab(
  InviteRuleAlert,
  {},
  <node name="InviteRuleAlert">
    <Shade />
    <Popup ref={$.content} name="content" title="活动规则" size={[660, 680]} close={$.close}>
      <node name="rules" size={[RULES_WIDTH, 0]} anchor={[0.5, 1]} y={262}>
        <Layout kind="column" gapY={22} fitContent />
        <Paragraphs texts={rules} />
      </node>
    </Popup>
  </node>,
);
