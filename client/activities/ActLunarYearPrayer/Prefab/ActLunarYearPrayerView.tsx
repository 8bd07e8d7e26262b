/*
 * Lays out the whole activity page: the night sky with floating wishes, the choice of a lantern
 * and the milestones with their rewards. Three scripts share the page. `ActLunarYearPrayerView`
 * receives the record and passes it on, the toggle group handles the choice, and the area moves
 * the wishes. Nodes reach them through refs, or by the names that the scripts look up.
 */
import { Button, Mask, prefab, wire, type Content } from "engine";
import { Counter, Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActCustomRewardItem } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import { ChoiceGround, texture, theme } from "../Blocks/choice";
import { ActLunarYearPrayerToggleGroup } from "../Scripts/ActLunarYearPrayerToggleGroup";
import { ActLunarYearPrayerView } from "../Scripts/ActLunarYearPrayerView";
import { ActLunerYearPrayerArea } from "../Scripts/ActLunerYearPrayerArea";
import { KINDS, lanternNames, taskRewardArray } from "../Scripts/records";
import wish from "./ActLunarYearPrayerItem";

const $ = wire(ActLunarYearPrayerView);
const area = wire(ActLunerYearPrayerArea);
const group = wire(ActLunarYearPrayerToggleGroup);
/**
 * At the area's default height and gap, 272 / (70 + 20) rounds down to three lanes.
 */
const LANES = [696, 272] as const;

/**
 * The cells are gathered in the order of `KINDS`, which the group relies on when it takes
 * `cells[kind - 1]`. A button's `data` carries the kind as a string to `onChoose`.
 */
function Kinds(): Content {
  return (
    <Panel name="kinds" theme={theme} title="选择花灯" height={460}>
      <ActLunarYearPrayerToggleGroup ref={$.toggleGroup} />
      {KINDS.map((kind) => (
        <node ref={group.cells} name={`lantern${kind}`} size={[200, 230]} x={(kind - 2) * 214} y={52}>
          <Button click={group.onChoose} data={String(kind)} />
          <ChoiceGround size={[200, 230]} />
          <Picture frame={texture(`lantern_${kind}`)} scale={0.9} y={22} />
          <Text text={lanternNames[kind]} bold fontSize={27} y={-80} />
          <Picture frame="Common|Texture/pill" sliced size={[64, 44]} x={58} y={-34} />
          <Text name="lab_count" bold fontSize={26} color={0xffe9a0} x={58} y={-35} />
        </node>
      ))}
      <TextButton
        name="btn_get"
        text="获取花灯"
        color="blue"
        size={[230, 92]}
        x={-198}
        y={-134}
        click={$.onTouchGetLantern}
      />
      <TextButton
        ref={group.btnPrayer}
        name="btn_prayer"
        text="放灯祈愿"
        size={[380, 92]}
        x={124}
        y={-134}
        click={group.onTouchPrayer}
      />
    </Panel>
  );
}

/**
 * `PrayerArea_Top` follows the lanes and lies outside their mask, so a stopped lantern is drawn
 * above the others and uncut. Milestones stand in rows of three: index 4 is in the middle column,
 * x 0, of the lower row, y -192. The button's `data` counts from 0, unlike the node's name,
 * because it is an index into `task_array_01`. The script finds `goal` and `btn` by name, so they
 * must not be renamed here alone.
 */
export default prefab(
  ActLunarYearPrayerView,
  { rulePopup: "ActLunarYearPrayerRulePopup" },
  <Poster theme={theme} time={$.labTime}>
    <Picture name="night" frame={texture("night")} sliced size={[714, 300]}>
      <ActLunerYearPrayerArea ref={$.prayerArea} prayerItemPrefab={wish} />
      <node ref={area.itemRoot} name="PrayerArea" size={LANES}>
        <Mask />
      </node>
      <node ref={area.topRoot} name="PrayerArea_Top" />
    </Picture>
    <Kinds />
    <Panel theme={theme} title="祈愿好礼" height={760}>
      <Counter label={$.labLanternCount} y={290} />
      <node ref={$.layoutTask} name="milestones">
        {taskRewardArray.map((_, at) => (
          <Picture
            name={`task${at + 1}`}
            frame="Common|Texture/row"
            sliced
            size={[204, 286]}
            x={((at % 3) - 1) * 214}
            y={at < 3 ? 106 : -192}
          >
            <Text name="goal" bold fontSize={26} color={0xc93a30} y={114} />
            <RewardCell kind={ActCustomRewardItem} size={104} named y={42} />
            <PictureButton name="btn" size={[148, 64]} y={-98} click={$.onTouchReceive} data={String(at)} />
          </Picture>
        ))}
      </node>
    </Panel>
  </Poster>,
);
