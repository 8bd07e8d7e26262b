import { tellOpenData } from "client/Scripts/MiniPlatform/openData";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { INVITE_FRIEND_SCENE } from "client/Scripts/Service/Constant";
import { Network } from "./Network";
import { VersionUpdate } from "./VersionUpdate";

/** Starts the services that run for the whole session, whatever scene is shown. */
export function startClientServices(): void {
  Network.setup();
  VersionUpdate.check();
  platform.setMessageToFriendQuery(INVITE_FRIEND_SCENE);
  platform.onShareMessageToFriend(({ success }) => {
    if (success) tellOpenData("share_send_success");
  });
  platform.onMemoryWarning(() => platform.triggerGC());
}
