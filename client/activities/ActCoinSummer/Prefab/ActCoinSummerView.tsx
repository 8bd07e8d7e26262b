/*
 * Puts the summer check-in page together: today's task, the calendar, the rewards for repeated
 * check-ins and the list of winners. Each of the last three has a layer component wired to a field
 * of the view, through which the view can pass data down. Clicks on today's buttons and on the
 * milestones go to the view itself, whereas the winners' arrows stay with their own layer.
 */
import { prefab, wire, type Content } from "engine";
import { Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { Calendar } from "../Blocks/calendar";
import { LuckyList } from "../Blocks/lucky";
import { ActCoinSummerProgressLayer } from "../Scripts/ActCoinSummerProgressLayer";
import { taskCheckinConfig } from "../Scripts/ActCoinSummerRewardConfig";
import { ActCoinSummerView } from "../Scripts/ActCoinSummerView";

const $ = wire(ActCoinSummerView);
const progress = wire(ActCoinSummerProgressLayer);
const theme = "ActCoinSummer";
/**
 * Shared by two buttons and two texts that lie on the same spot, so just one of them may be active
 * at a time. `as const` keeps `size` a pair instead of a list of any length.
 */
const action = { size: [220, 84], fontSize: 31, x: 204, y: -8 } as const;

/**
 * A milestone's button hands over its place in `taskCheckinConfig` as text, not its number of
 * check-ins: the first sends "0". The buttons' sprites are wired in that same order, so reordering
 * the config moves both together.
 */
function Milestones(): Content {
  // The fill is anchored at its left end, at -322, which is half of its 644; a change of width
  // therefore grows or shrinks it on the right alone. The frame of 654 leaves 5 on either side.
  // The milestones stand 138 apart from -166, so the second is at -28, and their captions of 136
  // just fit between neighbours.
  return (
    <Panel name="progress" theme={theme} title="累计打卡奖励" height={410}>
      <ActCoinSummerProgressLayer ref={$.progressLayer} />
      <Text text="已打卡" fontSize={22} x={-282} y={104} />
      <Text label={progress.labCount} bold fontSize={32} color={0xe0562c} x={-282} y={66} />
      <Picture name="bar" frame="Common|Texture/bar" sliced size={[654, 34]} scale={0.85} x={-32} y={-38}>
        <Picture
          ref={progress.progressBar}
          name="fill"
          frame="Common|Texture/bar_orange"
          sliced
          size={[644, 24]}
          anchor={[0, 0.5]}
          x={-322}
        />
      </Picture>
      {taskCheckinConfig.map(({ checkIns, caption, reward }, at) => (
        <node name={`milestone${checkIns}`} x={at * 138 - 166}>
          <RewardCell reward={reward} size={104} y={84} />
          <Text text={caption} bold fontSize={20} lineHeight={21} size={[136, 44]} y={9} />
          <Picture frame={`${theme}|Texture/Poster/pill`} sliced size={[84, 44]} y={-38}>
            <Text text={`${checkIns}次`} title fontSize={24} />
          </Picture>
          <PictureButton
            name="btn"
            size={[130, 56]}
            sprite={progress.buttons}
            y={-112}
            click={$.onTouchMilestone}
            data={String(at)}
          />
        </node>
      ))}
    </Panel>
  );
}

/**
 * The calendar and the list of winners take their layer's wire as a property, so those blocks need
 * not know this view. In today's panel the task's name is left blank until the view fills it in,
 * and it is aligned left so that it starts in line with the text below, whatever its length.
 */
export default prefab(
  ActCoinSummerView,
  { rulePopup: "ActCoinSummerRulePopup" },
  <Poster theme={theme} time={$.labTime}>
    <Panel name="today" theme={theme} title="每日幸运抽奖" height={220}>
      <Picture frame={`${theme}|Texture/coins`} scale={0.75} x={-270} y={-8} />
      <Text
        name="lab_task"
        label={$.labTask}
        bold
        fontSize={31}
        align="left"
        size={[290, 44]}
        x={-60}
        y={14}
      />
      <Text
        text="完成即打卡，参与今晚抽奖"
        fontSize={23}
        color={FAINT}
        align="left"
        size={[290, 32]}
        x={-60}
        y={-30}
      />
      <TextButton ref={$.btnReceive} text="领取50金币" {...action} click={$.onTouchReceive} />
      <TextButton ref={$.btnGoto} text="去完成" color="blue" {...action} click={$.onTouchGoto} />
      <Text ref={$.btnGoto2} text="未完成" title color={0xc9c0b5} {...action} />
      <Text ref={$.btnFinish} text="已领取" title color={0xb9ec5e} {...action} />
    </Panel>
    <Calendar layer={$.calendarLayer} />
    <Milestones />
    <LuckyList layer={$.luckyLayer} />
  </Poster>,
);
