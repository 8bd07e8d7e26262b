import { Api } from "client/Scripts/Service/Api";
import { FriendOperation } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { AppContext } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Emitter } from "client/Scripts/Utils/Emitter";

interface Options {
  /** Where the two players have met. */
  scene?: string;
  sentText?: string;
}

/** Sends a friend request and toasts the outcome. True when it was sent, or has made them friends. */
export async function askFriendship(
  uid: number,
  { scene = AppContext.scene, sentText = "已发送申请，等待对方同意" }: Options = {},
): Promise<boolean> {
  const [error] = await Api.operateFriend(FriendOperation.Add, uid, scene);
  const friend = !error && (await newFriend(uid));
  uiManager.toast(error ? error.getMessage() : friend ? "你们已经是好友了" : sentText);
  if (friend) {
    Emitter.fire(CustomMessage.DealFriendApply, uid);
    Emitter.fire(CustomMessage.DealFriendRelation, friend, FriendOperation.Add);
    Emitter.fire(CustomMessage.UpdateHomeStatus);
  }
  return !error;
}

/** Whoever has asked the player before is a friend at once, wherever he is shown. */
async function newFriend(uid: number): Promise<UserInfo | null> {
  const user = await UserCache.asyncGetUserInfo(uid, true);
  return user?.is_my_friend ? user : null;
}
