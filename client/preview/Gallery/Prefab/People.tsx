/*
 * Arranges a currency bar, avatars in three sizes with names under the largest, and a reward
 * button. Eight avatars share one wired array and three labels another, so PeopleDemo tells them
 * apart by index alone. Adding or removing one here changes how many entries its loops fill.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Avatar, CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { PeopleDemo } from "../Scripts/PeopleDemo";

const $ = wire(PeopleDemo);

export default prefab(
  PeopleDemo,
  {},
  <Picture name="People" frame="Common|Texture/panel" sliced size={[710, 640]}>
    <CurrencyBar y={260} shows={["coin", "diamond", "teamCoin"]} />
    {[-220, 0, 220].map((x) => (
      <>
        <Avatar size={160} x={x} y={120} avatar={$.avatars} />
        <Text fontSize={30} bold x={x} y={10} label={$.nicknames} />
      </>
    ))}
    {[-255, -115, 15, 140].map((x) => (
      <Avatar size={96} x={x} y={-100} avatar={$.avatars} />
    ))}
    <Avatar size={64} x={255} y={-100} avatar={$.avatars} />
    <TextButton name="reward" text="领金币" color="green" y={-240} click={$.onReward} />
  </Picture>,
);
