import { Gender } from "client/Scripts/Service/Constant";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { ZozPlatform } from "client/Scripts/ZozAdaptor/ZozPlatform";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { GameData } from "./data/GameData";
import type { LocalPlayer } from "./data/LocalPlayer";

/** The table's shared context. `gameData` is replaced after each visit, so components read it from here each time. */
export const app = {
  platform: new ZozPlatform(),
  socket: zozSocket,
  staticData: ZozStaticData,
  gameData: new GameData(),
};

/** Shortens an animation's seconds in the sped-up phase. */
export function paced(seconds: number): number {
  return seconds * app.gameData.getDelayTime();
}

/** The player's user record, when it has come; name, picture and gender are kept on the player. */
export function lookUp(player: LocalPlayer): Promise<UserInfo> {
  return app.platform.GetUserInfo(player.uid, (user) => {
    player.nickname = user.nickname;
    player.avatarUrl = user.headimgurl;
    player.gender = user.gender || Gender.Male;
  });
}
