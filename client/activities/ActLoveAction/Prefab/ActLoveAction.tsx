/*
 * Lays out the activity's page as one scrolling poster with a panel for each of three actions. The
 * tree holds no logic of its own: labels, nodes and taps are wired to the ActLoveAction component,
 * which fills them when it draws the activity's record. The two buttons of the second panel lead
 * to the sheet for passing a leaf and to the list of leaves.
 */
import { prefab, wire, type Content } from "engine";
import { Counter, Panel, Poster } from "client/activities/Activity/Blocks/poster";
import { TaskList } from "client/activities/Activity/Blocks/rows";
import { OwnPreviewer } from "client/activities/Activity/Scripts/OwnPreviewer";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { RewardRow } from "client/Common/Blocks/rewards";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { ActLoveAction } from "../Scripts/ActLoveAction";
import { ActLoveActionTaskItem } from "../Scripts/ActLoveActionTaskItem";

/**
 * The names taken from `$` are the component's fields and methods, so renaming one there means
 * renaming it here. `$.action2` is wired for its position: anchorTo reads the panel's y and height
 * to scroll to it.
 */
const $ = wire(ActLoveAction);
const theme = "ActLoveAction";

/**
 * Holds two lines of text at most: two lines of 32 take 64 of the 70 pixels, while a third would
 * need 96. That is why the callers break their texts by hand with a single line break.
 */
function Note({ text, y }: { text: string; y: number }): Content {
  return <Text text={text} fontSize={23} lineHeight={32} color={FAINT} size={[620, 70]} y={y} />;
}

/**
 * The dot in the task list is wired to ActLoveActionTaskItem and not to the page, because it
 * belongs to a row. The dot on the leaves button is the page's own matchReddot, lit while a leaf
 * has a reward to claim.
 */
export default prefab(
  ActLoveAction,
  { rulePopup: "ActLoveActionRule" },
  <Poster
    theme={theme}
    root={<OwnPreviewer previewer="ActLoveActionRewardPreview" />}
    time={$.labTime}
    scrollView={$.scrollView}
  >
    <Panel name="action1" theme={theme} title="行动1 · 祝福小窝" height={500}>
      <Picture frame={`${theme}|Texture/nest`} x={-266} y={140} />
      <Text text="前往情侣小窝点击祝福" bold fontSize={34} anchor={[0, 0.5]} x={-204} y={138} />
      <Text label={$.action1Status} bold fontSize={28} color={ACCENT} x={258} y={138} />
      <Note
        text={
          "每次祝福有机会获得以下6种奖励之一；每个小窝每天\n最多祝福10次，小窝数量不限，每天最多获得3次奖励"
        }
        y={50}
      />
      <RewardRow row={$.blessRewards} size={98} gap={9} y={-56} />
      <Counter label={$.blessRewardGotCount} y={-164} />
    </Panel>
    <Panel ref={$.action2} name="action2" theme={theme} title="行动2 · 草叶传情" height={460}>
      <Picture frame={`${theme}|Texture/leaf`} x={-170} y={86} />
      <Picture frame={`${theme}|Texture/heart`} y={86} />
      <Picture frame={`${theme}|Texture/letter`} x={170} y={86} angle={10} />
      <Note text={"每天3片草叶，把祝福传给一位有缘人\n匹配成功即可领取奖励，一起玩1局还有额外好礼"} y={-32} />
      <TextButton
        text="我的草叶"
        color="blue"
        size={[260, 92]}
        x={-180}
        y={-134}
        click={$.onOpenActLoveActionBlessRecords}
      >
        <Picture ref={$.matchReddot} name="dot" frame="Common|Texture/dot" x={116} y={36} />
      </TextButton>
      <TextButton
        text="传递祝福"
        size={[340, 92]}
        x={140}
        y={-134}
        click={$.onOpenActLoveActionBlessTransfer}
      />
    </Panel>
    <Panel name="action3" theme={theme} title="行动3 · 甜蜜同玩" height={570}>
      <Note text={"每日完成任意1个行动任务可领取1个奖励，\n若3个行动任务都完成，可领取2个奖励"} y={190} />
      <TaskList list={$.taskList} kind={ActLoveActionTaskItem} y={142}>
        <Picture
          ref={wire(ActLoveActionTaskItem).reddot}
          name="dot"
          frame="Common|Texture/dot"
          x={296}
          y={30}
        />
      </TaskList>
    </Panel>
  </Poster>,
);
