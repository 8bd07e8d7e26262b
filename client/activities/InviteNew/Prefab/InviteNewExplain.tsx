/*
 * Shows the rules of the activity as a column of paragraphs in a popup. It has no state of its
 * own, so the plain `UIView` serves as its controller and only its `close` is wired.
 */
import { BlockInput, Layout, prefab, wire } from "engine";
import { Popup } from "client/Common/Blocks/popup";
import { Paragraphs } from "client/Common/Blocks/rules";
import { UIView } from "client/Scripts/UI2/UIView2";

/**
 * One paragraph each. The counts are written into the texts, so they don't follow the constants
 * that the progress bars use.
 */
const rules = [
  "每天分享1次可开启*小福袋*；每周分享满5次，可在周六、周日开启*大福袋*。",
  "新玩家通过你的分享进入游戏，即为邀请成功，每人只计1次。",
  "每邀请1人得1个*小宝箱*；每周邀请满7人可开启*大宝箱*。",
  "邀请榜每周一0点结算，前10名的奖励自动发放。",
  "邀请官奖励按累计邀请人数领取，不会重置。",
];

export default prefab(
  UIView,
  {},
  <node name="InviteNewExplain">
    <Popup name="panel" title="活动规则" size={[660, 620]} close={wire(UIView).close}>
      <BlockInput />
      <node name="rules" y={-14}>
        <Layout kind="column" gapY={18} fitContent />
        <Paragraphs texts={rules} />
      </node>
    </Popup>
  </node>,
);
