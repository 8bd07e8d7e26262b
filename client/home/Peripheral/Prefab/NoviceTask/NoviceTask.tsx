/*
 * Lays out the novice task popup with one row for each entry of noviceSteps. Text and reward are
 * fixed here from that table, while NoviceStep holds the parts that change with progress: the
 * tick, the button and its plate and label.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { RewardCell } from "client/Common/Blocks/rewards";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { noviceSteps } from "client/Scripts/Service/dailyRewards";
import { NoviceStep, NoviceTask } from "../../Scripts/NoviceTask/NoviceTask";

const $ = wire(NoviceTask);
/**
 * These handles are used inside the loop, where they belong to the NoviceStep of the same row.
 */
const $step = wire(NoviceStep);

/**
 * Rows are 114 high and 124 apart, which leaves a gap of 10: index 0 stands at 332, index 1 at
 * 208. The hidden tick shares x = -266 with the step's number. The button passes its index as a
 * string, so the order of noviceSteps is also what onClickBtn receives.
 */
export default prefab(
  NoviceTask,
  {},
  <node name="NoviceTask">
    <Shade />
    <Popup name="panel" title="新手任务" size={[690, 1040]} y={-30} close={$.close}>
      <Text text="依次完成任务，领取丰厚奖励" bold fontSize={30} color={ACCENT} y={432} />
      {noviceSteps.map(({ text, reward }, index) => (
        <Picture
          name={`step${index}`}
          frame="Common|Texture/row"
          sliced
          size={[616, 114]}
          y={332 - index * 124}
        >
          <NoviceStep
            ref={$.steps}
            openPlate="Common|Texture/button_blue"
            donePlate="Common|Texture/button_orange"
          />
          <Text text={`${index + 1}`} bold fontSize={36} color={ACCENT} x={-266} />
          <Picture ref={$step.doneMark} name="done" frame="Peripheral|Texture/tick" x={-266} active={false} />
          <Text text={text} bold fontSize={29} anchor={[0, 0.5]} x={-226} />
          <RewardCell reward={reward} size={92} x={80} />
          <PictureButton
            name="action"
            frame="Common|Texture/button_blue"
            sliced
            size={[148, 72]}
            x={220}
            sprite={$step.plate}
            button={$step.button}
            click={$.onClickBtn}
            data={`${index}`}
          >
            <Text text="前往" label={$step.label} title fontSize={30} y={2} />
          </PictureButton>
        </Picture>
      ))}
    </Popup>
  </node>,
);
