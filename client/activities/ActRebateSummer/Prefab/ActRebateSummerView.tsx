/*
 * Lays out the summer rebate page: the tiers, the bonus offer, a panel with the prize draw, and
 * the tier rewards to claim. The draw's cells are built from drawConfig, while the component fills
 * the labels and decides which masks show.
 */
import { prefab, wire } from "engine";
import { Counter, Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { BonusOffer, Showcase, TierOffer } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActRebateSummerView } from "../Scripts/ActRebateSummerView";
import { drawConfig } from "../Scripts/drawConfig";

const theme = "ActRebateSummer";
const $ = wire(ActRebateSummerView);
/**
 * Slots fill row by row, with column offsets from -2 to 2: slot 7 lands at x 0, y -64. Only two
 * rows have a height.
 */
const COLUMNS = 5;

/**
 * Every mask joins the same ref in the order of drawConfig, and the component switches masks by
 * that slot number, so both must walk the same table.
 */
export default prefab(
  ActRebateSummerView,
  { rulePopup: "ActRebateSummerRulePopup", rewardPopup: "ActRebateSummerRewardPopup" },
  <Poster theme={theme}>
    <Showcase tiers={tiers.summer} />
    <BonusOffer theme={theme} chance={$.labChance} desc={$.labDesc} />
    <Panel theme={theme} title="充值福利二" height={550}>
      <Text
        text="活动期间，每充值10元可获得一次抽奖机会， 最多可获得10次抽奖机会"
        bold
        fontSize={26}
        lineHeight={38}
        size={[540, 80]}
        y={180}
      />
      {drawConfig.map(({ reward }, slot) => (
        <RewardCell reward={reward} size={120} x={((slot % COLUMNS) - 2) * 129} y={slot < COLUMNS ? 66 : -64}>
          <Picture
            ref={$.masks}
            name="icon_mask"
            frame="ActRebateSummer|Texture/drawn"
            sliced
            size={[120, 120]}
          >
            <Text text="已抽取" title fontSize={30} angle={14} />
          </Picture>
        </RewardCell>
      ))}
      <Counter label={$.labDrawCount} width={370} x={-130} y={-192} />
      <TextButton ref={$.btnDraw} text="立即抽奖" size={[230, 84]} x={196} y={-190} click={$.onTouchDraw} />
    </Panel>
    <TierOffer theme={theme} title="充值福利三" tiers={tiers.summer} lockedCaption="立即领取" isPlain />
  </Poster>,
);
