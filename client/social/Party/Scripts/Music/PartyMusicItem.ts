/*
 * Rows for songs: a shared base with names and heart, one kind for choosing songs and one for the
 * queue. `setData` keeps the song, writes its names and hands `render` to a drawing that repeats
 * when the store changes; the subclasses add their own buttons after the base has drawn. Taps only
 * send requests or events, and the row changes its look when the store does.
 */
import { component, Component, type Label, type Node, type NodeEvent, type Sprite } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Drawing } from "client/Scripts/Utils/drawing";
import { strClamp } from "client/Scripts/Utils/util/text";
import { EMPTY_SONG, partyMusicStore, type Song } from "./PartyMusicStore";
import { ownerOnly, removeSong } from "./rights";

export const GREEN = 0x30d395;
const WHITE = 0xffffff;

/** A song in a list: its names, whether it plays, and its heart. */
@component("PartyMusicItem")
export class PartyMusicItem extends Component {
  musicName!: Label;
  musicAuthor!: Label;
  playIcon!: Node;
  btnFav!: Sprite;
  protected musicData = EMPTY_SONG;
  private readonly song = new Drawing(this);

  /** The row follows the store for this song until it gets another. */
  setData(song: Song): void {
    // Assigned before the drawing starts, because `render` reads the song from this field.
    this.musicData = song;
    this.musicName.text = strClamp(song.songName, 10);
    this.musicAuthor.text = strClamp(song.singerName, 10);
    // The ids are compared inside the drawing, so a change of the current song recolours this row
    // as well.
    this.song.show(() => this.render(song.songId === partyMusicStore.curSong.songId));
  }

  toggleFav(): void {
    const song = this.musicData;
    // The heart does not turn at the tap: the store changes its favourites only after the server
    // has agreed.
    if (partyMusicStore.isMusicFav(song.songId)) partyMusicStore.removeFavSong(song);
    else partyMusicStore.addFavSong(song);
  }

  protected render(isCurrent: boolean): void {
    this.musicName.node.color = this.musicAuthor.node.color = isCurrent ? GREEN : WHITE;
    this.playIcon.active = isCurrent;
    const isFav = partyMusicStore.isMusicFav(this.musicData.songId);
    AssetUtil.setSpriteFrame(this.btnFav, `Texture/PartyMusic/${isFav ? "love_active" : "love"}`, "Party");
    this.btnFav.node.color = isFav ? 0xff4d4d : 0xa6a5b1;
  }
}

/** A row of the songs to choose from. */
@component("PartyMusicChooseItem")
export class PartyMusicChooseItem extends PartyMusicItem {
  btnChooseBg!: Node;
  btnChooseLabel!: Label;

  @noRepeat()
  async toggleChoose(): Promise<void> {
    // A seat is asked for only when a song is added. One that is already in the queue goes to
    // `removeSong` whether the player sits or not.
    const { songId } = this.musicData;
    // Not awaited: the question may stay open for long.
    if (partyMusicStore.isMusicChoosed(songId)) removeSong(songId);
    else if (PartyStore.isSit) await partyMusicStore.chooseSong(songId);
    else uiManager.toast("仅麦上用户可点歌");
  }

  protected override render(isCurrent: boolean): void {
    super.render(isCurrent);
    const isChoosed = partyMusicStore.isMusicChoosed(this.musicData.songId);
    this.btnChooseLabel.text = isChoosed ? "已点" : "点歌";
    this.btnChooseLabel.node.color = isChoosed ? 0x666666 : WHITE;
    this.btnChooseBg.color = isChoosed ? WHITE : GREEN;
  }
}

/** A row of the queue. */
@component("PartyMusicCheckItem")
export class PartyMusicCheckItem extends PartyMusicItem {
  avatarComp!: AvatarComp;
  btnMoveToTop!: Node;

  onRemoveSong(): void {
    // The row does not take itself away. `PartyMusicCheckList` listens for this event and slides
    // the row out when `removeSong` calls back.
    this.node.dispatch("party_music_remove_song", this.musicData);
  }

  @ownerOnly
  onMoveToTop(): void {
    partyMusicStore.moveToTop(this.musicData.songId);
  }

  protected override render(isCurrent: boolean): void {
    super.render(isCurrent);
    // The queue holds the current song too, so its row is here, but without the button that moves
    // a song up.
    this.btnMoveToTop.active = !isCurrent;
    const { uid } = this.musicData;
    // While the cache has no entry for this user, the avatar gets the bare uid.
    this.avatarComp.init(UserCache.getUserInfo(uid) ?? { uid });
  }
}

/**
 * Makes the event known to the engine's types, so that the row which dispatches it and the list
 * which listens agree that its data is a `Song`.
 */
declare module "engine" {
  interface NodeEvents {
    party_music_remove_song: [NodeEvent<Song>];
  }
}
