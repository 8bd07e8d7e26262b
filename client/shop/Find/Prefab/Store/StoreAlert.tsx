/*
 * Builds the whole store page: a purse bar, a row of tab buttons and one panel for each tab. The
 * Store script receives the tab buttons and panels in shared slots, while the ring and dress
 * panels mount their own scripts, which take over the lists and sub-tabs inside them. A tap sends
 * the tab's key as `data`, the same key that names its panel. The panels start inactive, so the
 * script has to open one before any goods are seen.
 */
import { Layout, prefab, Widget, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox, ListPanel, ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { CurrencyBar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { CurrencyShelves } from "../../Blocks/currencyTab";
import { SubTabBar } from "../../Blocks/goods";
import { CurrencyTab } from "../../Scripts/Store/CurrencyTab";
import { DressTab, SHELVES } from "../../Scripts/Store/DressTab";
import { RingTab } from "../../Scripts/Store/RingTab";
import { Store, type StoreTab } from "../../Scripts/Store/Store";
import DressItem from "./DressItem";
import PropItem from "./PropItem";
import RingItem from "./RingItem";
import TeamBox from "./TeamBox";

const $ = wire(Store);
/**
 * Elements wired through these two fill fields of the RingTab and DressTab scripts mounted further
 * down, not fields of Store. Moving a list to another tab therefore means changing its wire as
 * well.
 */
const [rings, dress] = [wire(RingTab), wire(DressTab)];

/**
 * The Record type makes the compiler demand a caption for each StoreTab. The order of the keys is
 * also the order of the buttons, since Object.entries keeps it.
 */
const tabs: Record<StoreTab, string> = {
  Resource: "充值",
  Ring: "戒指",
  Dress: "装扮",
  Prop: "道具",
  Team: "战队",
};
/**
 * Spread into the goods lists first, so that a prop written after it wins: the prop box replaces
 * `ends` with [40, 16] in this way.
 */
const grid = { size: [684, 800], columns: 3, gap: 12, ends: [4, 16] } as const;

/**
 * Five buttons of 134 with four gaps of 5 come to 690, the exact width of the `tabs` row. A sixth
 * tab would need narrower buttons.
 */
function TabButton(tab: string, text: string): Content {
  const size = [134, 72] as const;
  return (
    <PictureButton
      ref={$.tabButtons}
      name={tab}
      frame="Common|Texture/tab_off"
      sliced
      size={size}
      click={$.onClickTab}
      data={tab}
    >
      <Picture name="on" frame="Common|Texture/tab_on" sliced size={size} />
      <Text text={text} title fontSize={33} y={-2} />
    </PictureButton>
  );
}

/**
 * The `inside` node is held 24 from the top and 14 from the bottom of the panel, and the `top`
 * values of the children count from that inner edge. The heading of the dress tab, for example,
 * runs from 102 to 150, and its list begins at 154.
 */
function TabView({ tab, children }: { tab: StoreTab; children: Content }): Content {
  return (
    <ListPanel ref={$.tabViews} name={tab} size={[726, 960]} top={152} bottom={14} active={false}>
      <node name="inside" size={[700, 900]}>
        <Widget top={24} bottom={14} />
        {children}
      </node>
    </ListPanel>
  );
}

/**
 * The width grows with the title, by 27 for each character, which is the font size, plus 44 for
 * both ends: two characters give 98. The index sent as `data` is the position in SHELVES, so the
 * chips must stay in that order.
 */
function Chip(title: string, index: number): Content {
  const size = [title.length * 27 + 44, 56] as const;
  return (
    <PictureButton
      ref={dress.chips}
      name={`shelf${index}`}
      frame="Find|Texture/Store/chip_plain"
      sliced
      size={size}
      click={dress.onDressSubTabChange}
      data={`${index}`}
    >
      <Picture name="on" frame="Find|Texture/Store/chip" sliced size={size} />
      <Text text={title} bold fontSize={27} y={1} />
    </PictureButton>
  );
}

/**
 * Props go into a plain scroll box that takes no row, which is why the script gets PropItem as
 * `propPrefab`. The awning comes last so that it is drawn over the panels: it covers 146 to 202
 * from the top, and they begin at 152.
 */
export default prefab(
  Store,
  { propPrefab: PropItem },
  <Page name="Store" title="商城" back={$.close} top={-4}>
    <node name="purse" size={[750, 72]}>
      <Widget top={0} />
      <CurrencyBar shows={["coin", "diamond", "teamCoin"]} gap={12} x={-44} more={$.onClickCurrency} />
      <PictureButton
        ref={$.backpackButton}
        name="backpack"
        frame="Find|Texture/Store/backpack"
        x={318}
        click={$.onOpenBackpack}
      />
    </node>
    <node name="tabs" size={[690, 72]}>
      <Widget top={80} />
      <Layout kind="row" gapX={5} fitContent />
      {Object.entries(tabs).map(([tab, text]) => TabButton(tab, text))}
    </node>
    <TabView tab="Resource">
      <CurrencyTab ref={$.currencyTab} />
      <CurrencyShelves />
    </TabView>
    <TabView tab="Ring">
      <RingTab ref={$.ringTab} />
      <SubTabBar texts={["婚戒", "单身戒"]} subTabs={rings.subTabs} change={rings.onRingSubTabChange}>
        <Widget top={34} />
      </SubTabBar>
      <ListBox
        name="rings"
        {...grid}
        list={rings.list}
        row={RingItem}
        render={rings.onRenderRingList}
        parts={<Widget top={114} bottom={0} />}
      />
    </TabView>
    <TabView tab="Dress">
      <DressTab ref={$.dressTab} />
      <ScrollBox
        name="strip"
        size={[708, 60]}
        horizontal
        gap={10}
        ends={12}
        scrollView={dress.strip}
        parts={<Widget top={36} />}
      >
        {SHELVES.map(({ title }, index) => Chip(title, index))}
      </ScrollBox>
      <node name="heading" size={[684, 48]}>
        <Widget top={102} />
        <Text name="title" label={dress.title} bold fontSize={30} anchor={[0, 0.5]} x={-334} />
        <Text name="count" label={dress.count} fontSize={26} color={FAINT} anchor={[1, 0.5]} x={334} />
      </node>
      <ListBox
        name="dresses"
        {...grid}
        list={dress.list}
        row={DressItem}
        render={dress.onRenderList}
        parts={<Widget top={154} bottom={0} />}
      />
    </TabView>
    <TabView tab="Prop">
      <ScrollBox
        name="props"
        {...grid}
        ends={[40, 16]}
        scrollView={$.propBox}
        parts={<Widget top={0} bottom={0} />}
      />
    </TabView>
    <TabView tab="Team">
      <ListBox
        name="boxes"
        size={grid.size}
        gap={14}
        ends={[40, 16]}
        list={$.treasureList}
        row={TeamBox}
        render={$.onRenderTreasureList}
        parts={<Widget top={0} bottom={0} />}
      />
    </TabView>
    <Picture name="awning" frame="Find|Texture/Store/awning" size={[740, 56]}>
      <Widget top={146} />
    </Picture>
  </Page>,
);
