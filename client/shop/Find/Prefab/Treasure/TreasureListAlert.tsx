/*
 * Lays out the treasure hunt popup: a pill with the player's key count above a scrolling list of
 * boxes. The list is given the box prefab as its row and asks TreasureListAlert to render the
 * rows, while each box has its own TreasureItem script with the fields to fill and the tap to
 * handle.
 */
import { Label, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { KeyCount } from "../../Scripts/Treasure/keys";
import { TreasureItem } from "../../Scripts/Treasure/TreasureItem";
import { TreasureListAlert } from "../../Scripts/Treasure/TreasureListAlert";

const [$, item] = [wire(TreasureListAlert), wire(TreasureItem)];

/**
 * The orange `cost` plate looks like a button but is a plain picture; the tap is taken by the
 * whole box. The time plate ends at x 121 and the cost plate begins at 131, so neither can grow
 * much towards the other.
 */
const Box = prefab(
  TreasureItem,
  {},
  <PictureButton
    name="TreasureItem"
    frame="Find|Texture/Treasure/plate"
    size={[610, 236]}
    click={item.onTreasureClick}
  >
    <Picture name="picture" size={[200, 200]} x={-184} y={10} sprite={item.picture} />
    <Text name="title" label={item.title} title fontSize={44} anchor={[0, 0.5]} x={-66} y={66} />
    <Text
      name="description"
      label={item.description}
      bold
      fontSize={24}
      color={0xffffff}
      align="left"
      size={[350, 34]}
      x={111}
      y={14}
    />
    <Picture name="cost" frame="Common|Texture/button_orange" sliced size={[150, 68]} x={206} y={-52}>
      <Picture frame="Common|Texture/Store/key" size={[42, 42]} x={-30} y={3} />
      <Text label={item.cost} title fontSize={32} size={[66, 44]} x={24} y={3} />
    </Picture>
    <Picture name="time" frame="Common|Texture/shade" sliced size={[186, 40]} x={28} y={-52}>
      <Text label={item.time} bold fontSize={22} color={0xfff08a} size={[170, 30]} />
    </Picture>
  </PictureButton>,
);

/**
 * KeyCount sits on the same node as the label, which has no text or ref of its own here. Three
 * boxes of 236 with two gaps of 14 take 736 of the list's 756, so a fourth has to be scrolled to.
 */
export default prefab(
  TreasureListAlert,
  {},
  <node name="TreasureListAlert">
    <Shade />
    <Popup name="dialog" title="寻宝" size={[690, 940]} close={$.close}>
      <PictureButton
        name="addKey"
        frame="Common|Texture/pill"
        sliced
        size={[220, 52]}
        y={376}
        click={$.onAddKeyClick}
      >
        <Picture frame="Common|Texture/Store/key" size={[60, 60]} x={-84} />
        <node name="keys" color={0xffffff}>
          <Label bold fontSize={30} />
          <KeyCount />
        </node>
        <Picture frame="Common|Texture/plus" size={[44, 44]} x={86} />
      </PictureButton>
      <ListBox
        name="boxes"
        size={[610, 756]}
        gap={14}
        y={-46}
        list={$.list}
        row={Box}
        render={$.onListRender}
      />
    </Popup>
  </node>,
);
