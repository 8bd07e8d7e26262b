/*
 * Lays out the general reward dialog: one main picture with its count, two smaller extra rewards,
 * and buttons to receive once or ten times over. RewardAlert reaches the stacked pictures through
 * a shared wire and handles both buttons with one method.
 */
import { prefab, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { PurseOverHome } from "client/Common/Blocks/people";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { TEN_TIMES } from "client/Scripts/Service/dailyRewards";
import { RewardAlert } from "../../Scripts/Reward/RewardAlert";

const $ = wire(RewardAlert);

/**
 * Splits off the prop, whose picture depends on the item won. Every other prize type is drawn from
 * a fixed texture named after its value, so adding a type also means adding a picture under
 * Reward.
 */
const { PROP, ...drawn } = PRIZE_TYPE;

/**
 * A slot for an extra reward. Both uses share the otherLabels wire, so the script has to tell the
 * labels apart by their order or place: diamonds on the left, the avatar frame on the right.
 */
function Other({ icon, x }: { icon: string; x: number }): Content {
  return (
    <Picture name="slot" frame="Common|Texture/shade" sliced size={[250, 84]} x={x}>
      <Picture name="icon" frame={icon} size={[66, 66]} x={-78} />
      <Text label={$.otherLabels} bold color={0xffffff} fontSize={30} size={[144, 44]} x={36} />
    </Picture>
  );
}

/**
 * The pictures all lie at one point and carry their prize type as node name, which is what
 * distinguishes them within the shared wire. The receive buttons differ by data, "0" for the plain
 * one and "1" for ten times, whose price comes from TEN_TIMES. The purse starts inactive and
 * stands outside the dialog, so it can be shown without it.
 */
export default prefab(
  RewardAlert,
  {},
  <node size={[750, 1334]}>
    <node ref={$.dialog} name="dialog">
      <Glory y={40} size={720} />
      <Picture ref={$.ornament} name="ornament" frame="Home|Texture/Reward/ornament" y={362} />
      <RewardTitle y={270} />
      <node name="pictures" y={60}>
        {Object.values(drawn).map((type) => (
          <Picture ref={$.pictures} name={type} frame={`Home|Texture/Reward/${type}`} />
        ))}
        <Picture ref={$.pictures} name={PROP} size={[216, 216]} sprite={$.propSprite} />
      </node>
      <Text name="count" label={$.label} title fontSize={60} size={[600, 84]} y={-108} />
      <node ref={$.others} name="others" y={-206}>
        <Other icon="Common|Texture/diamond" x={-136} />
        <Other icon="Home|Texture/Reward/avatar_frame" x={136} />
      </node>
      <TextButton name="receive" text="领取" size={[300, 104]} y={-330} click={$.onClickReceive} data="0" />
      <PictureButton
        ref={$.tenTimes}
        name="tenTimes"
        frame="Common|Texture/button_green"
        sliced
        size={[440, 116]}
        y={-462}
        click={$.onClickReceive}
        data="1"
      >
        <Text text="10倍领取" title fontSize={42} x={-88} y={5} />
        <Picture name="diamond" frame="Common|Texture/diamond" size={[44, 44]} x={62} y={5} />
        <Text text={`${TEN_TIMES.price}钻石`} title fontSize={30} x={138} y={5} />
      </PictureButton>
    </node>
    <PurseOverHome ref={$.currency} active={false} />
  </node>,
);
