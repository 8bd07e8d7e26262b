/*
 * Lays out the travel activity as a poster with two tabs: the pair, the route of cities, the ring
 * rewards and the gifts on the first, the ranking on the second. Refs hand the nodes and rows to
 * `ActNationalTravelView`, whose `draw` fills them, while `PosterTabs` receives the two columns
 * and the switch. Rows that share one ref, such as `$.cities` and `$.rings`, must keep their
 * order, because the view matches them with tasks by index.
 */
import { markup, prefab, wire, type Content } from "engine";
import { FooterGround, Poster, Switch, themed } from "client/activities/Activity/Blocks/poster";
import {
  CardButton,
  ClaimButton,
  OfferRow,
  PairCard,
  whilePaired,
  whileSingle,
} from "client/activities/TeamUp/Blocks/pair";
import { RankBoard, RankPrizes } from "client/activities/TeamUp/Blocks/rank";
import { Column, Note, Section, Showcase, WIDTH } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { RewardType } from "client/Scripts/Service/ActReward";
import { ActNationalTravelRewardItem } from "../Scripts/ActNationalTravelRewardItem";
import { ActNationalTravelView } from "../Scripts/ActNationalTravelView";
import { cities } from "../Scripts/route";

const theme = "ActNationalTravel";
const $ = wire(ActNationalTravelView);
const tabs = wire(PosterTabs);
/**
 * Each `City` carries its own item component, so the same refs fill a different item for every
 * city.
 */
const city = wire(ActNationalTravelRewardItem);

/** The vertical distance between two cities, in design units. */
const STEP = 214;
/**
 * The sights sit this far to the left or right of the centre; a road stops short of them, at 190.
 */
const SIGHT_X = 236;
/**
 * Both end stones are counted, so a road has 12 gaps.
 */
const STONES = 13;

/** Stepping stones from the sight of the city before, which lies on the other side. */
function Road({ side }: { side: number }): Content {
  // Positions are relative to the city that the road leads to, which lies at y 0; the city before
  // it is `STEP` higher.
  const stone = (at: number) => {
    // Runs from 0 at this city to 1 at the one before. Dividing by 13 instead of 12 would leave
    // the last stone short of its end.
    const along = at / (STONES - 1);
    // An odd power keeps the sign of the cosine, so the road climbs near both ends and is almost
    // level between them. The first stone lies at y 67, the seventh at 107, halfway between the
    // cities, and the last at 147.
    const y = STEP / 2 - Math.cos(along * Math.PI) ** 5 * 40;
    return (
      <Picture frame="TeamUp|Texture/road" sliced size={[22, 20]} x={side * (1 - 2 * along) * 190} y={y} />
    );
  };
  // One node holds all the stones, so that the item can recolour the road as a whole.
  return (
    <node ref={city.road} name="road">
      {Array.from({ length: STONES }, (_, at) => stone(at))}
    </node>
  );
}

/**
 * The route runs downwards around its centre: index 0 lies at y 535, index 1 at 321 and index 5 at
 * -535. The falling `zIndex` puts a city below the one before it, so its road passes beneath that
 * city's sight. Inside the row, the contents shift by 54 away from the sight to leave it room.
 */
function City({ index }: { index: number }): Content {
  // Even indexes lie on the left and odd ones on the right, so each road crosses from side to
  // side.
  const side = index % 2 ? 1 : -1;
  return (
    <node name={`city${index + 1}`} y={(2.5 - index) * STEP} zIndex={-index}>
      <ActNationalTravelRewardItem ref={$.cities} />
      {index > 0 ? <Road side={side} /> : null}
      <Picture frame="Common|Texture/row" sliced size={[470, 136]} x={side * 24}>
        <node x={-side * 54}>
          <RewardRow row={city.rewards} size={104} x={-98} y={2} />
          <Text label={city.title} bold fontSize={23} color={0x7a4fd0} size={[196, 32]} x={62} y={40} />
          <ClaimButton size={[164, 64]} x={62} y={-16} />
          <Picture ref={city.iconPending} name="dot" frame="Common|Texture/dot" x={136} y={8} />
        </node>
      </Picture>
      <node x={side * SIGHT_X} y={6}>
        <Picture ref={city.sight} name="sight" frame={`${theme}|Texture/city_${index + 1}`} />
        <Picture frame={themed(theme, "pill")} sliced size={[120, 46]} y={-64}>
          <Text text={cities[index]!.name} title fontSize={28} />
        </Picture>
        <Picture ref={city.iconLock} name="lock" frame="Common|Texture/lock" size={[52, 52]} x={54} y={52} />
        <Picture ref={city.iconArrive} name="arrived" frame={`${theme}|Texture/arrived`} x={60} y={58} />
      </node>
    </node>
  );
}

