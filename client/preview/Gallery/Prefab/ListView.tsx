/*
 * Shows a grid of people in three columns, with a button for the next page. ScrollBox supplies the
 * scrolling, and the ListView among its parts lays out copies of Cell.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ListView } from "client/Scripts/Component/List/ListView";
import { ListViewDemo, ListViewDemoCell } from "../Scripts/ListViewDemo";

const $ = wire(ListViewDemo);
const $cell = wire(ListViewDemoCell);

const Cell = prefab(
  ListViewDemoCell,
  {},
  <Picture name="cell" frame="Common|Texture/row" sliced size={[200, 230]}>
    <Avatar size={120} y={24} avatar={$cell.avatar} />
    <Text name="nickname" label={$cell.nickname} fontSize={26} size={[180, 36]} y={-72} />
  </Picture>,
);

/**
 * The widths add up to the box: margins of 15 on both sides, three cells of 200 and two gaps of 15
 * make 660. A change to the cell's width or the columns has to keep that sum.
 */
export default prefab(
  ListViewDemo,
  {},
  <Picture name="ListView" frame="Common|Texture/panel" sliced size={[710, 760]}>
    <ScrollBox
      name="list"
      size={[660, 600]}
      y={58}
      parts={
        <ListView
          ref={$.list}
          itemTemplate={Cell}
          column={3}
          spacing={{ x: 15, y: 15 }}
          margin={{ x: 15, y: 0, width: 15, height: 0 }}
        />
      }
    />
    <TextButton name="next" text="下一页" y={-310} size={[280, 84]} click={$.onNext} />
  </Picture>,
);
