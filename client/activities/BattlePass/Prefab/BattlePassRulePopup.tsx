/*
 * Shows the fixed rules of the pass in a popup that needs no component of its own, so it runs on
 * the plain UIView. The paragraphs stack in a column that fits its content.
 */
import { Layout, prefab } from "engine";
import { Paragraphs } from "client/Common/Blocks/rules";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { UIView } from "client/Scripts/UI2/UIView2";
import { PassPopup, Style } from "../Blocks/skinned";

const rules = [
  `完成任务可获得*积分*，积分可提升${DisplayNames.battlePass}*等级*并获得奖励。`,
  "*免费奖励*达到等级即可领取；带锁的*高级奖励*需付费解锁，并达到对应等级。",
  "解锁高级奖励的两种礼包*二选一*，不可同时购买。",
  "每期持续*一个自然月*，结束时积分清零、等级奖励重置，请*及时领取*。",
  "卡牌特效*所有玩家可见*，高级场的蒙面模式除外。",
];
/**
 * One style for each of the five rules, in the same order. A rule added above needs a style here
 * too.
 */
const styles = ["lab_rule1", "lab_rule2", "lab_rule3", "lab_rule4", "lab_rule5"] as const;

export default prefab(
  UIView,
  {},
  <PassPopup name="BattlePassRulePopup" size={[680, 660]} title={["规则说明", "rule_title", "title_rule"]}>
    <node name="rules" size={[570, 500]} anchor={[0.5, 1]} y={250}>
      <Layout kind="column" gapY={22} fitContent />
      <Paragraphs
        texts={rules}
        parts={styles.map((style) => (
          <Style as={style} />
        ))}
      />
    </node>
  </PassPopup>,
);
