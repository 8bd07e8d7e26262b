/*
 * Lays out the winter page as one poster with two tabs, the dice ring and the team. The parts of a
 * tab carry a ref of PosterTabs, in the body and in the footer alike, so the dice buttons go with
 * the ring and the own rank bar goes with the team. The team's parts start inactive because the
 * ring is the first tab. The page's component fills the wired labels, rows and dots.
 */
import { markup, prefab, wire } from "engine";
import { Panel, Poster, Switch } from "client/activities/Activity/Blocks/poster";
import { TaskRow } from "client/activities/Activity/Blocks/rows";
import { OwnPreviewer } from "client/activities/Activity/Scripts/OwnPreviewer";
import { DiceButtons, diceThemes, Ring } from "client/activities/DiceBoard/Blocks/board";
import { CardButton, PairCard, whilePaired, whileSingle } from "client/activities/TeamUp/Blocks/pair";
import { OwnRankBar, RankBoard, RankPrizes } from "client/activities/TeamUp/Blocks/rank";
import { Column, Line, Note, Section } from "client/activities/TeamUp/Blocks/section";
import { PosterTabs } from "client/activities/TeamUp/Scripts/PosterTabs";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActWinterAdventure } from "../Scripts/ActWinterAdventure";
import { ACT_ID, POINTS } from "../Scripts/config";

const $ = wire(ActWinterAdventure);
/**
 * Handles for the PosterTabs in the root. The switch and the parts of each tab bind to it, not to
 * the page's own component.
 */
const tabs = wire(PosterTabs);
const theme = "ActWinterAdventure";
const ABOUT = markup`邀请好友组队，一起累计<color=#E0562C>奇遇值</color>冲榜，上榜即有奖励。\n解除组队后奇遇值清零。\n活动期间绑定小窝只需<color=#E0562C>888守护值</color>。`;

/**
 * Both task rows share one ref, so their order here is the order of ringTasks, which the component
 * fills by index: the upper row gets the first ring task. The dot's ref is shared too, by the
 * switch and the team info button, so both light up together. A tap on a seat opens the same
 * friend list as the invite button. The board leaves out the player's own row, since the footer
 * bar carries it.
 */
export default prefab(
  ActWinterAdventure,
  { rulePopup: "ActWinterAdventureRule", ...diceThemes(theme) },
  <Poster
    theme={theme}
    root={
      <>
        <PosterTabs ref={$.tabs} returnsToTop />
        <OwnPreviewer previewer="ActWinterAdventureRewardPreview" />
      </>
    }
    footer={
      <>
        <DiceButtons ref={tabs.firstParts} theme={theme} />
        <OwnRankBar ref={tabs.secondParts} theme={theme} active={false} />
      </>
    }
  >
    <Switch
      changed={tabs.onSwitch}
      sides={[{ text: "雪球大战" }, { text: "奇遇同行", dot: $.inviterRedPoints }]}
    />
    <Panel ref={tabs.firstParts} theme={theme} height={670}>
      <Ring theme={theme} columns={6} rows={5} pitch={109} outlines={[0x0e95ff, 0xf18252]} y={24} />
      <Text
        text="每完成1圈得限定称号，组队再得300奇遇值"
        bold
        fontSize={22}
        color={0xe0562c}
        anchor={[0, 0.5]}
        x={-316}
        y={-276}
      />
      <Text label={$.labLaps} bold fontSize={22} anchor={[1, 0.5]} x={316} y={-276} />
    </Panel>
    <Column ref={tabs.secondParts} name="team" active={false}>
      <PairCard
        theme={theme}
        pair={$.pair}
        caption="奇遇值："
        link={`${theme}|Texture/link`}
        seatClick={$.onOpenInviteeList}
        buttons={
          <>
            <CardButton ref={whileSingle} text="邀请好友" color="green" click={$.onOpenInviteeList} />
            <CardButton ref={whileSingle} text="组队信息" click={$.onOpenInviterList}>
              <Picture ref={$.inviterRedPoints} name="dot" frame="Common|Texture/dot" x={90} y={26} />
            </CardButton>
            <CardButton ref={whilePaired} text="解除组队" color="red" click={$.onDismiss} />
          </>
        }
      >
        <Line height={72} gap={10}>
          <CardButton text="增加奇遇值" color="green" click={$.onOpenScoreRule} />
          <CardButton text="奇遇值明细" color="blue" click={$.onOpenScoreLog} />
        </Line>
        <Note text={ABOUT} />
      </PairCard>
      <Section theme={theme} title="奇遇赠礼">
        <Note text="活动期间，玩家成功使用戒指可获得额外奖励" />
        <TaskRow row={$.ringTasks} />
        <TaskRow row={$.ringTasks} />
      </Section>
      <Section theme={theme} title="榜单奖励">
        <RankPrizes actId={ACT_ID} />
      </Section>
      <RankBoard
        theme={theme}
        title="奇遇榜单"
        rank={$.rank}
        actId={ACT_ID}
        look={{ valuePrefix: POINTS.name }}
        isTopList
        hasOwnRow={false}
      />
    </Column>
  </Poster>,
);
