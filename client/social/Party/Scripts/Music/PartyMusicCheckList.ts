/*
 * Shows the store's queue with its count and a hint when it is empty. A row's remove event arrives
 * at this node and goes to `removeSong`, with a callback that slides the row out. Changes of the
 * queue are drawn by `renderMusicList`, except while `isSliding` is set, so that `listData` still
 * matches the rows on screen.
 */
import { component, Component, type Label, type Node } from "engine";
import { RowExit, type List } from "client/Scripts/Component/List/List";
import { react } from "client/Scripts/Utils/observe";
import { PartyMusicCheckItem } from "./PartyMusicItem";
import { partyMusicStore, type Song } from "./PartyMusicStore";
import { removeSong } from "./rights";

/** The room's queue of songs. */
@component("PartyMusicCheckList")
export class PartyMusicCheckList extends Component {
  choosedCount!: Label;
  list!: List;
  emptyHint!: Node;
  private listData: Song[] = [];
  /** The rows stay as they are while one of them slides out. */
  private isSliding = false;

  override onLoad(): void {
    this.listen(this.node, "party_music_remove_song", ({ data: { songId } }) =>
      removeSong(songId, () => this.slideOut(songId)),
    );
    react(this, () => partyMusicStore.songArray, this.renderMusicList);
  }

  onRenderItem(row: Node, index: number): void {
    row.need(PartyMusicCheckItem).setData(this.listData[index]!);
  }

  private renderMusicList(): void {
    if (this.isSliding) return;
    const { length } = (this.listData = partyMusicStore.songArray);
    this.choosedCount.text = String(length);
    this.emptyHint.active = !length;
    this.list.numItems = length;
  }

  private slideOut(id: string): void {
    const index = this.listData.findIndex(({ songId }) => songId === id);
    // The callback can come after the view has gone, after a redraw has dropped the song, or
    // during another slide. No slide starts then.
    if (!this.valid || index < 0 || this.isSliding) return;
    this.isSliding = true;
    const done = () => {
      this.isSliding = false;
      // Catches up with changes of the queue that were passed over during the slide.
      this.renderMusicList();
    };
    this.list.aniDelItem(index, done, RowExit.Right);
  }
}
