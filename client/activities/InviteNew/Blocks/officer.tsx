/*
 * Lays out the officer tab: a line with numbered markers and a reward cell above each. Marker and
 * cell both take their place from `MARKERS`, so a change to that list moves the two together.
 * `InviteOfficer` takes the button taps and holds the cells, `InviteOfficerProgress` has the two
 * strokes and the markers, and an `InviteOfficerReward` has the parts of its own cell.
 */
import { Graphics, wire, type Content, type Node, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { InviteOfficer, InviteOfficerReward } from "../Scripts/InviteOfficer";
import { InviteOfficerProgress, MARKERS } from "../Scripts/InviteOfficerProgress";
import { Section } from "./section";

const $ = wire(InviteOfficer);
const $line = wire(InviteOfficerProgress);
const $cell = wire(InviteOfficerReward);

/**
 * The cell is 168 high and centred 116 above its marker, so its lower edge stays 32 above the
 * marker's centre. The last cell has an icon area 150 wide instead of 74, and which one is last
 * follows from the length of `MARKERS`.
 */
function Milestone({ number, x, y }: { number: number; x: number; y: number }): Content {
  return (
    <node name={`milestone${number}`} size={[184, 168]} x={x} y={y + 116}>
      <InviteOfficerReward
        ref={$.rewardList}
        rewardBgSfList={["InviteNew|Texture/Img/reward_bg", "InviteNew|Texture/Img/reward_active_bg"]}
        stateFrames={[
          "InviteNew|Texture/Img/locked_sm",
          "InviteNew|Texture/Img/receive",
          "InviteNew|Texture/Img/received",
        ]}
      />
      <Picture
        sprite={$cell.rewardBg}
        frame="InviteNew|Texture/Img/reward_bg"
        sliced
        size={[184, 150]}
        y={10}
      />
      <node ref={$cell.rewardShower} name="icon" size={[number === MARKERS.length ? 150 : 74, 74]} y={42} />
      <Text label={$cell.rewardNum} bold fontSize={21} lineHeight={22} size={[160, 44]} y={-14} />
      <Picture sprite={$cell.btnState} frame="InviteNew|Texture/Img/locked_sm" y={-62} />
      <Picture ref={$cell.receivedIcon} frame="InviteNew|Texture/tick" x={72} y={66} active={false} />
    </node>
  );
}

/**
 * Starts inactive, unlike the lottery tab. Within the line, the groove comes first, then the path,
 * the markers and the cells, so that the path lies on the groove. At 14 wide on 20, it leaves a
 * rim of 3 on either side.
 */
export function OfficerTab({ tab }: { tab: Wire<Node[]> }): Content {
  return (
    <Section ref={tab} name="InviteOfficer" title="邀请官之路" height={1420} active={false}>
      <InviteOfficer />
      <TextButton
        name="invitees"
        text="我的进度"
        color="blue"
        size={[230, 88]}
        x={-186}
        y={-106}
        click={$.onOpenInviteRecords}
      />
      <TextButton name="share" text="立即邀请" size={[350, 88]} x={126} y={-106} click={$.onShare} />
      <node name="line" x={-318} y={-370}>
        <InviteOfficerProgress ref={$.progress} />
        <node name="groove">
          <Graphics ref={$line.progressBg} strokeColor={0xe6cb9c} lineWidth={20} lineCap="round" />
        </node>
        <node name="path">
          <Graphics ref={$line.progressBar} strokeColor={0xff9420} lineWidth={14} lineCap="round" />
        </node>
        {MARKERS.map(([x, y], index) => (
          <Picture ref={$line.milestoneList} frame="InviteNew|Texture/marker" x={x} y={y}>
            <Text text={`${index + 1}`} title fontSize={28} y={2} />
          </Picture>
        ))}
        {MARKERS.map(([x, y], index) => (
          <Milestone number={index + 1} x={x} y={y} />
        ))}
      </node>
    </Section>
  );
}
