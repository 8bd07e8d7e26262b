/*
 * Lays out the whole page: the pair card on top, then a switch between two columns. The first
 * column holds the draw machine and the shop, the second the tasks and the invitations.
 * ActPlayPairsView receives the data nodes and most clicks, while PosterTabs receives the switch
 * and both columns. The shop, task and milestone containers each hold a single cell, which the
 * view's draw() uses as the pattern for its rows.
 */
import { Button, Layout, markup, prefab, wire } from "engine";
import { Counter, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { CardButton, PairCard, whileSingle } from "client/activities/TeamUp/Blocks/pair";
import { Column, Line, Note, Section, WIDTH } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { MilestoneCell, ShopCell, TaskCell } from "../Blocks/cells";
import { DRAW_PRICE } from "../Scripts/ActPlayPairsRewardConfig";
import { ActPlayPairsView } from "../Scripts/ActPlayPairsView";

const theme = "ActPlayPairs";
const $ = wire(ActPlayPairsView);
/**
 * The switch and the columns belong to PosterTabs and not to the page's script, so they are wired
 * apart from it.
 */
const tabs = wire(PosterTabs);

/**
 * Two rows of 11 bulbs run along the top and bottom edges; (at - 5) * 56 spreads them from -280 to
 * 280 around the middle. The prize grid fits exactly: four cells of 136 and three gaps of 10 make
 * its width of 574, so a change to the cell size, the gap or the columns must be matched there.
 */
const machine = (
  <Picture name="machine" frame="ActPlayPairs|Texture/screen" sliced size={[WIDTH, 380]}>
    {[164, -156].flatMap((y) =>
      Array.from({ length: 11 }, (_, at) => (
        <Picture frame="ActPlayPairs|Texture/bulb" x={(at - 5) * 56} y={y} />
      )),
    )}
    <node name="prizes" size={[574, 280]} y={4}>
      <ActRewardRow ref={$.prizes} />
      <Layout kind="grid" columns={4} gapX={10} gapY={10} fitContent />
      <RewardCell size={136} />
    </node>
  </Picture>
);

/**
 * The second column starts inactive, in step with the switch, whose first side is the shop. The
 * order of the two sides matters to the view as well, because its TASK_TAB is the position of the
 * tasks. The shop and milestone nodes start with height 0 and rely on fitContent to grow with
 * their rows. The price under the draw button is read from DRAW_PRICE, the same constant that the
 * view checks before a draw, so text and check can't drift apart.
 */
export default prefab(
  ActPlayPairsView,
  { rulePopup: "ActPlayPairsRulePopup", scoreLogPopup: "ActPlayPairsInteralDetailsPopup" },
  <Poster theme={theme} root={<PosterTabs ref={$.tabs} />} scrollView={$.scrollView}>
    <PairCard
      theme={theme}
      pair={$.pair}
      caption="个人积分："
      seatClick={$.onTouchBind}
      scoreParts={<Button click={$.onTouchDetail} />}
      buttons={
        <>
          <CardButton ref={whileSingle} text="前往绑定" click={$.onTouchBind} />
          <CardButton name="btn_moreIntegral" text="更多积分" color="green" click={$.onTouchMoreScore} />
          <CardButton text="积分明细" color="blue" click={$.onTouchDetail} />
        </>
      }
    >
      <Note text={markup`单人也可参与，小窝玩伴每人额外获得<color=#E0562C>20%</color>积分`} />
    </PairCard>
    <Switch changed={tabs.onSwitch} sides={[{ text: "作战商店" }, { text: "作战任务" }]} />
    <Column ref={tabs.firstParts} name="panel1">
      <Section theme={theme} title="作 战 抽 奖 机">
        {machine}
        <TextButton name="btn_draw" text="点击抽取" size={[340, 96]} click={$.onTouchDraw} />
        <Text text={`${DRAW_PRICE}积分/次`} bold fontSize={25} color={FAINT} size={[300, 30]} />
      </Section>
      <Section theme={theme} title="积 分 商 店">
        <node ref={$.shop} name="shop" size={[WIDTH, 0]}>
          <Layout kind="grid" columns={2} gapX={10} gapY={14} fitContent />
          <ShopCell />
        </node>
      </Section>
    </Column>
    <Column ref={tabs.secondParts} name="panel2" active={false}>
      <Section theme={theme} title="作 战 任 务">
        <Column ref={$.tasks} name="tasks" gap={10}>
          <TaskCell />
        </Column>
      </Section>
      <Section theme={theme} title="邀 请 有 礼">
        <Note text="成功邀请1人加入游戏即可领取一个奖励！" />
        <node ref={$.milestones} name="milestones" size={[WIDTH, 0]}>
          <Layout kind="grid" columns={5} gapX={10} gapY={12} fitContent />
          <MilestoneCell />
        </node>
        <Counter label={$.labInvite} />
        <Line height={84}>
          <TextButton
            name="btn_invited"
            text="我的邀请"
            color="blue"
            size={[250, 84]}
            click={$.onTouchInvited}
          />
          <TextButton name="btn_invite" text="邀请好友" size={[250, 84]} click={$.onTouchShare} />
        </Line>
      </Section>
    </Column>
  </Poster>,
);
