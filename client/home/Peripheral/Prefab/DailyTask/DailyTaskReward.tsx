/*
 * Lays out the popup that presents a claimed daily reward, with a row of pictures and one button
 * to accept them. DailyTaskReward fills the slots when the view opens.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { $slot, Slot } from "../../Blocks/dailyReward";
import { DailyTaskReward } from "../../Scripts/DailyTask/DailyTaskReward";

const $ = wire(DailyTaskReward);

/**
 * Three slots are the most this popup can present. The script hides those without a reward, so
 * shorter lists need no other layout.
 */
export default prefab(
  DailyTaskReward,
  {},
  <node name="DailyTaskReward">
    <Shade opacity={205} />
    <Glory size={760} y={20} />
    <RewardTitle y={270} />
    <node name="list" y={40}>
      <Layout kind="row" fitContent />
      {[1, 2, 3].map(() => (
        <Slot slot={$.slots} side={170} size={[240, 170]}>
          <Text label={$slot.label} title fontSize={38} y={-126} />
        </Slot>
      ))}
    </node>
    <TextButton name="receive" text="开心收下" size={[320, 100]} y={-240} click={$.onClickButton} />
  </node>,
);
