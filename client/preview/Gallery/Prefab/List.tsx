/*
 * Shows a list of people with buttons that go to its first and last row. The list makes its rows
 * from Row and calls onRow to fill them, while each row handles its own removal.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ListDemo, ListDemoRow } from "../Scripts/ListDemo";

const $ = wire(ListDemo);
/**
 * onRemove is wired to the row's component, so a tap reaches the row it was made in.
 */
const $row = wire(ListDemoRow);

/**
 * Nickname and motto differ in width but both start at x -190. The motto is clamped to 340 and so
 * ends at 150, clear of the button that starts at 175.
 */
const Row = prefab(
  ListDemoRow,
  {},
  <Picture name="row" frame="Common|Texture/row" sliced size={[650, 128]}>
    <Avatar size={96} x={-255} avatar={$row.avatar} />
    <Text
      name="nickname"
      label={$row.nickname}
      fontSize={32}
      bold
      align="left"
      size={[300, 40]}
      x={-40}
      y={24}
    />
    <Text
      name="motto"
      label={$row.motto}
      fontSize={24}
      align="left"
      size={[340, 34]}
      overflow="clamp"
      x={-20}
      y={-22}
    />
    <TextButton name="remove" text="删除" color="red" size={[120, 64]} x={235} click={$row.onRemove} />
  </Picture>,
);

export default prefab(
  ListDemo,
  {},
  <Picture name="List" frame="Common|Texture/panel" sliced size={[710, 760]}>
    <ListBox name="list" size={[660, 600]} y={58} gap={12} row={Row} render={$.onRow} list={$.list} />
    <TextButton name="first" text="回到第一名" x={-160} y={-310} size={[280, 84]} click={$.onFirst} />
    <TextButton name="last" text="最后一名" color="blue" x={160} y={-310} size={[280, 84]} click={$.onLast} />
  </Picture>,
);
