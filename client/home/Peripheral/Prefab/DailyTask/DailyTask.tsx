/*
 * Lays out the daily task popup: the week's track of activity points above, the list of today's
 * tasks below, and a tips panel that starts hidden. Handles made by wire() tie the nodes to the
 * scripts' fields and tap handlers, so the texts and pictures set at run time come from the
 * scripts. DailyTask passes the week's points on to PointTrack and fills a row through
 * DailyTaskItem when the list asks for it.
 */
import { Button, Graphics, Layout, prefab, wire, type Content } from "engine";
import { HelpButton, PictureButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { $slot, Slot } from "../../Blocks/dailyReward";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { DailyTask } from "../../Scripts/DailyTask/DailyTask";
import { DailyTaskItem } from "../../Scripts/DailyTask/DailyTaskItem";
import { PointTrack, STOPS } from "../../Scripts/DailyTask/PointTrack";

const $ = wire(DailyTask);
const $track = wire(PointTrack);
const $row = wire(DailyTaskItem);

/**
 * Pins the left edge at x, so a text of changing length grows to the right.
 */
const fromLeft = [0, 0.5] as const;

/**
 * STOPS sets the order of the slots, and PointTrack pairs slots, goals and stages by index. The
 * same index travels as button data, a string that onClickPointBtn turns back into a number.
 * PointTrack looks up "dot" and "tick" by name and needs the Button on the slot's own node, so
 * these must not be renamed or moved. The groove is wider than the path, 20 against 14, and stays
 * visible as its rim.
 */
function Track(): Content {
  return (
    <node name="track" x={-256} y={94}>
      <PointTrack ref={$.track} />
      <node name="groove">
        <Graphics ref={$track.groove} strokeColor={0xd2ae7c} lineWidth={20} lineCap="round" />
      </node>
      <node name="path">
        <Graphics ref={$track.path} strokeColor={0xff9420} lineWidth={14} lineCap="round" />
      </node>
      <Picture name="points" frame="Peripheral|Texture/DailyTask/point" size={[112, 112]} y={4}>
        <Text name="total" text="0" label={$track.total} title fontSize={34} y={0} />
        <Text text="本周活跃" bold fontSize={24} y={-72} />
      </Picture>
      {STOPS.map(([x, y], index) => (
        <Slot
          name={`stage${index}`}
          slot={$track.slots}
          side={58}
          size={[96, 96]}
          x={x}
          y={y}
          active={false}
          ground={<Picture frame="Peripheral|Texture/DailyTask/stage" />}
        >
          <Button click={$.onClickPointBtn} data={`${index}`} />
          <Text label={$slot.label} title fontSize={26} y={-32} />
          <Text label={$track.goals} bold fontSize={24} color={FAINT} y={-68} />
          <Picture name="dot" frame="Common|Texture/dot" x={36} y={36} />
          <Picture name="tick" frame="Peripheral|Texture/tick" x={30} y={28} />
        </Slot>
      ))}
    </node>
  );
}

/**
 * The list's row template. It has two reward slots, so a third reward of a task would not be
 * shown, while a slot without a reward is hidden by DailyRewardSlot.show.
 */
const row = (
  <Picture name="task" frame="Common|Texture/row" sliced size={[640, 116]}>
    <DailyTaskItem openPlate="Common|Texture/button_blue" donePlate="Common|Texture/button_orange" />
    <node name="line" anchor={fromLeft} x={-294} y={24}>
      <Layout kind="row" gapX={12} fitContent />
      <Text label={$row.desc} bold fontSize={29} />
      <Text label={$row.progress} fontSize={24} color={FAINT} />
    </node>
    {[-294, -150].map((x) => (
      <Slot slot={$row.slots} side={40} iconX={20} x={x} y={-22}>
        <Text label={$slot.label} bold fontSize={26} color={ACCENT} anchor={fromLeft} x={46} />
      </Slot>
    ))}
    <PictureButton
      name="action"
      sliced
      size={[156, 72]}
      x={226}
      sprite={$row.button}
      click={$row.onClickGetReward}
    >
      <Text label={$row.buttonLabel} title fontSize={30} y={2} />
    </PictureButton>
  </Picture>
);

/**
 * The tips panel comes after the list because the two overlap: the list's top edge is at -208 +
 * 264 = 56, and the panel is centred at 4.
 */
export default prefab(
  DailyTask,
  {},
  <node name="DailyTask">
    <Shade />
    <Popup name="panel" title="每日任务" size={[710, 1012]} close={$.close}>
      <WidgetCanvas bottom={56} />
      <Picture name="week" frame="Common|Texture/well" sliced size={[640, 330]} y={280}>
        <Track />
      </Picture>
      <Text text="当日24点刷新" fontSize={24} color={FAINT} anchor={fromLeft} x={-312} y={86} />
      <ListBox
        name="tasks"
        size={[640, 528]}
        y={-208}
        gap={10}
        row={row}
        render={$.onListRender}
        list={$.list}
      />
      <HelpButton mark={48} x={292} y={86} click={$.onClickTipsBtn} />
      <Picture
        ref={$.tips}
        name="tips"
        frame="Common|Texture/panel_white"
        sliced
        size={[470, 112]}
        x={84}
        y={4}
        active={false}
      >
        <Text
          text={"领取任务奖励可获得活跃值\n活跃值与进度奖励每周一0点重置"}
          fontSize={26}
          lineHeight={38}
          y={2}
        />
      </Picture>
    </Popup>
  </node>,
);
