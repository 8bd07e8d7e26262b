/*
 * Builds a calendar of three summer months: a toggle for each, the weekday headings, and a page
 * with a node for every day. The toggles and pages are wired into lists in the order of `months`,
 * so the same index means the same month in both. The days are given no position here; placing
 * them and showing their state is left to the scripts.
 */
import { Mask, Toggle, ToggleGroup, wire, type Content, type Wire } from "engine";
import { Panel } from "client/activities/Activity/Blocks/poster";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActCoinSummerCalendarLayer, DAY_STEP } from "../Scripts/ActCoinSummerCalendarLayer";
import { ActCoinSummerDay } from "../Scripts/ActCoinSummerDay";

const $ = wire(ActCoinSummerCalendarLayer);
const day = wire(ActCoinSummerDay);
const texture = (name: string) => `ActCoinSummer|Texture/Day/${name}`;

/**
 * The place in this list plus 6 gives the month's number: "七月" at 1 becomes `item_7` and `page7`.
 */
const months = [
  ["六月", 30],
  ["七月", 31],
  ["八月", 31],
] as const;

/**
 * The corner stamp has no frame of its own at first; the component gets one for a clocked day and
 * one for a missed day.
 */
function Day({ date }: { date: number }): Content {
  return (
    <node name={`day${date}`}>
      <ActCoinSummerDay clockedSpriteFrame={texture("clocked")} unclockedSpriteFrame={texture("missed")} />
      <Picture ref={day.ground} name="spr_bg" frame={texture("ground")} />
      <Picture ref={day.circle} name="spr_yuan" frame={texture("circle")} />
      <Picture ref={day.paw} name="icon_mao" frame={texture("paw")} />
      <Picture ref={day.veil} name="spr_mask" frame={texture("veil")} />
      <Picture ref={day.todayMark} name="spr_cur" frame={texture("today")} />
      <Text name="lab_day" label={day.number} text={String(date)} bold fontSize={30} />
      <Picture name="spr_clocked" sprite={day.stamp} x={24} y={-24} />
    </node>
  );
}

/**
 * `layer` is the caller's wire, through which the surrounding view gets hold of this calendar's
 * component.
 */
export function Calendar({ layer }: { layer: Wire<ActCoinSummerCalendarLayer> }): Content {
  // Columns are counted from the middle: Sunday lies three steps to the left, Wednesday at 0. The
  // window is six steps high because a month can touch six weeks: with 31 days from a Saturday, 6
  // empty places and 31 days make 37, more than five rows of 7. A page's origin at 2.5 steps is
  // the middle of the top row, and the sixth row lies at -2.5. The mask cuts off whatever is
  // outside.
  return (
    <Panel name="calendar" theme="ActCoinSummer" title="打卡日历" height={770}>
      <ActCoinSummerCalendarLayer ref={layer} />
      <node name="months" y={286}>
        <ToggleGroup changed={$.onGroupChange} />
        {months.map(([name], at) => (
          <Picture
            name={`item_${at + 6}`}
            frame="Common|Texture/button_grey"
            sliced
            size={[196, 68]}
            x={(at - 1) * 210}
          >
            <Toggle ref={$.toggles} />
            <Picture
              ref={wire(Toggle).mark}
              name="on"
              frame="Common|Texture/button_orange"
              sliced
              size={[196, 68]}
            />
            <Text text={name} title fontSize={32} y={2} />
          </Picture>
        ))}
      </node>
      {[..."日一二三四五六"].map((name, at) => (
        <Text text={name} bold fontSize={26} color={0x2786d2} x={(at - 3) * DAY_STEP} y={220} />
      ))}
      <node ref={$.pageView} name="pageView" size={[650, DAY_STEP * 6]} y={-76}>
        <Mask />
        {months.map(([, days], at) => (
          <node ref={$.pages} name={`page${at + 6}`} y={DAY_STEP * 2.5}>
            {Array.from({ length: days }, (_, date) => (
              <Day date={date + 1} />
            ))}
          </node>
        ))}
      </node>
    </Panel>
  );
}
