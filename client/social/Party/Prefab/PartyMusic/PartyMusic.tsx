/*
 * Lays out the music sheet as two pages of equal size, one for finding songs and one for the
 * queue, with the player controls over the bottom of both. PartyMusic holds the two page nodes and
 * the controls, and its onTabChange receives the page to show as the button's data. Each page has
 * its own list component, which fills the rows and owns the count and the empty hint. The queue
 * starts inactive, so the songs come first.
 */
import { EditBox, Layout, prefab, wire, type Content } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { MusicControls } from "../../Blocks/musicControls";
import { CheckRow, ChooseRow, NoSongs, plate } from "../../Blocks/songs";
import { PartyMusic, PartyMusicTab } from "../../Scripts/Music/PartyMusic";
import { PartyMusicCheckList } from "../../Scripts/Music/PartyMusicCheckList";
import {
  CONTROLS_HEIGHT,
  PartyMusicCategory,
  PartyMusicChooseList,
} from "../../Scripts/Music/PartyMusicChooseList";
import { GREEN } from "../../Scripts/Music/PartyMusicItem";

const [$, $songs, $queue] = [wire(PartyMusic), wire(PartyMusicChooseList), wire(PartyMusicCheckList)];

/**
 * The sheet and both pages share this size. Positions count from the centre, so the top and bottom
 * edges are at 470 and -470.
 */
const SIZE = [750, 940] as const;
/**
 * Later props win over earlier ones, so the queue's count sets its green after spreading this; the
 * other way round it would stay white.
 */
const heading = { bold: true, fontSize: 36, color: 0xffffff } as const;
const HEAD_Y = 410;

/**
 * The name is also the button's data, which tells switchTab which category was tapped. Each
 * category binds its ground and text to the same tabGrounds and tabLabels fields. The button is 68
 * high and its ground 60, so the tap area reaches slightly past the picture.
 */
function Category({ name, text, x }: { name: string; text: string; x: number }): Content {
  return (
    <PictureButton name={name} size={[116, 68]} x={x} y={322} click={$songs.switchTab} data={name}>
      <Picture ref={$songs.tabGrounds} name="ground" {...plate} size={[116, 60]} />
      <Text name="text" text={text} bold label={$songs.tabLabels} />
    </PictureButton>
  );
}

/**
 * The badge opens the queue by passing CHECK to onTabChange. Its count shares x 44 with the green
 * dot and follows it in the tree, so the number is drawn on the dot. The search field's ground is
 * separate from the EditBox, which starts at x -20 to leave the glass at -48 uncovered.
 */
function Songs(): Content {
  return (
    <node ref={$.chooseList} name="songs" size={SIZE}>
      <PartyMusicChooseList />
      <Text name="title" text="音乐" y={HEAD_Y} {...heading} />
      <PictureButton
        name="close"
        frame="Party|Texture/PartyMusic/close"
        x={-310}
        y={HEAD_Y}
        click={$.close}
      />
      <PictureButton
        ref={$songs.badge}
        name="badge"
        size={[156, 76]}
        x={265}
        y={HEAD_Y}
        click={$.onTabChange}
        data={PartyMusicTab.CHECK}
      >
        <Picture name="ground" {...plate} size={[156, 58]} opacity={36} />
        <Text text="已点" fontSize={26} color={0xffffff} x={-26} />
        <Picture name="dot" frame="Party|Texture/PartyMusic/knob" size={[40, 40]} x={44} color={GREEN} />
        <Text
          name="count"
          bold
          fontSize={24}
          color={0x140c30}
          size={[34, 34]}
          x={44}
          label={$songs.choosedCount}
        />
      </PictureButton>
      <Category name={PartyMusicCategory.RECOMMEND} text="推荐" x={-285} />
      <Category name={PartyMusicCategory.FAV} text="收藏" x={-163} />
      <Picture name="field" {...plate} size={[428, 64]} x={129} y={322} opacity={30} />
      <Picture name="glass" frame="Party|Texture/PartyMusic/search" x={-48} y={322} />
      <node name="search" size={[344, 56]} x={152} y={322} color={0xffffff}>
        <EditBox
          ref={$songs.searchBox}
          placeholder="请输入歌手/歌曲名"
          placeholderColor={0xbbbbc3}
          fontSize={26}
          maxLength={30}
          changed={$songs.onSearchMusic}
        />
      </node>
      <ListBox
        name="list"
        size={[686, 740]}
        y={-100}
        gap={10}
        row={ChooseRow}
        list={$songs.list}
        render={$songs.onRenderItem}
      />
      <NoSongs node={$songs.emptyHint} />
    </node>
  );
}

/**
 * The title's Layout fits its content, so the caption and the count stay together as the number
 * gets wider. With no category row above it, the list can start at 354, against 270 on the songs
 * page. It runs down to -470, behind the controls, so its end padding of CONTROLS_HEIGHT lets the
 * last row scroll clear of them.
 */
function Queue(): Content {
  return (
    <node ref={$.checkList} name="queue" size={SIZE} active={false}>
      <PartyMusicCheckList />
      <node name="title" size={[0, 56]} y={HEAD_Y}>
        <Layout gapX={12} fitContent />
        <Text text="已点" {...heading} />
        <Text name="count" label={$queue.choosedCount} {...heading} color={GREEN} />
      </node>
      <PictureButton
        name="back"
        frame="Party|Texture/PartyMusic/back"
        x={-310}
        y={HEAD_Y}
        click={$.onTabChange}
        data={PartyMusicTab.RECOMMEND}
      />
      <ListBox
        name="list"
        size={[686, 824]}
        y={-58}
        gap={10}
        ends={[0, CONTROLS_HEIGHT]}
        row={CheckRow}
        list={$queue.list}
        render={$queue.onRenderItem}
      />
      <NoSongs node={$queue.emptyHint} />
    </node>
  );
}

/**
 * The controls come last so that they draw over whichever page is active. The formula rests a bar
 * of CONTROLS_HEIGHT on the sheet's bottom edge: a height of 200, for example, would give y -370
 * and a span from -470 to -270.
 */
export default prefab(
  PartyMusic,
  {},
  <Picture name="PartyMusic" frame="Party|Texture/PartyMusic/sheet" sliced size={SIZE}>
    <Songs />
    <Queue />
    <MusicControls ref={$.musicCtrlNode} y={(CONTROLS_HEIGHT - SIZE[1]) / 2} />
  </Picture>,
);
