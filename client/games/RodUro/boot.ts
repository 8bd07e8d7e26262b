import { hooks } from "client/Scripts/hooks";
import { Account } from "client/Scripts/Store/Account";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";

hooks.isRodUroMusicOn = () => RodUroAudioMgr.ins.isOpenMusic;

// The stakes are settled also while the room is only a bubble on the home page.
listenToPushes({
  "tmproom.PushLCTriggerZado": ({ body }) =>
    body.isDie && Account.isSelf(body.uid) && Account.refreshBalances(),
  "tmproom.PushLCGameOver": ({ body }) =>
    body.rankArray.some(({ uid }) => Account.isSelf(uid)) && Account.refreshBalances(),
});
