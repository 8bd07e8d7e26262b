/*
 * Shows a ranking with a podium for the first three, a heading that sticks to the top, and a row
 * for the others. Podium and heading are children of the scrolling box, while the row is a single
 * hidden node that LoopListDemo gets as its pattern.
 */
import { prefab, wire } from "engine";
import { LoopBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Sticky } from "client/Scripts/Component/Sticky";
import { LoopListDemo, LoopListDemoRow } from "../Scripts/LoopListDemo";

const $ = wire(LoopListDemo);
const $row = wire(LoopListDemoRow);
/**
 * The order is the ranking, as the avatars are wired to `podium` in this order: the first stands
 * in the middle, larger and higher.
 */
const places = [
  { medal: "Common|Texture/medal_gold", size: 180, x: 0, y: 30 },
  { medal: "Common|Texture/medal_silver", size: 140, x: -210, y: 0 },
  { medal: "Common|Texture/medal_bronze", size: 140, x: 210, y: 0 },
];

/**
 * The heading's offset of -319 comes from the sizes: half the box's 710 less half the heading's 72
 * is 355 - 36, which puts its top edge at the top of the box.
 */
export default prefab(
  LoopListDemo,
  {},
  <Picture name="LoopList" frame="Common|Texture/panel" sliced size={[710, 760]}>
    <LoopBox name="list" size={[660, 710]} gap={12} list={$.list}>
      <node name="podium" size={[660, 280]}>
        {places.map(({ medal, size, x, y }) => (
          <Avatar size={size} x={x} y={y} avatar={$.podium}>
            <Picture frame={medal} size={[72, 72]} y={-size / 2} />
          </Avatar>
        ))}
      </node>
      <Picture name="heading" frame="Common|Texture/panel_orange" sliced size={[650, 72]}>
        <Sticky target={$.node} customSticky stickyOffset={-319} />
        <Text text="第四名起" title fontSize={32} />
      </Picture>
    </LoopBox>
    <Picture name="row" ref={$.row} active={false} frame="Common|Texture/row" sliced size={[650, 110]}>
      <LoopListDemoRow />
      <Text name="rank" label={$row.rank} fontSize={34} bold x={-275} />
      <Avatar size={84} x={-185} avatar={$row.avatar} />
      <Text name="nickname" label={$row.nickname} fontSize={30} align="left" size={[260, 40]} x={10} />
      <Text name="score" label={$row.score} fontSize={28} align="right" size={[160, 40]} x={225} />
    </Picture>
  </Picture>,
);
