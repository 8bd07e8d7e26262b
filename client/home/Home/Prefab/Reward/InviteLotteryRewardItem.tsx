/*
 * Lays out one reward tile: a picture for its kind and a label beneath.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { InviteLotteryRewardItem } from "../../Scripts/Reward/InviteLotteryReward";

const $ = wire(InviteLotteryRewardItem);
const size = [130, 114] as const;

/**
 * The four pictures share one spot at y = 32, so one at a time should be visible. Coin, Diamond
 * and Key share a wire and differ by node name, so renaming a node can break the choice; Other has
 * its own wire.
 */
export default prefab(
  InviteLotteryRewardItem,
  {},
  <Picture frame="Common|Texture/panel" sliced size={[220, 240]}>
    <Picture ref={$.pictures} name="Coin" frame="Home|Texture/Reward/coin" size={size} y={32} />
    <Picture ref={$.pictures} name="Diamond" frame="Home|Texture/Reward/diamond" size={size} y={32} />
    <Picture ref={$.pictures} name="Key" frame="Home|Texture/Reward/key" size={[120, 120]} y={32} />
    <Picture ref={$.other} name="Other" frame="Common|Texture/gift" size={[110, 110]} y={32} />
    <Text name="name" label={$.nameLabel} bold fontSize={32} size={[196, 44]} y={-70} />
  </Picture>,
);
