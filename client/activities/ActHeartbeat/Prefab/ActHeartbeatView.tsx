/*
 * Lays out the heartbeat page as a poster with two tabs: one for the pair, the ring rewards and
 * the rank, the other for the new gifts. ActHeartbeatView fills the pair card, the ring rows and
 * the rank board, while PosterTabs, placed at the root, receives the switch and holds the parts of
 * each tab. The second tab has only fixed content.
 */
import { markup, prefab, wire, type Content } from "engine";
import { FooterRoom, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { CardButton, OfferRow, PairCard, whileSingle } from "client/activities/TeamUp/Blocks/pair";
import { OwnRankBar, RankBoard, RankPrizes } from "client/activities/TeamUp/Blocks/rank";
import { Column, Note, Section, Showcase, WIDTH } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { ActHeartbeatView } from "../Scripts/ActHeartbeatView";

const theme = "ActHeartbeat";
const $ = wire(ActHeartbeatView);
/**
 * Refs made with this wire belong to the PosterTabs component, those made with $ to the view.
 */
const tabs = wire(PosterTabs);

/**
 * Both ring rows use these, in the order not finished, ready to claim, claimed.
 */
const captions = ["未完成", "点击领取", "已领取"];
/**
 * Takes only the id, so it can be passed straight to map, whose further arguments are ignored.
 */
const gift = (id: number) => ({ type: RewardType.GiftCard, id });
/**
 * The line breaks are set by hand, and the rare prizes end the sentence, with a break of their
 * own.
 */
const boxNote = (rare: string) => `每收到一个该礼物\n可概率从10钻石、20钻石、\n中级加成卡*1、${rare}`;

/** A gift box, and what its receiver may find in it. */
function GiftBox({ box, text }: { box: ShownReward; text: string }): Content {
  // The cell stands on the left and the note, aligned left, takes the rest of the row.
  return (
    <Picture name="giftBox" frame="Common|Texture/row" sliced size={[WIDTH, 190]}>
      <RewardCell reward={box} size={116} named x={-232} y={26} />
      <Note text={text} width={470} align="left" x={84} y={2} />
    </Picture>
  );
}

/**
 * The footer bar and the first column share the ref firstParts, so they belong to the same tab.
 * The second column starts inactive, as the view opens the first tab. FooterRoom stands inside the
 * first column, with the poster's own turned off, so the second tab keeps no space for a bar it
 * lacks. The two OfferRows fill rings in the order written here, and the view gives them their
 * task and rewards by that position.
 */
export default prefab(
  ActHeartbeatView,
  { rulePopup: "ActHeartbeatRulePopup", scoreLogPopup: "ActHeartbeatDetailsPopup" },
  <Poster
    theme={theme}
    root={<PosterTabs ref={$.tabs} />}
    footer={<OwnRankBar ref={tabs.firstParts} theme={theme} />}
    hasFooterRoom={false}
  >
    <Switch changed={tabs.onSwitch} sides={[{ text: "心为你动" }, { text: "礼盒上新" }]} />
    <Column ref={tabs.firstParts} name="panel1">
      <PairCard
        theme={theme}
        pair={$.pair}
        caption="心动值："
        seatClick={$.onTouchBind}
        buttons={
          <>
            <CardButton ref={whileSingle} text="前往绑定" click={$.onTouchBind} />
            <CardButton text="心动值明细" color="blue" click={$.onTouchDetail} />
          </>
        }
      >
        <Note text="活动期间，小窝绑定门槛下降至520守护值" />
      </PairCard>
      <Section theme={theme} title="玩法一">
        <Note
          text={
            "本活动需与小窝玩伴共同参与活动，双方完成活动任务，\n相互赠送戒指，每人都可获得相应的心动值。"
          }
          width={640}
        />
        <OfferRow row={$.rings} captions={captions} />
        <OfferRow row={$.rings} captions={captions} />
      </Section>
      <Section theme={theme} title="玩法二">
        <Picture frame="Common|Texture/row" sliced size={[WIDTH, 160]}>
          <Picture frame="ActHeartbeat|Texture/together" x={-216} />
          <Note
            width={420}
            align="left"
            x={92}
            y={2}
            text={markup`活动期间 绑定心动对象后\n双方一同进行游戏可获得<color=#E0457B>100心动值</color>\n每日最高可获得1000心动值`}
          />
        </Picture>
      </Section>
      <Section theme={theme} title="玩法三">
        <Note text="心动值用于心动天梯榜单排行，上榜玩家均可以获得不同的奖励。活动期间，解绑后心动值清零，玩家重新绑定将重新积分。" />
        <RankPrizes actId={16} />
      </Section>
      <RankBoard
        theme={theme}
        title="排行榜"
        rank={$.layerRank}
        look={{ valuePrefix: "心动值", colon: "：", wearsFrames: false }}
        hasOwnRow={false}
        step={9}
        lastPlace={101}
      />
      <FooterRoom />
    </Column>
    <Column ref={tabs.secondParts} name="panel2" active={false}>
      <Section theme={theme} title="礼盒上新">
        <GiftBox box={gift(2250)} text={boxNote("爱如潮水头像框*1天、\n爱如潮水戒指*1")} />
        <GiftBox box={gift(2251)} text={boxNote("极致偏爱头像框*1天、\n唯爱一生戒指*1")} />
      </Section>
      <Section theme={theme} title="心动礼物">
        <Showcase rewards={[2252, 2253, 2254].map(gift)} size={140} />
      </Section>
    </Column>
  </Poster>,
);
