import { reaction } from "mobx";
import { hooks } from "client/Scripts/hooks";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { partyMusicStore as store } from "./PartyMusicStore";
import { SongPlayer } from "./SongPlayer";

// From its first import on, this keeps the store and the sound in step with the room, also while its page is closed.

/** 0 while the player is in no room with music. */
const musicRoom = () => (PartyStore.roomInfo.isMusicWidgetOpen ? PartyStore.rid : 0);
const sync = () => musicRoom() && store.syncMusic();

listenToPushes({
  "tmproom.PushSyncMusic": () => store.syncMusic(),
  "tmproom.PushChooseSong": ({ body }) => body.songInfo && store.addSong(body.songInfo),
  "tmproom.PushRemoveSong": ({ body }) => store.updateStore(body.musicWidget),
  "tmproom.PushNextSong": ({ body }) => store.updateStore(body.musicWidget),
  "tmproom.PushMoveToTop": ({ body }) => store.updateStore(body.musicWidget),
  "tmproom.PushPauseSong": ({ body }) => store.setPaused(body.isPause),
  "tmproom.PushChangeVolume": ({ body: { volume } }) => store.updateStorePartial({ volume }),
  "tmproom.PushChangeMode": ({ body: { playMode } }) => store.updateStorePartial({ playMode }),
  "tmproom.PushOpenMusicWidget": ({ body }) => body.isOpen || store.updateStore(),
});

// The songs of one room must not be heard in the next.
reaction(musicRoom, () => {
  store.updateStore();
  sync();
});
hooks.partyResynced.push(sync);
sync();

new SongPlayer().follow(() => musicRoom() > 0);
