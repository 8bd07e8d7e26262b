/*
 * Fills one list from three sources. Recommended songs and search results are requested in
 * `onSearchMusic`, while favourites come straight from the store in `getFavSong`; both ways end in
 * `renderMusicList`. `showsFavourites` tells whether the list has to follow the store's
 * favourites, and an answer that comes back as `GONE` is not drawn.
 */
import { component, Component, type EditBox, type Label, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { observe, react } from "client/Scripts/Utils/observe";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { PartyMusicChooseItem } from "./PartyMusicItem";
import { partyMusicStore, type Song } from "./PartyMusicStore";
import { SocketPartyMusic } from "./SocketPartyMusic";

/**
 * The order of the keys matters: `switchTab` uses their position, 0 for recommended and 1 for
 * favourites, as the index into the tabs' labels and grounds.
 */
export const PartyMusicCategory = { RECOMMEND: "recommend", FAV: "fav" } as const;
/** The controls cover so much of a list's lower end, in design units. */
export const CONTROLS_HEIGHT = 180;
const TAB_COLOR = { on: 0x666666, off: 0xbbbbc3 };

/** The songs that can be chosen: recommended ones, favourites, or what a search has found. */
@component("PartyMusicChooseList")
export class PartyMusicChooseList extends Component {
  /** Both in the order of the categories. */
  tabLabels: Label[] = [];
  tabGrounds: Node[] = [];
  searchBox!: EditBox;
  badge!: Node;
  choosedCount!: Label;
  list!: List;
  emptyHint!: Node;
  private listData: Song[] = [];
  private showsFavourites = false;
  private readonly request = new Latest(this);

  override onLoad(): void {
    observe(this, this.onChoosedMusicCountChange);
    // The gap lets the last rows be scrolled clear of the controls, which the sheet shows only
    // while there is a current song.
    react(this, () => (partyMusicStore.hasSong ? CONTROLS_HEIGHT : 0), this.setListPaddingBottom);
    react(
      this,
      () => partyMusicStore.favSongArray,
      (songs) => this.showsFavourites && this.renderMusicList(songs),
    );
    this.switchTab(null, PartyMusicCategory.RECOMMEND);
  }

  switchTab(_touch: unknown, tab: string): void {
    Object.values(PartyMusicCategory).forEach((category, index) => {
      this.tabGrounds[index]!.active = category === tab;
      this.tabLabels[index]!.node.color = category === tab ? TAB_COLOR.on : TAB_COLOR.off;
    });
    // Must come before the call below, since `onSearchMusic` reads this box: a keyword left in it
    // would start a search instead of showing the recommended songs.
    this.searchBox.text = "";
    if (tab === PartyMusicCategory.FAV) this.getFavSong();
    else this.onSearchMusic();
  }

  /** Without a keyword it shows the recommended songs. After a failure the list stays. */
  async onSearchMusic(): Promise<void> {
    const keyword = this.searchBox.text;
    const asking = keyword ? SocketPartyMusic.searchSong({ keyword }) : SocketPartyMusic.getRecommendSong();
    try {
      const answer = await this.request.of<{ body: { songArray: Song[] } }>(asking);
      if (answer === GONE) return;
      // Set only when the answer is there. Until then, and after a failure, favourites that are
      // still on screen go on following the store.
      this.showsFavourites = false;
      this.renderMusicList(answer.body.songArray);
    } catch (refusal) {
      logRefusal(refusal);
    }
  }

  onRenderItem(row: Node, index: number): void {
    row.need(PartyMusicChooseItem).setData(this.listData[index]!);
  }

  private getFavSong(): void {
    // A search still under way must not replace the favourites when its answer arrives.
    this.request.drop();
    this.showsFavourites = true;
    this.renderMusicList(partyMusicStore.favSongArray);
  }

  private renderMusicList(songs: Song[]): void {
    this.emptyHint.active = !songs.length;
    // Set before the row count, because `onRenderItem` looks its song up here by index.
    this.listData = songs;
    this.list.numItems = songs.length;
  }

  private onChoosedMusicCountChange(): void {
    const { length } = partyMusicStore.songArray;
    this.badge.active = length > 0;
    this.choosedCount.text = String(length);
  }

  private setListPaddingBottom(gap: number): void {
    this.list._bottomGap = gap;
    this.list._resizeContent();
  }
}
