/*
 * Lays out the summer pass as a poster whose two sides, the level track and the task panel, take
 * turns in the same place. The switch calls `onTouchSwitchView`, which shows one side and hides
 * the other. Wires tie the nodes to fields of the view, the panel and the row, so the scripts need
 * not search for them by name. Just one task row is written here; the panel hands its list to
 * `showRows` for the rest.
 */
import { Layout, prefab, wire } from "engine";
import { Poster, Switch, themed } from "client/activities/Activity/Blocks/poster";
import { BuyButton, TrackHead } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";
import { Bar } from "client/Common/Blocks/bar";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { ActCarnivalTaskPanel, ActCarnivalTaskRow } from "../Scripts/ActCarnivalTaskPanel";
import { ActCarnivalView } from "../Scripts/ActCarnivalView";

const theme = "ActCarnival";
const $ = wire(ActCarnivalView);
const panel = wire(ActCarnivalTaskPanel);
/**
 * The row has a wire of its own because its labels and click handlers belong to the row's
 * component, not to the panel's: each row thus acts on its own task.
 */
const row = wire(ActCarnivalTaskRow);
/**
 * The claim and go buttons, the unfinished picture and the received text all lie at this one spot.
 * That works because the row's `show` activates at most one of them.
 */
const action = { x: 256, y: 2 };

/**
 * Starts inactive, since the track is the side shown first and `draw` takes the side from the
 * track's visibility. Both columns fit their content, so the panel grows with the number of rows.
 * The points and the reward are anchored at their left edge, so a longer number grows to the right
 * and does not run into what stands before it.
 */
const tasks = (
  <node name="panel2" size={[700, 200]} active={false}>
    <ActCarnivalTaskPanel ref={$.taskPanel} />
    <Layout kind="column" gapY={12} fitContent />
    <Picture name="level" frame="Common|Texture/panel" sliced size={[700, 140]}>
      <Picture frame="Common|Texture/disc_orange" size={[112, 112]} x={-278} y={2}>
        <Text label={panel.labLevel} title fontSize={34} size={[92, 48]} y={2} />
      </Picture>
      <Text label={panel.labIntegral} bold fontSize={30} anchor={[0, 0.5]} x={-202} y={28} />
      <Bar bar={panel.progress} width={526} x={58} y={-20} />
    </Picture>
    <node ref={panel.layout} name="tasks" size={[700, 112]}>
      <Layout kind="column" gapY={10} fitContent />
      <Picture name="task" frame="Common|Texture/row" sliced size={[700, 112]}>
        <ActCarnivalTaskRow />
        <Picture frame={themed(theme, "pill")} sliced size={[60, 60]} x={-300} y={2}>
          <Text name="lab_index" label={row.labIndex} title fontSize={32} />
        </Picture>
        <Text
          name="lab_des"
          label={row.labDes}
          bold
          fontSize={28}
          align="left"
          size={[410, 40]}
          x={-48}
          y={22}
        />
        <Picture frame="Common|Texture/star" size={[32, 32]} x={-238} y={-18} />
        <Text
          name="lab_reward"
          label={row.labReward}
          bold
          fontSize={25}
          color={ACCENT}
          anchor={[0, 0.5]}
          x={-216}
          y={-19}
        />
        <PictureButton
          ref={row.btnReceive}
          name="btn_receive"
          frame="Activity|Texture/State/claim"
          click={row.onReceive}
          {...action}
        />
        <PictureButton
          ref={row.btnGoto}
          name="btn_goto"
          frame="Activity|Texture/State/go"
          click={row.onGoto}
          {...action}
        />
        <Picture ref={row.btnUnfinish} name="btn_unfinish" frame="Activity|Texture/State/todo" {...action} />
        <Text ref={row.received} name="lab_alreadyReceived" text="已领取" bold color={0x3d8f1c} {...action} />
      </Picture>
    </node>
  </node>
);

/**
 * The pack handed to the view also supplies the price on the buy button, so the two cannot differ.
 * The list of track rows is a part of the poster and not a child of `panel1`; hiding the headings
 * therefore does not hide the rows, and the view has to empty the list itself. Each side's red dot
 * is wired separately.
 */
export default prefab(
  ActCarnivalView,
  {
    pack: packs.summer,
    rulePopup: "ActCarnivalRulePopup",
    rewardPopup: "ActCarnivalRewardPopup",
  },
  <Poster
    theme={theme}
    gap={0}
    parts={<LoopList ref={$.loopList} />}
    footer={<BuyButton theme={theme} text={`豪华礼包（${packs.summer.yuan}元）`} />}
  >
    <Switch
      changed={$.onTouchSwitchView}
      sides={[
        { text: "夏日狂欢", dot: $.redPoint1 },
        { text: "夏日任务", dot: $.redPoint2 },
      ]}
    />
    {tasks}
    <TrackHead ref={$.panel1} theme={theme} frameColors={[0xffc26c, 0xff9940]} caption="#级" />
  </Poster>,
);
