import { Api } from "client/Scripts/Service/Api";
import { MyInviteStatus } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import { AppContext } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

/** Somebody whom the player has brought to the game. */
interface Invitee {
  uid: number;
  status: MyInviteStatus;
  game_count?: number;
}

interface Ways {
  remind?(uid: number): Promise<Result<unknown>>;
  /** Where a friend request says it comes from. */
  scene?: string;
}

export function gamesText({ game_count }: Invitee): string {
  return game_count ? `已玩${game_count}局` : "还没玩过游戏";
}

/** Reminds, befriends or opens the gift panel, by the status. A reminder changes the status: draw the row again. */
export async function actOnInvitee(
  invitee: Invitee,
  { remind = (uid) => Api.notifyInvitee(uid), scene = AppContext.scene }: Ways = {},
): Promise<void> {
  const { uid, status } = invitee;
  if (status === MyInviteStatus.Remind) {
    const [error] = await remind(uid);
    uiManager.toast(error?.getMessage() ?? "已提醒");
    if (!error) invitee.status = MyInviteStatus.HaveRemind;
  } else if (status === MyInviteStatus.AddFriend) {
    await askFriendship(uid, { scene, sentText: "好友申请已发送" });
  } else if (status === MyInviteStatus.SendGift) {
    const user = UserCache.getUserInfo(uid) ?? { uid, nickname: "", avatar: "" };
    await UIUtil.getInstance().showGiftPanel(user);
  }
}
