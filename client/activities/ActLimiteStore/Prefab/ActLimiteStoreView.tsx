/*
 * Lays out the activity's page as three panels on a poster: the prize wheel, the milestones of the
 * draw count and the coin shop, with two draw buttons in the footer. Labels, cells and parent
 * nodes are wired to the page's script, which fills them each time it draws a record. The
 * milestone row and the shop grid hold one sample child each, while the number shown follows the
 * record.
 */
import { Button, Layout, prefab, RichText, wire, type Content } from "engine";
import { Counter, FooterGround, Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { GoodsCell } from "client/activities/Activity/Blocks/rows";
import { Shine } from "client/activities/Activity/Blocks/shine";
import { ActGoodsItem } from "client/activities/Activity/Scripts/ActGoodsItem";
import { Bar } from "client/Common/Blocks/bar";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActLimiteStoreView } from "../Scripts/ActLimiteStoreView";
import { ReturnMilestone, ReturnRewardItem } from "../Scripts/cells";
import { DIAMONDS_A_DRAW } from "../Scripts/record";

const $ = wire(ActLimiteStoreView);
/**
 * Wires to the milestone's own script instead of the page's, because each milestone has its own
 * title, state picture, rewards and tap.
 */
const milestone = wire(ReturnMilestone);
const theme = "ActLimiteStore";
/**
 * Shown beside the balance and beside each price. ReturnRewardItem names the same texture for
 * coins that are given as a reward.
 */
const COIN = `${theme}|Texture/icon_returnCoin2`;
/**
 * The cells are 112 wide, so along the axes the ring reaches from 206 - 56 = 150 to 262. That
 * keeps it between the wheel's centre disc (radius 124) and the edge of its purple disc (264). The
 * script fills the cells by index, so prizes past the eighth have no place.
 */
const RING = { cells: 8, radius: 206 };
/**
 * The look of the small blue buttons. A prop after the spread wins, as with the narrower size of
 * the change button.
 */
const SMALL = { color: "blue", size: [150, 60], fontSize: 24 } as const;

/**
 * The bind and the change button open the same popup, and the script shows one or the other by
 * whether a reward is bound. The shop is anchored by its top edge at y 256, so its height does not
 * move the place where it begins.
 */
export default prefab(
  ActLimiteStoreView,
  { rulePopup: "ActLimiteStoreRulePopup" },
  <Poster
    theme={theme}
    time={$.actTimeLabel}
    footer={
      <>
        <FooterGround theme={theme} rise={32} />
        <DrawButton name="btn_lottery" times={1} />
        <DrawButton name="btn_lottery_10" times={10} />
      </>
    }
  >
    <Panel theme={theme} title="返场抽奖" height={730}>
      <Picture ref={$.wheel} name="wheel" frame={`${theme}|Texture/wheel`} y={20}>
        <PictureButton
          ref={$.btnBindLottery}
          name="btn_add"
          frame={`${theme}|Texture/choose`}
          click={$.onBindReward}
        />
        <RewardCell
          name="bound"
          cell={$.bindedReward}
          kind={ReturnRewardItem}
          size={170}
          ground={null}
          y={22}
        />
        <TextButton
          ref={$.btnChangeLottery}
          name="btn_change"
          text="更换"
          {...SMALL}
          size={[120, 54]}
          y={-92}
          click={$.onBindReward}
        />
        {Array.from({ length: RING.cells }, (_, at) => {
          // The share of a full turn: index 0 gives 0, index 2 of 8 gives a quarter turn.
          const angle = (at / RING.cells) * 2 * Math.PI;
          // Sine goes to x and cosine to y, so the first cell stands at the top (0, 206) and the
          // others follow clockwise, with index 2 at the right (206, 0). The places are relative
          // to the wheel's middle, which swirl needs, since it spirals towards (0, 0).
          return (
            <RewardCell
              name="prize"
              cell={$.prizes}
              size={112}
              x={Math.sin(angle) * RING.radius}
              y={Math.cos(angle) * RING.radius}
            />
          );
        })}
      </Picture>
      <Picture frame="Common|Texture/pill" sliced size={[480, 56]} x={-82} y={-302}>
        <node name="guarantee">
          <RichText ref={$.remainCountBeforeGetAvatarBox} fontSize={28} />
        </node>
      </Picture>
      <TextButton
        name="btn_lottery_log"
        text="抽奖记录"
        {...SMALL}
        x={246}
        y={-302}
        click={$.onOpenLotteryLog}
      />
    </Panel>
    <Panel theme={theme} title="累抽奖励" height={360}>
      <Text label={$.totalLotteryCountLabel} bold fontSize={28} color={0xe0562c} y={106} />
      <Bar bar={$.lotteryProgressBar} width={650} y={-56} />
      <node ref={$.lotteryMilestoneParent} name="milestones" size={[96, 96]} y={20}>
        <Layout gapX={12} fitContent />
        <node name="milestone" size={[96, 96]}>
          <ReturnMilestone />
          <Button click={milestone.onTaskClick} />
          <Shine size={190} />
          <node ref={milestone.rewardListNode} name="rewards">
            <RewardCell kind={ReturnRewardItem} size={96} />
          </node>
          <Picture name="state" sprite={milestone.currentStateSprite} size={[36, 36]} x={38} y={38} />
          <Text label={milestone.title} bold fontSize={24} y={-116} />
        </node>
      </node>
    </Panel>
    <Panel theme={theme} title="返场商店" height={790}>
      <Counter label={$.resellCoinNum} width={240} x={-190} y={304} />
      <Picture frame={COIN} size={[68, 68]} x={-292} y={304} />
      <TextButton name="btn_coin_log" text="明细" {...SMALL} x={246} y={304} click={$.onOpenCoinLog} />
      <node ref={$.resellGoodsParent} name="shop" size={[640, 600]} anchor={[0.5, 1]} y={256}>
        <Layout kind="grid" columns={3} gapX={14} gapY={14} />
        <GoodsCell>
          <Picture frame={COIN} size={[34, 34]} x={-42} y={-32} />
          <Text
            label={wire(ActGoodsItem).priceLabel}
            bold
            fontSize={25}
            color={0xe0562c}
            anchor={[0, 0.5]}
            x={-20}
            y={-32}
          />
        </GoodsCell>
      </node>
    </Panel>
  </Poster>,
);

/**
 * The count travels as text in the button's data, and onLottery turns it back into a number. The
 * price is worked out from the same count, so ten draws show 10 * 10 = 100 diamonds.
 */
function DrawButton({ name, times }: { name: string; times: number }): Content {
  // Any count but 1 goes to the right in orange, so a third button would land on top of the
  // ten-draw one.
  const isOne = times === 1;
  return (
    <TextButton
      name={name}
      text={`抽${times}次`}
      color={isOne ? "green" : "orange"}
      size={[300, 96]}
      x={isOne ? -170 : 170}
      click={$.onLottery}
      data={String(times)}
    >
      <Picture frame="Common|Texture/pill" sliced size={[130, 44]} y={56}>
        <Picture frame="Common|Texture/diamond" size={[36, 36]} x={-32} />
        <Text text={String(times * DIAMONDS_A_DRAW)} bold fontSize={25} color={0xffe9a0} x={16} />
      </Picture>
    </TextButton>
  );
}
