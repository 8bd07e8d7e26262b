/*
 * Announces a random event with an emblem, a title and a rich text.
 */
import { prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { Emblem, GOLD, Rich } from "../../Blocks/center";
import { VEzevDealRandomEventCenter } from "../../Scripts/Center/VEzevDealRandomEventCenter";

const $ = wire(VEzevDealRandomEventCenter);

/**
 * The three emblems share one place, so the script should leave just one visible. The description
 * is anchored at its top edge, which makes longer text grow downwards, away from the title.
 */
export default prefab(
  VEzevDealRandomEventCenter,
  {},
  <node name="VEzevDealRandomEventCenter">
    <Emblem ref={$.iconCoin} name="iconCoin" frame="DiziVive|Texture/Center/coins" y={88} />
    <Emblem ref={$.iconDoubleDamage} name="iconDoubleDamage" frame="DiziVive|Texture/Center/fire" y={88} />
    <Emblem ref={$.iconRampage} name="iconRampage" frame="DiziVive|Texture/Center/rampage" y={88} />
    <Text name="labEvent" title fontSize={34} color={GOLD} y={-6} label={$.labEvent} />
    <Rich name="labDes" fontSize={23} anchor={[0.5, 1]} y={-36} text={$.labDes} />
  </node>,
);
