/*
 * Shows the contest's rules in a popup of fixed height, followed by one reward cell. It needs no
 * script beyond the plain UIView.
 */
import { prefab } from "engine";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Paragraphs, RulesPopup } from "client/Common/Blocks/rules";
import { CLEARED_TITLE } from "client/Scripts/Service/contestRules";
import { UIView } from "client/Scripts/UI2/UIView2";

/** All of it shows without scrolling. */
const HEIGHT = 1080;

/**
 * The last rule ends in a colon and leads to the reward cell below the texts, so new rules belong
 * above it.
 */
const rules = [
  "*周末19:00-22:00*开放，报名免费。",
  "每位战队成员在周六、周日*各可参加一次*。",
  "比赛最多六轮，全部获胜可得*12积分*；中途失败则按获胜轮数获得积分。",
  "战队中积分*前30名*成员的积分之和为本周战队积分，每周排名，结算时发放奖励。",
  "获奖战队中，本周未参赛的成员只获得*称号*，参赛的成员还可获得*加成卡和礼物卡*。完成一局战队赛即算参赛。",
  "仅限*同一战队*的三人组队参赛，且只能邀请获胜轮数相同的玩家。",
  "每位玩家每周只能为*一个战队*贡献积分，退出战队将清空本周积分。",
  "通过第六轮，还可获得*7天个人称号*：",
];

export default prefab(
  UIView,
  {},
  <node name="ClanChallengeRule" size={[660, HEIGHT]}>
    <RulesPopup title="三人挑战赛说明" height={HEIGHT}>
      <Paragraphs texts={rules} />
      <RewardCell reward={CLEARED_TITLE} size={140} />
    </RulesPopup>
  </node>,
);
