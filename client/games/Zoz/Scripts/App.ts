import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { ZozPlatform } from "client/Scripts/ZozAdaptor/ZozPlatform";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";
import { GameData } from "./data/GameData";
import type { LocalPlayer } from "./data/LocalPlayer";

/** What every part of the table reaches the rest by. Each visit has a `gameData` of its own, so nobody keeps it. */
export const app = {
  platform: new ZozPlatform(),
  socket: zozSocket,
  staticData: ZozStaticData,
  gameData: new GameData(),
};

/** Seconds of an animation, which are fewer in the sped-up phase. */
export function paced(seconds: number): number {
  return seconds * app.gameData.getDelayTime();
}

/** The player's user record; name, picture and gender are kept on the player. */
export function lookUp(player: LocalPlayer): Promise<UserInfo | null> {
  return app.platform.GetUserInfo(player.uid, (user) => {
    if (!user) return;
    player.nickname = user.nickname;
    player.avatarUrl = user.headimgurl;
    player.gender = user.gender || 1;
  });
}
