/*
 * Lays out the page of the new year special: a ring of cells for the dice game above a panel for
 * the daily boxes. The layout holds no state. Labels, the red dot and the button are wired to
 * fields and methods of the view class, which fills them whenever it draws a record.
 */
import { prefab, wire } from "engine";
import { Counter, Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { DiceButtons, diceThemes, Ring } from "client/activities/DiceBoard/Blocks/board";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActLunarYearSpecialView } from "../Scripts/ActLunarYearSpecialView";
import { SURPRISES } from "../Scripts/surprises";

/**
 * Each reference taken from here must name a member of the view class, as the draw method writes
 * to these very nodes.
 */
const $ = wire(ActLunarYearSpecialView);
const theme = "ActLunarYearSpecial";

/**
 * The rewards are centred for exactly four surprises: subtracting 1.5 from the index and
 * multiplying by 156 puts them at x -234, -78, 78 and 234. A fifth would need another offset and
 * pitch.
 */
export default prefab(
  ActLunarYearSpecialView,
  { rulePopup: "ActLunarYearSpecialRulePopup", ...diceThemes(theme) },
  <Poster theme={theme} time={$.labTime} footer={<DiceButtons theme={theme} />}>
    <Panel theme={theme} title="新春走大运" height={670}>
      <Ring theme={theme} columns={5} rows={4} pitch={130} hasWideStart y={8} />
      <Text text="每走完一圈，可得限定称号3天" bold fontSize={25} color={0xe0562c} y={-280} />
    </Panel>
    <Panel theme={theme} title="每日拆盒" height={590}>
      <Picture frame={`${theme}|Texture/box`} x={-204} y={130} />
      <Text text="每玩1局游戏，即可拆盒1次" bold fontSize={27} x={112} y={212} />
      <Text label={$.labCount} fontSize={25} color={FAINT} x={112} y={168} />
      <TextButton name="btn_open" text="点击拆盒" size={[280, 92]} x={112} y={90} click={$.onTouchOpen}>
        <Picture ref={$.openRedPoint} name="dot" frame="Common|Texture/dot" x={126} y={34} />
      </TextButton>
      <Text text="拆盒，或在游戏中给别人点赞，有机会获得" bold fontSize={25} y={-4} />
      {SURPRISES.map((reward, at) => (
        <RewardCell reward={reward} size={128} x={(at - 1.5) * 156} y={-102} />
      ))}
      <Counter label={$.labRewardCount} width={420} y={-218} />
    </Panel>
  </Poster>,
);
