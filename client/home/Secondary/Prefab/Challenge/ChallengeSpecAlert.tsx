/*
 * Explains the contest rules in a popup with one tab for each contest type, followed by a grid of
 * the coins for each round. The tabs object supplies both the headings and the texts, so the two
 * lists keep the same order. ChallengeSpecAlert receives the headings, the contents and the
 * indicator, and switches between them by index. Fees and rewards come from contestRules, not from
 * numbers typed here.
 */
import { Button, Layout, prefab, wire, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Paragraphs, RULES_WIDTH, RulesPopup } from "client/Common/Blocks/rules";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { ROUND_COINS, SIGN_UP_COINS } from "client/Scripts/Service/contestRules";
import { ChallengeSpecAlert } from "../../Scripts/Challenge/popups";

const $ = wire(ChallengeSpecAlert);

/**
 * Root and popup must agree on this height.
 */
const HEIGHT = 890;

/**
 * Wraps the one rule that differs, how a player advances, in the three that both contests share.
 */
const rulesAround = (advance: string) => [
  `*每天20:00-23:00*开放，报名消耗${SIGN_UP_COINS}金币，*每日首次免费*。报名费计入你的奖励。`,
  advance,
  "每轮结束后都可以*退出并领取*当前所有金币；继续挑战却失败，金币全归奖池。",
  "连过六轮即可登顶，额外*瓜分奖池*！",
];

/**
 * Keys are shown as headings and values become the contents, so reordering the entries moves both
 * together.
 */
const tabs = {
  个人挑战赛: rulesAround("每轮五人对战，*前两名*晋级。第二名获得一半奖励。"),
  三人挑战赛: rulesAround("邀请好友组队，每轮3v3对战，*获胜队伍*全员晋级。"),
};

/**
 * Each heading sends its index as a string, "0" or "1". The x of 240 * index - 120 gives -120 and
 * 120, which fills a pill 480 wide with exactly two tabs; a third would fall outside it.
 */
function Tabs(): Content {
  return (
    <Picture frame="Common|Texture/pill" sliced size={[480, 60]}>
      <Picture ref={$.tabActiveIndicator} frame="Common|Texture/pill_green" sliced size={[240, 60]} />
      {Object.keys(tabs).map((text, index) => (
        <Text ref={$.tabs} text={text} title fontSize={30} size={[240, 72]} x={240 * index - 120}>
          <Button transition="none" click={$.onSetTab} data={String(index)} />
        </Text>
      ))}
    </Picture>
  );
}

/**
 * The grid of rounds stands outside the tab contents, so it stays in place whichever tab is
 * chosen. Three cells of 182 with two gaps of 12 take up 570.
 */
export default prefab(
  ChallengeSpecAlert,
  {},
  <node name="ChallengeSpecAlert" size={[660, HEIGHT]}>
    <Shade />
    <RulesPopup title="挑战赛规则" height={HEIGHT} head={<Tabs />} scrollView={$.scrollView}>
      {Object.values(tabs).map((texts) => (
        <node ref={$.tabContents} size={[RULES_WIDTH, 0]}>
          <Layout kind="column" gapY={18} fitContent />
          <Paragraphs texts={texts} />
        </node>
      ))}
      <node name="rounds" size={[RULES_WIDTH, 0]}>
        <Layout kind="grid" columns={3} gapX={12} gapY={12} fitContent />
        {ROUND_COINS.map((coins, index) => (
          <Picture frame="Common|Texture/row" sliced size={[182, 100]}>
            <Text text={`第${index + 1}轮`} bold fontSize={24} y={24} />
            <Picture frame="Common|Texture/coin" size={[34, 34]} x={-42} y={-16} />
            <Text text={String(coins)} bold color={ACCENT} anchor={[0, 0.5]} x={-18} y={-16} />
          </Picture>
        ))}
      </node>
    </RulesPopup>
  </node>,
);
