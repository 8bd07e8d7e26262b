import { component, type Node } from "engine";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { observe, react } from "client/Scripts/Utils/observe";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { partyMusicStore } from "./PartyMusicStore";
import { SocketPartyMusic } from "./SocketPartyMusic";

export const PartyMusicTab = { RECOMMEND: "recommend", CHECK: "check" } as const;

/** The sheet with the songs to choose from and the room's queue, above the player's controls. It goes with the music. */
@component("PartyMusic")
export class PartyMusic extends UIView {
  chooseList!: Node;
  checkList!: Node;
  musicCtrlNode!: Node;

  /** When the request fails, the sheet opens with the favourites that the store has. */
  override async beforeEnter(): Promise<boolean> {
    await SocketPartyMusic.getFavoriteSong().then(
      ({ body }) => partyMusicStore.setFavSongArray(body.songArray),
      logRefusal,
    );
    return true;
  }

  override onLoad(): void {
    react(this, () => PartyStore.roomInfo.isMusicWidgetOpen, this.close, { atOnce: false });
    observe(this, () => (this.musicCtrlNode.active = partyMusicStore.hasSong));
  }

  onTabChange(_touch: unknown, tab: string): void {
    this.chooseList.active = tab === PartyMusicTab.RECOMMEND;
    this.checkList.active = tab === PartyMusicTab.CHECK;
  }
}
