/*
 * Builds one page out of the demo prefabs, with an index of buttons above a scrolling column. Both
 * come from the same table of sections: each entry gives a button, and a heading followed by its
 * content. A button hands its position to onIndex as text, and the headings are wired in the same
 * order, so position n means the same section in both.
 */
import { prefab, Widget, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import Banners from "./Prefab/Banners";
import ChatList from "./Prefab/ChatList";
import Controls from "./Prefab/Controls";
import Culling from "./Prefab/Culling";
import Flying from "./Prefab/Flying";
import List from "./Prefab/List";
import ListView from "./Prefab/ListView";
import LoopList from "./Prefab/LoopList";
import Marks from "./Prefab/Marks";
import People from "./Prefab/People";
import Shapes from "./Prefab/Shapes";
import Sizes from "./Prefab/Sizes";
import View from "./Prefab/View";
import { GalleryPage } from "./Scripts/GalleryPage";

/**
 * The headings share one member of GalleryPage, so they are told apart by their order.
 */
const $ = wire(GalleryPage);
/**
 * The scroll box starts this far below the top. The index itself is 16 lower than that, 128, which
 * its two rows fill: centres at 34 and -34 with buttons 60 high reach from 64 to -64.
 */
const INDEX_HEIGHT = 144;

/**
 * The index has seven columns, 102 apart: entry 0 lies at x -306, entry 6 at 306, and entry 7
 * begins the second row. That gives room for fourteen, as entry 14 would land on entry 7.
 */
const sections: readonly (readonly [title: string, content: Content])[] = [
  ["玩家", <People />],
  ["徽章", <Marks />],
  ["轮播", <Banners />],
  ["图形", <Shapes />],
  ["控件", <Controls />],
  ["排版", <Sizes />],
  ["弹窗", <View />],
  ["列表", <List />],
  ["网格", <ListView />],
  ["排行", <LoopList />],
  ["聊天", <ChatList />],
  ["弹幕", <Flying />],
  ["遮罩", <Culling />],
];

/** Every widget with real data. Each section is also a prefab of its own. */
export default prefab(
  GalleryPage,
  {},
  <Page name="Gallery" title="组件">
    <node name="index" size={[710, INDEX_HEIGHT - 16]}>
      <Widget top={0} centerX={0} />
      {sections.map(([title], index) => (
        <TextButton
          name={title}
          text={title}
          color={index % 2 ? "blue" : "orange"}
          size={[96, 60]}
          x={((index % 7) - 3) * 102}
          y={index < 7 ? 34 : -34}
          click={$.onIndex}
          data={String(index)}
        />
      ))}
    </node>
    <ScrollBox
      name="view"
      size={[750, 1000]}
      gap={4}
      ends={[0, 60]}
      scrollView={$.scrollView}
      parts={<Widget top={INDEX_HEIGHT} bottom={0} centerX={0} />}
    >
      {sections.map(([title, content]) => [
        <node name={title} ref={$.headings} size={[300, 116]}>
          <Picture name="ribbon" frame="Common|Texture/ribbon" sliced size={[300, 84]} y={-16}>
            <Text title text={title} fontSize={38} y={8} />
          </Picture>
        </node>,
        content,
      ])}
    </ScrollBox>
  </Page>,
);
