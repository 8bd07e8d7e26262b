/*
 * Builds the prefab of a list of newbie tasks, with a greeting cat above a panel. The caller gives
 * only the words and the thumbnail, while NewbieTaskList and NewbieTaskItem receive the nodes they
 * work on through the two wires.
 */
import { BlockInput, Button, Layout, prefab, Skeleton, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { NewbieTaskItem } from "../Scripts/Newbie/NewbieTaskItem";
import { NewbieTaskList } from "../Scripts/Newbie/NewbieTaskList";

/**
 * This wire binds nodes to the list, the next one to the item inside a task's row.
 */
const $ = wire(NewbieTaskList);
const $row = wire(NewbieTaskItem);

/** `thumbnail` is the picture of the list's entry on the home page. */
export function taskListPrefab({
  title,
  greeting,
  thumbnail,
}: {
  title: string;
  greeting: string;
  thumbnail: string;
}) {
  // The tasks node has height 0 and its anchor at the top, so the fitted column grows downwards
  // from y 322: three rows take 3 * 124 + 2 * 10 = 392. Within a row the reward ends at x -189,
  // the name runs from -167 to 123 and the button begins at 137, so wider parts would soon
  // overlap. The thumbnail lies outside the content, and begins inactive and transparent.
  return prefab(
    NewbieTaskList,
    {},
    <node name="NewbieTaskList">
      <node ref={$.contentNode} name="content">
        <node name="cat" x={-216} y={270} scale={0.62}>
          <Skeleton data="Peripheral|Spine/cat" animation="happy" />
        </node>
        <Picture name="greeting" frame="Common|Texture/bubble" sliced size={[440, 160]} x={124} y={436}>
          <Text text={greeting} bold fontSize={26} lineHeight={38} align="left" size={[366, 124]} x={10} />
        </Picture>
        <Popup name="panel" title={title} size={[680, 780]} y={-110} close={$.close}>
          <BlockInput />
          <node ref={$.taskPartent} name="tasks" size={[608, 0]} anchor={[0.5, 1]} y={322}>
            <Layout kind="column" gapY={10} fitContent />
            <Picture name="task" frame="Common|Texture/row" sliced size={[608, 124]}>
              <NewbieTaskItem />
              <RewardRow row={$row.rewardItem} size={98} x={-238} />
              <Text label={$row.taskName} bold fontSize={31} align="left" size={[290, 44]} x={-22} />
              <node name="action" size={[150, 74]} x={212}>
                <Button click={$row.onTaskClick} />
                <Picture ref={$row.plate} frame="Peripheral|Texture/Newbie/button" sliced size={[150, 74]} />
                <Text label={$row.taskState} title fontSize={30} y={3} />
              </node>
            </Picture>
          </node>
        </Popup>
      </node>
      <Picture
        ref={$.thumbnailNode}
        name="thumbnail"
        frame={thumbnail}
        scale={2}
        opacity={0}
        active={false}
      />
    </node>,
  );
}
