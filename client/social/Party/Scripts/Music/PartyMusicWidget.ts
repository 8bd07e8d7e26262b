import { component, stopTweens, tween, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { observe, react } from "client/Scripts/Utils/observe";
import { RoomWidget } from "../Room/RoomWidget";
import { partyMusicStore as store } from "./PartyMusicStore";

const TURN_SECONDS = 4;
/** Design units a second. */
const SCROLL_SPEED = 50;
/** The height of the page's footer in design units. On a short screen the card stays above it. */
const FOOTER = 118;

/** The card on a room's page: a disc that turns while a song plays, who chose it, and its title. */
@component("PartyMusicWidget")
export class PartyMusicWidget extends RoomWidget {
  widget!: Node;
  CDNode!: Node;
  avatarComp!: AvatarComp;
  /** Clips the title. */
  titleFrame!: Node;
  musicName!: Label;
  emptyPlaceholder!: Node;

  override onLoad(): void {
    store.syncMusic();
    react(this, () => store.curSong.songName, this.renderTitle);
    observe(this, this.renderChooser);
    react(this, () => store.isPlaying && store.curSong.songId, this.renderMotion);
    observe(this, this.render);
  }

  setPosY(y: number): void {
    const place = { x: 0, y: Math.max(y, FOOTER + this.widget.height / 2) };
    this.widget.y = this.node.toLocal(place).y;
  }

  onOpenMusicList(): void {
    uiManager.open(UI.PartyMusic);
  }

  private render(): void {
    this.emptyPlaceholder.active = !store.hasSong;
    this.titleFrame.active = this.avatarComp.node.active = store.hasSong;
    if (!store.hasSong) this.CDNode.angle = 0;
  }

  /** A title that fits stands in the middle. */
  private renderTitle(): void {
    this.musicName.text = store.curSong.songName;
    this.musicName.fit();
    this.musicName.node.x = Math.max(0, this.titleFrame.width - this.musicName.node.width) / 2;
  }

  private renderChooser(): void {
    const { uid } = store.curSong;
    if (uid) this.avatarComp.init({ uid, ...UserCache.getUserInfo(uid), avatar_box: 0 });
  }

  private renderMotion(): void {
    const [disc, title, frame] = [this.CDNode, this.musicName.node, this.titleFrame];
    stopTweens(disc);
    stopTweens(title);
    if (!store.isPlaying) return;
    tween(disc).set({ angle: 0 }).to(TURN_SECONDS, { angle: 360 }).forever().start();
    this.renderTitle();
    if (title.width <= frame.width) return;
    tween(title)
      .to(title.width / SCROLL_SPEED, { x: -title.width })
      .set({ x: frame.width })
      .to(frame.width / SCROLL_SPEED, { x: 0 })
      .forever()
      .start();
  }
}
