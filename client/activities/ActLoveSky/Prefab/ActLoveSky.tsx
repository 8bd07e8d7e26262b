/*
 * Lays out the activity's main poster with two tabs, the sky and the rank. Each tab consists of a
 * body and a footer part that carry the same PosterTabs reference, so `onSwitch` can treat them
 * together. The parts of the rank tab start inactive, which makes the sky the first thing seen.
 * Texts, stars and rank rows are filled in by ActLoveSky when it draws its record.
 */
import { prefab, wire, type Content } from "engine";
import { FooterGround, Panel, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { OwnPreviewer } from "client/activities/Activity/Scripts/OwnPreviewer";
import { OwnRankBar, RankBoard } from "client/activities/TeamUp/Blocks/rank";
import { Column } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { trunk } from "client/Scripts/Utils/ArrayFns";
import { Night, Star, texture, theme } from "../Blocks/star";
import { ActLoveSky } from "../Scripts/ActLoveSky";
import { rankRewards } from "../Scripts/ActLoveSkyConfig";

const $ = wire(ActLoveSky);
const tabs = wire(PosterTabs);

/** The places of the other stars; the one with the most light takes the first. */
const SLOTS = [
  [-228, 320],
  [228, 330],
  [-190, 0],
  [200, 20],
  [-232, -240],
  [0, -290],
  [232, -230],
] as const;

/**
 * The order of SLOTS matters, because `drawSky` fills `skyStarList` by index. Each place is raised
 * by 20, so the first star sits at (-228, 340), while the player's own star stands apart at y 200.
 */
function Sky(): Content {
  return (
    <Picture ref={tabs.firstParts} name="sky" frame={texture("night")} sliced size={[714, 980]}>
      <Night size={[682, 948]} />
      <Star name="ownStar" star={$.skySelfStar} y={200} />
      {SLOTS.map(([x, y]) => (
        <Star star={$.skyStarList} x={x} y={y + 20} />
      ))}
      <TextButton
        text="星辰值明细"
        color="blue"
        size={[200, 62]}
        x={232}
        y={-432}
        click={$.onOpenRewardRecords}
      />
    </Picture>
  );
}

function Rank(): Content {
  // The seven rewards fall into groups of 2, 2, 2 and 1, one for each of the four headings below.
  // Changing the number of rewards or headings alone would break the lookup by `at`. The columns
  // stand at x -240, -80, 80 and 240, and a second reward goes 164 below the first.
  const prizes = trunk(rankRewards, 2);
  return (
    <Column ref={tabs.secondParts} name="rankTab" active={false}>
      <Panel name="prizes" theme={theme} title="榜单奖励" height={470}>
        {["第一名", "第二名", "第三名", "第四～十名"].map((places, at) => (
          <node x={(at - 1.5) * 160}>
            <Text text={places} bold fontSize={24} color={0xe0562c} y={150} />
            {prizes[at]!.map((reward, row) => (
              <RewardCell reward={reward} size={104} named y={78 - row * 164} />
            ))}
          </node>
        ))}
      </Panel>
      <RankBoard
        theme={theme}
        title="星辰榜"
        rank={$.rank}
        look={{ valuePrefix: "星辰值", hasVipColours: true, longestNames: [5, 4] }}
        noScore="-"
        isTopList
        hasOwnRow={false}
      />
    </Column>
  );
}

/**
 * Shared by the naming and the shining button, which lie in the same place. That works because
 * `drawSky` activates at most one of them.
 */
const main = { size: [270, 96], y: 2 } as const;
const side = { size: [210, 80], color: "blue" } as const;

export default prefab(
  ActLoveSky,
  { rulePopup: "ActLoveSkyRule" },
  <Poster
    theme={theme}
    root={
      <>
        <PosterTabs returnsToTop />
        <OwnPreviewer previewer="ActLoveSkyRewardPreview" />
      </>
    }
    time={$.labTime}
    footer={
      <>
        <node ref={tabs.firstParts} name="actions">
          <FooterGround theme={theme} />
          <TextButton text="寻找缘分" {...side} x={-254} click={$.onFindLover} />
          <TextButton ref={$.btnNameStar} text="命名星星" {...main} click={$.onNameStar} />
          <TextButton ref={$.btnShineStar} text="增加星辰" {...main} click={$.onShineStar} />
          <TextButton text="查看星空" {...side} x={254} click={$.onOpenSky} />
        </node>
        <OwnRankBar ref={tabs.secondParts} theme={theme} active={false} />
      </>
    }
  >
    <Switch changed={tabs.onSwitch} sides={[{ text: "誓言星空" }, { text: "星辰榜" }]} />
    <Sky />
    <Rank />
  </Poster>,
);