/**
 * These cards are fixed in the layout and do not come from the activity's record.
 */
const gifts = [2103, 2102, 2201].map((id) => ({ type: RewardType.GiftCard, id }));

/**
 * The second column starts inactive, so that the two do not show at once before the first switch.
 * The route is 6 * 214 - 40 = 1244 high, made for six cities; a seventh would need a larger factor
 * here and another middle than 2.5 in `City`. The ranking blocks take the same activity id that
 * `boot.ts` binds.
 */
export default prefab(
  ActNationalTravelView,
  {
    rulePopup: "ActNationalTravelRulePopup",
    scoreRulePopup: "ActNationalTravelAddScorePopup",
    scoreLogPopup: "ActNationalTravelScoreDetailsPopup",
  },
  <Poster
    theme={theme}
    root={<PosterTabs />}
    footer={
      <>
        <FooterGround theme={theme} />
        <TextButton text="增加游玩值" size={[380, 96]} click={$.onTouchAdd} />
      </>
    }
  >
    <Switch changed={tabs.onSwitch} sides={[{ text: "国庆之旅" }, { text: "旅行榜单" }]} />
    <Column ref={tabs.firstParts} name="panel1">
      <PairCard
        theme={theme}
        pair={$.pair}
        caption="游玩值："
        link="ActNationalTravel|Texture/icon_game"
        seatClick={$.onTouchInvite}
        buttons={
          <>
            <CardButton ref={whileSingle} text="邀请组队" color="green" click={$.onTouchInvite} />
            <CardButton ref={whileSingle} text="邀请信息" click={$.onTouchTeamInfo}>
              <Picture ref={$.redPoint} name="inviteDot" frame="Common|Texture/dot" x={90} y={26} />
            </CardButton>
            <CardButton ref={whilePaired} text="解除组队" color="red" click={$.onTouchDisbind} />
            <CardButton text="游玩值明细" color="blue" click={$.onTouchDetail} />
          </>
        }
      />
      <Section theme={theme} title="点亮城市">
        <Note
          text={markup`和好友一起游戏、消耗钻石都能累计<color=#7A4FD0>游玩值</color>，达到数值即可点亮城市、领取奖励。解除组队后游玩值清零。`}
        />
        <node name="route" size={[WIDTH, STEP * 6 - 40]}>
          {cities.map((_, index) => (
            <City index={index} />
          ))}
        </node>
      </Section>
      <Section theme={theme} title="戒指奖励">
        <Note text="活动期间，玩家成功使用戒指可获得额外奖励" />
        <OfferRow row={$.rings} />
        <OfferRow row={$.rings} />
        <Note text={markup`活动期间，小窝绑定门槛下降至<color=#7A4FD0>999守护值</color>`} />
      </Section>
      <Section theme={theme} title="假期限定">
        <Showcase rewards={gifts} size={140} />
      </Section>
    </Column>
    <Column ref={tabs.secondParts} name="panel2" active={false}>
      <Section theme={theme} title="榜单奖励">
        <RankPrizes actId={31} />
      </Section>
      <RankBoard
        theme={theme}
        title="旅行榜单"
        rank={$.rankLayer}
        actId={31}
        look={{ valuePrefix: "游玩值", colon: "：", wearsFrames: false, longestNames: [4, 4] }}
      />
    </Column>
  </Poster>,
);
