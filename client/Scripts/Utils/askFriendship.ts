import { Api } from "client/Scripts/Service/Api";
import { FriendOperation } from "client/Scripts/Service/Constant";
import { AppContext } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";

interface Options {
  /** Where the two players have met. */
  scene?: string;
  sentText?: string;
}

/** Sends a friend request and toasts the outcome. True when it was sent. */
export async function askFriendship(
  uid: number,
  { scene = AppContext.scene, sentText = "已发送申请，等待对方同意" }: Options = {},
): Promise<boolean> {
  const [error] = await Api.operateFriend(FriendOperation.Add, uid, scene);
  uiManager.toast(error ? error.getMessage() : sentText);
  return !error;
}
