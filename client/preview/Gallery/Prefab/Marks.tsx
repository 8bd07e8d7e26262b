/*
 * Lays out a panel of badges, emblems, buffs, a rolling number and a countdown, and wires them to
 * MarksDemo. That component supplies their values when it loads and answers the roll button, while
 * sizes and positions are settled here.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ClanEmblem, PowerBuff } from "client/Common/Blocks/clans";
import { VipBadge } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { AENumberChange } from "client/Scripts/Component/AENumberChange";
import { CountDowmHelper } from "client/Scripts/Component/CountDowmHelper";
import { MarksDemo } from "../Scripts/MarksDemo";
import Digit from "./Digit";

const $ = wire(MarksDemo);
/**
 * Indices that the repeated marks turn into places. Badges go four to a row: index 5 gives x = 1 *
 * 160 - 240 = -80 and y = 270 - 70 = 200. The emblems take the first five, 132 apart, from -264 to
 * 264.
 */
const eight = [0, 1, 2, 3, 4, 5, 6, 7];

export default prefab(
  MarksDemo,
  {},
  <Picture name="Marks" frame="Common|Texture/panel" sliced size={[710, 680]}>
    {eight.map((index) => (
      <VipBadge badge={$.badges} x={(index % 4) * 160 - 240} y={270 - Math.floor(index / 4) * 70} />
    ))}
    {eight.slice(0, 5).map((index) => (
      <ClanEmblem emblem={$.emblems} size={116} x={index * 132 - 264} y={80} />
    ))}
    <PowerBuff name="won" buff={$.buffs} x={-290} y={-65} />
    <PowerBuff name="lost" buff={$.buffs} x={40} y={-65} />
    <node name="number" x={-100} y={-180}>
      <AENumberChange ref={$.number} numPrefab={Digit} numParent={wire(AENumberChange).node} />
      <Layout rightToLeft fitContent />
    </node>
    <TextButton name="roll" text="滚动" color="blue" x={220} y={-180} size={[180, 80]} click={$.onRoll} />
    <node name="countdown" y={-275}>
      <CountDowmHelper ref={$.countdown} />
      <Text label={wire(CountDowmHelper).labTime} fontSize={30} />
    </node>
  </Picture>,
);
