/*
 * Draws the player's avatar and level from the record in Account and passes the same record on to
 * the host's cloud storage. A Need ties the request for the record to show, which takes no
 * argument and reads Account itself. So every run of show that finds a uid also writes to the
 * storage.
 */
import { component, Component, type Label } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { USER_CLOUD_KEY } from "client/Scripts/Service/Constant";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Need } from "client/Scripts/Utils/need";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

/** The player's avatar and level in the header. */
@component("TabHeader")
export class TabHeader extends Component {
  avatarComp!: AvatarComp;
  levelLabel!: Label;

  readonly user = new Need(this, () => Account.updateUserInfo(), this.show, {
    known: true,
  });

  show(): void {
    const user = Account.getUserInfo();
    // Without a uid the header stays as it is and nothing is written to the storage.
    if (!user.uid) return;
    this.avatarComp.init(user);
    this.levelLabel.text = `Lv.${user.level}`;
    reportUserLevelInfo(user);
  }

  onUserInfoClick(): void {
    UIUtil.getInstance().showUserInfo(Account.getUid());
  }
}

/** Writes the player's record to the host's cloud storage, from which the boards of friends are drawn. */
function reportUserLevelInfo({ level = 0, coin, coin_week, win_week, group_mmr }: Partial<UserInfo>): void {
  // JSON.stringify drops undefined fields, so a player without group_mmr has no mmr keys in the
  // stored text.
  const record = {
    [platform.isQQ ? "qqgame" : "wxgame"]: { score: level, update_time: serverNow() },
    coin,
    coin_week,
    win_week,
    mmr: group_mmr?.mmr,
    mmr_level: group_mmr?.level,
    mmr_star: group_mmr?.star_num,
  };
  const pairs = [{ key: USER_CLOUD_KEY.LEVEL_RANK as string, value: JSON.stringify(record) }];
  // QQ also gets the level by itself, as text: level 12 gives "12".
  if (platform.isQQ) pairs.push({ key: "score", value: String(level) });
  platform.setUserCloudStorage(pairs);
}
