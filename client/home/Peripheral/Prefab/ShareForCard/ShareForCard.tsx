/*
 * Lays out the popup that offers a card for inviting friends: the card on a stage, a progress bar
 * with three milestones, and buttons for the invitation record and for sharing. ShareTask receives
 * the taps and holds the bar, the headline cell, the reward cells and the marks. What differs
 * between the milestones' states sits in ShareTaskItem, the component of the reward cells.
 */
import { BlockInput, Button, ClipPlayer, prefab, wire } from "engine";
import { Bar } from "client/Common/Blocks/bar";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { breathe } from "client/start/Animation";
import { ShareTask } from "../../Scripts/Share/ShareTask";
import { ShareTaskItem } from "../../Scripts/Share/ShareTaskItem";

const $ = wire(ShareTask);
/**
 * Reaches into a milestone's cell. It works because those cells are created with kind
 * ShareTaskItem, which owns the glow and the claimed cover.
 */
const $cell = wire(ShareTaskItem);

/**
 * Milestones 1, 2 and 3 stand at x = -200, 0 and 200, close to the ends of the bar, which is 420
 * wide. A mark sits 128 below its milestone's -26, at -154, which is the bar's own y, so moving
 * one means moving the other. The claimed cover has the cell's size of 156 and must follow it.
 */
export default prefab(
  ShareTask,
  {},
  <node name="ShareForCard">
    <Popup name="panel" title="分享得卡牌" size={[680, 980]} y={-20} close={$.close}>
      <BlockInput />
      <Picture name="stage" frame="Peripheral|Texture/Share/stage" y={256}>
        <node name="card" size={[240, 280]} x={-150} angle={6}>
          <Button click={$.onPreviewCard} />
          <RewardCell cell={$.headline} size={330} ground={null} y={-12} />
        </node>
        <Text text="邀请3位好友" title fontSize={42} x={124} y={62} />
        <Text text="永久卡牌免费得" title fontSize={40} color={0xffe45c} x={124} y={4} />
      </Picture>
      <Bar name="road" bar={$.road} width={420} y={-154} />
      {[1, 2, 3].map((count) => (
        <node name={`milestone${count}`} x={(count - 2) * 200} y={-26}>
          <RewardCell kind={ShareTaskItem} cell={$.rewards} size={156}>
            <Picture
              sprite={$cell.glow}
              name="glow"
              frame="Common|Texture/pill_green"
              sliced
              size={[116, 44]}
              y={78}
            >
              <ClipPlayer clips={{ breathe }} playOnLoad />
              <Text text="可领取" title fontSize={26} />
            </Picture>
            <Picture
              ref={$cell.disableMask}
              name="claimed"
              frame="Peripheral|Texture/CheckIn/cover"
              sliced
              size={[156, 156]}
            >
              <Picture frame="Peripheral|Texture/CheckIn/stamp" />
            </Picture>
          </RewardCell>
          <Picture ref={$.mileStones} name="mark" frame="Peripheral|Texture/Share/mark" y={-128} />
          <Text text={`${count}人`} bold fontSize={28} y={-127} />
        </node>
      ))}
      <TextButton
        name="invitees"
        text="邀请记录"
        color="blue"
        size={[230, 100]}
        x={-178}
        y={-296}
        click={$.onOpenInviteList}
      />
      <TextButton name="share" text="去邀请" size={[330, 100]} x={128} y={-296} click={$.onShare} />
      <Text text="参与此活动，可同时获得邀请有礼活动内奖励" fontSize={25} color={FAINT} y={-402} />
    </Popup>
  </node>,
);
