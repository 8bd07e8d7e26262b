import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { zozSocket } from "./ZozSocket";

type ZozUser = UserInfo & { headimgurl: string; remark_name: string };

/** All that the Duver Izu game asks of the world outside its table. */
export class ZozPlatform {
  /** Offers a card editor at the table. */
  readonly isDebugUrl = false;
  readonly remoteBaseUrl = Settings.zozSoundUrl;

  /** Until the record comes, the game keeps its placeholders. */
  async GetUserInfo(uid: number, callback: (user: ZozUser) => void): Promise<UserInfo> {
    const user = await UserCache.whenKnown(uid);
    callback({ ...user, headimgurl: user.avatar, remark_name: "unknown" });
    return user;
  }

  /** `name` as "audio/sound/deal". */
  PlayGameEffect(name: string, loop = false): Promise<void> {
    return AudioUtil.playAudio(this.urlOf(name), loop);
  }

  StopGameEffect(name?: string): void {
    AudioUtil.stopAudio(name && this.urlOf(name));
  }

  clickExit(): void {
    zozSocket.rid = 0;
    AssetUtil.switchScene("Home");
  }

  ShowUserDialog(uid: number): void {
    UIUtil.getInstance().showUserInfo(uid);
  }

  async clickAddFriend(uid: number, callback: (sent: boolean) => void): Promise<void> {
    callback(await askFriendship(uid));
  }

  async isFriendWithUid(uid: number, callback: (isFriend: boolean) => void): Promise<void> {
    const { is_my_friend } = await UserCache.whenKnown(uid);
    callback(!!is_my_friend);
  }

  /** The scene change hides its own overlay, and the volume is the device's. */
  HideLoadingView(): void {}
  clickAdjustVolume(): void {}

  clickRule(): void {
    uiManager.open(UI.Tutorial, { gameType: GamePlayType.Angry });
  }

  clickShare(): void {
    platform.shareAppMessage(TeamStore.getDailyShareMsg());
  }

  /** Of an effect, by its name. */
  urlOf(name: string): string {
    return `${this.remoteBaseUrl}/${name}.mp3`;
  }
}
