/*
 * Explains the weekly ranking in a popup: three paragraphs of rules, then a row for each tier with
 * its diamonds by place. It has no wires and uses the plain `UIView`, since its content is settled
 * when the prefab is built.
 */
import { prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { placeFrames } from "client/Common/Blocks/ranking";
import { Paragraphs, RULES_WIDTH, RulesPopup } from "client/Common/Blocks/rules";
import { Text } from "client/Common/Blocks/text";
import { placeRewardsAt } from "client/Scripts/Service/groupRules";
import { UIView } from "client/Scripts/UI2/UIView2";
import { MMR } from "client/Scripts/Utils/util/numbers";

/** All of it shows without scrolling. */
const HEIGHT = 1100;

/**
 * The asterisks go to `Paragraphs` as written, so keep them in pairs. The percentages are plain
 * text and don't follow a change in the rules, unlike the diamonds below.
 */
const rules = [
  "每周完成一局匹配，即加入*同段位*的小组，按本周*赢得的金币*排名。",
  "*每周日24点*：前20%升段，后20%掉段，青铜不会掉段；王者改为升降星。",
  "小组*前三名*还可获得钻石：",
];

/**
 * A title's position is its tier and picks both medal and rewards. Places stand 130 apart, at -48,
 * 82 and 212 for the first three, and each reward needs an entry in `placeFrames`.
 */
export default prefab(
  UIView,
  {},
  <node name="GroupRankInfoAlert" size={[660, HEIGHT]}>
    <RulesPopup title="段位说明与奖励" height={HEIGHT}>
      <Paragraphs texts={rules} />
      {MMR.TITLES.map((title, tier) => (
        <Picture frame="Common|Texture/row" sliced size={[RULES_WIDTH, 72]}>
          <Picture frame={`Common|Texture/Level/medal_${tier}`} size={[64, 64]} x={-234} y={2} />
          <Text text={title} bold x={-160} y={2} />
          {placeRewardsAt(tier).map((diamonds, place) => (
            <node x={-48 + 130 * place} y={2}>
              <Picture frame={placeFrames[place]!} size={[34, 34]} x={-44} />
              <Text text={String(diamonds)} bold fontSize={24} />
              <Picture frame="Common|Texture/diamond" size={[30, 30]} x={42} />
            </node>
          ))}
        </Picture>
      ))}
    </RulesPopup>
  </node>,
);
