/*
 * Lays out the popup for a player who has finished the level tasks, with a trophy, and the place
 * among those who did so. LevelRewardFinishAlert writes the place and closes the popup.
 */
import { prefab, wire } from "engine";
import { Glory } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { LevelRewardFinishAlert } from "../../Scripts/LevelReward/alerts";

const $ = wire(LevelRewardFinishAlert);

/**
 * The last three texts read as one sentence, with the wired place in the middle, so changing the
 * wording of one line means checking the others.
 */
export default prefab(
  LevelRewardFinishAlert,
  {},
  <node name="LevelRewardFinishAlert">
    <Shade />
    <Popup name="dialog" title="等级奖励" size={[620, 700]} close={$.close}>
      <Glory size={400} y={140} />
      <Picture frame="Find|Texture/LevelReward/trophy" y={150} />
      <Text text="恭喜您完成全部等级任务" bold fontSize={38} y={-20} />
      <Text text="您是全服" bold fontSize={30} y={-100} />
      <Text name="place" label={$.place} title fontSize={64} color={0xffd93b} y={-172} />
      <Text text="完成全部等级任务的玩家" bold fontSize={30} y={-246} />
    </Popup>
  </node>,
);
