/*
 * Lays out the couple's page as two tabs, one with tasks and one with the ranking. The first tab
 * holds the pair's card, the five marks with their boxes, and the ring offers; the second holds
 * the prizes and the board. Three scripts share the work: the page's script draws the record,
 * `PosterTabs` switches the parts, and `TierBlock` runs the marks. Each box also has a `SignBox`
 * of its own, which handles its taps.
 */
import { prefab, RichText, wire, type Content } from "engine";
import { FooterRoom, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { TaskRow } from "client/activities/Activity/Blocks/rows";
import { Shine } from "client/activities/Activity/Blocks/shine";
import { OwnPreviewer } from "client/activities/Activity/Scripts/OwnPreviewer";
import { CardButton, OfferRow, PairCard, whileSingle } from "client/activities/TeamUp/Blocks/pair";
import { OwnRankBar, RankBoard, RankPrizes } from "client/activities/TeamUp/Blocks/rank";
import { Column, Note, Section, WIDTH } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { Bar } from "client/Common/Blocks/bar";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { INK, Text } from "client/Common/Blocks/text";
import { ActLunarYearLove } from "../Scripts/ActLunarYearLove";
import { ACT_ID, FIRST_SHARE } from "../Scripts/ActLunarYearLoveConfig";
import { marks } from "../Scripts/marks";
import { SignBox } from "../Scripts/SignBox";
import { TierBlock } from "../Scripts/TierBlock";

const theme = "ActLunarYearLove";
/**
 * Each script has its own wire, and a node must be bound through the wire of the script that uses
 * it. Mixing them up would leave a field of the other script unset.
 */
const $ = wire(ActLunarYearLove);
const tabs = wire(PosterTabs);
const tiers = wire(TierBlock);
/**
 * Both boxes are built with this one wire, each next to its own `SignBox`.
 */
const box = wire(SignBox);

/**
 * The bar's left end and length, shared by the bar, the score and the boxes so that they stay
 * aligned. The right end is at -296 + 540 = 244.
 */
const BAR = { left: -296, width: 540 };

/**
 * One of the five mark buttons. The dark picture is the button itself and the lit one lies over
 * it, so lighting a mark takes no change of frame. Tiers count from 0, which puts tier 2 in the
 * middle and the outer ones at -256 and 256. The tier is handed to the click handler as a string.
 */
function Mark({ tier }: { tier: number }): Content {
  return (
    <PictureButton
      name={`mark${tier}`}
      frame={`${theme}|Texture/mark_dark_${tier}`}
      x={(tier - 2) * 128}
      y={32}
      click={tiers.onChangeSignIndex}
      data={String(tier)}
    >
      <Picture ref={tiers.litMarks} name="lit" frame={`${theme}|Texture/mark_${tier}`} />
      <Picture ref={tiers.redDots} name="RedDot" frame="Common|Texture/dot" x={38} y={38} />
      <Text text={marks[tier]!.name} bold fontSize={23} y={-70} />
    </PictureButton>
  );
}

/**
 * A reward box standing at its threshold's place on the bar. A share of 0.6 gives x = -296 + 540 *
 * 0.6 = 28, and a share of 1 gives the bar's end at 244. `FIRST_SHARE` is also what `progressOf`
 * uses, so the bar reaches the first box exactly when the score reaches the first threshold.
 */
function Box({ name, share }: { name: string; share: number }): Content {
  return (
    <node name={name} x={BAR.left + BAR.width * share} y={-42}>
      <SignBox ref={tiers.boxes} />
      <Shine size={190} />
      <PictureButton name="state" size={[124, 124]} sprite={box.currentStateSprite} click={box.onTaskClick} />
    </node>
  );
}

/**
 * The marks and a single detail row, which serves whichever tier is chosen, so there are five
 * marks but just two boxes. The row for the final reward stands below, outside the tiers. The
 * `TierBlock` on this column is also bound to the page's `tiers`, through which the page passes it
 * each record.
 */
const tierBlock = (
  <Column name="tiers">
    <TierBlock ref={$.tiers} />
    <Section theme={theme} title="点亮印记" gap={10}>
      <node name="marks" size={[WIDTH, 176]}>
        {marks.map((_, tier) => (
          <Mark tier={tier} />
        ))}
        <Picture
          ref={tiers.currentSignIndicator}
          name="cursor"
          frame="ActLunarYearLove|Texture/cursor"
          y={-72}
        />
      </node>
      <Picture name="tier" frame="Common|Texture/row" sliced size={[WIDTH, 270]}>
        <node color={INK} y={76}>
          <RichText ref={tiers.thresholds} fontSize={26} lineHeight={38} maxWidth={600} align="center" />
        </node>
        <Bar bar={tiers.currentTaskProgress} width={BAR.width} x={BAR.left + BAR.width / 2} y={-42} />
        <Text
          label={tiers.currentScore}
          bold
          fontSize={26}
          color={0xe0392c}
          anchor={[0, 0.5]}
          x={BAR.left + 4}
          y={-88}
        />
        <Box name="box1" share={FIRST_SHARE} />
        <Box name="box2" share={1} />
      </Picture>
      <TaskRow name="final" row={tiers.finalTaskState} />
    </Section>
  </Column>
);

/**
 * The second tab's parts, among them the own-rank bar in the footer, start inactive so that the
 * page opens on the tasks. The poster's own footer room is turned off because the bar belongs to
 * the ranking alone; `FooterRoom` at the end of that tab makes the space instead. The two
 * `OfferRow`s share one field, and their order decides which ring task each shows.
 */
export default prefab(
  ActLunarYearLove,
  {
    rulePopup: "ActLunarYearLoveRule",
    scoreRulePopup: "ActLunarYearLoveScoreRule",
    scoreLogPopup: "ActLunarYearLoveScoreLog",
  },
  <Poster
    theme={theme}
    footer={<OwnRankBar ref={tabs.secondParts} theme={theme} active={false} />}
    hasFooterRoom={false}
    root={
      <>
        <PosterTabs returnsToTop />
        <OwnPreviewer previewer="ActLunarYearLoveRewardPreview" />
      </>
    }
  >
    <Switch changed={tabs.onSwitch} sides={[{ text: "心动任务" }, { text: "心动榜单" }]} />
    <Column ref={tabs.firstParts} name="panel1">
      <PairCard
        theme={theme}
        pair={$.pair}
        caption="心动值: "
        hasScoreWhileSingle={false}
        seatClick={$.onOpenLoverHome}
        buttons={
          <>
            <CardButton ref={whileSingle} text="前往绑定" click={$.onOpenLoverHome} />
            <CardButton text="增加心动值" color="green" click={$.onTouchAdd} />
            <CardButton text="心动值明细" color="blue" click={$.onTouchDetail} />
          </>
        }
      >
        <Note text="活动期间与玩家组成心动CP参与活动可获得丰富奖励噢～" width={650} />
      </PairCard>
      {tierBlock}
      <Section theme={theme} title="戒指奖励">
        <OfferRow row={$.ringTaskNodeList} />
        <OfferRow row={$.ringTaskNodeList} />
      </Section>
    </Column>
    <Column ref={tabs.secondParts} name="panel2" active={false}>
      <Section theme={theme} title="榜单奖励">
        <RankPrizes actId={ACT_ID} />
      </Section>
      <RankBoard
        theme={theme}
        title="心动榜单"
        rank={$.rank}
        actId={ACT_ID}
        look={{ valuePrefix: "心动值" }}
        isTopList
        hasOwnRow={false}
      />
      <FooterRoom />
    </Column>
  </Poster>,
);
