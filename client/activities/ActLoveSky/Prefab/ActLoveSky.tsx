import { Layout, prefab, wire, type Content } from "engine";
import { Panel, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { PodiumPlace, StarRow } from "../Blocks/rank";
import { Night, Star, texture, theme } from "../Blocks/star";
import { ActLoveSky } from "../Scripts/ActLoveSky";
import { ActLoveSkyRank } from "../Scripts/ActLoveSkyRank";
import rankPrefab from "./ActLoveSkyRankItem";

const $ = wire(ActLoveSky);
const rank = wire(ActLoveSkyRank);

/** Of the other stars; the one with the most light comes first. */
const SLOTS = [
  [-228, 320],
  [228, 330],
  [-190, 0],
  [200, 20],
  [-232, -240],
  [0, -290],
  [232, -230],
] as const;

function Sky(): Content {
  return (
    <Picture ref={$.skyParts} name="sky" frame={texture("night")} sliced size={[714, 980]}>
      <Night size={[682, 948]} />
      <Star name="ownStar" star={$.skySelfStar} y={200} />
      {SLOTS.map(([x, y]) => (
        <Star star={$.skyStarList} x={x} y={y + 20} />
      ))}
      <TextButton
        text="星辰值明细"
        frame={texture("Poster/button")}
        size={[200, 62]}
        x={232}
        y={-432}
        click={$.onOpenRewardRecords}
      />
    </Picture>
  );
}

function RankHead(): Content {
  return (
    <>
      <Panel ref={$.rankParts} name="prizes" theme={theme} title="榜单奖励" height={440} active={false}>
        {["第1名", "第2名", "第3名", "第4-10名"].map((places, at) => (
          <node x={(at - 1.5) * 160}>
            <Text text={places} title fontSize={28} color={0xffd93b} y={134} />
            {(at < 3 ? [56, -98] : [56]).map((y) => (
              <RewardCell cell={rank.rewardCells} size={112} named y={y} />
            ))}
          </node>
        ))}
      </Panel>
      <node ref={$.rankParts} name="podium" size={[714, 350]} active={false}>
        {[0, -236, 236].map((x, at) => (
          <PodiumPlace item={rank.podium} place={at + 1} x={x} y={at ? -38 : 0} />
        ))}
      </node>
    </>
  );
}

const main = { size: [270, 96], y: 2 } as const;
const side = { size: [210, 80], color: "blue" } as const;

export default prefab(
  ActLoveSky,
  { rulePopup: "ActLoveSkyRule" },
  <Poster
    theme={theme}
    time={$.labTime}
    scrollView={$.scrollView}
    gap={12}
    root={<ActLoveSkyRank ref={$.rank} rankPrefab={rankPrefab} />}
    parts={<LoopList ref={rank.loopList} />}
    footer={
      <>
        <node ref={$.skyParts} name="actions">
          <TextButton text="寻找缘分" {...side} x={-254} click={$.onFindLover} />
          <TextButton ref={$.btnNameStar} text="命名星星" {...main} click={$.onNameStar} />
          <TextButton ref={$.btnShineStar} text="增加星辰" {...main} click={$.onShineStar} />
          <TextButton text="查看星空" {...side} x={254} click={$.onOpenSky} />
        </node>
        <node ref={$.rankParts} name="own" size={[730, 110]} active={false}>
          <Layout gapX={8} fitContent />
          <StarRow item={rank.rankSelf} width={570} ground="row_yellow" />
          <TextButton
            ref={rank.btnLoadMore}
            text="查看更多"
            size={[156, 80]}
            fontSize={28}
            click={rank.onLoadMoreRank}
          />
        </node>
      </>
    }
  >
    <Switch changed={$.onTabClick} sides={[{ text: "誓言星空" }, { text: "星辰榜" }]} />
    <Sky />
    <RankHead />
  </Poster>,
);
