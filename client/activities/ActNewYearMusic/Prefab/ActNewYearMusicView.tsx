/*
 * Lays out the music activity as a poster with two tabs: the lottery machine, ring rewards and
 * blessing rewards on the first, the couple and its ranking on the second. Refs hand the labels,
 * rows and dots to `ActNewYearMusicView`, which fills them from the record and answers the clicks.
 * The draw button reaches the balls through that view, which starts the animation component placed
 * among them.
 */
import { markup, prefab, wire } from "engine";
import { Counter, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { CardButton, OfferRow, PairCard, whileSingle } from "client/activities/TeamUp/Blocks/pair";
import { RankBoard, RankPrizes } from "client/activities/TeamUp/Blocks/rank";
import { Column, Line, Note, Section, WIDTH } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { ActNewYearLotteryAnimation } from "../Scripts/ActNewYearLotteryAnimation";
import { ActNewYearMusicView } from "../Scripts/ActNewYearMusicView";
import { ACT_ID } from "../Scripts/record";

const theme = "ActNewYearMusic";
const $ = wire(ActNewYearMusicView);
/**
 * The poster's root carries this component beside the view: it receives the two columns and the
 * switch, and the view needs to know nothing about tabs.
 */
const tabs = wire(PosterTabs);

/** The balls at rest: a heap of four, three and four, from the bottom up. */
const heap = [4, 3, 4].flatMap((count, layer) =>
  Array.from({ length: count }, (_, at) => ({ x: (at - (count - 1) / 2) * 76, y: layer * 64 - 118 })),
);

/**
 * The animation moves the children of its own node, so just the balls lie in `balls`; the gleam is
 * a sibling drawn after them and stays still on top. The speed range replaces the component's
 * slower default. In the heap the bottom layer lies at x -114, -38, 38 and 114 with y -118, and
 * the top layer repeats it at y 10. The eleven balls share five pictures in turn: index 7 takes
 * `ball_2`, turned by 329 degrees.
 */
const machine = (
  <node name="machine" size={[WIDTH, 520]}>
    <Picture frame="ActNewYearMusic|Texture/trumpet" x={-262} y={150} angle={20} />
    <Picture frame="ActNewYearMusic|Texture/icon_music" size={[90, 90]} x={268} y={180} />
    <Picture frame="ActNewYearMusic|Texture/icon_music" size={[70, 70]} x={-268} y={-10} />
    <Picture frame="ActNewYearMusic|Texture/keys" x={266} y={10} angle={-14} />
    <Picture frame="ActNewYearMusic|Texture/glass" y={50}>
      <node name="balls" size={[340, 340]}>
        <ActNewYearLotteryAnimation ref={$.lotteryAnimation} speedRange={[620, 980]} />
        {heap.map((place, at) => (
          <Picture name="ball" frame={`${theme}|Texture/ball_${at % 5}`} {...place} angle={at * 47} />
        ))}
      </node>
      <Picture frame="ActNewYearMusic|Texture/gleam" />
    </Picture>
    <Picture name="stand" frame="ActNewYearMusic|Texture/stand" sliced size={[WIDTH, 140]} y={-190}>
      <RewardRow row={$.prizes} size={94} gap={8} y={4} />
    </Picture>
  </node>
);

/**
 * The second column starts inactive, so that the two do not show at once before the first switch.
 * The two `OfferRow`s fill `rings` in the order of `RING_TASKS`, as the view pairs them by index.
 * Two buttons lead a single player to the same `onTouchBind`: the view itself toggles `btnBind2`
 * on the first tab, while the one on the pair card goes by `whileSingle`. The ranking takes its id
 * from `ACT_ID`, which the record module shares with the scripts.
 */
export default prefab(
  ActNewYearMusicView,
  {
    rulePopup: "ActNewYearMusicRulePopup",
    scoreRulePopup: "ActNewYearMusicAddMusicPopup",
    scoreLogPopup: "ActNewYearMusicMusicDetailsPopup",
  },
  <Poster theme={theme} root={<PosterTabs />} time={$.labTime}>
    <Switch changed={tabs.onSwitch} sides={[{ text: "新岁赠礼" }, { text: "音乐榜单" }]} />
    <Column ref={tabs.firstParts} name="panel1">
      <Section theme={theme} title="新岁赠礼抽奖机">
        {machine}
        <Counter label={$.labLotteryCount} />
        <Line height={96} gap={10}>
          <TextButton text="奖励详情" color="blue" size={[180, 72]} click={$.onTouchRewardDetail} />
          <TextButton name="draw" text="抽奖" size={[250, 96]} click={$.onTouchLottery} />
          <TextButton text="新年任务" color="green" size={[180, 72]} click={$.onTouchTask}>
            <Picture ref={$.taskRedPoint} name="taskDot" frame="Common|Texture/dot" x={78} y={26} />
          </TextButton>
        </Line>
      </Section>
      <Section theme={theme} title="戒指奖励">
        <Note text="活动期间绑定戒指可获得奖励" />
        <OfferRow row={$.rings} />
        <OfferRow row={$.rings} />
      </Section>
      <Section theme={theme} title="祝福奖励">
        <Note text="活动期间每日前往情侣小窝点击祝福可获得随机奖励" />
        <node size={[WIDTH, 184]}>
          <RewardRow row={$.blessRewards} size={124} gap={30} named y={28} />
        </node>
        <Note
          text={
            "在活动期间组成伴侣或前往小窝点击祝福均可获得奖励，\n与伴侣一同参与音乐排行榜还可获得额外福利噢!"
          }
          width={640}
        />
        <CardButton ref={$.btnBind2} text="前往绑定" click={$.onTouchBind} />
      </Section>
    </Column>
    <Column ref={tabs.secondParts} name="panel2" active={false}>
      <PairCard
        theme={theme}
        pair={$.pair}
        caption="音符："
        seatClick={$.onTouchBind}
        buttons={
          <>
            <CardButton ref={whileSingle} text="前往绑定" click={$.onTouchBind} />
            <CardButton text="增加音符" color="green" click={$.onTouchAdd} />
            <CardButton text="音符明细" color="blue" click={$.onTouchDetail} />
          </>
        }
      />
      <Section theme={theme} title="榜单奖励">
        <Note
          align="left"
          text={markup`音乐榜单需与<color=#F454FE>伴侣</color>一同参与，在活动期间积累音符参与排行榜，上榜玩家均可获得奖励;\n在此期间，小窝绑定门槛下降至<color=#F454FE>999守护值</color>;\n活动期间，解除组队后音符清零，玩家重新绑定将重新开始累计。`}
        />
        <RankPrizes actId={ACT_ID} />
      </Section>
      <RankBoard
        theme={theme}
        title="音乐榜单"
        rank={$.rankLayer}
        actId={ACT_ID}
        look={{ valuePrefix: "音符", colon: "：", wearsFrames: false, longestNames: [4, 4] }}
      />
    </Column>
  </Poster>,
);
