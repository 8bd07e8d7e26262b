/*
 * Builds the backpack popup from three levels of prefabs: the popup is given a group prefab, and
 * the group is given three kinds of item. The components fill them at run time through their
 * wires: a tab change goes to `Backpack`, a tap on an item to `BackpackItem`. Groups and their
 * grids begin with no height and are fitted to what is put in them.
 */
import { Layout, prefab, ToggleGroup, Widget, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { EmptyTip, ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup, Shade } from "client/Common/Blocks/popup";
import { Tab } from "client/Common/Blocks/tabs";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { EndsWithRows } from "client/Common/Scripts/EndsWithRows";
import { Backpack } from "../../Scripts/Backpack/Backpack";
import { BackpackGroup } from "../../Scripts/Backpack/BackpackGroup";
import { BackpackItem } from "../../Scripts/Backpack/BackpackItem";

const $ = wire(Backpack);
const $group = wire(BackpackGroup);
const $item = wire(BackpackItem);

/**
 * Sizes are tuples, so width and height can be taken apart by position.
 */
type Size = readonly [width: number, height: number];

/**
 * Makes one kind of item. Without a name the picture moves from 34 down to 12, and `nameLabel`
 * stays unbound, so `BackpackItem` must not count on it.
 */
function item(size: Size, picture: Size, isNamed = true) {
  // Offsets are measured from the edges, so they hold for any size. At 150 × 214 the name lies at
  // 62 - 107 = -45, 62 above the lower edge, and the mark at x = 42 - 75 = -33, y = 107 - 12 = 95.
  const [width, height] = size;
  return prefab(
    BackpackItem,
    {},
    <PictureButton name="item" frame="Common|Texture/row" sliced size={size} click={$item.onShowDressDialog}>
      <Picture name="picture" size={picture} y={isNamed ? 34 : 12} sprite={$item.picture} />
      {isNamed && (
        <Text label={$item.nameLabel} bold fontSize={24} size={[width - 14, 32]} y={62 - height / 2} />
      )}
      <Text label={$item.desc} bold fontSize={22} color={ACCENT} y={28 - height / 2} />
      <Picture
        ref={$item.inUse}
        name="inUse"
        frame="MainAb|Texture/Backpack/in_use"
        x={42 - width / 2}
        y={height / 2 - 12}
      />
    </PictureButton>,
  );
}

/**
 * The sizes fill rows of 630 with gaps of 10: four small items take 4 × 150 + 30 = 630, three wide
 * ones 3 × 203 + 20 = 629. An item slightly wider would drop to the next row.
 */
const group = prefab(
  BackpackGroup,
  {
    itemPrefab: item([150, 214], [120, 120]),
    wideItemPrefab: item([203, 240], [144, 144]),
    titleItemPrefab: item([203, 116], [188, 48], false),
  },
  <node name="group" size={[630, 0]}>
    <Layout kind="column" fitContent />
    <node name="heading" size={[630, 56]}>
      <Text label={$group.heading} bold fontSize={30} anchor={[0, 0.5]} x={-310} y={4} />
    </node>
    <node name="items" size={[630, 0]}>
      <Layout ref={$group.grid} kind="grid" gapX={10} gapY={14} fitContent />
    </node>
  </node>,
);

/**
 * The keys become the names of the tab nodes and the order sets their places, so renaming a key
 * can break code that looks at the name.
 */
const tabs = { dress: "装扮", ring: "戒指", gift: "礼物", prop: "道具" };

/**
 * 1.5 centres four tabs: they stand at -234, -78, 78 and 234, with gaps of 4. Another tab needs a
 * new centre and narrower tabs. The well's margins match its size: 1060 - 128 - 32 = 900.
 */
export default prefab(
  Backpack,
  { groupPrefab: group },
  <node name="Backpack">
    <Shade />
    <Popup name="panel" title="背包" size={[710, 1060]} anchor={[0.5, 1]} y={490} close={$.close}>
      <EndsWithRows />
      <node name="tabs" y={-94}>
        <ToggleGroup ref={$.tabs} changed={$.onTabChange} />
        {Object.entries(tabs).map(([name, text], index) => (
          <Tab name={name} text={text} size={[152, 72]} x={(index - 1.5) * 156} />
        ))}
      </node>
      <Picture name="well" frame="Common|Texture/well" sliced size={[654, 900]}>
        <Widget top={128} bottom={32} />
        <ScrollBox
          name="list"
          size={[640, 880]}
          gap={14}
          ends={10}
          scrollView={$.scroller}
          parts={<Widget top={10} bottom={10} />}
        />
        <EmptyTip node={$.empty} picture="MainAb|Texture/Backpack/empty" text="这里还空空的" />
      </Picture>
    </Popup>
  </node>,
);
